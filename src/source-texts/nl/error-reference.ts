/*
 * Holds the Dutch label and copy-button texts for an error code.
 */
import type { Catalog } from '../catalog';

/**
 * With {code} set to E42, the label reads “Code: E42”.
 */
export const messages: Catalog = {
  'error.reference.label': 'Code: {code}',
  'error.reference.copy': 'Foutcode kopiëren',
  'error.reference.copied': 'Foutcode gekopieerd',
};
