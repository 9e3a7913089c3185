/*
 * Checks that one directory object keeps one manager, and that asking with another object ends it.
 */
import * as Effect from 'effect/Effect';
import { expect, test } from 'vitest';
import { supportLog } from '#/base/support-log';
import type { LinkDirectory } from '#/team-client/links/link-types';
import { connectionManagerFor, disposeConnectionManager } from './app-connection-manager';

/**
 * No bootstrap succeeds here, so the test needs no service.
 */
const offlineDirectory = (): LinkDirectory => ({
  createBootstrap: () => Effect.fail(new Error('No service.')),
  endSession: () => Effect.void,
});

test('an account has one manager, which ends with the account', async () => {
  const directory = offlineDirectory();
  const manager = connectionManagerFor(directory);
  expect(connectionManagerFor(directory)).toBe(manager);
  const phases: string[] = [];
  manager.subscribeStatus('host-1', ({ phase, message }) => phases.push(`${phase} ${message}`));
  manager.connect({ hostId: 'host-1', hostPublicKey: 'key' });

  // Directories are compared by identity, so a second object counts as another account although it
  // behaves the same. `idle` has no text of its own, hence the null below.
  const next = connectionManagerFor(offlineDirectory());
  expect(next).not.toBe(manager);
  expect(phases).toEqual(['connecting Connecting…', 'idle null']);
  expect(supportLog.entries()).toContainEqual(
    expect.objectContaining({ source: 'connection', message: 'host-1 link started' }),
  );
  disposeConnectionManager();
  // After disposal even the first directory gets a new manager.
  expect(connectionManagerFor(directory)).not.toBe(manager);
  disposeConnectionManager();
});
