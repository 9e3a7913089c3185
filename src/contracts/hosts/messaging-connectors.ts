import { parseDateTime } from '../values/date-time-text';
import {
  copyDecoder,
  decodeRecord,
  guardedDecoder,
  listDecoder,
  requiredBoolean,
} from '../values/decoder-helpers';
import { listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isFiniteNumber, isIdentifier, isString } from '../values/value-guards';

/** The platforms on which a host's agents can answer messages. */
export const MESSAGING_PLATFORMS = ['slack', 'discord', 'telegram', 'whatsapp'] as const;
export type MessagingPlatform = (typeof MESSAGING_PLATFORMS)[number];

/** The longest name of a connection or a place in it, and the most connections of one platform. */
export const MESSAGING_LIMITS = { name: 256, connections: 32 } as const;

/** A workspace, server or chat in which an agent of the host answers. */
export type MessagingConnection = {
  workspaceId: string;
  workspaceName: string;
  /** Such as "connected", "paused", "reconnecting" or "invalid_token". */
  state: string;
  /** Whether messages are answered there. */
  enabled: boolean;
  /** The agent that answers. */
  orchestratorAgentId: string | null;
  /** Permissions that the installation lacks. */
  missingScopes: string[];
  /** When the host tries a platform again that has limited it, in milliseconds. */
  retryAt: number | null;
};
export type MessagingOverview = { connections: MessagingConnection[] };

/** Where a connection of a platform begins or is renewed. */
export type MessagingPage = {
  /** The page to open; null when the host needs none. */
  url: string | null;
  /** Serves once, together with the grant that the page gives. */
  nonce: string;
};

/** The roles of a Discord server whose members the agents answer. */
export type DiscordAccess = { allowedRoles: NamedPlace[] };

/** Where the linking of a phone number stands. */
export type WhatsAppLinkState = { state: string };

export type NamedPlace = { id: string; name: string };

const INVALID_CONNECTION = 'Invalid messaging connection.';

const copyConnection = copyDecoder(
  recordGuard<Omit<MessagingConnection, 'missingScopes' | 'retryAt'>>({
    workspaceId: isString,
    workspaceName: isString,
    state: isString,
    enabled: isBoolean,
    orchestratorAgentId: nullableOf(isString),
  }),
  INVALID_CONNECTION,
);
const decodeScopes = guardedDecoder(listOf(isString), 'messaging connection');

function decodeInstant(value: unknown): number | null {
  const instant = isString(value) ? parseDateTime(value) : value;
  if (!isFiniteNumber(instant)) throw new Error(INVALID_CONNECTION);
  return instant;
}

/** Platforms without permissions or limits of their own leave those members out. */
function decodeConnection(value: unknown): MessagingConnection {
  const connection = copyConnection(value);
  const { missingScopes, retryAt } = decodeRecord(value, 'messaging connection');
  return {
    ...connection,
    missingScopes: decodeScopes(missingScopes ?? []),
    retryAt: (retryAt ?? null) === null ? null : decodeInstant(retryAt),
  };
}

const decodeConnections = listDecoder(decodeConnection, 'Invalid messaging response.');

export function decodeHostMessagingOverview(value: unknown): MessagingOverview {
  return { connections: decodeConnections(decodeRecord(value, 'messaging response').connections) };
}

export const decodeHostWhatsAppOverview = decodeHostMessagingOverview;

export const decodeHostWhatsAppLinkState = copyDecoder(
  recordGuard<WhatsAppLinkState>({ state: isString }),
  'Invalid WhatsApp link response.',
);

export const decodeMessagingPage = copyDecoder(
  recordGuard<MessagingPage>({ url: nullableOf(isString), nonce: isString }),
  'Invalid messaging page.',
);

/** Whether the host took what the page gave. */
export function decodeMessagingInstall(value: unknown): { accepted: boolean } {
  return { accepted: requiredBoolean(decodeRecord(value, 'messaging install'), 'accepted') };
}

/** The agent that the host made to answer on a platform. */
export const decodeMessagingOrchestrator = copyDecoder(
  recordGuard<{ agentId: string }>({ agentId: isIdentifier }),
  'Invalid messaging agent.',
);

const isNamedPlaceList = listOf(recordGuard<NamedPlace>({ id: isString, name: isString }));
export const isDiscordRoleList = isNamedPlaceList;
export const isWhatsAppGroupList = isNamedPlaceList;

export const decodeDiscordRoles = guardedDecoder(isDiscordRoleList, 'Discord roles response');
export const decodeDiscordAccess = copyDecoder(
  recordGuard<DiscordAccess>({ allowedRoles: isDiscordRoleList }),
  'Invalid Discord access response.',
);
export const decodeWhatsAppGroups = guardedDecoder(isWhatsAppGroupList, 'WhatsApp groups response');
