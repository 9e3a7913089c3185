/*
 * Runs beginByCode against a scripted admin and counts the cancel calls, to pin down when calling
 * off reaches the server. The map of latest sign-ins belongs to the module, so its entries outlive
 * a test; a new start replaces the one for its server and provider.
 */
import { expect, test, vi } from 'vitest';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { TransportError } from '#/team-client/links/transport-error';
import { beginByCode } from './begin-sign-in';

const LINK = { kind: 'link', verificationUrl: 'https://login.example/', expiresAt: 0 };

function scripted(startCodeSignIn: () => Promise<unknown>) {
  const cancelCodeSignIn = vi.fn(async () => ({}));
  const admin = { startCodeSignIn, cancelCodeSignIn } as Partial<
    Record<keyof ProviderAdmin, unknown>
  > as ProviderAdmin;
  const request = { admin, provider: 'codex', applyStatus: async () => {} } as const;
  return { request, cancelCodeSignIn };
}

test('calling off an earlier sign-in by code does not end the later one', async () => {
  const { request, cancelCodeSignIn } = scripted(async () => LINK);
  const first = await beginByCode({ ...request, serverId: 'studio' });
  const elsewhere = await beginByCode({ ...request, serverId: 'workshop' });
  const second = await beginByCode({ ...request, serverId: 'studio' });
  // The second start has put its own function under studio/codex, so the first finds itself
  // replaced and returns before the cancel.
  await first?.callOff();
  expect(cancelCodeSignIn).not.toHaveBeenCalled();
  await elsewhere?.callOff();
  await second?.callOff();
  expect(cancelCodeSignIn).toHaveBeenCalledTimes(2);
});

test.each([
  ['an answer that got lost', new TransportError('disconnected', 'Gone.'), 1],
  ['a refusal', new TransportError('http', 'No.', { status: 403 }), 0],
])('after %s, what the server may have begun is called off', async (_, failure, times) => {
  const { request, cancelCodeSignIn } = scripted(() => Promise.reject(failure));
  await expect(beginByCode({ ...request, serverId: 'studio' })).rejects.toBe(failure);
  // callOff is registered before the request goes out, so after a lost answer it is still the
  // latest and can cancel.
  expect(cancelCodeSignIn).toHaveBeenCalledTimes(times);
});
