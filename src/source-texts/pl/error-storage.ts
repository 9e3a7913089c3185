/*
 * Polish texts for disk preview failures: a server that lacks the feature, an agent that does not
 * exist, and a damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * {path} stands in mid-sentence and is followed by a full stop, so the value should be the bare
 * path without punctuation of its own.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Ten serwer nie obsługuje podglądu dysku.',
  'error.storage.agentMissing': 'Ten agent nie istnieje.',
  'error.storage.unreadableFile': 'Dovik nie może odczytać {path}. Plik jest uszkodzony.',
};
