/*
 * Holds Japanese text for photo cropping and saving; openFailed suggests retrying, whereas
 * tooLarge asks for another photo because shrinking wasn't enough.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.shared.crop.choose': '選択',
  'mobile.shared.crop.label': '写真の切り抜き',
  'mobile.shared.crop.hint': 'ドラッグして写真を移動し、ピンチして拡大・縮小します。',
  'mobile.shared.photo.openFailed': 'この写真を開けませんでした。もう一度お試しください。',
  'mobile.shared.photo.tooLarge': '写真を縮小しても大きすぎます。別の写真を選んでください。',
  'mobile.shared.save.changes': '変更を保存',
};
