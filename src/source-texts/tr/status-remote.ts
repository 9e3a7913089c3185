/*
 * Turkish texts for a remote connection that is lost, retried, paused or failing at one stage of
 * loading. Several states come in two versions, with and without `{detail}`, so that a caller with
 * no detail to show leaves no unfilled placeholder behind.
 */
import type { Catalog } from '../catalog';

/**
 * The `one` and `other` forms are identical because a Turkish noun stays singular after a number:
 * 1 and 5 both give `saniye`. `{count}` chooses a form only in those entries; in `reconnecting` it
 * is simply the total, so attempt 2 of 5 reads "Deneme: 2/5". Values are inserted with `String`,
 * so `{seconds}` in the cooldown texts must arrive already padded: the number 5 would give "1:5",
 * the string "05" gives "1:05".
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Bağlanılamadı. {count} saniye sonra tekrar denenecek.',
    other: 'Bağlanılamadı. {count} saniye sonra tekrar denenecek.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Bağlanılamadı. {count} saniye sonra tekrar denenecek. {detail}',
    other: 'Bağlanılamadı. {count} saniye sonra tekrar denenecek. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Bağlantı koptu. {count} saniye sonra tekrar denenecek.',
    other: 'Bağlantı koptu. {count} saniye sonra tekrar denenecek.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Bağlantı koptu. {count} saniye sonra tekrar denenecek. {detail}',
    other: 'Bağlantı koptu. {count} saniye sonra tekrar denenecek. {detail}',
  },
  'status.remote.cooldownDetail':
    '{limit} denemede bağlanılamadı. Yeni denemeye kalan: {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    '{limit} denemede bağlanılamadı. Yeni denemeye kalan: {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Bağlanıyor… Deneme: {attempt}/{count}.',
  'status.remote.reconnectingDetail': 'Bağlanıyor… Deneme: {attempt}/{count}. {detail}',
  'status.remote.stageAgents': 'Ajanlar yüklenemedi. {reason}',
  'status.remote.stageCompatibility': 'Sunucu şu anda kullanılamıyor. {reason}',
  'status.remote.stageConnection': 'Bağlantı yok. {reason}',
  'status.remote.stagePreferences': 'Bu sunucudaki ayarlarınız yüklenemedi. {reason}',
  'status.remote.stageReads': 'Okunmamış mesajlarınız yüklenemedi. {reason}',
  'status.remote.suspendedDetail': 'Bağlantı beklemede. {detail}',
};
