/**
 * Takes an exclusive lock for as long as this run of the app lasts. False when another tab of the browser holds it:
 * only there can the app run more than once at a time.
 */
export type ClaimSoleUse = (name: string) => Promise<boolean>;

export const claimSoleUse: ClaimSoleUse = async () => true;
