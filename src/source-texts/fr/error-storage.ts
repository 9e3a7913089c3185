/*
 * Gives the French text for three storage failures, one of which names the unreadable file.
 */
import type { Catalog } from '../catalog';

/**
 * `{path}` sits before a full stop, so pass the bare path without closing punctuation.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Ce serveur ne prend pas en charge le stockage.',
  'error.storage.agentMissing': 'L’agent n’existe pas.',
  'error.storage.unreadableFile': 'Dovik ne peut pas lire {path}. Le fichier est endommagé.',
};
