/*
 * Words in Italian the reasons an e-mail was not sent: limits, a duplicate still running, an
 * outage or a missing approval.
 */
import type { Catalog } from '../catalog';

/**
 * `notConfirmed` instructs the agent rather than the user. Leave `ask_ui`, `blockId` and
 * `confirmBlockId` untranslated, since they are identifiers.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Questo account ha raggiunto il limite di e-mail di oggi (ne restano {remaining}). Si azzera alle 00:00 UTC.',
  'error.email.limitAll':
    'Dovik ha raggiunto il limite di e-mail di oggi per tutti gli utenti. Si azzera alle 00:00 UTC.',
  'error.email.inProgress':
    'Un invio con questa chiave di idempotenza è ancora in corso. Attendi il risultato.',
  'error.email.unavailable': 'Il servizio e-mail ora non è disponibile. Riprova più tardi.',
  'error.email.notConfirmed':
    'L’utente non ha approvato questo invio. Mostra un blocco di conferma ask_ui con i dettagli dell’invio e, dopo l’approvazione dell’utente, passa il suo blockId come confirmBlockId.',
};
