/*
 * Provides two French chat labels, for options and ending selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Options de la discussion',
  'mobile.thread.chat.endSelection': 'Terminer la sélection',
};
