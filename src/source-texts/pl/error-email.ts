/*
 * Polish error texts for sending e-mail: daily limits, a send still in progress under the same
 * idempotency key, an unavailable service and a missing user confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * dailyLimit concerns one account and reports {remaining} after a colon, so the number needs no
 * matching noun form; limitAll concerns the shared limit and gives no number. In notConfirmed the
 * words confirm, ask_ui, blockId and confirmBlockId are identifiers for the caller to use
 * literally, so they must stay untranslated and keep their spelling.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Dzisiejszy limit e-maili tego konta się wyczerpał (pozostało: {remaining}). Odnowi się o 00:00 UTC.',
  'error.email.limitAll':
    'Dzisiejszy limit e-maili Dovik dla wszystkich użytkowników się wyczerpał. Odnowi się o 00:00 UTC.',
  'error.email.inProgress':
    'Wysyłka z tym kluczem idempotencji jeszcze trwa. Poczekaj na jej wynik.',
  'error.email.unavailable':
    'Usługa poczty e-mail jest teraz niedostępna. Spróbuj ponownie później.',
  'error.email.notConfirmed':
    'Użytkownik nie zatwierdził tej wysyłki. Pokaż blok confirm narzędzia ask_ui ze szczegółami wysyłki, a po zatwierdzeniu przekaż jego blockId jako confirmBlockId.',
};
