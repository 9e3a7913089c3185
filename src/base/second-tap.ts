/** The second tap of a double one comes sooner, and before anybody has seen what the first has brought. */
export const SECOND_TAP_MS = 350;
