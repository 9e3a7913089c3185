/*
 * Polish labels for a chat's options and for leaving selection mode.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Opcje czatu',
  'mobile.thread.chat.endSelection': 'Zakończ zaznaczanie',
};
