import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { withEntry } from '#/shared/lib/read-only-maps';
import type { WorkspacePreferences } from '../workspace-types';
import type { HeldWorkspaceStore } from './held-workspace';

export type PreferencesStore = {
  read(serverId: string): WorkspacePreferences;
  write(serverId: string, preferences: WorkspacePreferences): void;
};

export type PreferenceChanges = {
  /** Shows what the phone has stored for the server. Throws when it can't be read. */
  load(serverId: string): void;
  /** Gives what is stored now; null when that failed, which the user has then been told. */
  update(
    serverId: string,
    change: (preferences: WorkspacePreferences) => WorkspacePreferences,
  ): WorkspacePreferences | null;
  /** The same with a function that reads and writes by itself. */
  reconcile(
    serverId: string,
    work: (store: PreferencesStore) => WorkspacePreferences,
  ): WorkspacePreferences | null;
  /** Forgets the user's choices for a server. */
  reset(serverId: string): void;
};

/** Keeps what screens see of the user's choices the same as what the phone has stored. */
export function createPreferenceChanges(
  held: HeldWorkspaceStore,
  store: PreferencesStore,
): PreferenceChanges {
  function show(serverId: string, preferences: WorkspacePreferences): void {
    held.setState(({ preferencesByServer }) => ({
      preferencesByServer: withEntry(preferencesByServer, serverId, preferences),
    }));
  }

  function reconcile(
    serverId: string,
    work: (store: PreferencesStore) => WorkspacePreferences,
  ): WorkspacePreferences | null {
    try {
      const preferences = work(store);
      show(serverId, preferences);
      return preferences;
    } catch (error) {
      const { t } = currentText();
      showFailureAlert(
        error,
        'settings',
        t('mobile.workspace.alert.preferencesTitle'),
        t('mobile.workspace.alert.preferencesBody'),
      );
      return null;
    }
  }

  return {
    load: (serverId) => show(serverId, store.read(serverId)),
    reconcile,
    update: (serverId, change) =>
      reconcile(serverId, () => {
        const preferences = change(store.read(serverId));
        store.write(serverId, preferences);
        return preferences;
      }),
    reset: (serverId) =>
      reconcile(serverId, () => {
        const nothing = { hidden: [], pinned: [] };
        store.write(serverId, nothing);
        return nothing;
      }),
  };
}
