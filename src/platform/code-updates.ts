import { clearInitialURL } from 'expo-linking';
import { reloadAsync, useUpdates } from 'expo-updates';

/** The id of newer code that the phone has fetched and that waits for a restart; null when none does. */
export function useFetchedCode(): string | null {
  const { isUpdatePending, downloadedUpdate } = useUpdates();
  // The way back to the code that the app was installed with has no id: it is no news for the user.
  return (isUpdatePending && downloadedUpdate?.updateId) || null;
}

/** Restarts the app with that code, behind a plain screen of this colour. Fails when it can't. */
export async function restartWithFetchedCode(backgroundColor: string): Promise<void> {
  // An iPhone goes on naming the latest link, and the app would follow it once more.
  clearInitialURL();
  await reloadAsync({
    reloadScreenOptions: { backgroundColor, fade: true, spinner: { enabled: false } },
  });
}
