import type { Catalog } from '../../catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Opzioni della chat',
  'mobile.thread.chat.endSelection': 'Termina selezione',
};
