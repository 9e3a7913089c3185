/**
 * Whether this run of the app has what it names to itself, for as long as it lasts. Only in a browser
 * can the app run more than once at a time.
 */
export type ClaimSoleUse = (name: string) => Promise<boolean>;

export const claimSoleUse: ClaimSoleUse = async () => true;
