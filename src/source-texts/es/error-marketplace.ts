/*
 * Spanish texts for marketplace loading errors.
 */
import type { Catalog } from '../catalog';

/**
 * One covers the whole catalog, the other a single agent.
 */
export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': 'No se pudo cargar el marketplace. Inténtalo de nuevo.',
  'error.marketplace.templateUnreadable':
    'No se pudo cargar este agente del marketplace. Puede que lo hayan quitado.',
};
