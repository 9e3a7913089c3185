/*
 * Italian texts for a marketplace list or a single agent that fails to load.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': 'Impossibile caricare il marketplace. Riprova.',
  'error.marketplace.templateUnreadable':
    'Impossibile caricare questo agente dal marketplace. Forse è stato rimosso.',
};
