/*
 * Chinese labels for a chat's options and for ending a selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': '聊天选项',
  'mobile.thread.chat.endSelection': '完成选择',
};
