import type { PlayModule } from '../native-side';

export const camera: PlayModule = ({ memory }) => {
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
    requestMicrophonePermissionsAsync: ask('microphone'),
    dismissScanner: () => {},
  };
};
