/*
 * German error texts for sending e-mail: daily limits, a send already under way, an unavailable
 * service and a missing confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * The names ask_ui, confirm, blockId and confirmBlockId are identifiers inside a German sentence
 * and must not be translated. {remaining} stands without a noun, so the text needs no plural
 * forms.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Dieses Konto hat das heutige E-Mail-Limit erreicht (noch {remaining}). Um 00:00 Uhr UTC beginnt es neu.',
  'error.email.limitAll':
    'Dovik hat das heutige E-Mail-Limit für alle erreicht. Um 00:00 Uhr UTC beginnt es neu.',
  'error.email.inProgress':
    'Mit diesem Idempotenzschlüssel wird gerade schon gesendet. Warte auf das Ergebnis.',
  'error.email.unavailable':
    'Der E-Mail-Dienst ist gerade nicht verfügbar. Versuche es später erneut.',
  'error.email.notConfirmed':
    'Das Senden wurde nicht freigegeben. Zeige mit ask_ui einen confirm-Block mit den Einzelheiten und übergib nach der Freigabe dessen blockId als confirmBlockId.',
};
