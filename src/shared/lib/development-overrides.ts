/** Takes the place of a feature flag of the account service. Null leaves the flag as it is. */
export const devFeatureOverride = (_name: string): boolean | null => null;

/** Takes the place of the newest version that the account service tells. Null leaves it as it is. */
export const devLatestAppVersion = (): string | null => null;

/** Shows the first steps also to users who have finished them. */
export const devReplayOnboarding = (): boolean => false;
