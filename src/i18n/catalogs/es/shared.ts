/*
 * Supplies Spanish text for cropping a photo, for photos that can't be opened or shrunk enough,
 * and for a save button.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The two photo errors call for different actions: openFailed suggests trying again, while
 * tooLarge asks for a simpler photo because the reduction itself fell short.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Elegir',
  'mobile.shared.crop.label': 'Recorte de foto',
  'mobile.shared.crop.hint': 'Arrastra para mover la foto. Pellizca para cambiar su tamaño.',
  'mobile.shared.photo.openFailed': 'No se pudo abrir esta foto. Inténtalo de nuevo.',
  'mobile.shared.photo.tooLarge':
    'Dovik no pudo reducir esta foto lo suficiente. Elige una foto más sencilla.',
  'mobile.shared.save.changes': 'Guardar cambios',
};
