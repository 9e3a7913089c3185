/*
 * Dutch labels for a chat's options and for ending a selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Chatopties',
  'mobile.thread.chat.endSelection': 'Klaar met selecteren',
};
