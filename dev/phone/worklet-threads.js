// The web half of the worklets' threads, whose two functions that wait for the other thread only throw.
export * from 'react-native-worklets/src/threads';

export const runOnUISync = (worklet, ...args) => worklet(...args);
export const executeOnUIRuntimeSync =
  (worklet) =>
  (...args) =>
    worklet(...args);
