/*
 * Korean labels for a chat's options and for ending a selection.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': '채팅 옵션',
  'mobile.thread.chat.endSelection': '선택 완료',
};
