/*
 * Checks that a picture is judged by the size in its bytes before it is decoded. The platform's
 * decoder is replaced by a mock, whose calls are counted.
 */
import { expect, test, vi } from 'vitest';
import { decodeLivePicture } from './live-picture';

/**
 * `vi.mock` is lifted above the imports, so what its factory uses must be lifted too.
 */
const decodeFramePicture = vi.hoisted(() => vi.fn(async () => ({ release() {} })));
vi.mock('#/platform/frame-picture', () => ({ decodeFramePicture }));

/** As much of a JPEG file as tells its size. */
function jpeg(width: number, height: number): Uint8Array {
  const view = new DataView(new ArrayBuffer(21));
  // Four values of two bytes fill the places 0 to 7. The height then overwrites the last of these,
  // so it must be written afterwards.
  for (const [place, value] of [0xffd8, 0xffc0, 17, 0x08ff].entries())
    view.setUint16(2 * place, value);
  view.setUint16(7, height);
  view.setUint16(9, width);
  return new Uint8Array(view.buffer);
}

// The first has about 8.3 megapixels, below the limit of 25; the second has about 4,295.
test.each([
  ['a large window is drawn', jpeg(3840, 2160), 1],
  ['a picture that would fill the memory is not', jpeg(65_535, 65_535), 0],
  ['nor is one that hides its size', Uint8Array.of(0xff, 0xd8, 0, 0, 0), 0],
])('%s', async (_, picture, times) => {
  decodeFramePicture.mockClear();
  // Refused pictures reject, which is expected here: only the number of calls decides.
  await decodeLivePicture(picture).catch(() => {});
  expect(decodeFramePicture).toHaveBeenCalledTimes(times);
});
