/*
 * Checks which square of source pixels ends up under a 300-point crop frame.
 */
import { expect, test } from 'vitest';
import { cropRect } from './avatar-crop';

const PHOTO = { width: 4000, height: 3000 };

// At scale 2 a point covers 5 pixels: 300 points span 1500, and moving 50 to the right takes the
// origin from 1250 to 1000.
test.each([
  ['untouched, the middle', PHOTO, { scale: 1, tx: 0, ty: 0 }, [500, 0, 3000]],
  ['moved and twice as large', PHOTO, { scale: 2, tx: 50, ty: -20 }, [1000, 850, 1500]],
  ['as large as it gets', PHOTO, { scale: 5, tx: 0, ty: 0 }, [1700, 1200, 600]],
  [
    'pulled far off, in the middle of a gesture',
    PHOTO,
    { scale: 0.7, tx: 900, ty: 0 },
    [0, 0, 3000],
  ],
  ['a single pixel', { width: 1, height: 3 }, { scale: 5, tx: 0, ty: 0 }, [0, 1, 1]],
])('%s is cropped', (_, picture, place, [originX, originY, side]) => {
  expect(cropRect(picture, 300, place)).toEqual({ originX, originY, width: side, height: side });
});
