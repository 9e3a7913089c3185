import { useNavigation } from 'expo-router';
import { useMemo, useSyncExternalStore } from 'react';
import { create } from 'zustand';
import { createStepQueue } from '#/base/step-queue';
import { parseJson } from '#/contracts/values/parse-json';
import { useReduceMotion } from '#/platform/accessibility-settings';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadPreference } from '#/platform/stored-preference';

export const MOTION_PREFERENCE_NAMES = [
  'allAnimations',
  'chatZoom',
  'agentFaces',
  'composerResize',
  'textReveal',
  'searchTransitions',
] as const;
export type MotionPreferenceName = (typeof MOTION_PREFERENCE_NAMES)[number];
export type MotionPreferences = Record<MotionPreferenceName, boolean>;

const allOn = (): MotionPreferences => ({
  allAnimations: true,
  chatZoom: true,
  agentFaces: true,
  composerResize: true,
  textReveal: true,
  searchTransitions: true,
});

export const useMotionPreferences = create<MotionPreferences & { ready: boolean }>()(() => ({
  ...allOn(),
  ready: false,
}));

/** Whatever is missing or malformed in the stored text stays on. */
export function decodeMotionPreferences(stored: string | null | undefined): MotionPreferences {
  const preferences = allOn();
  const parsed = parseJson(stored ?? '');
  if (typeof parsed !== 'object' || parsed === null) return preferences;
  const members = new Map<string, unknown>(Object.entries(parsed));
  for (const name of MOTION_PREFERENCE_NAMES) {
    const value = members.get(name);
    if (typeof value === 'boolean') preferences[name] = value;
  }
  return preferences;
}

/** What the user has switched since the stored choices could not be read. Null while those are known. */
let switchedUnread: Set<MotionPreferenceName> | null = null;

/** Fails when the phone can't read the choices; all animations are then on. */
export async function loadMotionPreferences(): Promise<void> {
  try {
    await loadPreference(useMotionPreferences, STORAGE_KEYS.motion, decodeMotionPreferences);
  } catch (error) {
    switchedUnread ??= new Set();
    throw error;
  }
}

/** Reads what could not be read at first, or a write would put the defaults in its place. */
async function readMissedChoices(): Promise<void> {
  if (!switchedUnread) return;
  const switched = switchedUnread;
  const stored = decodeMotionPreferences(await secureStore.getItemAsync(STORAGE_KEYS.motion));
  const untouched = MOTION_PREFERENCE_NAMES.filter((name) => !switched.has(name));
  switchedUnread = null;
  useMotionPreferences.setState(Object.fromEntries(untouched.map((name) => [name, stored[name]])));
}

const writes = createStepQueue();

/** The choice counts at once; the writes follow one another, and the last one stores the latest values. */
export async function saveMotionPreference(
  name: MotionPreferenceName,
  value: boolean,
): Promise<void> {
  if (!useMotionPreferences.getState().ready) return;
  useMotionPreferences.setState({ [name]: value });
  switchedUnread?.add(name);
  await writes(async () => {
    await readMissedChoices();
    const state = useMotionPreferences.getState();
    const stored = Object.fromEntries(MOTION_PREFERENCE_NAMES.map((each) => [each, state[each]]));
    await secureStore.setItemAsync(STORAGE_KEYS.motion, JSON.stringify(stored));
  });
}

/** The phone asks for reduced motion, or the user has switched all animations off. */
export function useReducedMotion(): boolean {
  const phoneReducesMotion = useReduceMotion();
  const allAnimations = useMotionPreferences((state) => state.allAnimations);
  return phoneReducesMotion || !allAnimations;
}

export function useMotionPreference(name: MotionPreferenceName): boolean {
  const wanted = useMotionPreferences((state) => state[name]);
  const reduced = useReducedMotion();
  return wanted && !reduced;
}

export function useTransitionMode(name: MotionPreferenceName): 'none' | 'fade' | 'blur' {
  const wanted = useMotionPreferences((state) => state[name]);
  const reduced = useReducedMotion();
  if (!wanted) return 'none';
  return reduced ? 'fade' : 'blur';
}

export type ScreenFocus = {
  isFocused(): boolean;
  subscribe(changed: () => void): () => void;
};

/** For what has to follow the focus of its screen without being drawn anew. */
export function useScreenFocus(): ScreenFocus {
  const navigation = useNavigation();
  return useMemo(
    () => ({
      isFocused: () => navigation.isFocused(),
      subscribe(changed) {
        const stopFocus = navigation.addListener('focus', changed);
        const stopBlur = navigation.addListener('blur', changed);
        return () => {
          stopFocus();
          stopBlur();
        };
      },
    }),
    [navigation],
  );
}

const watchNothing = () => () => {};

/** Follows the focus of the caller's screen while the condition holds; without it, always true. */
export function useScreenFocusedWhile(condition: boolean): boolean {
  const { isFocused, subscribe } = useScreenFocus();
  return useSyncExternalStore(
    condition ? subscribe : watchNothing,
    () => !condition || isFocused(),
  );
}
