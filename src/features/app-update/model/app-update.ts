import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { create } from 'zustand';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { flushCaches } from '#/features/workspace/model/caches/workspace-caches';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { appState } from '#/platform/app-state';
import { restartWithFetchedCode, useFetchedCode } from '#/platform/code-updates';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { openStorePage } from '#/platform/store-page';
import { loadPreference } from '#/platform/stored-preference';
import { devLatestAppVersion } from '#/shared/lib/development-overrides';
import { fetchReleaseNotes } from '../api/release-notes';
import { currentAppVersion, isNewerMobileVersion } from './app-version';
import { refreshMobileFeatures, useLatestAppVersion } from './mobile-features';

const NOTES_FRESH_MS = 600_000;

export type AppUpdate =
  /** New code is on the phone already, and counts after a restart. */
  | { kind: 'ready'; id: string }
  /** The phone's store has a newer version. */
  | { kind: 'store'; id: string; version: string };

type Dismissal = {
  /** The id of the update that the user last put off. */
  dismissed: string | null;
  ready: boolean;
};

/** Belongs to the phone, whoever is signed in. */
const useDismissal = create<Dismissal>()(() => ({ dismissed: null, ready: false }));

type Available = {
  fetchedCode: string | null;
  latestVersion: string | null;
  installedVersion: string | null;
};

/** Code that waits goes first, also once the user has put it off. */
export function availableUpdate(available: Available): AppUpdate | null {
  const { fetchedCode, latestVersion, installedVersion } = available;
  if (fetchedCode !== null) return { kind: 'ready', id: `ota:${fetchedCode}` };
  if (latestVersion === null || installedVersion === null) return null;
  return isNewerMobileVersion(latestVersion, installedVersion)
    ? { kind: 'store', id: `store:${latestVersion}`, version: latestVersion }
    : null;
}

/** The update to offer now. */
export function useAppUpdate(): AppUpdate | null {
  const apiUrl = useMobileSession().session?.apiUrl ?? '';
  const { dismissed, ready } = useDismissal();
  const update = availableUpdate({
    fetchedCode: useFetchedCode(),
    latestVersion: useLatestAppVersion(apiUrl),
    installedVersion: currentAppVersion(),
  });

  useEffect(() => {
    // What can't be read counts as nothing put off.
    loadPreference(useDismissal, STORAGE_KEYS.appUpdateDismissed, (stored) => ({
      dismissed: stored,
    })).catch(() => {});
  }, []);
  useEffect(() => {
    if (apiUrl === '') return;
    refreshMobileFeatures(apiUrl);
    return appState.subscribe((state) => {
      if (state === 'active') refreshMobileFeatures(apiUrl);
    });
  }, [apiUrl]);

  return ready && update?.id !== dismissed ? update : null;
}

/** A restart shows a screen of the given colour. Fails when the update can't be had. */
export function installAppUpdate({ kind }: AppUpdate, backgroundColor: string): Promise<void> {
  if (kind === 'store') return openStorePage();
  // No phone tells the app that it ends here.
  flushCaches();
  return restartWithFetchedCode(backgroundColor);
}

/** Holds until the app ends, even when it fails because the phone could not store it. */
export async function dismissAppUpdate({ id }: AppUpdate): Promise<void> {
  useDismissal.setState({ dismissed: id, ready: true });
  await secureStore.setItemAsync(STORAGE_KEYS.appUpdateDismissed, id);
}

export function useAppUpdateNotes(wanted: boolean) {
  const apiUrl = useMobileSession().session?.apiUrl;
  // For a version that is only played, there would be nothing new.
  const [installed] = useState(() => (devLatestAppVersion() ? null : currentAppVersion()));
  return useQuery({
    queryKey: queryKeys.appUpdateNotes(apiUrl ?? null, installed),
    queryFn: ({ signal }) => fetchReleaseNotes(apiUrl ?? '', installed, signal),
    enabled: wanted && apiUrl !== undefined,
    retry: false,
    staleTime: NOTES_FRESH_MS,
    // Also while the sheet that shows them is closed.
    gcTime: NOTES_FRESH_MS,
  });
}
