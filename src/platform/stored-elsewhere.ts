/** Tells when another tab of the browser has changed what is stored under that key; gives what ends it. */
export type OnStoredElsewhere = (key: string, listener: () => void) => () => void;

/** On a phone, the app runs once. */
export const onStoredElsewhere: OnStoredElsewhere = () => () => {};

/** Loads this tab again. */
export const startTabAnew = (): void => {};
