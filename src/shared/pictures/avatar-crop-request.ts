import { type Href, router } from 'expo-router';
import type { AvatarCropRect, AvatarCropSource } from './avatar-crop';

/** A photo that waits for the user to choose a part of it, on a page of its own. */
export type AvatarCropRequest = {
  source: AvatarCropSource;
  /** The corner radius of the frame as a share of its side: 0.5 makes a circle. */
  cornerRatio: number;
  answer: (part: AvatarCropRect | null) => void;
};

let pending: AvatarCropRequest | null = null;

export const currentAvatarCropRequest = (): AvatarCropRequest | null => pending;

/** Does nothing for a request that has been answered, or has given way to another. */
export function finishAvatarCrop(request: AvatarCropRequest, part: AvatarCropRect | null): void {
  if (request !== pending) return;
  pending = null;
  request.answer(part);
}

/** Opens the page on which the user chooses a square; null when they leave it without. */
export function requestAvatarCrop(
  source: AvatarCropSource,
  route: Href,
  cornerRatio: number,
): Promise<AvatarCropRect | null> {
  if (pending) finishAvatarCrop(pending, null);
  return new Promise((answer) => {
    pending = { source, cornerRatio, answer };
    router.push(route);
  });
}
