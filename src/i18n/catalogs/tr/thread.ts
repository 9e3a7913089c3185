import type { Catalog } from '../../catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Sohbet seçenekleri',
  'mobile.thread.chat.endSelection': 'Seçmeyi bitir',
};
