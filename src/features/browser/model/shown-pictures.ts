import { createStore } from 'zustand/vanilla';
import type { FramePicture, ShownPicture } from '#/platform/frame-picture';

/** Pictures that have left the display and may still be drawn there. */
const KEPT = 2;

/** Puts one picture after the other on display, and gives back the memory of those before. */
export function createShownPictures() {
  const image: ShownPicture = createStore<FramePicture | null>()(() => null);
  let earlier: FramePicture[] = [];

  function show(picture: FramePicture | null): void {
    const previous = image.getState();
    image.setState(picture, true);
    if (previous) earlier.push(previous);
    while (earlier.length > KEPT) earlier.shift()?.release();
  }

  return {
    image,
    show,
    releaseAll(): void {
      show(null);
      for (const picture of earlier) picture.release();
      earlier = [];
    },
  };
}
