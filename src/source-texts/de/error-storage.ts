/*
 * Provides the German texts for three storage failures: a server without storage, an unknown agent
 * and a damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * Only unreadableFile takes a value. Its {path} stands in mid-sentence, so it needs a bare path
 * without closing punctuation: agents/a.json gives "Dovik kann agents/a.json nicht lesen."
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Dieser Server unterstützt keinen Speicher.',
  'error.storage.agentMissing': 'Diesen Agenten gibt es nicht.',
  'error.storage.unreadableFile': 'Dovik kann {path} nicht lesen. Die Datei ist beschädigt.',
};
