/*
 * Searches a server's registry of agents and installs, updates, cancels or removes its entries. An
 * install outlives its request, so the hook follows it by polling: `install` holds what was asked
 * for here, `running` is worked out from that and the polled status, and `followed` is what the
 * page shows. Once `running` is no longer `followed`, `settle` tells of a failure, reads the lists
 * anew and lets go. Requests that change something go through `run`, with a check that reads the
 * server again to find out whether they took effect.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import type { RegistryEntry } from '#/contracts/providers/agent-registry';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { readState, stateOfAll } from '#/features/pages/model/page-state';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText, useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { WithheldRequestError } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { runningInstall, suggestedAgentId } from './agent-registry';
import { useServerCustomAgents } from './provider-queries';

const POLL_MS = 1000;

/** What was read is of no use to a later visit. */
const READ_ANEW = { retry: false, staleTime: 0, gcTime: 0 } as const;

/** An install that was asked for here. */
type AskedInstall = {
  registryId: string;
  /** Until then the server may not know of it, or still tell how an earlier one ended. */
  answeredAt: number | null;
};

/** What a server can install from the registry of agents, and what becomes of it. */
export function useAgentRegistry(serverId: string, admin: ProviderAdmin | null) {
  const { t, errorMessage } = useText();
  const scope = useQueryScope();
  const registry = admin?.registry ?? null;
  const { run, isBusyWith, error: changeError, forgetError } = useChange();
  const [failure, setFailure] = useState<string | null>(null);

  const [query, setQuery] = useState('');
  const search = useQuery({
    ...READ_ANEW,
    queryKey: queryKeys.agentRegistry(scope, serverId, 'search', query),
    // `enabled` does not hold back a `refetch()`, so `asked` also guards the calls made by hand.
    queryFn: () => asked(registry).search(query),
    enabled: registry !== null,
  });
  // Keeps the last answer on show while a new search, which has a key of its own, has no data yet.
  // It is set during render; comparing by reference ends the repeat.
  const [entries, setEntries] = useState(search.data);
  if (search.data && search.data !== entries) setEntries(search.data);

  const [install, setInstall] = useState<AskedInstall | null>(null);
  /** The install that the page shows: until the list tells what came of it. */
  const [followed, setFollowed] = useState<string | null>(null);
  const status = useQuery({
    ...READ_ANEW,
    queryKey: queryKeys.agentRegistry(scope, serverId, 'status'),
    queryFn: () => asked(registry).status(),
    enabled: registry !== null,
    refetchInterval: followed !== null && POLL_MS,
  });
  // A status read no later than the answer proves nothing. Answered at 5000 and read at 4800, the
  // asked install still counts as running; a read at 5300 decides.
  const isUnheard =
    install !== null && (install.answeredAt === null || status.dataUpdatedAt <= install.answeredAt);
  const running = isUnheard ? install.registryId : runningInstall(status.data ?? [], followed);
  // Takes up an install that was already running when the page opened, too. While one is followed
  // no other replaces it, so `settle` gets to see its end.
  if (followed === null && running !== null) setFollowed(running);

  const agents = useServerCustomAgents(serverId, admin);
  // A failed read throws instead of giving an empty list, since an id chosen without knowing the
  // others could be taken already.
  const readAgents = async () => {
    if (!admin?.customAgents) return [];
    const { data = [] } = await agents.list.refetch({ throwOnError: true }).catch((cause) => {
      const { t: text } = currentText();
      throw new WithheldRequestError(text('mobile.server.customAgents.loadFailed'), { cause });
    });
    return data;
  };
  const readLists = () =>
    Promise.all([search.refetch(), admin?.customAgents && agents.list.refetch()]);

  // The lists are read before `followed` is cleared, so the row does not fall back to its old
  // state in between. These refetches don't reject, so a failed read does not leave the row
  // installing for ever.
  const settle = useLatestCallback(async (registryId: string) => {
    const end = status.data?.find((operation) => operation.registryId === registryId);
    if (end?.state === 'failed') {
      haptics.notification('error');
      setFailure(errorMessage(end.message, t('mobile.server.acpRegistry.installFailed')));
    }
    await readLists();
    setFollowed((current) => (current === registryId ? null : current));
  });
  const hasEnded = followed !== null && running !== followed;
  useEffect(() => {
    if (hasEnded) void settle(followed);
  }, [hasEnded, followed]);

  const forget = () => {
    setFailure(null);
    forgetError();
  };
  // An id that the entry already has wins. Otherwise the suggestion must avoid the server's agents
  // as well as the ids named by the entries on show.
  const agentId = ({ customAgentId, id }: RegistryEntry, others: readonly { id: string }[]) => {
    const inRegistry = entries?.flatMap((entry) => entry.customAgentId ?? []) ?? [];
    return (
      customAgentId ??
      suggestedAgentId({ id }, new Set([...others.map((other) => other.id), ...inRegistry]))
    );
  };
  // Throws when the read fails, so that not knowing isn't taken for a missing entry.
  const readEntry = async (id: string) =>
    (await search.refetch({ throwOnError: true })).data?.find((entry) => entry.id === id);

  /** Its request may be answered only once the install has ended. */
  const calledOff = useRef<string>(null);

  return {
    entries,
    data: stateOfAll([
      readState({ ...search, data: entries }),
      status.data ? 'ready' : readState(status),
    ]),
    /** What is shown is still the answer to an earlier search. */
    isSearching: entries !== undefined && search.isPending && search.isFetching,
    installing: followed,
    isBusyWith,
    error:
      changeError ??
      failure ??
      (status.data && status.isError
        ? errorMessage(status.error, t('mobile.server.acpRegistry.statusFailed'))
        : null),

    search(text: string): void {
      forget();
      // The same text leaves the query key as it is, so nothing would be read without this.
      if (text === query) void search.refetch();
      else setQuery(text);
    },
    reload(): Promise<unknown> {
      forget();
      return Promise.all([search.refetch(), status.refetch()]);
    },

    /** The id under which the server would run it; null when nobody can tell. */
    async proposedAgentId(entry: RegistryEntry): Promise<string | null> {
      // A list read earlier will do for a proposal; `install` reads it again before it sends an
      // id.
      let others: readonly { id: string }[] | undefined = agents.list.data;
      if (!others) {
        await run(
          async () => {
            others = await readAgents();
          },
          {
            failed: 'mobile.server.customAgents.loadFailed',
            about: entry.id,
            isFelt: (end) => end === 'error',
          },
        );
      }
      return others ? agentId(entry, others) : null;
    },

    /** Also brings an older version up to date. */
    async install(entry: RegistryEntry, failed: MobileKey): Promise<void> {
      const { id: registryId, version } = entry;
      calledOff.current = null;
      const isCalledOff = () => calledOff.current === registryId;
      setFailure(null);
      // Shows the install as running from the next render on, before the server has answered.
      setInstall({ registryId, answeredAt: null });
      const isTaken = await run(
        async () => {
          // Others may have added agents since the id was proposed.
          const customAgentId = entry.customAgentId ?? agentId(entry, await readAgents());
          try {
            await asked(registry).install({ registryId, customAgentId });
          } catch (error) {
            // The user has called it off, so its request failing is no error to show.
            if (!isCalledOff()) throw error;
          }
        },
        {
          failed,
          about: registryId,
          isFelt: () => !isCalledOff(),
          // Either it still runs, or the wanted version is there. For an update any installed
          // version would not do: 1.0 says nothing of 1.1.
          async hasHappened() {
            const { data = [] } = await status.refetch({ throwOnError: true });
            const isRunning = runningInstall(data, registryId) === registryId;
            return isRunning || (await readEntry(registryId))?.installedVersion === version;
          },
        },
      );
      if (isTaken) {
        // The time is noted before the status is read, so that this read can count as newer.
        setInstall({ registryId, answeredAt: Date.now() });
        void status.refetch();
        return;
      }
      // Both go together: `running` no longer names the refused install, and `settle` is not
      // called for it, as `run` already holds the error.
      setInstall(null);
      setFollowed(null);
    },

    async cancel({ id }: RegistryEntry): Promise<void> {
      // Set before the request goes out, because the install's own request may fail while this one
      // is still under way.
      calledOff.current = id;
      const hasWorked = await run(() => asked(registry).cancel(id), {
        failed: 'mobile.server.acpRegistry.cancelFailed',
        about: `${id} cancel`,
        isFelt: () => false,
        async hasHappened() {
          const { data = [] } = await status.refetch({ throwOnError: true });
          return runningInstall(data, id) !== id;
        },
      });
      // The install goes on, so its errors count again.
      if (!hasWorked) calledOff.current = null;
      await status.refetch();
    },

    async remove({ id }: RegistryEntry): Promise<void> {
      setFailure(null);
      await run(
        async () => {
          // The lists are read within the change, so the row stays busy until they are back.
          await asked(registry).remove(id);
          await readLists();
        },
        {
          failed: 'mobile.server.acpRegistry.removeFailed',
          about: id,
          // Strictly null: an entry that isn't found gives undefined, which proves no removal.
          hasHappened: async () => (await readEntry(id))?.installedVersion === null,
          reread: readLists,
        },
      );
    },
  };
}

export type AgentRegistry = ReturnType<typeof useAgentRegistry>;

/**
 * Narrows the type for the callers, and fails where a server offers no registry.
 */
function asked<Registry>(registry: Registry | null): Registry {
  if (!registry) throw new Error('The server can’t be asked.');
  return registry;
}
