/*
 * Pins down the binary layout of a frame, the check that a session's stream address belongs to
 * that session, and the viewport named in a stream's query. Frames are compared with bytes written
 * out by hand, so that an encoder and a decoder with the same mistake can't agree with each other.
 */
import { expect, test } from 'vitest';
import {
  BROWSER_VIEW_MAX_FRAME_BYTES,
  browserViewClientViewport,
  browserViewStreamPath,
  browserViewViewportQuery,
  decodeBrowserViewFrame,
  decodeBrowserViewSessionResponse,
  encodeBrowserViewFrame,
} from './browser-view';

// Magic, sequence 4276994270, 1280 by 65535 pixels, the first bytes of a JPEG file.
const FRAME = '54445631 feedface 0500 ffff ffd8ffe0';

const bytesOf = (hex: string) => new Uint8Array(Buffer.from(hex.replaceAll(' ', ''), 'hex'));

test('a frame has its fixed bytes, and outlives the message it came in', () => {
  const frame = {
    sequence: 0xfeedface,
    width: 1280,
    height: 65_535,
    image: bytesOf('ffd8ffe0'),
  };
  expect(encodeBrowserViewFrame(frame)).toStrictEqual(bytesOf(FRAME));

  // As it arrives: in the middle of a larger buffer, which the next message overwrites.
  const received = Buffer.concat([Buffer.alloc(3, 0x54), bytesOf(FRAME), Buffer.alloc(2)]);
  // The view starts at offset 3 of its buffer, so a decoder that ignored the offset would read the
  // padding as the magic. Zeroing the buffer afterwards shows that the image was copied out of it.
  const decoded = decodeBrowserViewFrame(received.subarray(3, -2));
  received.fill(0);
  expect(decoded).toStrictEqual(frame);
});

// "No image" is exactly the 12 bytes of the header; the other cases with bytes carry one image
// byte, so only the named part is wrong.
test.each([
  ['no image', '54445631 00000001 0500 0320'],
  ['another magic', '54445632 00000001 0500 0320 ff'],
  ['sequence 0', '54445631 00000000 0500 0320 ff'],
  ['no width', '54445631 00000001 0000 0320 ff'],
  ['no height', '54445631 00000001 0500 0000 ff'],
  ['nothing', ''],
])('a frame is refused: %s', (_, hex) => {
  expect(() => decodeBrowserViewFrame(bytesOf(hex))).toThrow('Invalid browser view frame.');
});

test('the largest image passes, one byte more does not', () => {
  const frame = { sequence: 1, width: 1, height: 1 };
  const image = new Uint8Array(BROWSER_VIEW_MAX_FRAME_BYTES + 1);
  // Skipping one byte of the oversized array leaves exactly the maximum.
  const largest = encodeBrowserViewFrame({ ...frame, image: image.subarray(1) });
  expect(decodeBrowserViewFrame(largest).image).toHaveLength(2_097_152);
  // The width is invalid too, yet the error names the size, because the encoder checks that first.
  expect(() => encodeBrowserViewFrame({ ...frame, width: 0, image })).toThrow('too large');

  // The encoder refuses to make such a frame, so a valid one is extended by a zero byte.
  const larger = new Uint8Array(largest.length + 1);
  larger.set(largest);
  expect(() => decodeBrowserViewFrame(larger)).toThrow('Invalid browser view frame.');
});

// The id found in the stream's address must equal the session's own. An id of 65 characters fails
// even when both agree, since the address pattern takes 64 at most.
test.each([
  ['with a query', 'view_1-A', `${browserViewStreamPath('view_1-A')}?token=1`, true],
  ['of another session', 'view_1-A', browserViewStreamPath('view_2'), false],
  ['one segment too long', 'view_1-A', `${browserViewStreamPath('view_1-A')}/x`, false],
  ['that leads elsewhere', 'view_1-A', '/v1/browser/view/sessions/view_1-A/stream/../x', false],
  ['that is no address', 'view_1-A', 'http://', false],
  ['of an id that is too long', 'v'.repeat(65), browserViewStreamPath('v'.repeat(65)), false],
])('a session whose stream has an address %s', (_, id, streamPath, accepted) => {
  const session = { id, tabId: 'tab-1', streamPath };
  const decode = () => decodeBrowserViewSessionResponse({ ...session, extra: 1 });
  if (accepted) expect(decode()).toStrictEqual(session);
  else expect(decode).toThrow('Invalid browser view response.');
});

// The query rounds to whole pixels: 1280.4 gives 1280 and 799.5 gives 800. When read back, 319 is
// one below the least width, while five digits or a fraction don't match the pattern at all.
test.each([
  [browserViewViewportQuery({ width: 1280.4, height: 799.5 }), { width: 1280, height: 800 }],
  ['320x240', { width: 320, height: 240 }],
  ['2560x2560', { width: 2560, height: 2560 }],
  ['319x240', null],
  ['12800x800', null],
  ['1280.5x800', null],
  ['', null],
])('the viewport "%s"', (viewport, size) => {
  const stream = new URL(`https://host.example/stream?viewport=${viewport}`);
  expect(browserViewClientViewport(stream)).toStrictEqual(size);
});
