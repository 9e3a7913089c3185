/*
 * German error texts for a marketplace that does not load, and for a single agent that cannot be
 * loaded from it.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed':
    'Der Marktplatz konnte nicht geladen werden. Versuche es erneut.',
  'error.marketplace.templateUnreadable':
    'Dieser Agent konnte nicht aus dem Marktplatz geladen werden. Vielleicht wurde er dort entfernt.',
};
