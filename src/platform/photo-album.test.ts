/*
 * Checks that a picture's address reaches the media library in a form that Android can read, and
 * still decodes to the same name.
 */
import { expect, test, vi } from 'vitest';
import { fileAddress } from './file-addresses';

const create = vi.hoisted(() => vi.fn<(address: string) => Promise<void>>());
vi.mock('expo-media-library', () => ({ Asset: { create }, requestPermissionsAsync: vi.fn() }));

const { photoAlbum } = await import('./photo-album.ts');

/** Android looks for an ending, and so for the type, in no other names. */
const READ_BY_ANDROID = /\/[\w.\-()%]+\.png$/;

test('a picture is saved whatever signs its name holds', async () => {
  // Holds all four signs that the album escapes itself: `!` becomes %21, `'` %27, `*` %2a and `~`
  // %7e.
  const name = "Bob's (new) *cat* ~ wow!.png";
  await photoAlbum.add({ address: fileAddress('file:///cache', name), mimeType: 'image/png' });
  // Without a call, the defaults give an empty address, and the match below fails.
  const [[address = ''] = []] = create.mock.calls;
  expect(address).toMatch(READ_BY_ANDROID);
  expect(decodeURIComponent(address)).toBe(`file:///cache/${name}`);
});
