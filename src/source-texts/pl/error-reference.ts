/*
 * Polish texts for an error's reference code: a label that shows the code, the name of the copy
 * action, and the confirmation once the code is copied.
 */
import type { Catalog } from '../catalog';

/**
 * {code} is a slot for a value, not a word to translate, so its spelling has to stay as it is. The
 * copy and copied texts take no value and speak of the code in general.
 */
export const messages: Catalog = {
  'error.reference.label': 'Kod: {code}',
  'error.reference.copy': 'Kopiuj kod błędu',
  'error.reference.copied': 'Skopiowano kod błędu',
};
