/*
 * Holds the Turkish wording for errors in sending e-mail: daily limits, a sending still in
 * progress, an unavailable service and a missing confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * {remaining} has to keep its name, since the value is passed by name. In `notConfirmed` the
 * reader is whoever started the sending and speaks of the user as someone else; `ask_ui`,
 * `blockId` and `confirmBlockId` are identifiers in that instruction and must stay untranslated.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Bu hesap bugünkü e-posta sınırına ulaştı (kalan: {remaining}). Sınır 00:00 UTC’de sıfırlanır.',
  'error.email.limitAll':
    'Dovik, tüm kullanıcılar için bugünkü e-posta sınırına ulaştı. Sınır 00:00 UTC’de sıfırlanır.',
  'error.email.inProgress':
    'Bu idempotency anahtarıyla başlatılan bir gönderim hâlâ sürüyor. Sonucunu bekleyin.',
  'error.email.unavailable': 'E-posta hizmeti şu anda kullanılamıyor. Daha sonra tekrar deneyin.',
  'error.email.notConfirmed':
    'Kullanıcı bu gönderimi onaylamadı. Gönderim ayrıntılarını içeren bir ask_ui onay bloğu gösterin; kullanıcı onayladıktan sonra bloğun blockId değerini confirmBlockId olarak iletin.',
};
