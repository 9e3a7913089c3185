import { parseDateTime } from '../values/date-time-text';
import { copyDecoder, decodeRecord, guardedDecoder, listDecoder } from '../values/decoder-helpers';
import { listOf, nullable, recordGuard } from '../values/record-guard';
import { isBoolean, isFiniteNumber, isString } from '../values/value-guards';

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

/** Where the linking of a phone number stands. */
export type WhatsAppLinkState = { state: string };

type NamedPlace = { id: string; name: string };

const INVALID_CONNECTION = 'Invalid messaging connection.';

const copyConnection = copyDecoder(
  recordGuard<Omit<MessagingConnection, 'missingScopes' | 'retryAt'>>({
    workspaceId: isString,
    workspaceName: isString,
    state: isString,
    enabled: isBoolean,
    orchestratorAgentId: nullable(isString),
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

const isNamedPlaceList = listOf(recordGuard<NamedPlace>({ id: isString, name: isString }));
export const isDiscordRoleList = isNamedPlaceList;
export const isWhatsAppGroupList = isNamedPlaceList;
