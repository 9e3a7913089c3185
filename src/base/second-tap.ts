/** The second tap of a double tap comes sooner, before anybody has seen what the first has brought. */
export const SECOND_TAP_MS = 350;
