/*
 * English texts for storage failures. Only `unreadableFile` has a placeholder, the `{path}` of the
 * damaged file.
 */
import { defineMessages } from '../translate';

export const messages = defineMessages('error.storage', {
  'error.storage.unsupported': 'Storage is not supported by this server.',
  'error.storage.agentMissing': 'The agent does not exist.',
  'error.storage.unreadableFile': 'Dovik cannot read {path}. The file is damaged.',
});
