/*
 * Answers the app's calls to the camera module: permissions come from the phone's memory, and
 * there is no scanner to dismiss.
 */
import { requireDeclared } from '../app-configuration';
import type { PlayModule } from '../native-side';

export const camera: PlayModule = (side) => {
  const { memory } = side;
  // Gives back a function, so nothing is asked before the app calls it.
  const ask = (permission: string) => () => {
    memory.ask(permission);
    return memory.describe(permission);
  };
  return {
    isModernBarcodeScannerAvailable: true,
    toggleRecordingAsyncAvailable: true,
    getCameraPermissionsAsync: () => memory.describe('camera'),
    requestCameraPermissionsAsync: ask('camera'),
    getMicrophonePermissionsAsync: () => memory.describe('microphone'),
    requestMicrophonePermissionsAsync() {
      requireDeclared(side, 'RECORD_AUDIO');
      return ask('microphone')();
    },
    dismissScanner: () => {},
  };
};
