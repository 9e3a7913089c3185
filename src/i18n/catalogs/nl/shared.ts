/*
 * Dutch texts for cropping a photo, for photos that cannot be used and for saving changes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The tooLarge text asks for a simpler photo, not a smaller one, because it appears when Dovik
 * cannot shrink the photo enough itself.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Kiezen',
  'mobile.shared.crop.label': 'Foto bijsnijden',
  'mobile.shared.crop.hint': 'Sleep om de foto te verplaatsen. Knijp om in of uit te zoomen.',
  'mobile.shared.photo.openFailed': 'Kan deze foto niet openen. Probeer het opnieuw.',
  'mobile.shared.photo.tooLarge':
    'Dovik kan deze foto niet klein genoeg maken. Kies een eenvoudigere foto.',
  'mobile.shared.save.changes': 'Wijzigingen opslaan',
};
