import type { DynamicIslandAction } from '#/contracts/desktop/dynamic-island';
import { parseJson } from '#/contracts/values/parse-json';
import { anyOf, recordGuard } from '#/contracts/values/record-guard';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import { signLiveActivityLink, verifyLiveActivityLink } from '#/team-client/live-activity-seal';

// The links behind the live activity. Anybody can open one, so only a signed one carries an action.

export const LIVE_ACTIVITY_URL = 'vosel-bot://live-activity';
export const LIVE_ACTIVITY_LIST_URL = `${LIVE_ACTIVITY_URL}?list=1`;

const LINKED_ACTIONS = ['open-agent', 'open-failure', 'answer-prompt', 'respond-approval'] as const;

export type LinkedAction = DynamicIslandAction & {
  type: (typeof LINKED_ACTIONS)[number];
  /** The turn that has asked. Servers, which make such links as well, may leave it out. */
  turnId?: string;
};

export type LiveActivityLink =
  | { type: 'open'; serverId: string; agentId: string }
  /** The command is the one that an approval showed. */
  | { type: 'action'; action: LinkedAction; command: string | null }
  | { type: 'list' };

/** Gives the key that signs the actions on a server; nothing for a server that has none. */
export type ActionKeyOf = (serverId: string) => Uint8Array | null | undefined;

/** Opens an agent's chat. */
export const liveActivityOpenUrl = (serverId: string, agentId: string): string =>
  `${LIVE_ACTIVITY_URL}?${new URLSearchParams({ server: serverId, agent: agentId })}`;

export function liveActivityActionUrl(
  action: LinkedAction,
  actionKey: Uint8Array,
  command?: string,
): string {
  const payload = JSON.stringify({ action, command });
  const sig = signLiveActivityLink(payload, actionKey);
  return `${LIVE_ACTIVITY_URL}?${new URLSearchParams({ action: payload, sig })}`;
}

const hasTarget = recordGuard<Pick<LinkedAction, 'type' | 'serverId' | 'agentId'>>({
  type: anyOf(LINKED_ACTIONS),
  serverId: isString,
  agentId: isString,
});

/** What only this phone can have signed is what `liveActivityActionUrl` was given. */
const isLinkedAction = (value: unknown): value is LinkedAction => hasTarget(value);

/** Everything that this phone has not made leads to the list of chats. Throws for what is no address. */
export function readLiveActivityLink(link: string, actionKeyOf: ActionKeyOf): LiveActivityLink {
  const query = new URL(link).searchParams;
  const serverId = query.get('server');
  const agentId = query.get('agent');
  if (serverId && agentId) return { type: 'open', serverId, agentId };

  const text = query.get('action');
  const signature = query.get('sig');
  if (text === null || signature === null) return { type: 'list' };
  const payload = parseJson(text);
  if (!isDynamicRecord(payload) || !isLinkedAction(payload.action)) return { type: 'list' };
  const { action, command } = payload;
  const key = actionKeyOf(action.serverId);
  if (!key || !verifyLiveActivityLink(text, signature, key)) return { type: 'list' };
  return { type: 'action', action, command: isString(command) ? command : null };
}
