/*
 * Supplies the Italian wording for cropping a photo, for photo errors and for a save button.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "openFailed" suggests trying the same photo again, whereas "tooLarge" asks for a simpler one
 * because shrinking it did not succeed.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Scegli',
  'mobile.shared.crop.label': 'Ritaglio della foto',
  'mobile.shared.crop.hint': 'Trascina per spostare la foto. Pizzica per ridimensionarla.',
  'mobile.shared.photo.openFailed': 'Impossibile aprire questa foto. Riprova.',
  'mobile.shared.photo.tooLarge':
    'Dovik non è riuscito a rendere questa foto abbastanza piccola. Scegli una foto più semplice.',
  'mobile.shared.save.changes': 'Salva modifiche',
};
