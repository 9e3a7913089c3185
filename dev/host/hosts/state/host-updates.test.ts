/*
 * Takes one host through its updates from a phone's side, over the admin routes of a started
 * development platform. The steps build on each other: a download that fails, a restart that is
 * cancelled while agents work, and an installation that goes through.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { HostUpdateStatus } from '#/contracts/hosts/host-update';
import { type DevelopmentPlatform, startPlatform } from '../../../platform';
import { HOSTS } from '../../../sample/hosts';
import { AppPhone } from '../../app-phone';

const { hostId } = HOSTS.studio;
let platform: DevelopmentPlatform;
let phone: AppPhone;

beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, hostId);
  await vi.waitFor(() => phone.connect());
});

afterAll(async () => {
  await phone.peer.dispose();
  await platform.close();
});

const ask = (path: string, body = {}) =>
  phone.call<HostUpdateStatus>('POST', `/v1/admin/host/update${path}`, { body });

/**
 * Asks again until the status matches, because the phases change in the background after the
 * answer.
 */
const reaches = (expected: Partial<HostUpdateStatus>) =>
  vi.waitFor(async () => expect(await ask('')).toMatchObject(expected));

test('an update can fail, waits for the agents, restarts the host and is there afterwards', async () => {
  platform.switches.failNextUpdate({ hostId, code: 'download_failed' });
  expect(await ask('/start', { mode: 'when-idle' })).toMatchObject({ phase: 'downloading' });
  await reaches({ phase: 'error', errorCode: 'download_failed', restart: null });

  // From `ready`, the next start skips the download and goes straight to waiting for the agents.
  platform.switches.changeUpdates({ hostId, update: { phase: 'ready', errorCode: null } });
  const { restart } = await ask('/start', { mode: 'when-idle' });
  expect(restart?.waitingFor).toEqual(['agent-turn', 'queued-delivery']);
  expect(await ask('/cancel')).toMatchObject({ phase: 'ready', restart: null });

  await ask('/start', { mode: 'when-idle' });
  platform.switches.endAllWork({ hostId });
  await reaches({ phase: 'installing' });
  // The host has to be seen offline first. Otherwise the phone could connect before the restart,
  // and the test would not show that the host came back.
  await vi.waitFor(() => expect(platform.registry.get(hostId)?.online).toBe(false));
  await vi.waitFor(() => phone.connect());
  await reaches({ phase: 'up-to-date', currentVersion: '2.5.0', availableVersion: null });
});
