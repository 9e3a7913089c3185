/*
 * Checks what is said about a server's update and what is concluded from it. The cases lay small
 * changes over a shared status and release, and the sentences are compared in English. Two sources
 * compete throughout: the status of the server's own updater, and the release, which takes over
 * when the server is updated elsewhere. The last tests compare a state before a request with one
 * after it, to tell whether a request with a lost answer arrived.
 */
import { expect, test } from 'vitest';
import type { HostReleaseStatus } from '#/contracts/hosts/host-release';
import type { HostUpdateStatus } from '#/contracts/hosts/host-update';
import { textFor } from '#/i18n/text-bundle';
import {
  hasChecked,
  hasStarted,
  readOnlyRelease,
  restartText,
  updateAvailable,
  updateNotice,
  updateStateText,
} from './server-update';

const text = textFor('en');

const STATUS: HostUpdateStatus = {
  phase: 'available',
  currentVersion: '1.0',
  availableVersion: '1.1',
  progress: null,
  errorCode: null,
  remoteUpdates: 'allowed',
  autoDownload: false,
  autoInstall: false,
  restart: null,
};
/**
 * The version differs from the 1.1 of the status, so a sentence shows which of the two it was made
 * from. The method is not self-update, which makes this release read-only even while remote
 * updates are allowed.
 */
const RELEASE: HostReleaseStatus = { phase: 'available', method: 'system', latestVersion: '1.2' };
const RESTART = { requestedBy: 'Ada', mode: 'when-idle', waitingFor: [] } as const;

const AVAILABLE = 'Version 1.1 is available.';
/**
 * The name, changes to the status, changes to the release, and a part of the expected sentence. An
 * empty object keeps the release as it is above, while null means that the server tells none.
 */
type Case = [string, Partial<HostUpdateStatus>, Partial<HostReleaseStatus> | null, string];

test.each<Case>([
  ['a new version', {}, null, AVAILABLE],
  ['a download', { phase: 'downloading', progress: 42 }, null, 'Downloading version 1.1: 42%'],
  ['one of unknown length', { phase: 'downloading' }, null, 'Downloading version 1.1…'],
  ['a failed check', { phase: 'error', errorCode: 'check_failed' }, null, 'Home could not check'],
  [
    'a failed download',
    { phase: 'error', errorCode: 'download_failed' },
    null,
    'Home could not down',
  ],
  ['a server that updates itself', {}, { method: 'self-update' }, AVAILABLE],
  ['one that others update', {}, {}, 'Version 1.2 is available.'],
  ['one whose release can’t be told', {}, { phase: 'unavailable' }, 'This server can’t check'],
  [
    'one that is managed',
    { remoteUpdates: 'managed' },
    { method: 'self-update' },
    'Version 1.2 is',
  ],
  ['its own work comes first', { phase: 'ready' }, {}, 'Version 1.1 is ready to install.'],
  ['so does its failure', { errorCode: 'install_failed' }, {}, 'Home could not install'],
  ['a release in a state of later times', {}, { phase: 'dreaming' }, 'Check whether there is'],
])('%s', (_, status, release, sentence) => {
  // Null has to stay null here: spreading it over the release would give a full release and lead
  // to the other branch.
  const update = {
    status: { ...STATUS, ...status },
    release: release && { ...RELEASE, ...release },
  };
  expect(updateStateText(text, update, 'Home')).toContain(sentence);
});

test('a server is updated elsewhere for one reason, and its release is all that can be read', () => {
  const managed = { ...STATUS, remoteUpdates: 'managed' } as const;
  const own = { ...RELEASE, method: 'self-update' } as const;
  // The method of the release is looked at before the remote updates, so the managed status does
  // not decide the text here.
  expect(updateNotice({ status: managed, release: RELEASE })?.body).toMatch('path.system');
  expect(updateNotice({ status: managed, release: own })?.title).toMatch('managedTitle');
  // With updates allowed and a release that the server installs itself, nothing stands in the way,
  // and there is no read-only release either.
  expect(updateNotice({ status: STATUS, release: own })).toBeNull();
  expect(readOnlyRelease({ status: managed, release: own })).toBe(own);
  expect(readOnlyRelease({ status: STATUS, release: own })).toBeNull();
});

test.each<[string, Partial<HostUpdateStatus>, boolean]>([
  ['a newer version is an update', {}, true],
  ['the same version is none', { availableVersion: '1.0' }, false],
  ['nor one that could not be installed', { errorCode: 'install_failed' }, false],
  ['nor one that others install', { remoteUpdates: 'disabled' }, false],
])('%s', (_, status, isThere) => {
  expect(updateAvailable({ ...STATUS, ...status })).toBe(isThere);
});

test('a restart tells who asked for it, and what it waits for, also in codes of later times', () => {
  // The last two codes have no text of their own. Both become the one for other work, which the
  // set then names once. The codes are looked up in a Map, so the name that objects inherit finds
  // nothing there.
  const waitingFor = ['agent-turn', 'constructor', 'moon-phase'];
  expect(restartText(text, { ...RESTART, waitingFor }, 'Home')).toBe(
    'Ada asked for this update. Waiting for an agent to finish its turn and other work to finish.',
  );
  expect(restartText(text, { ...RESTART, requestedBy: null, waitingFor: [] }, 'Home')).toBe(
    'Home installs this update automatically.',
  );
});

test('a start that waits for its time is no start at once', () => {
  const waiting = { ...STATUS, restart: { ...RESTART, waitingFor: [] } };
  // Any pending restart proves a start for when-idle. For now, a restart that still waits for idle
  // may be the earlier one, so it takes a restart in that mode, the installing phase or a changed
  // version.
  expect(hasStarted(STATUS, waiting, 'when-idle')).toBe(true);
  expect(hasStarted(waiting, waiting, 'now')).toBe(false);
  expect(hasStarted(waiting, { ...STATUS, currentVersion: '1.1' }, 'now')).toBe(true);
  expect(hasStarted(STATUS, STATUS, 'when-idle')).toBe(false);
});

const LOOKING = { phase: 'checking' } as const;
const DOWNLOADING = { phase: 'downloading', progress: 41 } as const;

// Only the phase and the version count as found. A download that goes from 41 to 43 percent leaves
// both the same, so it proves no check. An error is ruled out before the comparison, although its
// phase differs from the one before.
test.each<[string, Partial<HostUpdateStatus>, Partial<HostUpdateStatus>, boolean]>([
  ['still says what it said before the check has not checked', {}, {}, false],
  ['has gone on with its download has not, either', DOWNLOADING, { progress: 43 }, false],
  ['looks now has heard of it', {}, LOOKING, true],
  ['knows another version has found it', {}, { availableVersion: '1.2' }, true],
  ['could not look has found nothing', {}, { phase: 'error', errorCode: 'check_failed' }, false],
])('a server that %s', (_, before, change, isSo) => {
  const status = { ...STATUS, ...before };
  const now = { status: { ...status, ...change }, release: null };
  expect(hasChecked({ status, release: null }, now, false)).toBe(isSo);
});

test('of a server that others update, the release tells whether it has checked', () => {
  const before = { status: STATUS, release: RELEASE };
  // The status says checking in both cases, which would pass if it were read. With the last
  // argument true the release alone decides, so the first case stays false.
  const now = (release: Partial<HostReleaseStatus>) => ({
    status: { ...STATUS, ...LOOKING },
    release: { ...RELEASE, ...release },
  });
  expect(hasChecked(before, now({}), true)).toBe(false);
  expect(hasChecked(before, now(LOOKING), true)).toBe(true);
});
