/*
 * Polish texts for cropping a photo, for photos that cannot be used, and for saving changes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "tooLarge" applies after shrinking was not enough, so it suggests another photo instead of a
 * retry.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Wybierz',
  'mobile.shared.crop.label': 'Kadrowanie zdjęcia',
  'mobile.shared.crop.hint':
    'Przeciągnij, aby przesunąć zdjęcie. Zsuń lub rozsuń palce, aby zmienić skalę.',
  'mobile.shared.photo.openFailed': 'Nie udało się otworzyć tego zdjęcia. Spróbuj ponownie.',
  'mobile.shared.photo.tooLarge':
    'Dovik nie zdołał wystarczająco zmniejszyć tego zdjęcia. Wybierz prostsze zdjęcie.',
  'mobile.shared.save.changes': 'Zapisz zmiany',
};
