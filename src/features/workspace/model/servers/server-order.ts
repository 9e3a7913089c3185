import { useMemo, useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import { parseJson } from '#/contracts/values/parse-json';
import { isString } from '#/contracts/values/value-guards';
import { currentText } from '#/i18n/text-bundle';
import { accountKey } from '#/platform/account-key';
import * as keychainStorage from '#/platform/keychain-storage';
import { setReturningItem } from '#/platform/returning-entries';
import { SCOPED_KEY_PREFIXES } from '#/platform/storage-keys';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import type { WorkspaceServer } from '../workspace-types';

/** How an account's user has arranged its servers on this phone. */
export type ServerOrder = {
  serverOrder: readonly string[];
  /** Goes first until the user arranges the servers. */
  defaultServerId: string | null;
};

export const serverOrderKey = (apiUrl: string, userId: string) =>
  accountKey(SCOPED_KEY_PREFIXES.serverOrder, apiUrl, userId);
export const defaultServerKey = (apiUrl: string, userId: string) =>
  accountKey(SCOPED_KEY_PREFIXES.defaultServer, apiUrl, userId);

export function decodeServerOrder(text: string | null): string[] {
  const ids = parseJson(text ?? '');
  return Array.isArray(ids) ? ids.filter(isString) : [];
}

/** A stored null says that no server goes first, not even the fallback. */
export function decodeDefaultServer(
  text: string | null,
  fallback: string | null | undefined,
): string | null {
  const id = parseJson(text ?? '');
  return id === null || isString(id) ? id : (fallback ?? null);
}

/** Servers that the order does not know follow those that it knows. */
export function sortServers<Server extends { id: string }>(
  servers: readonly Server[],
  serverOrder: readonly string[],
  defaultServerId: string | null,
): Server[] {
  const places = new Map(serverOrder.map((id, place) => [id, place]));
  const placeOf = ({ id }: Server) =>
    id === defaultServerId ? -1 : (places.get(id) ?? serverOrder.length);
  return [...servers].sort((one, other) => placeOf(one) - placeOf(other));
}

/** An index beyond either end puts the server there. */
export function moveServerId(ids: readonly string[], id: string, index: number): string[] {
  if (!ids.includes(id)) return [...ids];
  const rest = ids.filter((other) => other !== id);
  rest.splice(Math.max(0, index), 0, id);
  return rest;
}

/** A phone that can't read its store shows the servers as the account lists them. */
function storedText(key: string): string | null {
  try {
    return keychainStorage.getItem(key);
  } catch {
    return null;
  }
}

/** Sorting goes by what is the order then. The paired server goes first until the user changes that. */
export function createServerOrder(
  apiUrl: string,
  userId: string,
  pairedHostId: string | null | undefined,
) {
  const orderKey = serverOrderKey(apiUrl, userId);
  const defaultKey = defaultServerKey(apiUrl, userId);
  const listeners = createListenerSet<void>();
  let order: ServerOrder = {
    serverOrder: decodeServerOrder(storedText(orderKey)),
    defaultServerId: decodeDefaultServer(storedText(defaultKey), pairedHostId),
  };

  return {
    get: () => order,
    subscribe: listeners.add,

    sortByPreference: (servers: readonly WorkspaceServer[]) =>
      sortServers(servers, order.serverOrder, order.defaultServerId),

    /** Gives whether it was saved; if not, the user has been told. */
    reorderServers(serverIds: readonly string[]): boolean {
      try {
        setReturningItem(orderKey, JSON.stringify(serverIds));
        if (order.defaultServerId !== null) setReturningItem(defaultKey, 'null');
      } catch (error) {
        const { t } = currentText();
        showFailureAlert(
          error,
          'settings',
          t('mobile.workspace.alert.serverOrderTitle'),
          t('mobile.workspace.alert.serverOrderBody'),
        );
        return false;
      }
      order = { serverOrder: [...serverIds], defaultServerId: null };
      listeners.tell();
      return true;
    },
  };
}

export function useServerOrder(
  apiUrl: string,
  userId: string,
  pairedHostId: string | null | undefined,
  servers: readonly WorkspaceServer[],
) {
  // The functions stay the same for the account, whatever is drawn.
  const saved = useMemo(
    () => createServerOrder(apiUrl, userId, pairedHostId),
    [apiUrl, userId, pairedHostId],
  );
  const { serverOrder, defaultServerId } = useSyncExternalStore(
    saved.subscribe,
    saved.get,
    saved.get,
  );
  const orderedServers = useMemo(
    () => sortServers(servers, serverOrder, defaultServerId),
    [servers, serverOrder, defaultServerId],
  );
  const { sortByPreference, reorderServers } = saved;
  return { serverOrder, defaultServerId, orderedServers, sortByPreference, reorderServers };
}
