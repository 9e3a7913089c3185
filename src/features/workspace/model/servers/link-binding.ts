import { supportLog, supportLogValue } from '#/base/support-log';
import { appForeground } from '#/shared/lib/app-foreground';
import { ClockTimer } from '#/team-client/clock';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import type { ConnectionManager, LinkPhase, LinkStatus } from '#/team-client/links/link-types';
import { remoteConnectionFailureDetails } from '#/team-client/links/recovery-texts';
import type { HostEvent } from '#/team-client/peer/remote-peer-types';
import type { ConnectionFailure, ServerLoadContext } from '../workspace-types';
import type { MobileConnectionAnalytics } from './connection-analytics';
import { createWorkspaceReload } from './workspace-reload';

/** What the workspace wants to know of a server, and does for it. */
export type LinkOwner = {
  load(serverId: string, context: ServerLoadContext): Promise<void>;
  onStatus(serverId: string, status: RecoveryStatus, failure: ConnectionFailure | null): void;
  onTeamEvent(serverId: string, event: HostEvent): void;
  /** The account may have lost the server. */
  onMembershipChanged?(): Promise<unknown>;
  /** Events may be missing: what screens have read of the server may no longer be true. */
  onOutdated(serverId: string): void;
};

/** A server that takes longer to be reached counts as away, while it is still tried. */
const LONG_CONNECTING_MS = 10_000;
const AWAY: RecoveryStatus = { phase: 'waiting', attempt: 1, remainingSeconds: 0 };

type Binding = {
  hostId: string;
  publicKey: string;
  manager: ConnectionManager;
  /** Takes what connects the server anew; null once there is nothing to connect. */
  register(serverId: string, reconnect: (() => void) | null): void;
  analytics: MobileConnectionAnalytics;
  owner: LinkOwner;
};

const PHASES: Record<LinkPhase, readonly [RecoveryStatus['phase'], attempt: number]> = {
  online: ['online', 0],
  idle: ['connecting', 0],
  connecting: ['connecting', 0],
  reconnecting: ['connecting', 1],
  'waiting-for-host': ['waiting', 1],
  offline: ['waiting', 1],
  failed: ['suspended', 1],
};

export function recoveryStatusOf({ phase: linkPhase }: Pick<LinkStatus, 'phase'>): RecoveryStatus {
  const [phase, attempt] = PHASES[linkPhase];
  return { phase, attempt, remainingSeconds: 0 };
}

function failureOf({ phase, message, reference }: LinkStatus): ConnectionFailure | null {
  const hasFailed = phase === 'failed' || phase === 'offline' || phase === 'waiting-for-host';
  return hasFailed && message ? { message, reference } : null;
}

/**
 * Keeps a server connected and loaded, and tells the workspace of it, until the function that it gives
 * is called.
 */
export function bindServerLink(binding: Binding): () => void {
  const { hostId, publicKey, manager, register, analytics, owner } = binding;
  const connecting = new ClockTimer();
  let isStopped = false;
  let isTakingLong = false;
  let lastPhase: LinkPhase | null = null;
  /** Of the last load, while its connection lasts. */
  let loadFailure: ConnectionFailure | null = null;
  let willRetry = false;
  let loads = 0;
  /** The workspace has heard of trouble since: what waits on the server for the user counts as out of date. */
  let isSnapshotDue = false;

  const log = (level: 'info' | 'warn', text: string) =>
    supportLog.add(level, 'connection', `${hostId} ${text}`);
  const connect = () => manager.connect({ hostId, hostPublicKey: publicKey });

  async function load(context: ServerLoadContext): Promise<void> {
    loads += 1;
    const name = `load ${loads}`;
    const done = analytics.attempt();
    const startedAt = Date.now();
    log('info', `${name} started`);
    try {
      await owner.load(hostId, context);
    } catch (error) {
      if (context.isCurrent()) done('failed', context.stage);
      throw error;
    }
    if (!context.isCurrent()) return;
    done('succeeded', context.stage);
    log('info', `${name} done (${Date.now() - startedAt} ms)`);
  }

  const reload = createWorkspaceReload({
    active: appForeground.current(),
    reconnect() {
      manager.disconnect(hostId);
      connect();
      // A new link does not know what the one before it had been told.
      owner.onOutdated(hostId);
    },
    load,
    finished(error, stage, retryFollows) {
      willRetry = retryFollows;
      loadFailure = error === null ? null : remoteConnectionFailureDetails(stage, error);
      if (error !== null) {
        isSnapshotDue = true;
        log('warn', `load failed at ${stage}: ${supportLogValue(error)}`);
      } else if (isSnapshotDue) {
        // On a connection that has outlasted the trouble, the server repeats nothing by itself.
        requestSnapshot();
      }
      report(manager.status(hostId));
    },
  });

  function requestSnapshot(): void {
    isSnapshotDue = false;
    manager.requestRuntimeSnapshot(hostId);
  }

  /** A server whose load has failed is of no use, though its link may be up. */
  function report(status: LinkStatus): void {
    if (status.phase !== 'online' || loadFailure === null) {
      const recovery = isTakingLong ? AWAY : recoveryStatusOf(status);
      owner.onStatus(hostId, recovery, failureOf(status));
      return;
    }
    const phase = willRetry ? 'waiting' : 'suspended';
    owner.onStatus(hostId, { phase, attempt: 1, remainingSeconds: 0 }, loadFailure);
  }

  /** Anew after each return to the app: nothing connects in the background. */
  function timeConnecting({ phase }: LinkStatus): void {
    const isConnecting = phase === 'connecting' || phase === 'reconnecting';
    if (!isConnecting || !appForeground.current()) {
      connecting.stop();
      isTakingLong = false;
    } else if (!isTakingLong && !connecting.isRunning) {
      connecting.start(LONG_CONNECTING_MS, () => {
        isTakingLong = true;
        report(manager.status(hostId));
      });
    }
  }

  function phaseChanged(from: LinkPhase | null, { phase, reference, relayed }: LinkStatus): void {
    const isTrouble = phase === 'failed' || phase === 'offline';
    const details = `${reference ? ` (${reference})` : ''}${relayed ? ', relayed' : ''}`;
    log(isTrouble ? 'warn' : 'info', `${phase}${details}`);
    if (from === 'online' && phase === 'reconnecting') analytics.lost();
    if (phase === 'failed' && reference?.includes('session_revoked')) {
      // The list of servers is read again anyway, only later.
      owner.onMembershipChanged?.().catch(() => {});
    }
  }

  function follow(status: LinkStatus): void {
    if (isStopped) return;
    const from = lastPhase;
    lastPhase = status.phase;
    if (status.phase !== 'online') loadFailure = null;
    isSnapshotDue ||= from === 'online' && status.phase !== 'online';
    if (status.phase !== from) phaseChanged(from, status);
    timeConnecting(status);
    // A failure has been told. The next load may be at work, and have shown something already.
    if (loadFailure === null) report(status);
    reload.setOnline(status.phase === 'online');
  }

  function resync(): void {
    log('info', 'resync');
    requestSnapshot();
    owner.onOutdated(hostId);
    reload.reload();
  }

  connect();
  const subscriptions = [
    manager.subscribeStatus(hostId, follow),
    manager.subscribeEvents(hostId, (event) => owner.onTeamEvent(hostId, event), resync),
    appForeground.subscribe(() => {
      reload.setActive(appForeground.current());
      timeConnecting(manager.status(hostId));
    }),
  ];
  register(hostId, () => reload.reload(true));
  follow(manager.status(hostId));

  return () => {
    isStopped = true;
    connecting.stop();
    reload.dispose();
    for (const unsubscribe of subscriptions) unsubscribe();
    register(hostId, null);
    manager.disconnect(hostId);
  };
}
