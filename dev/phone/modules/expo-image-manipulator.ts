/*
 * Crops and resizes pictures by their measurements alone. `manipulate` makes a `Context` that
 * gathers changes, `renderAsync` applies them in order to the size read from the source, and the
 * `Image` it gives saves a JPEG file with that size and no picture data. A source that can't be
 * read, or a crop that doesn't fit, fails in `renderAsync` and not earlier.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { PlayModule } from '../native-side';

type Size = { width: number; height: number };
type Part = Size & { originX: number; originY: number };

const PNG = Buffer.from('89504e470d0a1a0a', 'hex');
const JPEG_START = 0xffd8;
/** The segments of a JPEG file that tell its size, whichever way it is packed. */
const isSizeMarker = (marker: number) =>
  marker >= 0xffc0 && marker <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(marker);

function sizeOf(bytes: Buffer): Size {
  if (bytes.toString('latin1', 4, 12) === 'ftypheic') {
    // Skips the four letters of the box's name and four bytes of version and flags; width and
    // height follow.
    const at = bytes.indexOf('ispe') + 8;
    return { width: bytes.readUInt32BE(at), height: bytes.readUInt32BE(at + 4) };
  }
  if (bytes.subarray(0, PNG.length).equals(PNG)) {
    // The size follows the 8 bytes of signature and the length and name of the first chunk, 4
    // bytes each.
    return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) };
  }
  if (bytes.length > 2 && bytes.readUInt16BE(0) === JPEG_START) {
    // Walks from segment to segment. The length after a marker counts itself but not the marker,
    // hence the 2: a segment at 2 with length 16 leads to 20.
    for (let at = 2; at + 9 <= bytes.length; at += 2 + bytes.readUInt16BE(at + 2)) {
      if (!isSizeMarker(bytes.readUInt16BE(at))) continue;
      // Marker, length and one byte of precision come first, and JPEG puts the height before the
      // width.
      return { height: bytes.readUInt16BE(at + 5), width: bytes.readUInt16BE(at + 7) };
    }
  }
  throw new Error('This is no picture that the phone can read.');
}

/** A JPEG file that tells its size and shows nothing: nobody looks at the screen of this phone. */
function emptyJpeg({ width, height }: Size): Buffer {
  const header = ['ffc0', '000b', '08', '0000', '0000', '01', '011100'];
  const bytes = Buffer.from(['ffd8', ...header, 'ffd9'].join(''), 'hex');
  // The size segment starts at 2, so its height is at 7 and its width at 9, just where `sizeOf`
  // looks for them.
  bytes.writeUInt16BE(height, 7);
  bytes.writeUInt16BE(width, 9);
  return bytes;
}

const readPicture = (address: string): Buffer =>
  address.startsWith('data:')
    ? Buffer.from(address.slice(address.indexOf(',') + 1), 'base64')
    : readFileSync(new URL(address));

/** Knows how large pictures are, and not what they show. */
export const imageManipulator: PlayModule = ({ memory }) => {
  class Image {
    readonly width: number;
    readonly height: number;

    constructor({ width, height }: Size) {
      this.width = width;
      this.height = height;
    }

    async saveAsync(): Promise<object> {
      const path = join(memory.folder, 'cache', `${randomUUID()}.jpg`);
      writeFileSync(path, emptyJpeg(this));
      return { uri: pathToFileURL(path).href, width: this.width, height: this.height };
    }
  }

  class Context {
    readonly #changes: ((size: Size) => Size)[] = [];

    constructor(private readonly read: () => Size) {}

    crop({ originX, originY, width, height }: Part): this {
      // Measured against the size that earlier changes left: after a resize to 100 × 100, a crop
      // 80 wide from 30 ends at 110 and throws.
      this.#changes.push((size) => {
        const isInside =
          originX >= 0 &&
          originY >= 0 &&
          originX + width <= size.width &&
          originY + height <= size.height;
        if (!isInside) throw new Error('The part lies beyond the edge of the picture.');
        return { width, height };
      });
      return this;
    }
    resize({ width, height }: Size): this {
      this.#changes.push(() => ({ width, height }));
      return this;
    }
    async renderAsync(): Promise<Image> {
      return new Image(this.#changes.reduce((size, change) => change(size), this.read()));
    }
  }

  return {
    // An `Image` has a width and a height, so it serves as its own size without any file being
    // read.
    manipulate: (source: string | Image) =>
      new Context(() => (typeof source === 'string' ? sizeOf(readPicture(source)) : source)),
    Context,
    Image,
  };
};
