/*
 * Sends each example request to a started platform through a signed-in phone, one after another,
 * and notes the paths that got no proper answer. The check comes after the loop, so a failing run
 * names them all.
 */
import { expect, test, vi } from 'vitest';
import { ROUTE_EXAMPLES } from '#/contracts/team-protocol/features/testing/sample-routes';
import { startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { AppPhone } from './app-phone';

test('a host answers or refuses each request, and never breaks on one', async () => {
  const platform = await startPlatform({});
  const phone = await AppPhone.signIn(platform.accountOrigin, HOSTS.studio.hostId);
  await vi.waitFor(() => phone.connect());
  const broken: string[] = [];
  for (const [path, body] of ROUTE_EXAMPLES) {
    const method = path === '/v1/channels' ? 'GET' : 'POST';
    const answer = await phone.peer.request({ method, path, body });
    const isUnknown = JSON.stringify(answer).includes('no such route');
    // A 4xx status does not count as broken by itself.
    if (!answer.ok || answer.status >= 500 || isUnknown) broken.push(path);
  }
  expect(broken).toEqual([]);
  await phone.peer.dispose();
  await platform.close();
});
