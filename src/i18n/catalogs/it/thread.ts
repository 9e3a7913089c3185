/*
 * Supplies two Italian labels for chat options and ending a selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Opzioni della chat',
  'mobile.thread.chat.endSelection': 'Termina selezione',
};
