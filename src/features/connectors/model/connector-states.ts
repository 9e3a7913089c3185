import type { MessagingConnection } from '#/contracts/hosts/messaging-connectors';
import type {
  BitwardenConnectorStatus,
  OnePasswordConnectorStatus,
} from '#/contracts/hosts/password-connectors';
import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';

/** In the order in which they are listed. */
export const MOBILE_CONNECTOR_IDS = [
  'slack',
  'discord',
  'telegram',
  'github',
  'onepassword',
  'bitwarden',
] as const;
export type MobileConnectorId = (typeof MOBILE_CONNECTOR_IDS)[number];

export const isMobileConnectorId = (value: unknown): value is MobileConnectorId =>
  MOBILE_CONNECTOR_IDS.some((id) => id === value);

/** How one connection of a messenger is shown. */
export type ConnectionKind = 'live' | 'paused' | 'setup' | 'attention';

/** "unavailable": it can only be managed on the server's own computer. "unknown": it could not be read. */
export type ConnectorStatus =
  'connected' | 'attention' | 'connecting' | 'idle' | 'unavailable' | 'unknown';

const KINDS: ReadonlyMap<string, ConnectionKind> = new Map([
  ['connected', 'live'],
  ['paused', 'paused'],
  ['connecting', 'setup'],
  ['reconnecting', 'setup'],
  ['rate_limited', 'setup'],
]);

/** A state that only newer servers know needs the user, too. */
export const connectionKind = ({ state }: Pick<MessagingConnection, 'state'>): ConnectionKind =>
  KINDS.get(state) ?? 'attention';

type Agent = { id: string };
type Connections = readonly Pick<MessagingConnection, 'state' | 'orchestratorAgentId'>[];

/**
 * The agent that answers in each of the connections, in their order; null where none does. A Slack workspace or
 * Discord server has its own, while one agent answers in all chats of Telegram.
 */
export function orchestrators<Known extends Agent>(
  platform: ConnectorPlatform,
  connections: Connections,
  agents: readonly Known[],
): (Known | null)[] {
  const own = connections.map(
    ({ orchestratorAgentId }) => agents.find(({ id }) => id === orchestratorAgentId) ?? null,
  );
  if (platform !== 'telegram') return own;
  const shared = own.find((agent) => agent !== null) ?? null;
  return own.map(() => shared);
}

/** How many of the connections need the user. */
export function attentionCount(
  platform: ConnectorPlatform,
  connections: Connections,
  agents: readonly Agent[],
): number {
  const answering = orchestrators(platform, connections, agents);
  return connections.filter(
    (connection, index) => !answering[index] || connectionKind(connection) === 'attention',
  ).length;
}

export function messagingStatus(
  platform: ConnectorPlatform,
  connections: Connections,
  agents: readonly Agent[],
): ConnectorStatus {
  if (attentionCount(platform, connections, agents) > 0) return 'attention';
  return connections.length > 0 ? 'connected' : 'idle';
}

export const isTelegramGroup = ({ workspaceId }: Pick<MessagingConnection, 'workspaceId'>) =>
  workspaceId.startsWith('-');

/** How far a server is signed in to a password manager. */
export type SignInPhase = 'idle' | 'connecting' | 'connected';

export function onePasswordPhase({ state }: OnePasswordConnectorStatus): SignInPhase {
  if (state === 'disconnected') return 'idle';
  return state === 'connected' ? 'connected' : 'connecting';
}

export function bitwardenPhase({ connecting, connected }: BitwardenConnectorStatus): SignInPhase {
  if (connecting) return 'connecting';
  return connected ? 'connected' : 'idle';
}
