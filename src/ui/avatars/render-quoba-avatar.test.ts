/*
 * Decodes the rendered PNG with a separate canvas library and checks its pixels, so both the file
 * format and the drawing are tested at several sizes.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { getQuobaAvatarColor } from './avatar-hues';
import { renderQuobaAvatar } from './render-quoba-avatar';

test.each([40, 108, 200])('other programs read the picture at %i pixels', async (size) => {
  const png = Buffer.from(renderQuobaAvatar('mira', 215, 'idle', size));
  const canvas = createCanvas(size, size);
  const context = canvas.getContext('2d');
  context.drawImage(await loadImage(png), 0, 0);
  const colorAt = (x: number, y: number) => {
    const [red, green, blue, alpha] = context.getImageData(x * size, y * size, 1, 1).data;
    // Fully transparent pixels become null, whatever colour they carry.
    return alpha === 0 ? null : `#${Buffer.from([red, green, blue] as number[]).toString('hex')}`;
  };
  // Samples 400 spots in 20 columns, which finds small shapes without knowing where they lie.
  const found = new Set(
    Array.from({ length: 400 }, (_, place) => colorAt((place % 20) / 20, place / 400)),
  );
  expect(colorAt(0.01, 0.01)).toBeNull();
  expect(colorAt(0.5, 0.6)).toBe(getQuobaAvatarColor('mira', 215));
  expect(found).toContain('#f9f9f9');
});
