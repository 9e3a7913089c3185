/*
 * French wording for two marketplace failures: the whole catalog not loading, and a single agent
 * not loading.
 */
import type { Catalog } from '../catalog';

/**
 * Only the catalog message suggests a retry; the agent message says it may have been withdrawn, in
 * which case retrying would not help.
 */
export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': 'Impossible de charger la marketplace. Réessayez.',
  'error.marketplace.templateUnreadable':
    'Impossible de charger cet agent depuis la marketplace. Il a peut-être été retiré.',
};
