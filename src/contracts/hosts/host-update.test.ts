/*
 * Checks how update statuses and time zone settings of a host are decoded, including which of two
 * error messages a bad status gives.
 */
import { expect, test } from 'vitest';
import { decodeHostTimezoneSettings, decodeHostUpdateStatus } from './host-update';

/**
 * What a restart waits for is free text, so the unknown "something-new" must pass; phase and mode
 * are limited to known values.
 */
const status = {
  phase: 'downloading',
  currentVersion: '2.4.0',
  availableVersion: '2.5.0',
  progress: 41.5,
  errorCode: null,
  remoteUpdates: 'allowed',
  autoDownload: true,
  autoInstall: false,
  restart: { requestedBy: null, mode: 'when-idle', waitingFor: ['agent-turn', 'something-new'] },
};

test('a full status comes out as it was, with a list of its own', () => {
  const decoded = decodeHostUpdateStatus({ ...status, channel: 'beta' });
  expect(decoded).toStrictEqual(status);
  // The list is copied, so changing the decoded one leaves the input alone.
  expect(decoded.restart?.waitingFor).not.toBe(status.restart.waitingFor);
  expect(decodeHostUpdateStatus({ ...status, restart: null }).restart).toBeNull();
});

// The status is checked before its restart, so the first row reports the phase although both are
// wrong. A missing restart isn't null and therefore fails as a restart.
test.each([
  [
    'an unknown phase before a bad restart',
    { phase: 'done', restart: 1 },
    'Invalid host update status.',
  ],
  ['a code with a hyphen', { errorCode: 'check-failed' }, 'Invalid host update status.'],
  ['no restart', { restart: undefined }, 'Invalid scheduled restart.'],
  [
    'an unknown mode',
    { restart: { ...status.restart, mode: 'later' } },
    'Invalid scheduled restart.',
  ],
])('%s', (_, change, message) => {
  expect(() => decodeHostUpdateStatus({ ...status, ...change })).toThrow(message);
});

test('a host may follow its computer, but must say so', () => {
  const settings = { timezone: null, systemTimezone: 'Europe/Berlin' };
  expect(decodeHostTimezoneSettings(settings)).toStrictEqual(settings);
  expect(() => decodeHostTimezoneSettings({ systemTimezone: 'UTC' })).toThrow(
    'Invalid server timezone.',
  );
});
