/*
 * French wording for failures to send e-mail: daily limits per account and across all accounts, a
 * send still running, an unavailable service and a missing approval.
 */
import type { Catalog } from '../catalog';

/**
 * In the approval message, ask_ui, blockId and confirmBlockId are identifiers and must stay
 * untranslated, since the reader has to use them literally: show the block, wait for approval,
 * then pass its blockId as confirmBlockId. Only the account limit shows {remaining}; the limit
 * shared by all accounts gives no number.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Ce compte a atteint sa limite d’e-mails du jour (reste : {remaining}). Elle se réinitialise à 00:00 UTC.',
  'error.email.limitAll':
    'Dovik a atteint la limite d’e-mails du jour pour l’ensemble des comptes. Elle se réinitialise à 00:00 UTC.',
  'error.email.inProgress':
    'Un envoi avec cette clé d’idempotence est encore en cours. Attendez son résultat.',
  'error.email.unavailable':
    'Le service d’e-mail n’est pas disponible pour l’instant. Réessayez plus tard.',
  'error.email.notConfirmed':
    'L’utilisateur n’a pas approuvé cet envoi. Affichez un bloc de confirmation ask_ui avec les détails de l’envoi, puis transmettez son blockId comme confirmBlockId une fois l’envoi approuvé.',
};
