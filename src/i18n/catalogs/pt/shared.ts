/*
 * Holds Portuguese texts for cropping a photo, photo errors and saving changes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * openFailed suggests retrying, while tooLarge asks for another photo because shrinking this one
 * was not enough.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Escolher',
  'mobile.shared.crop.label': 'Recorte da foto',
  'mobile.shared.crop.hint':
    'Arraste para mover a foto. Use o gesto de pinça para redimensioná-la.',
  'mobile.shared.photo.openFailed': 'Não foi possível abrir esta foto. Tente novamente.',
  'mobile.shared.photo.tooLarge':
    'O Dovik não conseguiu reduzir esta foto o suficiente. Escolha uma foto mais simples.',
  'mobile.shared.save.changes': 'Salvar alterações',
};
