/*
 * Checks how a message's attachments are sorted into views, and the sizes at which pictures are
 * laid out. Small made-up attachments go through the sorting and the choice of a view, while the
 * layout functions get plain numbers. Widths and heights are expected in whole points.
 */
import { expect, test } from 'vitest';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { attachmentFrame, frameWidthIn } from './attachment-frame';
import { galleryTiles } from './gallery-layout';
import { generatedImageFrame } from './image-generation';
import { attachmentView, sortAttachments, uploadProgressAt } from './message-attachments';

const MB = 1024 ** 2;

/**
 * Sound and film get the kind "file", which is what attachmentView falls back to when it may not
 * play them.
 */
const file = (id: string, mimeType: string, size = 1000): AttachmentSummary => ({
  id,
  name: id,
  size,
  kind: mimeType.startsWith('image/') ? 'image' : 'file',
  mimeType,
  previewKind: 'none',
  previewUrl: null,
});
const [a, b, c] = ['a', 'b', 'c'].map((id) => file(id, 'image/png')) as [
  AttachmentSummary,
  AttachmentSummary,
  AttachmentSummary,
];
const zip = file('zip', 'application/zip');
/**
 * One byte over the largest size that is still shown as a picture.
 */
const huge = file('huge', 'image/png', 10 * MB + 1);

const plain = { status: 'completed', streaming: false } as const;
const imageGeneration = { resolution: '', aspectRatio: 'square' } as const;

test.each([
  ['one picture stands alone', [a, zip], {}, { gallery: [], single: [a, zip] }],
  ['several stand together', [a, zip, b, c], {}, { gallery: [a, b, c], single: [zip] }],
  ['one’s own stand alone', [a, b], { mine: true }, { gallery: [], single: [a, b] }],
  ['those too large for a phone are files', [a, b, huge], {}, { gallery: [a, b], single: [huge] }],
  ['a created picture comes first', [a, b], { imageGeneration }, { generated: a, single: [b] }],
  ['a created picture may be missing', [], { imageGeneration }, { single: [] }],
])('%s', (_, attachments, { mine = false, ...more }: object & { mine?: boolean }, expected) => {
  const message = { ...plain, attachments, ...more };
  // Keys that a row leaves out, such as "generated", are not compared, but each list must match in
  // full.
  expect(sortAttachments({ message, mine })).toMatchObject(expected);
});

test.each([
  ['a film', file('1', 'video/mp4'), false, 'video'],
  ['a film that is being sent', file('1', 'video/mp4'), true, 'file'],
  [
    'a recording that waits to be sent',
    file('mobile-draft-attachment-1', 'audio/mpeg'),
    false,
    'file',
  ],
  ['a recording of 10 MiB', file('1', 'audio/mpeg', 10 * MB), false, 'audio'],
  ['a larger one', file('1', 'audio/mpeg', 10 * MB + 1), false, 'file'],
  ['a picture that is being sent', a, true, 'image'],
] as const)('%s', (_, attachment, isUploading, view) => {
  expect(attachmentView(attachment, isUploading)).toBe(view);
});

test('files are sent one after another', () => {
  // With one file done, index 0 counts as sent, index 1 has the current share and index 2 waits.
  expect([0, 1, 2].map((index) => uploadProgressAt(index, 1, 0.4))).toEqual([1, 0.4, 0]);
});

// With a gap of 4, a width of 280 leaves (280 - 4) / 2 = 138 for each of two tiles. At 279 the
// half is 137.5, cut to 137, and the right tile starts at 279 - 137 = 142, so the gap grows to 5.
test.each([
  [
    2,
    280,
    [
      [0, 0, 138, 138],
      [142, 0, 138, 138],
    ],
    138,
  ],
  [
    3,
    280,
    [
      [0, 0, 280, 138],
      [0, 142, 138, 138],
      [142, 142, 138, 138],
    ],
    280,
  ],
  // The right picture stays at the edge.
  [
    2,
    279,
    [
      [0, 0, 137, 137],
      [142, 0, 137, 137],
    ],
    137,
  ],
  [0, 280, [], 0],
])('%i pictures on %i points', (count, width, expected, height) => {
  const layout = galleryTiles(count, width, 4);
  expect(layout.tiles.map((tile) => [tile.left, tile.top, tile.width, tile.height])).toEqual(
    expected,
  );
  expect(layout.height).toBe(height);
});

// The wide picture fills 280 points: 280 * 1080 / 1920 = 157.5, rounded to 158. The narrow one
// would be 60 wide at a height of 240, but 72 is expected.
test.each([
  ['of an unknown picture', null, [180, 240]],
  ['of a wide one', { width: 1920, height: 1080 }, [280, 158]],
  ['of a square one', { width: 5, height: 5 }, [240, 240]],
  ['of a narrow one', { width: 1, height: 4 }, [72, 240]],
])('the frame %s', (_, size, [width, height]) => {
  expect(attachmentFrame(size, frameWidthIn(390), 0.75)).toEqual({ width, height });
});

// Without a size the portrait shape is 4 to 5, as in 300 by 375. A known size counts instead: 380
// * 1024 / 1536 gives 253.
test.each([
  [undefined, 390, [300, 375]],
  [undefined, 320, [256, 320]],
  [{ width: 1024, height: 1536 }, 390, [253, 380]],
  [{ width: 1600, height: 900 }, 390, [300, 169]],
])('the frame of a created picture of %o on %i points', (size, windowWidth, [width, height]) => {
  expect(generatedImageFrame(size, 'portrait', windowWidth)).toEqual({ width, height });
});
