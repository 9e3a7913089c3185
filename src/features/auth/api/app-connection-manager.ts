/*
 * Keeps the app's single connection manager in module state, tied to the directory object it was
 * made for. Asking with another directory ends the old manager before the next one is built on the
 * phone's peer, clock and network. The account listeners are held apart from the manager, so they
 * outlast a change of it and can be set before or after it is made.
 */
import { supportLog } from '#/base/support-log';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { appState } from '#/platform/app-state';
import { ed25519 } from '#/platform/ed25519';
import { nativePeerPlatform } from '#/platform/native-peer-platform';
import { networkStatus } from '#/platform/network-status';
import { createDigest } from '#/platform/running-digest';
import { systemClock } from '#/team-client/clock';
import { createConnectionManagerWith } from '#/team-client/links/connection-manager';
import type {
  ConnectionManager,
  LinkDependencies,
  LinkDirectory,
  LinkLogEntry,
  LinkPhase,
} from '#/team-client/links/link-types';
import { createRemoteTeamPeer } from '#/team-client/peer/remote-team-peer';

type AccountListeners = {
  /** The account has joined or left a host. */
  membership?(): void;
  profile?(): void;
};

let current: { directory: LinkDirectory; manager: ConnectionManager } | null = null;
let accountListeners: AccountListeners = {};

/** The app's one manager. Another directory, such as that of another account, ends the one before. */
export function connectionManagerFor(directory: LinkDirectory): ConnectionManager {
  // Compared by identity: a caller has to hold on to its directory object, because an equal copy
  // would end the running manager.
  if (current?.directory === directory) return current.manager;
  disposeConnectionManager();
  const manager = createConnectionManager({
    directory,
    log: logTransport,
    text: phaseText,
    // Looked up when the event comes, so listeners set after the manager was made are heard as
    // well.
    onMembershipChanged: () => accountListeners.membership?.(),
    onProfileChanged: () => accountListeners.profile?.(),
  });
  current = { directory, manager };
  return manager;
}

/** Takes the place of both earlier listeners. */
export function setAccountListeners(listeners: AccountListeners): void {
  accountListeners = listeners;
}

export function disposeConnectionManager(): void {
  const last = current;
  // Cleared before disposal, so code that asks for a manager while `disposeAll` runs doesn't get
  // the one that is ending. With no manager, the call does nothing.
  current = null;
  last?.manager.disposeAll();
}

/** A manager on the phone's own facilities. */
export function createConnectionManager(dependencies: LinkDependencies): ConnectionManager {
  const manager = createConnectionManagerWith(dependencies, {
    createPeer: (callbacks, { hostProtocols }) =>
      createRemoteTeamPeer(
        { current: callbacks },
        { hostProtocols, platform: nativePeerPlatform, createDigest, ed25519, uiBlocksV2: true },
      ),
    randomBytes: nativePeerPlatform.randomBytes,
    clock: systemClock,
    network: networkStatus,
  });
  // A push message can start the app in the background.
  manager.setForeground(appState.current() !== 'background');
  return manager;
}

const PHASE_KEYS: Partial<Record<LinkPhase, MobileKey>> = {
  connecting: 'common.connecting',
  offline: 'mobile.home.link.offline',
  'waiting-for-host': 'mobile.home.link.waitingForHost',
  reconnecting: 'mobile.home.link.reconnecting',
};

/**
 * A phase without a key, such as `idle`, gives null. The text bundle is fetched on each call, not
 * kept from the start.
 */
function phaseText(phase: LinkPhase): string | null {
  const key = PHASE_KEYS[phase];
  return key === undefined ? null : currentText().t(key);
}

function logTransport({
  hostId,
  kind,
  text,
  lane = 'visible',
  waitedMs,
  ranMs = 0,
}: LinkLogEntry): void {
  // Times are added only when `waitedMs` is given: 12.4 with no lane and no `ranMs` ends the line
  // in ` (visible, waited 12 ms, ran 0 ms)`.
  const times =
    waitedMs === undefined
      ? ''
      : ` (${lane}, waited ${Math.round(waitedMs)} ms, ran ${Math.round(ranMs)} ms)`;
  const source = kind === 'request' ? 'network' : 'connection';
  supportLog.add('info', source, `${hostId ?? '-'} ${text}${times}`);
}
