/**
 * Whose data a cached query holds: the account service's address, the user's id and the generation
 * of the session. Signed out, the first two are absent.
 */
export type QueryScope = readonly [
  apiUrl: string | undefined,
  userId: string | undefined,
  sessionScope: number,
];
