/*
 * English label that shows an error code, and the texts for copying it.
 */
import { defineMessages } from '../translate';

export const messages = defineMessages('error.reference', {
  'error.reference.label': 'Code: {code}',
  'error.reference.copy': 'Copy error code',
  'error.reference.copied': 'Error code copied',
});
