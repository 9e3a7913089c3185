/*
 * Holds two Russian labels for a chat: its options and the end of selecting.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Параметры чата',
  'mobile.thread.chat.endSelection': 'Закончить выбор',
};
