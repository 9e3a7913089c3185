/*
 * Polish error texts for the shop of agents: one for a list that fails to load, one for a single
 * agent.
 */
import type { Catalog } from '../catalog';

/**
 * Only the list text suggests trying again; the text for a single agent says it may no longer be
 * there, since a retry would not bring it back.
 */
export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': 'Nie udało się wczytać sklepu. Spróbuj ponownie.',
  'error.marketplace.templateUnreadable':
    'Nie udało się wczytać tego agenta ze sklepu. Być może już go tam nie ma.',
};
