/*
 * Keeps what a user has chosen per server as JSON text in a string store, with a copy in memory. A
 * read takes the copy if there is one; otherwise it decodes the stored text, checks version and
 * members, and holds the result. A write goes to the store and then replaces the copy. Failures of
 * the store or of the decoding come out as one tagged error.
 */
import * as Data from 'effect/Data';
import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { copyMembers, listOf, recordGuard } from '#/contracts/values/record-guard';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import { SCOPED_KEY_PREFIXES } from '#/platform/storage-keys';
import { sourceText } from '#/source-texts/source-text';
import type { WorkspacePreferences } from './workspace-types';

/** The stored form: this number first, then the preferences. */
const VERSION = 1;

const isIdList = listOf(isString);

const isPreferences = recordGuard<WorkspacePreferences>(
  { hidden: isIdList, pinned: isIdList },
  { pinnedChannels: isIdList, hiddenChannels: isIdList, pinnedWorkflows: isIdList },
);

export class WorkspacePreferencesError extends Data.TaggedError('WorkspacePreferencesError')<{
  readonly message: string;
}> {}

type PreferencesStore = {
  get(key: string): string | null;
  set(key: string, text: string): void;
};

function attempt<Value>(operation: () => Value): Value {
  try {
    return operation();
  } catch (error) {
    throw new WorkspacePreferencesError({
      message: error instanceof Error ? error.message : String(error),
    });
  }
}

function decodePreferences(text: string): WorkspacePreferences {
  const stored: unknown = JSON.parse(text);
  if (!isDynamicRecord(stored) || stored.version !== VERSION || !isPreferences(stored)) {
    throw new Error(sourceText('error.remote.preferencesUnreadable'));
  }
  return copyMembers(stored, isPreferences.keys);
}

/**
 * What an account's user has chosen for each server on this phone. Both operations throw a
 * `WorkspacePreferencesError`. Reading a damaged entry does so each time, until a write replaces it.
 */
export function createWorkspacePreferences(
  apiUrl: string,
  userId: string,
  store: PreferencesStore,
) {
  // Only the origin counts, so two paths on one host give the same account. The JSON array keeps
  // the parts apart: joined bare, "a" with "bc" would equal "ab" with "c".
  const account = remoteHostFingerprint(JSON.stringify([new URL(apiUrl).origin, userId]));
  const keyOf = (serverId: string) =>
    `${SCOPED_KEY_PREFIXES.workspace}.${account}.${remoteHostFingerprint(serverId)}`;
  const held = new Map<string, WorkspacePreferences>();

  return {
    /** The same object until the next write. */
    read(serverId: string): WorkspacePreferences {
      const known = held.get(serverId);
      if (known !== undefined) return known;
      // A throw in here skips `held.set` below, so a failed read leaves nothing in memory and the
      // next one asks the store again.
      const preferences = attempt(() => {
        // No entry and an empty text both count as nothing chosen yet, which gives two empty lists
        // instead of an error.
        const text = store.get(keyOf(serverId));
        return text ? decodePreferences(text) : { hidden: [], pinned: [] };
      });
      held.set(serverId, preferences);
      return preferences;
    },
    write(serverId: string, preferences: WorkspacePreferences): void {
      const text = JSON.stringify({ version: VERSION, ...preferences });
      // Stored first: if this throws, `held` keeps the former preferences, and readers don't see a
      // choice that was never saved.
      attempt(() => store.set(keyOf(serverId), text));
      held.set(serverId, preferences);
    },
  };
}
