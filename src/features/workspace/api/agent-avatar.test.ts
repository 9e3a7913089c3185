/*
 * Checks how an agent's photo is fetched, kept and refused, against a fake server that sends its
 * bytes through the download sink. The saved photos outlive a single test, so the tests use
 * different versions to stay out of each other's way.
 */
import { expect, test } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import type { HostRequest } from '../model/workspace-types';
import { requestAgentAvatar } from './agent-avatar';

/**
 * The same text as in `agent-avatar.ts`, which doesn't export it: a change there has to be made
 * here too.
 */
const INVALID = 'The host returned an invalid avatar.';

const photo = (version: string) => `https://host.example/v1/agents/a1/avatar?v=${version}`;

/** The head of a PNG file, as far as it tells the size of the picture. */
function pngHead(side: number): Uint8Array {
  // 24 bytes just hold what is needed: the signature from 0, `IHDR` from 12, the width from 16 and
  // the height from 20. `setUint32` writes big-endian by default, as PNG has it.
  const bytes = new Uint8Array(24);
  bytes.set([0x89, ...new TextEncoder().encode('PNG')]);
  bytes.set(new TextEncoder().encode('IHDR'), 12);
  const view = new DataView(bytes.buffer);
  view.setUint32(16, side);
  view.setUint32(20, side);
  return bytes;
}

/** A server that answers with a file. */
function hostSending(mimeType: string, bytes = pngHead(512)) {
  const sent: string[] = [];
  const request: HostRequest = async (
    _method,
    route,
    decode,
    _body,
    _serverId,
    _upload,
    _onUploadProgress,
    options,
  ) => {
    // The sink is driven in its order of open, write and complete. The answer itself is null, so a
    // photo can come from nowhere but the sink.
    sent.push(route);
    await options?.download?.open({ name: 'avatar', mimeType, size: bytes.length });
    await options?.download?.write(0, bytes);
    await options?.download?.complete();
    return decode(null);
  };
  return { request, sent };
}

test('a photo is fetched once for each version', async () => {
  const { request, sent } = hostSending('image/png');
  const address = await requestAgentAvatar(request, 'a1', photo('a b'), 's1');
  expect(await requestAgentAvatar(request, 'a1', photo('a b'), 's1')).toBe(address);
  expect(sent).toEqual(['/v1/agents/a1/avatar?v=a+b']);
  await requestAgentAvatar(request, 'a1', photo('2'), 's1');
  expect(sent).toHaveLength(2);
});

// The last two columns are the version and the number of requests. Version 3 can be used
// repeatedly because a refused photo is never saved: each case still sends its own request. The
// large picture claims 10,000 by 10,000 pixels in 24 bytes, so its size in bytes can't give it
// away.
test.each([
  ['of another type', INVALID, 'text/html', pngHead(512), '3', 1],
  ['of a picture that takes all memory', INVALID, 'image/png', pngHead(10_000), '3', 1],
  ['of no picture', INVALID, 'image/png', new Uint8Array(100), '3', 1],
  [
    'that is too large',
    sourceText('error.remote.downloadTooLarge'),
    'image/png',
    new Uint8Array(512 * 1024 + 1),
    '3',
    1,
  ],
  ['without a version', 'The agent avatar has no version.', 'image/png', pngHead(512), '', 0],
])('no photo comes from a file %s', async (_, message, mimeType, bytes, version, requests) => {
  const { request, sent } = hostSending(mimeType, bytes);
  await expect(requestAgentAvatar(request, 'a1', photo(version), 's1')).rejects.toThrow(message);
  expect(sent).toHaveLength(requests);
});
