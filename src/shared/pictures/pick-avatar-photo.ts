import type { Href } from 'expo-router';
import { bytesToBase64 } from '#/contracts/values/base64';
import { AVATAR_IMAGE_LIMITS } from '#/contracts/values/input-limits';
import { textError } from '#/i18n/text-error';
import { photoLibrary } from '#/platform/photo-library';
import { type OpenPicture, pictureEditor } from '#/platform/picture-editor';
import { deleteQuietly } from '../lib/delete-quietly';
import type { AvatarCropRect } from './avatar-crop';
import { requestAvatarCrop } from './avatar-crop-request';

export type PickedAvatarPhoto = {
  /** The JPEG file on this phone. */
  uri: string;
  name: string;
  mimeType: 'image/jpeg';
  bytes: Uint8Array;
  base64: string;
};

/** Tried in this order until the file is small enough. */
const ENCODINGS = [
  { side: 512, quality: 0.88 },
  { side: 448, quality: 0.82 },
  { side: 384, quality: 0.76 },
  { side: 320, quality: 0.7 },
];

/**
 * Lets the user pick a photo, and then its part on the page at `cropRoute`, which shows an `AvatarCropScreen`.
 * Null when they change their mind. Call it within the press: later, a browser opens no picker.
 */
export async function pickAvatarPhoto(
  cropRoute: Href,
  cornerRatio = 0.5,
): Promise<PickedAvatarPhoto | null> {
  const [photo] = await photoLibrary.pick(1);
  if (!photo) return null;
  const picture = await pictureEditor.open(photo.uri);
  try {
    const { width, height } = picture;
    const source = { uri: photo.uri, width, height };
    const part = await requestAvatarCrop(source, cropRoute, cornerRatio);
    return part && (await writeSmall(picture, part));
  } finally {
    picture.close();
  }
}

async function writeSmall(picture: OpenPicture, part: AvatarCropRect): Promise<PickedAvatarPhoto> {
  for (const { side, quality } of ENCODINGS) {
    const file = await picture.writeSquare(part, Math.min(part.width, side), quality);
    const { uri, bytes } = file;
    if (bytes.length <= AVATAR_IMAGE_LIMITS.storedBytes) {
      const name = uri.slice(uri.lastIndexOf('/') + 1);
      return { uri, name, mimeType: 'image/jpeg', bytes, base64: bytesToBase64(bytes) };
    }
    deleteQuietly(uri);
  }
  throw textError('mobile.shared.photo.tooLarge');
}
