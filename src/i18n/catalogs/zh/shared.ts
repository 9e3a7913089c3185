/*
 * Chinese texts for cropping a photo, for photos that fail to open or stay too large, and for
 * saving.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.shared.crop.choose': '选择',
  'mobile.shared.crop.label': '照片裁切',
  'mobile.shared.crop.hint': '拖动可移动照片，双指捏合可缩放。',
  'mobile.shared.photo.openFailed': '无法打开这张照片，请重试。',
  'mobile.shared.photo.tooLarge': '这张照片压缩后仍然太大，请换一张。',
  'mobile.shared.save.changes': '保存更改',
};
