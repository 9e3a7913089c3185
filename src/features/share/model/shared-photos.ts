import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { pictureEditor } from '#/platform/picture-editor';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { uniqueShareName } from './share-rules';

/** As good as the photo looks on a phone, at a fraction of its size. */
const JPEG_QUALITY = 0.9;

const PHONE_PHOTO = /\.hei[cf]$/i;

export const isPhonePhoto = (name: string): boolean => PHONE_PHOTO.test(name);

export type SharedFile = { uri: string; name: string; size: number | null };

/**
 * Agents can't read the format in which phones take pictures. Gives the photo as a JPEG file in the folder, or the
 * photo itself where the phone can't convert it. The new name is added to those that are taken.
 */
export async function readablePhoto(
  photo: SharedFile,
  folder: string,
  taken: Set<string>,
): Promise<SharedFile> {
  if (!isPhonePhoto(photo.name)) return photo;
  try {
    const name = uniqueShareName(photo.name.replace(PHONE_PHOTO, '.jpg'), taken);
    const uri = fileAddress(folder, name);
    files.move(await writeJpeg(photo.uri), uri);
    taken.add(name);
    deleteQuietly(photo.uri);
    return { uri, name, size: files.size(uri) };
  } catch {
    // The chat then says that it can't take it.
    return photo;
  }
}

async function writeJpeg(photo: string): Promise<string> {
  const picture = await pictureEditor.open(photo);
  try {
    return await picture.writeWhole(JPEG_QUALITY);
  } finally {
    picture.close();
  }
}
