import type { Catalog } from '../../catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Параметры чата',
  'mobile.thread.chat.endSelection': 'Закончить выбор',
};
