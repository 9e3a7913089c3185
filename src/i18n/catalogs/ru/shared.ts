/*
 * Holds the Russian texts for choosing and cropping a photo, and a general label for saving
 * changes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The two photo errors call for different actions: openFailed suggests trying again, while
 * tooLarge asks for another photo, because Dovik could not make this one smaller.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Выбрать',
  'mobile.shared.crop.label': 'Кадрирование фото',
  'mobile.shared.crop.hint':
    'Перетащите, чтобы сдвинуть фото. Сведите или разведите пальцы, чтобы изменить масштаб.',
  'mobile.shared.photo.openFailed': 'Не удалось открыть фото. Повторите попытку.',
  'mobile.shared.photo.tooLarge': 'Dovik не смог уменьшить это фото. Выберите фото попроще.',
  'mobile.shared.save.changes': 'Сохранить изменения',
};
