import type { Page } from '@playwright/test';

type Picture = { width: number; height: number; type?: 'png' | 'jpeg' };

/** Red on the left, green in the middle and blue on the right; a PNG is clear above and below. */
export async function drawPicture(page: Page, picture: Picture): Promise<Buffer> {
  const address = await page.evaluate(({ width, height, type = 'jpeg' }) => {
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const context = canvas.getContext('2d');
    if (!context) throw new Error('There is no canvas.');
    const margin = type === 'png' ? height / 4 : 0;
    for (const [place, color] of ['#ff0000', '#00ff00', '#0000ff'].entries()) {
      context.fillStyle = color;
      context.fillRect((place * width) / 3, margin, width / 3 + 1, height - 2 * margin);
    }
    return canvas.toDataURL(`image/${type}`);
  }, picture);
  return Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
}

/** The same JPEG as a camera writes it that was held upright: it has to be turned to the right. */
export function onItsSide(jpeg: Buffer): Buffer {
  const orientation = [0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0];
  const tiff = [0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 1, ...orientation, 0, 0, 0, 0];
  const exif = Buffer.from([...Buffer.from('Exif\0\0'), ...tiff]);
  const head = Buffer.from([0xff, 0xe1, 0, exif.length + 2]);
  return Buffer.concat([jpeg.subarray(0, 2), head, exif, jpeg.subarray(2)]);
}

/** The colours of a picture at places between 0 and 1 of its width and height. */
export const colorsOf = (page: Page, address: string, places: readonly [number, number][]) =>
  page.evaluate(
    async ([src, points]) => {
      const image = Object.assign(new Image(), { src });
      await image.decode();
      const { naturalWidth: width, naturalHeight: height } = image;
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const context = canvas.getContext('2d');
      context?.drawImage(image, 0, 0);
      const names = points.map(([x, y]) => {
        const [red = 0, green = 0, blue = 0] =
          context?.getImageData(x * (width - 1), y * (height - 1), 1, 1).data ?? [];
        const isFull = [red, green, blue].map((value) => value > 128).join();
        return (
          {
            'true,false,false': 'red',
            'false,true,false': 'green',
            'false,false,true': 'blue',
            'true,true,true': 'white',
          }[isFull] ?? `${red} ${green} ${blue}`
        );
      });
      return { width, height, colors: names };
    },
    [address, places] as const,
  );
