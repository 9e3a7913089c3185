/*
 * Dutch error texts for storage: a server without storage support, an agent that does not exist,
 * and a damaged file that is named through {path}.
 */
import type { Catalog } from '../catalog';

/**
 * {path} stands in the middle of a sentence, so it takes a bare path without closing punctuation;
 * /a/b.json gives "kan /a/b.json niet lezen".
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Deze server ondersteunt geen opslag.',
  'error.storage.agentMissing': 'De agent bestaat niet.',
  'error.storage.unreadableFile': 'Dovik kan {path} niet lezen. Het bestand is beschadigd.',
};
