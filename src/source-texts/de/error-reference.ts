/*
 * Holds the German wording for showing an error code and copying it to the clipboard, as a plain
 * lookup table from message key to text.
 */
import type { Catalog } from '../catalog';

/**
 * Keys and the name inside the braces stay untranslated, because code looks texts up by key and
 * fills {code} by name. With the code E42 the label reads "Code: E42". The other two texts are a
 * pair: "kopieren" offers the action, and "kopiert" confirms that it has happened.
 */
export const messages: Catalog = {
  'error.reference.label': 'Code: {code}',
  'error.reference.copy': 'Fehlercode kopieren',
  'error.reference.copied': 'Fehlercode kopiert',
};
