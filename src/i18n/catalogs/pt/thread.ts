/*
 * Labels a conversation's options and the end of selection in Portuguese.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.thread.chat.options': 'Opções da conversa',
  'mobile.thread.chat.endSelection': 'Concluir seleção',
};
