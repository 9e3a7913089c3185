/*
 * Feeds real pictures from a canvas, and headers built by hand, to the size reader. A real JPEG
 * gets an orientation segment spliced in, which the last test then cuts off at each length and
 * damages byte by byte.
 */
import { createCanvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { imageDimensionsFromBytes } from './image-dimensions';

const canvas = createCanvas(400, 300);
canvas.getContext('2d').fillRect(10, 10, 50, 50);
const jpeg = canvas.toBuffer('image/jpeg');

/** As cameras write it: before everything else, and with its numbers in either order. */
function withOrientation(orientation: number, isLittle: boolean): Buffer {
  // Marker, length, text, TIFF header, entry count and two entries of 12 bytes: 44 in all.
  const exif = new DataView(new ArrayBuffer(2 + 2 + 6 + 8 + 2 + 2 * 12));
  exif.setUint16(0, 0xffe1);
  // A segment's length counts its own two bytes but not the marker.
  exif.setUint16(2, exif.byteLength - 2);
  const header = [...'Exif\0\0', ...(isLittle ? 'II' : 'MM')];
  for (const [index, letter] of header.entries()) exif.setUint8(4 + index, letter.charCodeAt(0));
  const tiff = 10;
  exif.setUint16(tiff + 2, 42, isLittle);
  exif.setUint32(tiff + 4, 8, isLittle);
  exif.setUint16(tiff + 8, 2, isLittle);
  // Another tag comes first, so the reader has to step over an entry to find the orientation.
  exif.setUint16(tiff + 10, 0x010f, isLittle);
  exif.setUint16(tiff + 22, 0x0112, isLittle);
  exif.setUint16(tiff + 30, orientation, isLittle);
  return Buffer.concat([jpeg.subarray(0, 2), new Uint8Array(exif.buffer), jpeg.subarray(2)]);
}

/**
 * The fields begin at byte 16; the zeros behind them fill the header up to the length the reader
 * asks for. In VP8X, 0x8f and 1 make 399, one less than the width.
 */
const webp = (chunk: string, ...fields: number[]) =>
  Buffer.concat([Buffer.from(`RIFF....WEBP${chunk}`), Buffer.from(fields), Buffer.alloc(30)]);

test.each([
  ['a PNG', canvas.toBuffer('image/png'), 400, 300],
  ['a JPEG', jpeg, 400, 300],
  ['a WebP', canvas.toBuffer('image/webp', 80), 400, 300],
  [
    'a WebP with more than one picture',
    webp('VP8X', 0, 0, 0, 0, 0, 0, 0, 0, 0x8f, 1, 0, 0x2b, 1, 0),
    400,
    300,
  ],
  ['the smallest WebP without loss', webp('VP8L'), 1, 1],
  ['a GIF', Buffer.from('GIF89a\x90\x01\x2c\x01', 'latin1'), 400, 300],
  ['a photo turned by its camera', withOrientation(6, false), 300, 400],
  ['one in the other byte order', withOrientation(8, true), 300, 400],
  ['a photo upside down', withOrientation(3, true), 400, 300],
])('the size of %s', (_, bytes, width, height) => {
  expect(imageDimensionsFromBytes(bytes)).toEqual({ width, height });
});

test('whatever is cut off or damaged has no size, and does no harm', () => {
  const photo = withOrientation(6, true);
  // The size ends 9 bytes after the start of the frame segment, so each shorter piece must give
  // null.
  const frame = photo.indexOf(Buffer.from([0xff, 0xc0]));
  for (let length = 0; length < frame + 9; length += 1) {
    expect(imageDimensionsFromBytes(photo.subarray(0, length))).toBeNull();
  }
  for (let index = 0; index < frame + 9; index += 1) {
    const damaged = Buffer.from(photo);
    damaged[index] = 0xff;
    expect(() => imageDimensionsFromBytes(damaged)).not.toThrow();
  }
});
