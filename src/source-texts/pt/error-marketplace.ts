/*
 * Portuguese texts for a marketplace that does not load as a whole, or a single agent in it that
 * does not.
 */
import type { Catalog } from '../catalog';

/**
 * Just the first text suggests trying again. The second says that the agent may have been removed,
 * where a retry would not help.
 */
export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed':
    'Não foi possível carregar o marketplace. Tente novamente.',
  'error.marketplace.templateUnreadable':
    'Não foi possível carregar este agente do marketplace. Talvez ele tenha sido removido.',
};
