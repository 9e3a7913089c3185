/*
 * Gives two Turkish chat labels, for its options and ending selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Sohbet seçenekleri',
  'mobile.thread.chat.endSelection': 'Seçmeyi bitir',
};
