import { untilNextFrame } from '#/base/next-frame';
import { createStepQueue } from '#/base/step-queue';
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

const inTurn = createStepQueue();

/**
 * The same for many pictures: while it draws one the app stands still, so each waits for a frame of its own, whoever
 * asks for it. Null when it is no longer wanted then.
 */
export async function savePictureInTurn(
  folder: string,
  source: PictureSource,
  isWanted: () => boolean,
): Promise<string | null> {
  const file = fileAddress(folder, source.name);
  if (files.exists(file)) return file;
  return inTurn(async () => {
    await untilNextFrame();
    return isWanted() ? savePicture(folder, source) : null;
  });
}
