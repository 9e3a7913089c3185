/*
 * Supplies the Russian text for two marketplace failures: the whole catalog not loading, and a
 * single agent not loading, perhaps because it was withdrawn.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': 'Не удалось загрузить маркетплейс. Повторите попытку.',
  'error.marketplace.templateUnreadable':
    'Не удалось загрузить этого агента из маркетплейса. Возможно, его оттуда убрали.',
};
