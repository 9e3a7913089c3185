/*
 * Supplies the Russian text for showing an error code and copying it: the label, the copy action
 * and its confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * {code} follows a colon and is not declined, so any identifier fits as it is.
 */
export const messages: Catalog = {
  'error.reference.label': 'Код: {code}',
  'error.reference.copy': 'Копировать код ошибки',
  'error.reference.copied': 'Код ошибки скопирован',
};
