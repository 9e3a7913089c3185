/*
 * Supplies the Italian wording for showing an error code and copying it, as a constant table from
 * message key to text that holds no logic of its own.
 */
import type { Catalog } from '../catalog';

/**
 * The code belongs where `{code}` stands: with 404 there, the label reads "Codice: 404". Translate
 * the words around the marker but keep its name and braces unchanged, since it is plain text here
 * and the compiler will not notice a misspelling inside the string.
 */
export const messages: Catalog = {
  'error.reference.label': 'Codice: {code}',
  'error.reference.copy': 'Copia il codice errore',
  'error.reference.copied': 'Codice errore copiato',
};
