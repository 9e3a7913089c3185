import { secureStore } from '#/platform/secure-store';

/** The store of one choice of the user's. */
type PreferenceStore<Choice, Stage> = {
  getState(): Stage;
  setState(change: Partial<Choice> | Partial<Stage>): void;
};

/** Reads the stored choice, once. Fails when the phone can't read it; the default then holds. */
export async function loadPreference<Choice>(
  { getState, setState }: PreferenceStore<Choice, { ready: boolean }>,
  key: string,
  decode: (stored: string | null) => Partial<Choice>,
): Promise<void> {
  if (getState().ready) return;
  try {
    const choice = decode(await secureStore.getItemAsync(key));
    // Another load may have ended first, and the user may have chosen since.
    if (!getState().ready) setState(choice);
  } finally {
    setState({ ready: true });
  }
}

/**
 * The choice counts at once. Fails when it could not be stored; it then holds until the app ends.
 * Before the stored choice is known, and while another one is being stored, it is dropped.
 */
export async function savePreference<Choice>(
  { getState, setState }: PreferenceStore<Choice, { ready: boolean; saving: boolean }>,
  key: string,
  choice: Partial<Choice>,
  text: string,
): Promise<void> {
  const { ready, saving } = getState();
  if (!ready || saving) return;
  setState({ ...choice, saving: true });
  try {
    await secureStore.setItemAsync(key, text);
  } finally {
    setState({ saving: false });
  }
}
