import { readdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';

// Run this after a change to a drawing: the builds for phones take pictures only.

const FOLDER = 'assets/icons';

for (const name of readdirSync(FOLDER).filter((each) => each.endsWith('.svg'))) {
  const drawing = await loadImage(`${FOLDER}/${name}`);
  const canvas = createCanvas(drawing.width, drawing.height);
  canvas.getContext('2d').drawImage(drawing, 0, 0);
  writeFileSync(`${FOLDER}/${name.replace('.svg', '.png')}`, canvas.toBuffer('image/png'));
}
