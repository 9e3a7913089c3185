/**
 * Reads the pixel size of a PNG, GIF, WebP or JPEG out of its header, without decoding the
 * picture. Each format has a reader that returns null for bytes it doesn't recognise, and the
 * first one to find a size decides. A JPEG has to be walked segment by segment, since its size has
 * no fixed place and an Exif orientation met on the way may swap width and height. Readers check
 * the length before they read, because a DataView throws past its end.
 */
export type ImageDimensions = { width: number; height: number };

/** So many bytes from the start of a file tell the size of nearly every image. */
export const IMAGE_HEADER_BYTES = 72 * 1024;

/** Pictures of one shape fill the same frame. */
export function sameShape(one: ImageDimensions, other: ImageDimensions): boolean {
  // 400 × 300 and 200 × 151 count as one shape: 1.333 and 1.325 differ by less than 0.01.
  return Math.abs(one.width / one.height - other.width / other.height) < 0.01;
}

export const megapixels = ({ width, height }: ImageDimensions): number => (width * height) / 1e6;

/** The size in pixels as the image is shown; null when the bytes don't tell it. */
export function imageDimensionsFromBytes(bytes: Uint8Array): ImageDimensions | null {
  // The bytes may be a slice of a larger buffer, so the view needs their offset and length too.
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  for (const read of [pngSize, gifSize, webpSize, jpegSize]) {
    const size = read(view);
    // A size with a zero in it ends the search as unknown, which also keeps later divisions by the
    // height sound.
    if (size) return size.width > 0 && size.height > 0 ? size : null;
  }
  return null;
}

function hasText(view: DataView, offset: number, text: string): boolean {
  if (view.byteLength < offset + text.length) return false;
  return [...text].every(
    (character, index) => view.getUint8(offset + index) === character.charCodeAt(0),
  );
}

function pngSize(view: DataView): ImageDimensions | null {
  if (view.byteLength < 24 || !hasText(view, 0, '\x89PNG') || !hasText(view, 12, 'IHDR'))
    return null;
  return { width: view.getUint32(16), height: view.getUint32(20) };
}

function gifSize(view: DataView): ImageDimensions | null {
  if (view.byteLength < 10 || !hasText(view, 0, 'GIF8')) return null;
  return { width: view.getUint16(6, true), height: view.getUint16(8, true) };
}

function webpSize(view: DataView): ImageDimensions | null {
  if (view.byteLength < 30 || !hasText(view, 0, 'RIFF') || !hasText(view, 8, 'WEBP')) return null;
  if (hasText(view, 12, 'VP8X')) {
    // Three bytes each: the fourth belongs to what comes before.
    return {
      width: 1 + (view.getUint32(23, true) >>> 8),
      height: 1 + (view.getUint32(26, true) >>> 8),
    };
  }
  if (hasText(view, 12, 'VP8 ')) {
    // Only the lower 14 bits are the size; the upper two hold a scaling hint.
    return { width: view.getUint16(26, true) & 0x3fff, height: view.getUint16(28, true) & 0x3fff };
  }
  if (hasText(view, 12, 'VP8L')) {
    // Width and height, each less one, are packed into 14 bits apiece, the width lowest.
    const bits = view.getUint32(21, true);
    return { width: 1 + (bits & 0x3fff), height: 1 + ((bits >>> 14) & 0x3fff) };
  }
  return null;
}

const isFrame = (marker: number) =>
  marker >= 0xc0 && marker <= 0xcf && marker !== 0xc4 && marker !== 0xc8 && marker !== 0xcc;
/**
 * These markers have no length behind them, so the walk steps over the two bytes alone.
 */
const standsAlone = (marker: number) => marker >= 0xd0 && marker <= 0xd8;

/** Walks over the segments to the one that begins the picture. */
function jpegSize(view: DataView): ImageDimensions | null {
  if (view.byteLength < 4 || view.getUint16(0) !== 0xffd8) return null;
  let orientation = 1;
  let at = 2;
  while (at + 4 <= view.byteLength) {
    if (view.getUint8(at) !== 0xff) return null;
    const marker = view.getUint8(at + 1);
    // A marker may be preceded by any number of 0xff fill bytes; moving by one tries the next as
    // the start.
    if (marker === 0xff) {
      at += 1;
    } else if (standsAlone(marker)) {
      at += 2;
    } else {
      const length = view.getUint16(at + 2);
      // The length includes its own two bytes, so anything smaller is damage.
      if (length < 2) return null;
      if (isFrame(marker)) {
        if (at + 9 > view.byteLength) return null;
        const [height, width] = [view.getUint16(at + 5), view.getUint16(at + 7)];
        // From 5 on, the picture is shown lying on its side.
        return orientation >= 5 ? { width: height, height: width } : { width, height };
      }
      // A segment without a valid orientation, such as one that holds other metadata, leaves the
      // earlier value in place.
      if (marker === 0xe1) orientation = exifOrientation(view, at + 4, length) ?? orientation;
      at += 2 + length;
    }
  }
  return null;
}

const ORIENTATION_TAG = 0x0112;

function exifOrientation(view: DataView, start: number, length: number): number | null {
  // `start` lies behind the two length bytes that `length` counts, hence the 2 taken off.
  const end = Math.min(view.byteLength, start + length - 2);
  if (start + 14 > view.byteLength || !hasText(view, start, 'Exif\0\0')) return null;
  const header = start + 6;
  const isLittle = hasText(view, header, 'II');
  // The offset counts from the TIFF header, not from the file: 8 puts the directory right behind
  // that header.
  const directory = header + view.getUint32(header + 4, isLittle);
  if (directory + 2 > end) return null;
  const count = view.getUint16(directory, isLittle);
  for (let index = 0; index < count; index += 1) {
    const entry = directory + 2 + index * 12;
    if (entry + 12 > end) return null;
    if (view.getUint16(entry, isLittle) !== ORIENTATION_TAG) continue;
    // A two-byte value sits at the front of the entry's four-byte value field in either byte
    // order.
    const orientation = view.getUint16(entry + 8, isLittle);
    return orientation >= 1 && orientation <= 8 ? orientation : null;
  }
  return null;
}
