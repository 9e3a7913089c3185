/*
 * Turkish labels for an error code and the control that copies it; `{code}` is filled in by the
 * translator.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.reference.label': 'Kod: {code}',
  'error.reference.copy': 'Hata kodunu kopyala',
  'error.reference.copied': 'Hata kodu kopyalandı',
};
