/*
 * Uploads a file through a rate-limited connection on a whole platform, and checks both its size
 * and the time it took.
 */
import { randomBytes } from 'node:crypto';
import { expect, test, vi } from 'vitest';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { startPlatform } from '../../platform';
import { HOSTS } from '../../sample/hosts';
import { AppPhone } from '../app-phone';

const BYTES_PER_SECOND = 200_000;

test('a file takes its time over a slow connection, and arrives whole', async () => {
  const platform = await startPlatform({});
  const { hostId } = HOSTS.studio;
  // Set before the phone connects, because a connection reads its incoming rate only when it is
  // created.
  platform.switches.slowUploads({ hostId, bytesPerSecond: BYTES_PER_SECOND });
  const phone = await AppPhone.signIn(platform.accountOrigin, hostId);
  await vi.waitFor(() => phone.connect());

  // 600,000 bytes at 200,000 a second need about three seconds; the check below asks for more than
  // two, which leaves some margin.
  const base64 = randomBytes(3 * BYTES_PER_SECOND).toString('base64');
  const upload = { name: 'tides.zip', mimeType: 'application/zip', base64 };
  const begun = Date.now();
  const path = '/v1/attachments?name=tides.zip&mime=application/zip';
  const { size } = await phone.call<AttachmentSummary>('POST', path, { upload });
  expect(size).toBe(3 * BYTES_PER_SECOND);
  expect(Date.now() - begun).toBeGreaterThan(2000);
  await phone.peer.dispose();
  await platform.close();
});
