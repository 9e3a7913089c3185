/** What every module of React Native has that tells of events. */
export const listens = { addListener: () => {}, removeListeners: () => {} };

export const constants = (values: object) => ({ getConstants: () => values });
