/*
 * Portuguese texts for email sending that is over a limit, still in progress, unavailable or not
 * approved by the user.
 */
import type { Catalog } from '../catalog';

/**
 * dailyLimit concerns one account and shows what is left in {remaining}, while limitAll concerns
 * all users together. notConfirmed speaks about the user in the third person and gives steps to
 * whoever makes the call. Its names ask_ui, blockId and confirmBlockId are identifiers and have to
 * stay untranslated, or the instructions can't be followed.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Esta conta atingiu o limite de e-mails de hoje (restam {remaining}). Ele é renovado às 00:00 UTC.',
  'error.email.limitAll':
    'O Dovik atingiu o limite de e-mails de hoje para todos os usuários. Ele é renovado às 00:00 UTC.',
  'error.email.inProgress':
    'Um envio com esta chave de idempotência ainda está em andamento. Espere o resultado.',
  'error.email.unavailable':
    'O serviço de e-mail não está disponível agora. Tente novamente mais tarde.',
  'error.email.notConfirmed':
    'O usuário não aprovou este envio. Mostre um bloco de confirmação ask_ui com os dados do envio e, depois que o usuário aprovar, passe o blockId dele como confirmBlockId.',
};
