import { speechNative } from '#/native/speech';
import { deviceInfo } from '#/platform/device-info';
import { speechModelFiles } from '#/shared/lib/speech-model-files';
import { createModelDownload } from './model-download';

/** Loaded, the recogniser takes most of what a phone with less has for all its apps. */
const NEEDED_MEMORY = 5 * 1024 ** 3;

/** Recognises speech on the phone. */
export const parakeetModel = createModelDownload({
  directory: 'parakeet-tdt-0.6b-v3-int8',
  files: speechModelFiles('parakeet'),
  unload: async () => speechNative?.unloadRecognizer?.(),
});
export const useParakeetModel = parakeetModel.useModel;

export function parakeetSupported(): boolean {
  const { totalMemory } = deviceInfo;
  const hasMemory = totalMemory === null || totalMemory >= NEEDED_MEMORY;
  return Boolean(speechNative?.loadRecognizer) && parakeetModel.canDownload && hasMemory;
}

/** Speaks on the phone. */
export const supertonicModel = createModelDownload({
  directory: 'supertonic-3-int8',
  files: speechModelFiles('supertonic'),
  unload: async () => speechNative?.unload(),
});
export const useSupertonicModel = supertonicModel.useModel;

/** The same for each part that it speaks. */
export const SUPERTONIC_DENOISING_STEPS = 8;
