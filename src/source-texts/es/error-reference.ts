/*
 * Spanish labels for showing an error code and copying it.
 */
import type { Catalog } from '../catalog';

/**
 * `{code}` must keep its name for substitution.
 */
export const messages: Catalog = {
  'error.reference.label': 'Código: {code}',
  'error.reference.copy': 'Copiar código de error',
  'error.reference.copied': 'Código de error copiado',
};
