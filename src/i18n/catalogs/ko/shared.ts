/*
 * Korean texts for cropping a photo, for photos that cannot be opened or stay too large after
 * shrinking, and for saving changes.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.shared.crop.choose': '선택',
  'mobile.shared.crop.label': '사진 자르기',
  'mobile.shared.crop.hint': '드래그해서 사진을 옮기고, 핀치로 크기를 조절하세요.',
  'mobile.shared.photo.openFailed': '이 사진을 열지 못했어요. 다시 시도해 주세요.',
  'mobile.shared.photo.tooLarge': '사진을 줄여도 너무 커요. 다른 사진을 선택해 주세요.',
  'mobile.shared.save.changes': '변경 사항 저장',
};
