/*
 * Lets a page search a server's registry of agents and install, update, stop or remove one. The
 * search hook holds the entries shown, the id hook picks an id that is not taken, and the status
 * hook polls what the server is installing. An install is announced to the status hook, sent with
 * a free id, and then followed by polling until its end, which rereads both lists. `calledOff` is
 * shared by install, cancel and the handler of that end, so that an install stopped by the user is
 * not told as a failure.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { RegistryEntry } from '#/contracts/providers/agent-registry';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { readState, stateOfAll } from '#/features/pages/model/page-state';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText, useText } from '#/i18n/text-bundle';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { haptics } from '#/shared/lib/haptics';
import { READ_ANEW } from '#/shared/lib/query-states';
import { WithheldRequestError } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import { suggestedAgentId } from './agent-registry';
import { useServerCustomAgents } from './provider-queries';
import { reachable } from './reachable';
import { type AgentRegistryAdmin, useInstallStatus } from './use-install-status';

/** What a server can install from the registry of agents, and what becomes of it. */
export function useAgentRegistry(serverId: string, admin: ProviderAdmin | null) {
  const { t, errorMessage } = useText();
  const registry = admin?.registry ?? null;
  const { run, isBusyWith, error: changeError, forgetError } = useChange();
  const isInFront = useIsInFront();
  /** How the last install ended, where it went wrong. */
  const [failure, setFailure] = useState<string | null>(null);
  const search = useRegistrySearch(serverId, registry);
  const { entries } = search;
  const agents = useTakenAgentIds(serverId, admin, entries);
  const readLists = () => Promise.all([search.result.refetch(), agents.refresh()]);

  /** Its request may be answered only once the install has ended. */
  const calledOff = useRef<string>(null);

  const install = useInstallStatus(serverId, registry, (end) => {
    // To a server, one that was stopped may have failed.
    if (end?.state === 'failed' && end.registryId !== calledOff.current) {
      haptics.notification('error');
      setFailure(errorMessage(end.message, t('mobile.server.acpRegistry.installFailed')));
    }
    // The status hook awaits this and goes on showing the install as running until both lists are
    // read. A refetch without `throwOnError` resolves even when its request fails, so a failed
    // read does not leave the install running forever.
    return readLists();
  });
  const { status } = install;

  const forget = () => {
    setFailure(null);
    forgetError();
  };
  // Counts only a poll that failed after an earlier answer. Without any answer yet, the failed
  // status already shows through `data` below.
  const pollError = status.data && status.isError ? status.error : null;
  return {
    entries,
    data: stateOfAll([
      readState({ ...search.result, data: entries }),
      status.data ? 'ready' : readState(status),
    ]),
    isSearching: search.isSearching,
    installing: install.installing,
    isBusyWith,
    error:
      changeError ??
      failure ??
      (pollError && errorMessage(pollError, t('mobile.server.acpRegistry.statusFailed'))),

    search(query: string): void {
      forget();
      search.find(query);
    },
    reload(): Promise<unknown> {
      forget();
      return Promise.all([search.result.refetch(), status.refetch()]);
    },

    /** The id under which the server would run it; null when nobody can tell, or the user has gone on. */
    async proposedAgentId(entry: RegistryEntry): Promise<string | null> {
      // The list at hand is tried first, and the server is asked only where that list has yet to
      // load. If asking fails, `id` stays null.
      let id = agents.idFor(entry);
      if (id !== null) return id;
      await run(
        async () => {
          id = await agents.freeIdFor(entry);
        },
        {
          failed: 'mobile.server.customAgents.loadFailed',
          about: entry.id,
          isFelt: (end) => end === 'error',
          endsWithPage: true,
        },
      );
      return isInFront() ? id : null;
    },

    /** Also brings an older version up to date. */
    async install(entry: RegistryEntry, failed: MobileKey): Promise<void> {
      const { id: registryId, version } = entry;
      // Cleared before the request: after an earlier cancel of the same entry, a real failure of
      // this new install would otherwise be kept quiet.
      calledOff.current = null;
      const isCalledOff = () => calledOff.current === registryId;
      setFailure(null);
      // Announced before the request goes out, because its answer may come only after the install
      // has ended. Each way out below settles it: `hearAnswer` notes the time and rereads the
      // status, `giveUp` clears it.
      install.ask(registryId);
      const isTaken = await run(
        async () => {
          // Others may have added agents since the id was proposed.
          const customAgentId = await agents.freeIdFor(entry);
          try {
            await reachable(registry).install({ registryId, customAgentId });
          } catch (error) {
            // Stopping an install can make its own request fail. That error is dropped here, while
            // one of an install that nobody stopped goes on to `run`.
            if (!isCalledOff()) throw error;
          }
        },
        {
          failed,
          about: registryId,
          isFelt: () => !isCalledOff(),
          // An update has an installed version from the start, so the version has to match: if
          // 1.2.0 was asked for, an entry with 1.1.0 does not count and one with 1.2.0 does. The
          // search is read only if the server is not installing it now.
          hasHappened: async () =>
            (await install.isRunning(registryId)) ||
            (await search.read(registryId))?.installedVersion === version,
        },
      );
      if (isTaken) install.hearAnswer(registryId);
      else install.giveUp();
    },

    async cancel({ id }: RegistryEntry): Promise<void> {
      // Set before the request, since the install may fail while this one is still on its way.
      calledOff.current = id;
      const isOff = await run(() => reachable(registry).cancel(id), {
        failed: 'mobile.server.acpRegistry.cancelFailed',
        about: `${id} cancel`,
        isFelt: (end) => end === 'error',
        // Also true when the install ended by itself in the meantime: then nothing is left to
        // stop.
        hasHappened: async () => !(await install.isRunning(id)),
      });
      // The install goes on, so its failure has to be told again.
      if (!isOff) calledOff.current = null;
      await status.refetch();
    },

    async remove({ id }: RegistryEntry): Promise<void> {
      setFailure(null);
      await run(
        async () => {
          // The lists are read within the change, so it is not over before they are.
          await reachable(registry).remove(id);
          await readLists();
        },
        {
          failed: 'mobile.server.acpRegistry.removeFailed',
          about: id,
          // Only an entry that is listed without a version counts. One that the search does not
          // list gives undefined, which is not null and proves nothing.
          isGone: async () => (await search.read(id))?.installedVersion === null,
          answerMs: LONG_WORK_MS,
          reread: readLists,
        },
      );
    },
  };
}

export type AgentRegistry = ReturnType<typeof useAgentRegistry>;

/** What the registry has for a search; the last answer stays until there is another one. */
function useRegistrySearch(serverId: string, registry: AgentRegistryAdmin) {
  const [query, setQuery] = useState('');
  // Each search text has its own place in the cache, so `data` is undefined at first for a text
  // that was not searched before.
  const result = useQuery({
    ...READ_ANEW,
    queryKey: queryKeys.agentRegistry(useQueryScope(), serverId, 'search', query),
    queryFn: () => reachable(registry).search(query),
    enabled: registry !== null,
  });
  const [entries, setEntries] = useState(result.data);
  // Set while rendering, which makes React render again at once; the comparison ends that after
  // one round. While the answer for "ab" is awaited, the entries for "a" stay in place.
  if (result.data && result.data !== entries) setEntries(result.data);
  return {
    result,
    entries,
    /** What is shown is still the answer to an earlier search. */
    isSearching: entries !== undefined && result.isPending && result.isFetching,
    find(text: string): void {
      // Setting the same text would change no state and so ask nothing; a repeated search has to
      // refetch.
      if (text === query) void result.refetch();
      else setQuery(text);
    },
    // Asks anew for the current search and looks only there: undefined means not among its
    // results, and a failed request rejects.
    read: async (id: string) =>
      (await result.refetch({ throwOnError: true })).data?.find((entry) => entry.id === id),
  };
}

/** Finds ids for agents of the registry, so that none replaces another agent of the server. */
function useTakenAgentIds(
  serverId: string,
  admin: ProviderAdmin | null,
  entries: readonly RegistryEntry[] | undefined,
) {
  const { list } = useServerCustomAgents(serverId, admin);
  const hasAgents = Boolean(admin?.customAgents);

  // An id is taken if an agent of the server has it or if an entry of the registry already carries
  // it.
  const choose = (entry: RegistryEntry, agents: readonly { id: string }[]): string => {
    const inRegistry = entries?.flatMap(({ customAgentId }) => customAgentId ?? []) ?? [];
    return suggestedAgentId(entry, new Set([...agents.map(({ id }) => id), ...inRegistry]));
  };
  return {
    /** Null while the server has yet to tell which ids are taken. */
    idFor(entry: RegistryEntry): string | null {
      // A server without custom agents counts as having none. An empty list is truthy and still
      // leads to an id; only a list that has not loaded gives null.
      const agents = hasAgents ? list.data : [];
      return entry.customAgentId ?? (agents ? choose(entry, agents) : null);
    },
    /** Asks the server first. */
    async freeIdFor(entry: RegistryEntry): Promise<string> {
      // An entry that has its id keeps it, so an update goes to the same agent and needs no look
      // at the list.
      if (entry.customAgentId) return entry.customAgentId;
      if (!hasAgents) return choose(entry, []);
      // This fails before any install request is sent, and the error's type says so. Falling back
      // to an old list could pick an id that was taken since.
      const { data = [] } = await list.refetch({ throwOnError: true }).catch((cause) => {
        const message = currentText().t('mobile.server.customAgents.loadFailed');
        throw new WithheldRequestError(message, { cause });
      });
      return choose(entry, data);
    },
    refresh: async () => hasAgents && list.refetch(),
  };
}
