/*
 * Provides French text for cropping a photo, reporting one that can't be opened or reduced enough,
 * and saving changes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The two photo errors call for different actions: openFailed suggests a retry, tooLarge a simpler
 * picture.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Choisir',
  'mobile.shared.crop.label': 'Recadrage de la photo',
  'mobile.shared.crop.hint':
    'Faites glisser pour déplacer la photo. Pincez pour la redimensionner.',
  'mobile.shared.photo.openFailed': 'Impossible d’ouvrir cette photo. Réessayez.',
  'mobile.shared.photo.tooLarge':
    'Dovik n’a pas pu réduire suffisamment cette photo. Choisissez une photo plus simple.',
  'mobile.shared.save.changes': 'Enregistrer les modifications',
};
