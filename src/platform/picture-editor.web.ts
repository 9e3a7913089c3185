/*
 * Opens pictures in a browser and writes them as JPEG files by way of a canvas. `open` decodes the
 * picture once; both ways of writing then pass that element to `drawJpeg` and give an object URL
 * for the result.
 */
import type { PictureEditor, PicturePart } from './picture-editor';

type Size = { width: number; height: number };

/** Gives a file of the page's own, which is written at that size. */
async function drawJpeg(
  picture: HTMLImageElement,
  { originX, originY, width: across, height: down }: PicturePart,
  { width, height }: Size,
  quality: number,
): Promise<Blob> {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser has no canvas to draw on.');
  context.imageSmoothingQuality = 'high';
  // What is clear would come out black.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);
  // Cuts and scales in one step: a part 600 pixels wide, drawn for a `side` of 200, shrinks to a
  // third.
  context.drawImage(picture, originX, originY, across, down, 0, 0, width, height);
  const file = await new Promise<Blob | null>((resolve) => {
    // `toBlob` reports failure with null instead of throwing, hence the check below.
    canvas.toBlob(resolve, 'image/jpeg', quality);
  });
  if (!file) throw new Error('The browser could not write the picture.');
  return file;
}

export const pictureEditor: PictureEditor = {
  async open(uri) {
    const picture = new Image();
    picture.src = uri;
    // Rejects when the picture can't be loaded or decoded; before it ends, the natural size isn't
    // known.
    await picture.decode();
    const { naturalWidth: width, naturalHeight: height } = picture;
    // A drawing may say nothing of its size.
    if (width === 0 || height === 0) throw new Error('The picture has no size.');
    return {
      width,
      height,
      async writeSquare(part, side, quality) {
        const file = await drawJpeg(picture, part, { width: side, height: side }, quality);
        const bytes = new Uint8Array(await file.arrayBuffer());
        return { uri: URL.createObjectURL(file), bytes };
      },
      async writeWhole(quality) {
        // Serves as both part and size, so nothing is cut or scaled.
        const whole = { originX: 0, originY: 0, width, height };
        return URL.createObjectURL(await drawJpeg(picture, whole, whole, quality));
      },
      close: () => picture.removeAttribute('src'),
    };
  },
};
