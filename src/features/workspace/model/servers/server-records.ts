/*
 * Builds and updates the plain record that screens show for a server, without changing the one
 * passed in. serverFromHost joins a directory entry with the link state of the earlier record, and
 * applyServerRecovery lays a new recovery status over the result; the label and the comparison
 * only read it. Handing over the earlier record is what keeps a refreshed directory from setting a
 * live link back to unknown.
 */
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import { sourceText } from '#/source-texts/source-text';
import type { RemoteHost } from '#/team-client/directory/directory-records';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import { remoteRecoveryMessage } from '#/team-client/links/recovery-texts';
import type { ConnectionFailure, WorkspaceServer } from '../workspace-types';

export function serverKind(
  hostId: string,
  pairedHostId: string | null | undefined,
): WorkspaceServer['kind'] {
  // With no paired id, every server counts as remote.
  return hostId === pairedHostId ? 'local' : 'remote';
}

/** It is listed with the reason why it is never connected. */
function notThePairedServer(server: WorkspaceServer): WorkspaceServer {
  const message = sourceText('error.remote.pairedIdentityChanged');
  return {
    ...server,
    state: 'error',
    initialConnectionPending: false,
    connectionMessage: message,
    connectionFailure: { message, reference: null },
  };
}

/** The directory knows the server; what is known of its link comes from the record before. */
export function serverFromHost(
  host: RemoteHost,
  kind: WorkspaceServer['kind'],
  before: WorkspaceServer | undefined,
): WorkspaceServer {
  const { hostId: id, devicePublicKey: publicKey, memberLimit, hosted, keyChangedAt } = host;
  // Without an earlier record the server starts as unknown, with its first connection still
  // pending. Optional fields are spread in only when there is a value, so an absent one leaves no
  // key that holds undefined.
  const server: WorkspaceServer = {
    id,
    name: host.name,
    logoKey: host.logoKey,
    kind,
    state: before?.state ?? 'unknown',
    initialConnectionPending: before?.initialConnectionPending ?? true,
    connectionMessage: before?.connectionMessage ?? null,
    ...(before?.connectionFailure !== undefined && { connectionFailure: before.connectionFailure }),
    ...(before?.recoveryStatus && { recoveryStatus: before.recoveryStatus }),
    ...(before?.isStarting !== undefined && { isStarting: before.isStarting }),
    accent: serverAccent(id),
    publicKey,
    membershipId: host.membershipId,
    role: host.role,
    ...(memberLimit !== undefined && { memberLimit }),
    ...(hosted !== undefined && { hosted }),
    ...(keyChangedAt !== undefined && { keyChangedAt }),
  };
  // Comes last, so that the error replaces whatever state was taken over from the earlier record.
  return publicKey === '' ? notThePairedServer(server) : server;
}

export function showsOnline(server: Pick<WorkspaceServer, 'state'> | null | undefined): boolean {
  return server?.state === 'online';
}

const STATUS_LABELS = {
  unknown: 'mobile.workspace.status.notConnected',
  connecting: 'mobile.workspace.status.offline',
  online: 'mobile.workspace.status.online',
  offline: 'mobile.workspace.status.offline',
  error: 'mobile.workspace.status.error',
} as const satisfies Record<WorkspaceServer['state'], MobileKey>;

/** Only a server that is reached for the first time is "connecting"; one that was lost is offline. */
export function serverStatusLabel(
  { state, initialConnectionPending, isStarting }: WorkspaceServer,
  t: TextBundle['t'],
): string {
  // Starting takes precedence over the other labels, even that of a first connection, but never
  // hides online or an error.
  if (isStarting && state !== 'online' && state !== 'error') {
    return t('mobile.server.hosted.state.starting');
  }
  const isFirst = state === 'connecting' && initialConnectionPending;
  return t(isFirst ? 'common.connecting' : STATUS_LABELS[state]);
}

const STATES = {
  online: 'online',
  connecting: 'connecting',
  waiting: 'offline',
  cooldown: 'offline',
  suspended: 'error',
} as const satisfies Record<RecoveryStatus['phase'], WorkspaceServer['state']>;

/**
 * The first connection stays pending only through an unbroken run of connecting: a waiting phase
 * ends it just as online does, and it can't come back, since each record builds on the value
 * before. isStarting is more patient: it outlasts failed tries and falls once the server is
 * online.
 */
export function applyServerRecovery(
  server: WorkspaceServer,
  status: RecoveryStatus,
  detail: string | null,
  failure: ConnectionFailure | null,
): WorkspaceServer {
  const state = STATES[status.phase];
  return {
    ...server,
    state,
    connectionMessage: remoteRecoveryMessage(status, detail),
    connectionFailure: status.phase === 'online' ? null : failure,
    recoveryStatus: status,
    isStarting: server.isStarting === true && state !== 'online',
    initialConnectionPending: server.initialConnectionPending && state === 'connecting',
  };
}

/** Seconds that run down are no change: whoever shows them follows the recovery itself. */
export function sameServerRecovery(one: WorkspaceServer, other: WorkspaceServer): boolean {
  // connectionMessage is not compared either, so a change in its text alone counts as the same
  // record.
  return (
    one.recoveryStatus?.phase === other.recoveryStatus?.phase &&
    one.recoveryStatus?.attempt === other.recoveryStatus?.attempt &&
    one.state === other.state &&
    one.initialConnectionPending === other.initialConnectionPending &&
    one.connectionFailure?.message === other.connectionFailure?.message &&
    one.connectionFailure?.reference === other.connectionFailure?.reference
  );
}

/**
 * The hash picks by position and count, so adding, removing or reordering a colour changes the
 * colours of servers that users already know.
 */
const ACCENTS = ['#74b9ff', '#f0a06a', '#6bc7d9', '#d98ac9', '#31cf76'] as const;

/** A server has the same colour on every phone. */
export function serverAccent(id: string): string {
  let hash = 0;
  for (const character of id) {
    // Math.imul gives a signed result, and >>> 0 brings the sum back to the range from 0 to
    // 4294967295. A negative hash would have a negative or zero remainder, and the fallback below
    // would turn all of those into the first colour. The id "a" gives 97, and 97 % 5 = 2 picks the
    // third.
    hash = (Math.imul(hash, 31) + (character.codePointAt(0) ?? 0)) >>> 0;
  }
  return ACCENTS[hash % ACCENTS.length] ?? ACCENTS[0];
}
