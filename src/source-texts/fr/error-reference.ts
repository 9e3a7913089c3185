/*
 * Supplies the French wording for showing an error code and copying it.
 */
import type { Catalog } from '../catalog';

/**
 * `{code}` is filled by name, so translate around it and keep the braces.
 */
export const messages: Catalog = {
  'error.reference.label': 'Code : {code}',
  'error.reference.copy': 'Copier le code d’erreur',
  'error.reference.copied': 'Code d’erreur copié',
};
