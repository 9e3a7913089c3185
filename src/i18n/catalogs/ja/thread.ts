/*
 * Holds Japanese labels for a chat's options and ending selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'チャットのオプション',
  'mobile.thread.chat.endSelection': '選択を終える',
};
