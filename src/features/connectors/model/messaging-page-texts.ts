/*
 * Chooses the texts for one messenger connection: its title, a subtitle that says what is wrong or
 * what the connection does, and whether its agent is removed along with it. Titles come back as
 * keys, while subtitles are translated here, since they carry a list, a time or the name of the
 * host. Telegram chats are told apart as group or direct by their id.
 */
import type { MessagingConnection } from '#/contracts/hosts/messaging-connectors';
import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import { isWorkspacePlatform } from './connector-links';
import { connectionKind, isTelegramGroup } from './connector-states';

/** By the state that a server tells: what the user can do about it. */
const HELP: Record<ConnectorPlatform, ReadonlyMap<string, MobileKey>> = {
  slack: new Map([
    ['invalid_token', 'mobile.server.connectors.slack.helpInvalidToken'],
    ['secret_storage_unavailable', 'mobile.server.connectors.slack.helpSecretStorage'],
    ['relay_unavailable', 'mobile.server.connectors.slack.helpRelay'],
  ]),
  discord: new Map([
    ['invalid_token', 'mobile.server.connectors.discord.helpInvalidToken'],
    ['secret_storage_unavailable', 'mobile.server.connectors.discord.helpSecretStorage'],
    ['relay_unavailable', 'mobile.server.connectors.discord.helpRelay'],
  ]),
  telegram: new Map([
    ['invalid_token', 'mobile.server.connectors.telegram.helpError'],
    ['secret_storage_unavailable', 'mobile.server.connectors.telegram.helpError'],
    ['relay_unavailable', 'mobile.server.connectors.telegram.helpRelay'],
    ['removed', 'mobile.server.connectors.telegram.helpRemoved'],
    ['error', 'mobile.server.connectors.telegram.helpError'],
  ]),
};

export function connectionTitleKey(
  platform: ConnectorPlatform,
  connection: MessagingConnection,
): MobileKey {
  if (isWorkspacePlatform(platform)) return `mobile.server.connectors.${platform}.workspaceTitle`;
  const kind = isTelegramGroup(connection) ? 'group' : 'direct';
  return `mobile.server.connectors.telegram.${kind}Title`;
}

/** What keeps the connection from working, or else what it does. */
export function connectionSubtitle(
  { t, format }: Pick<TextBundle, 't' | 'format'>,
  platform: ConnectorPlatform,
  connection: MessagingConnection,
  { host, hasAgent }: { host: string; hasAgent: boolean },
): string {
  // The first match wins, so the order goes from the most precise reason to the most general.
  // Missing scopes, a time for the next try and known states come before the plain "broken", and a
  // missing agent is mentioned only when the connection itself has no trouble.
  const { missingScopes, retryAt, state } = connection;
  if (isWorkspacePlatform(platform) && missingScopes.length > 0) {
    const scopes = format.list(missingScopes);
    return t(`mobile.server.connectors.${platform}.missingScopes`, { scopes });
  }
  if (retryAt !== null) {
    const time = format.date(retryAt, { hour: 'numeric', minute: '2-digit' });
    return t(`mobile.server.connectors.${platform}.retryAt`, { time });
  }
  // Not each platform has help for each state: "error" has a text of its own for Telegram, while
  // for Slack it falls through to the general one below.
  const help = HELP[platform].get(state);
  if (help) return t(help, { host });
  if (connectionKind(connection) === 'attention') return t('mobile.server.connectors.broken');
  if (!hasAgent) return t('mobile.server.connectors.unanswered');
  if (isWorkspacePlatform(platform)) {
    return t(`mobile.server.connectors.${platform}.workspaceDescription`);
  }
  const kind = isTelegramGroup(connection) ? 'group' : 'direct';
  return t(`mobile.server.connectors.telegram.${kind}Description`);
}

/** An agent that answers nowhere else goes with its connection. */
export function agentGoesToo(
  platform: ConnectorPlatform,
  { workspaceId, orchestratorAgentId }: MessagingConnection,
  connections: readonly MessagingConnection[],
): boolean {
  // Connections are told apart by workspaceId, so the list may contain the connection itself.
  const others = connections.filter((other) => other.workspaceId !== workspaceId);
  // All chats of Telegram share one agent, so it goes with the last chat, whatever the others have
  // stored. Elsewhere a single other workspace with the same agent keeps it. Without others, every
  // is true and the agent goes.
  return platform === 'telegram'
    ? others.length === 0
    : others.every((other) => other.orchestratorAgentId !== orchestratorAgentId);
}
