/*
 * Checks what a server says of agents, unread counts and the sidebar layout, and shapes it for the
 * app. A listed agent passes `decodeAgent`, one from an event `remoteAgentOf`, and `projectAgent`
 * then makes the workspace's own record of either. A wrong required part throws, while an optional
 * agent field that is not understood is left out. In the other direction, a change is cut down to
 * the fields that may be sent.
 */
import { isAgentMarketplaceSource } from '#/contracts/agents/agent-summary';
import { isAvatarHue } from '#/contracts/agents/avatar-values';
import {
  isSidebarLayoutSnapshot,
  type SidebarLayoutSnapshot,
} from '#/contracts/conversation/sidebar-layout';
import { isAgentModel, isReasoningEffort } from '#/contracts/providers/agent-models';
import {
  type AgentProviderRef,
  isAgentProvider,
  isAgentProviderRef,
} from '#/contracts/providers/agent-providers';
import { listDecoder } from '#/contracts/values/decoder-helpers';
import { copyMembers, integerFrom, nullableOf, recordGuard } from '#/contracts/values/record-guard';
import { isBoolean, isDynamicRecord, isString } from '#/contracts/values/value-guards';
import type { Format } from '#/i18n/formats';
import { currentText } from '#/i18n/text-bundle';
import { isAgentStartPromptPreview } from './agent-start-prompts';
import type { ListedAgent, WorkspaceAgent } from './workspace-types';

/**
 * All of these must be there. The two nullable ones may be null, but not missing.
 */
const isWhatAgentsNeed = recordGuard<
  Pick<
    ListedAgent,
    'id' | 'name' | 'title' | 'description' | 'preview' | 'updatedAt' | 'avatarSeed' | 'avatarHue'
  >
>({
  id: isString,
  name: isString,
  title: isString,
  description: isString,
  preview: isString,
  updatedAt: nullableOf(isString),
  avatarSeed: isString,
  avatarHue: nullableOf(isAvatarHue),
});

/** What a newer server says of an agent in terms unknown to this app is left out. */
export function decodeAgent(value: unknown): ListedAgent {
  // What is no record becomes an empty one, which the check below refuses with the usual error.
  const agent = isDynamicRecord(value) ? value : {};
  const { provider, model, reasoningEffort, notifications } = agent;
  const { workspacePath, avatarUrl, marketplaceSource } = agent;
  if (!isWhatAgentsNeed(agent)) throw new Error('The server returned an invalid agent.');
  // Spreading `false` adds no key, so an optional value that fails its check leaves no trace. Only
  // `avatarUrl` is set in any case, to null if need be.
  return {
    ...copyMembers(agent, isWhatAgentsNeed.keys),
    ...knownOrForeign(provider),
    ...(isAgentModel(model) && { model }),
    ...(isReasoningEffort(reasoningEffort) && { reasoningEffort }),
    ...(isBoolean(notifications) && { notifications }),
    ...(isString(workspacePath) && workspacePath !== '' && { workspacePath }),
    avatarUrl: isString(avatarUrl) ? avatarUrl : null,
    ...(isAgentMarketplaceSource(marketplaceSource) && { marketplaceSource }),
  };
}

export const decodeAgentSummaries = listDecoder(
  decodeAgent,
  'The server returned an invalid agent list.',
);

/** Screens can only name a provider that this app does not know. */
function knownOrForeign(provider: unknown): Pick<ListedAgent, 'provider' | 'foreignProvider'> {
  // `codex` becomes the `provider`, `nova` the `foreignProvider`, and 7 gives neither key.
  if (isAgentProvider(provider)) return { provider };
  return isAgentProviderRef(provider) ? { foreignProvider: provider } : {};
}

/** An agent as an event brings it, with its provider where `decodeAgent` puts it. */
export function remoteAgentOf<Agent extends { provider: AgentProviderRef }>({
  provider,
  ...agent
}: Agent) {
  // `provider` is taken out of the rest first, or an unknown one would stay under that name.
  return { ...agent, ...knownOrForeign(provider) };
}

/**
 * Copies by name, so that extra members of an event do not get into the workspace. A preview that
 * is a start prompt becomes empty.
 */
export function projectAgent(serverId: string, agent: ListedAgent): WorkspaceAgent {
  const { marketplaceSource: source } = agent;
  return {
    serverId,
    ...copyMembers(agent, [
      'id',
      'name',
      'title',
      'description',
      'provider',
      'foreignProvider',
      'model',
      'reasoningEffort',
      'notifications',
      'workspacePath',
      'updatedAt',
      'avatarSeed',
      'avatarHue',
    ]),
    preview: isAgentStartPromptPreview(agent.preview) ? '' : agent.preview,
    avatarUrl: agent.avatarUrl ?? null,
    ...(source && {
      marketplaceSource: copyMembers(source, ['listingId', 'versionId', 'version']),
    }),
  };
}

/** The time of today, else the day, with its year unless that is this one. */
export function formatUpdatedAt(
  time: string | null | undefined,
  format: Pick<Format, 'date'> = currentText().format,
  today = Date.now(),
): string {
  // `new Date(null)` would be a day in 1970. NaN gives an invalid date instead, which equals no
  // day and ends as an empty label.
  const date = new Date(time || Number.NaN);
  const now = new Date(today);
  // Compares calendar days in local time, not spans of 24 hours: at 00:10, a time of 23:50 already
  // shows as a date.
  if (date.toDateString() === now.toDateString()) {
    return format.date(date, { hour: '2-digit', minute: '2-digit' });
  }
  const year = date.getFullYear() === now.getFullYear() ? undefined : 'numeric';
  return format.date(date, { month: 'short', day: 'numeric', year });
}

/**
 * Both the type of a change and what is sent are drawn from this list, so a field added here joins
 * both.
 */
const AGENT_UPDATE_KEYS = [
  'name',
  'title',
  'description',
  'notifications',
  'provider',
  'model',
  'reasoningEffort',
  'avatarSeed',
  'avatarHue',
] as const;

/** What is absent stays as it is. */
export type AgentUpdate = { agentId: string } & Partial<
  Pick<ListedAgent, (typeof AGENT_UPDATE_KEYS)[number]>
>;

/**
 * Null and an empty string are sent, since they clear a field; members that are not in the list
 * are dropped.
 */
export function updateAgentPayload(update: AgentUpdate): AgentUpdate {
  return copyMembers(update, ['agentId', ...AGENT_UPDATE_KEYS]);
}

/** By agent id. */
export type ConversationReads = Record<string, { unreadCount: number }>;

const isReadState = recordGuard<ConversationReads[string]>({ unreadCount: integerFrom(0) });

export function decodeConversationReads(value: unknown): ConversationReads {
  if (!isDynamicRecord(value)) throw new Error('The server returned invalid read states.');
  // Built from entries, which keeps an agent whose id is "__proto__" out of the record's own works.
  return Object.fromEntries(
    Object.entries(value).map(([agentId, state]) => {
      // One bad state refuses them all, so no agent silently loses its count.
      if (!isReadState(state)) throw new Error('The server returned an invalid read state.');
      return [agentId, { unreadCount: state.unreadCount }];
    }),
  );
}

export function decodeSidebarLayout(value: unknown): SidebarLayoutSnapshot {
  if (!isSidebarLayoutSnapshot(value)) {
    throw new Error('The server returned an invalid section layout.');
  }
  // Handed on as it came, not rebuilt like the records above.
  return value;
}
