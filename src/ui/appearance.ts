import { create } from 'zustand';
import { setColorScheme } from '#/platform/color-scheme';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';

export type AppearanceChoice = 'system' | 'light' | 'dark';

type Appearance = { value: AppearanceChoice; ready: boolean; saving: boolean };

export const useAppearance = create<Appearance>()(() => ({
  value: 'system',
  ready: false,
  saving: false,
}));

/** Counts the saved choices, so that a read which began before one of them is recognised as stale. */
let savedChoices = 0;

function decodeChoice(stored: string | null): AppearanceChoice {
  return stored === 'light' || stored === 'dark' ? stored : 'system';
}

function applyToPhone(choice: AppearanceChoice): void {
  setColorScheme(choice === 'system' ? 'unspecified' : choice);
}

/** Reads the stored choice before the first frame, so that it is drawn in the right scheme. */
export function loadAppearanceSync(): void {
  try {
    const value = decodeChoice(secureStore.getItem(STORAGE_KEYS.appearance));
    applyToPhone(value);
    useAppearance.setState({ value, ready: true });
  } catch {
    // The phone's own scheme serves until the choice can be read.
    useAppearance.setState({ ready: true });
  }
}

export async function loadAppearance(): Promise<void> {
  const savedBefore = savedChoices;
  try {
    const value = decodeChoice(await secureStore.getItemAsync(STORAGE_KEYS.appearance));
    if (savedBefore !== savedChoices) return;
    applyToPhone(value);
    useAppearance.setState({ value });
  } finally {
    useAppearance.setState({ ready: true });
  }
}

/** Does nothing before the stored choice is known and while another save runs. */
export async function saveAppearance(value: AppearanceChoice): Promise<void> {
  const { ready, saving } = useAppearance.getState();
  if (!ready || saving) return;
  useAppearance.setState({ saving: true });
  try {
    await secureStore.setItemAsync(STORAGE_KEYS.appearance, value);
    savedChoices += 1;
    applyToPhone(value);
    useAppearance.setState({ value });
  } finally {
    useAppearance.setState({ saving: false });
  }
}
