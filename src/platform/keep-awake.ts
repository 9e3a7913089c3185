import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** The screen stays on while anybody holds it. Each holder has a tag of its own. */
export type KeepAwake = {
  hold(tag: string): Promise<void>;
  release(tag: string): Promise<void>;
};

export const keepAwake: KeepAwake = {
  hold: activateKeepAwakeAsync,
  release: deactivateKeepAwake,
};
