import { useServerThreads } from '#/features/tasks/model/use-server-threads';
import {
  usePersonalAttention,
  useServersWithAgents,
} from '#/features/workspace/model/live/use-live-workspace';
import {
  ATTENTION_READS,
  type AttentionTab,
  agentOfSource,
  attentionCards,
  attentionItems,
  attentionSource,
  attentionTab,
  decodeAttentionItem,
  savedAttentionItem,
} from './attention-items';
import { readEnabled, readLane, useTabFrame, withCachedRows } from './tab-frames';

/** All that waits for the user on a server, and the cards of one tab. */
export function useAttentionItems(
  serverId: string,
  tab: AttentionTab,
  visited: ReadonlySet<AttentionTab>,
) {
  const threads = useServerThreads(serverId, {
    enabled: readEnabled(ATTENTION_READS, visited, 'tasks'),
    lane: readLane(ATTENTION_READS, tab, 'tasks'),
  });
  const { agents, tasks, online, isUnread } = threads;
  const runtime = usePersonalAttention(serverId);
  const hasListedAgents = useServersWithAgents().has(serverId);
  const items = attentionItems({ agents, tasks, isUnread, runtime });

  const readsTasks = ATTENTION_READS[tab].includes('tasks');
  // Requests of agents that are not listed yet do not show.
  const isFresh = hasListedAgents && runtime.loaded && !runtime.stale;
  const live = items.filter(({ kind }) => attentionTab(kind) === tab);
  const frame = useTabFrame(serverId, `attention.${tab}`, decodeAttentionItem, {
    rows: live,
    complete: online && isFresh && (!readsTasks || threads.complete),
    save: savedAttentionItem,
  });
  const shown = withCachedRows(live, frame?.rows ?? null, {
    key: ({ id }) => id,
    source: attentionSource,
    // What has been answered since does not come back when the link is lost.
    settled: (source) => {
      const agentId = agentOfSource(source);
      return agentId === null ? runtime.loaded : threads.isAgentSettled(agentId);
    },
    known: ({ agentId }) => agents.some(({ id }) => id === agentId),
  });
  const liveIds = new Set(live.map(({ id }) => id));
  const hasAnswered =
    (hasListedAgents || agents.length > 0) &&
    runtime.loaded &&
    (!readsTasks || agents.every(({ id }) => threads.isAgentSettled(id)));

  const countOf = (counted: AttentionTab) =>
    counted === tab
      ? shown.length
      : items.filter(({ kind }) => attentionTab(kind) === counted).length;

  return {
    agents,
    tasks,
    online,
    items,
    cards: attentionCards(shown, runtime, tasks),
    counts: {
      needsYou: countOf('needsYou'),
      problems: countOf('problems'),
      updates: countOf('updates'),
    },
    savedAt: shown.some(({ id }) => !liveIds.has(id)) ? (frame?.savedAt ?? null) : null,
    /** Without cards, there is nothing, as far as the server has ever told. */
    isKnown: frame !== null || hasAnswered,
    isStale: runtime.loaded && runtime.stale,
    /** The server has named only some of its requests. */
    isPartial: isFresh && !runtime.complete,
    isLoading:
      online &&
      (!isFresh ||
        (readsTasks && threads.retry === null && (!threads.complete || threads.fetching))),
    /** Null while nothing of the tab has failed. */
    retry: readsTasks ? threads.retry : null,
    retryAll: threads.retry,
  };
}
