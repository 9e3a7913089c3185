/*
 * German texts shared by image cropping, photo errors and saving changes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The crop hint names both gestures: dragging moves the picture, two fingers resize it.
 */
export const messages: Catalog = {
  'mobile.shared.crop.choose': 'Auswählen',
  'mobile.shared.crop.label': 'Bildausschnitt',
  'mobile.shared.crop.hint':
    'Ziehe, um das Bild zu bewegen. Ziehe mit zwei Fingern, um die Größe zu ändern.',
  'mobile.shared.photo.openFailed': 'Dieses Bild konnte nicht geöffnet werden. Versuche es erneut.',
  'mobile.shared.photo.tooLarge':
    'Dovik konnte dieses Bild nicht ausreichend verkleinern. Wähle ein einfacheres Bild.',
  'mobile.shared.save.changes': 'Änderungen speichern',
};
