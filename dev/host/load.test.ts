/*
 * Runs the development platform as a child process and samples its memory while a phone uploads a
 * 50 MB file, downloads it again and receives 10,000 events. Being a separate process keeps the
 * test's own copy of the file out of the measurement. Sampling begins right after the start, so
 * the peak also covers startup.
 */
import { execFileSync, spawn } from 'node:child_process';
import { createHash, randomBytes } from 'node:crypto';
import { createInterface } from 'node:readline';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { FileSource } from '#/team-client/peer/remote-peer-types';
import { HOSTS } from '../sample/hosts';
import { call } from '../test-phone';
import { AppPhone } from './app-phone';

/** It starts with some 170, and a busy machine lets buffers wait. A copy of the file too many is over it. */
const MAX_MEMORY_MB = 450;
const FILE_BYTES = 50 * 1024 * 1024;
const EVENTS = 10_000;
const { hostId } = HOSTS.studio;

const platform = spawn(process.execPath, ['--import', 'tsx', 'dev/start.ts'], {
  stdio: ['ignore', 'pipe', 'inherit'],
});
let controlOrigin = '';
let phone: AppPhone;
let peakMb = 0;
const watch = setInterval(() => {
  // ps gives the resident size in kilobytes. A peak that rises and falls between two samples goes
  // unnoticed.
  const kilobytes = Number(execFileSync('ps', ['-o', 'rss=', '-p', String(platform.pid)]));
  peakMb = Math.max(peakMb, kilobytes / 1024);
}, 100);

beforeAll(async () => {
  const addresses = new Map<string, string>();
  for await (const line of createInterface({ input: platform.stdout })) {
    // Splits only where an address follows, and the lookahead leaves http in the address.
    const [name = '', address = ''] = line.split(/: (?=http)/);
    addresses.set(name, address);
    // Reading ends here, so the account service must have printed its address before this line.
    if (addresses.has('Switches to try things')) break;
  }
  controlOrigin = addresses.get('Switches to try things') ?? '';
  phone = await AppPhone.signIn(addresses.get('Account service') ?? '', hostId);
  await vi.waitFor(() => phone.connect(), { timeout: 10_000 });
}, 30_000);

afterAll(async () => {
  clearInterval(watch);
  await phone.peer.dispose();
  platform.kill();
});

const content = randomBytes(FILE_BYTES);
const source: FileSource = {
  name: 'recording.mov',
  mimeType: 'video/quicktime',
  size: FILE_BYTES,
  maxBytes: FILE_BYTES,
  // subarray gives a view on the same memory, so reading a chunk copies nothing.
  read: async (offset, length) => content.subarray(offset, offset + length),
};

test(`stays below ${MAX_MEMORY_MB} MB with a large file and many events`, async () => {
  const { id, size } = await phone.call<AttachmentSummary>(
    'POST',
    `/v1/attachments?name=${source.name}&mime=${encodeURIComponent(source.mimeType)}`,
    { upload: source },
  );
  expect(size).toBe(FILE_BYTES);

  const received = createHash('sha256');
  await phone.call('GET', `/v1/attachments/${id}`, {
    largeDownload: { maxBytes: FILE_BYTES, mimeType: source.mimeType },
    download: {
      open: async () => {},
      // Hashing each chunk as it comes avoids holding a second copy of the file, but relies on the
      // chunks arriving in order.
      write: async (_, bytes) => void received.update(bytes),
      complete: async () => 'memory:',
      abort: async () => {},
    },
  });
  expect(received.digest('hex')).toBe(createHash('sha256').update(content).digest('hex'));

  const event = { type: 'memories-changed', agentId: 'mira' };
  const body = { hostId, event, times: EVENTS };
  await call(controlOrigin, 'POST', '/sendEvent', { body });
  await vi.waitFor(() => expect(phone.eventsOf('memories-changed')).toHaveLength(EVENTS), 30_000);
  // A peak of 0 would mean that nothing was measured, and the limit below would then hold for no
  // reason.
  expect(peakMb).toBeGreaterThan(0);
  expect(peakMb).toBeLessThan(MAX_MEMORY_MB);
}, 300_000);
