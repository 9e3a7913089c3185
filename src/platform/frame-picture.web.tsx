/*
 * Decodes JPEG bytes to browser bitmaps and paints the store's current one on a canvas. The view
 * subscribes by itself, so a change in the store reaches `draw` directly and the component is not
 * rendered again.
 */
import { useLayoutEffect, useRef } from 'react';
import type * as phone from './frame-picture';

class BitmapPicture implements phone.FramePicture {
  constructor(readonly bitmap: ImageBitmap) {}

  release(): void {
    // A closed bitmap can't be drawn, so a picture has to leave the store before its release.
    this.bitmap.close();
  }
}

export const decodeFramePicture: typeof phone.decodeFramePicture = async (jpeg) => {
  const file = new Blob([new Uint8Array(jpeg)], { type: 'image/jpeg' });
  return new BitmapPicture(await createImageBitmap(file));
};

function draw(canvas: HTMLCanvasElement, picture: phone.FramePicture | null): void {
  const bitmap = picture instanceof BitmapPicture ? picture.bitmap : null;
  const { width, height } = bitmap ?? { width: 0, height: 0 };
  // Setting the size also clears what was there.
  if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
  if (bitmap) canvas.getContext('2d')?.drawImage(bitmap, 0, 0);
}

/** Draws without React: a picture comes up to 60 times a second. */
export function FramePictureView({ shown }: phone.FramePictureProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    const { current } = canvas;
    if (!current) return;
    // A subscription tells only of later changes, so what the store already holds is drawn first.
    draw(current, shown.getState());
    return shown.subscribe((picture) => draw(current, picture));
  }, [shown]);
  return (
    <canvas
      ref={canvas}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%' }}
    />
  );
}
