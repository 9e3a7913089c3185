import type { Catalog } from '../../catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Chatoptionen',
  'mobile.thread.chat.endSelection': 'Auswahl beenden',
};
