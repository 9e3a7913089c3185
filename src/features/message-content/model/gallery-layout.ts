/*
 * Works out where each picture of a gallery lies and how tall the whole gets, in the unit of the
 * given width.
 */
import type { FrameSize } from './attachment-frame';

export type GalleryTile = FrameSize & { left: number; top: number };
export type GalleryLayout = { tiles: readonly GalleryTile[]; height: number };

/** Squares in rows of two; with an odd number, the first picture lies across the top. */
export function galleryTiles(count: number, width: number, gap: number): GalleryLayout {
  if (count <= 0 || width <= 0) return { tiles: [], height: 0 };
  const side = Math.floor((width - gap) / 2);
  const hasBanner = count % 2 === 1;
  const tiles = Array.from({ length: count }, (_, index): GalleryTile => {
    if (hasBanner && index === 0) return { left: 0, top: 0, width, height: side };
    // The banner fills both places of the top row, so the others count one further: of three,
    // index 1 takes place 2, left in the second row.
    const place = hasBanner ? index + 1 : index;
    const top = Math.floor(place / 2) * (side + gap);
    return { left: place % 2 === 0 ? 0 : width - side, top, width: side, height: side };
  });
  return { tiles, height: Math.ceil(count / 2) * (side + gap) - gap };
}
