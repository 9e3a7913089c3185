/*
 * Gives Turkish texts for cropping and opening a photo and for a button that saves changes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * tooLarge speaks of shrinking that did not get far enough, so it suggests a simpler photo, not
 * another try.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Seç',
  'mobile.shared.crop.label': 'Fotoğraf kırpma',
  'mobile.shared.crop.hint':
    'Fotoğrafı taşımak için sürükleyin. Boyutunu değiştirmek için iki parmağınızı yaklaştırın veya uzaklaştırın.',
  'mobile.shared.photo.openFailed': 'Bu fotoğraf açılamadı. Tekrar deneyin.',
  'mobile.shared.photo.tooLarge':
    'Dovik bu fotoğrafı yeterince küçültemedi. Daha basit bir fotoğraf seçin.',
  'mobile.shared.save.changes': 'Değişiklikleri kaydet',
};
