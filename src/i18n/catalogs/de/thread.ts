/*
 * German labels for the chat options and ending a selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Chatoptionen',
  'mobile.thread.chat.endSelection': 'Auswahl beenden',
};
