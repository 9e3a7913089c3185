/*
 * Gives the Italian texts for storage management failures: a server without support for it, an
 * agent that does not exist, and a damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * Only `unreadableFile` has a marker: with `dati.json` for `{path}`, it reads "Dovik non riesce a
 * leggere dati.json." and then says the file is damaged, so it suits damage and not, say, a file
 * that is absent.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Questo server non supporta la gestione dello spazio.',
  'error.storage.agentMissing': 'L’agente non esiste.',
  'error.storage.unreadableFile': 'Dovik non riesce a leggere {path}. Il file è danneggiato.',
};
