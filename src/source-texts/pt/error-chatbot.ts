/*
 * Portuguese texts for chatbot failures: not found, too many, daily limit reached, unusable icon,
 * and a service that is down.
 */
import type { Catalog } from '../catalog';

/**
 * The 200 KB icon limit and the 00:00 UTC renewal are written into the sentences and not passed
 * in, so a change to either rule also needs a change here. tooMany is solved by deleting a
 * chatbot, limit by waiting.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Este chatbot não existe ou é de outra conta do Dovik.',
  'error.chatbot.tooMany': 'Esta conta já tem o máximo de chatbots. Exclua um primeiro.',
  'error.chatbot.limit': 'O limite de chatbots de hoje foi atingido. Ele é renovado às 00:00 UTC.',
  'error.chatbot.iconInvalid':
    'O ícone do chatbot precisa ser um arquivo PNG de até 200 KB no seu espaço de trabalho.',
  'error.chatbot.unavailable':
    'O serviço de chatbots não está disponível agora. Tente novamente mais tarde.',
};
