import type { PictureEditor } from './picture-editor';

export const pictureEditor: PictureEditor = {
  async open(uri) {
    const picture = new Image();
    picture.src = uri;
    await picture.decode();
    const { naturalWidth: width, naturalHeight: height } = picture;
    // A drawing may say nothing of its size.
    if (width === 0 || height === 0) throw new Error('The picture has no size.');
    return {
      width,
      height,
      async writeSquare({ originX, originY, width: across, height: down }, side, quality) {
        const canvas = Object.assign(document.createElement('canvas'), {
          width: side,
          height: side,
        });
        const context = canvas.getContext('2d');
        if (!context) throw new Error('The browser has no canvas to draw on.');
        context.imageSmoothingQuality = 'high';
        // What is clear would come out black.
        context.fillStyle = '#ffffff';
        context.fillRect(0, 0, side, side);
        context.drawImage(picture, originX, originY, across, down, 0, 0, side, side);
        const file = await new Promise<Blob | null>((resolve) => {
          canvas.toBlob(resolve, 'image/jpeg', quality);
        });
        if (!file) throw new Error('The browser could not write the picture.');
        const bytes = new Uint8Array(await file.arrayBuffer());
        return { uri: URL.createObjectURL(file), bytes };
      },
      close: () => picture.removeAttribute('src'),
    };
  },
};
