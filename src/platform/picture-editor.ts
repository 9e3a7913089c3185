import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { files } from './files';

/** In pixels of the picture, as it stands upright. */
export type PicturePart = { originX: number; originY: number; width: number; height: number };

export type OpenPicture = {
  width: number;
  height: number;
  /** Writes a square part as a JPEG file, `side` pixels wide. The quality is between 0 and 1. */
  writeSquare(part: PicturePart, side: number, quality: number): Promise<JpegFile>;
  /** Writes all of it as a JPEG file, and gives its address. */
  writeWhole(quality: number): Promise<string>;
  /** Gives back the memory that it takes. */
  close(): void;
};

export type JpegFile = { uri: string; bytes: Uint8Array };

export type PictureEditor = {
  /** Fails when it is no picture, or none that the phone can read. */
  open(uri: string): Promise<OpenPicture>;
};

export const pictureEditor: PictureEditor = {
  async open(uri) {
    const picture = await ImageManipulator.manipulate(uri).renderAsync();
    return {
      width: picture.width,
      height: picture.height,
      async writeSquare(part, side, quality) {
        const changes = ImageManipulator.manipulate(picture)
          .crop(part)
          .resize({ width: side, height: side });
        const square = await changes.renderAsync();
        const written = await square.saveAsync({ format: SaveFormat.JPEG, compress: quality });
        square.release();
        return { uri: written.uri, bytes: files.readBytes(written.uri) };
      },
      async writeWhole(quality) {
        const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
        return uri;
      },
      close: () => picture.release(),
    };
  },
};
