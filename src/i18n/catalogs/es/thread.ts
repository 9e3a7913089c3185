/*
 * Supplies the Spanish labels for a chat's options and for ending a selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Opciones del chat',
  'mobile.thread.chat.endSelection': 'Terminar selección',
};
