import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

export type SystemSplash = {
  /** Keeps the picture that the phone shows while the app starts. */
  hold(): void;
  /** Takes it away at once. */
  hide(): void;
};

export const systemSplash: SystemSplash = {
  hold() {
    preventAutoHideAsync().catch(() => {});
    setOptions({ duration: 0 });
  },
  hide() {
    hideAsync().catch(() => {});
  },
};
