import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';

export type PictureSource = {
  /** Another one for each picture. */
  name: string;
  write(file: string): void;
};

/** Gives the address of the picture in the folder, where it is made once. */
export function savePicture(folder: string, { name, write }: PictureSource): string {
  const file = fileAddress(folder, name);
  if (files.exists(file)) return file;
  files.createFolder(folder);
  // Whoever reads the folder meanwhile finds whole pictures only.
  const unfinished = fileAddress(folder, `${name}.part`);
  write(unfinished);
  files.move(unfinished, file);
  return file;
}
