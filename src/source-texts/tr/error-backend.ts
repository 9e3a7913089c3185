/*
 * Holds the Turkish wording for errors about the browser view, signing in to MCP servers, queued
 * messages and, for the most part, the schedules of routines. The names of the schedule fields are
 * messages of their own and are put into other messages here.
 */
import type { Catalog } from '../catalog';

/**
 * The `cronField` texts fill {field}: for "hour" the English word is looked up as a message,
 * becomes "saat" and gives “saat” inside the sentence. They are lower case because they stand in
 * mid-sentence, and they are the same five words that `routineCronFields` lists, so change them
 * together. The Turkish endings are on "bölüm" and not on {field}, so that any of the names fits
 * unchanged. {minutes} is passed on as the text found in the English message, not as a number that
 * would choose a plural form.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'Tarayıcı görünümü durdu. Yeniden açın.',
  'error.backend.mcpSignInOnHost':
    'Bu MCP sunucusunda, ajanların çalıştığı bilgisayardan oturum açın.',
  'error.backend.mcpSignInRequired': 'Bu MCP sunucusu için önce oturum açmanız gerekiyor.',
  'error.backend.mcpSignInTimedOut':
    'Bu MCP sunucusunda oturum açmak çok uzun sürdü. Yeniden başlatın.',
  'error.backend.queuedMessageUnavailable': 'Bu mesaj artık sırada olmadığı için değiştirilemez.',
  'error.backend.routineAnchorInvalid':
    'Bu rutinin başlangıç saati geçerli değil. Başka bir saat seçin.',
  'error.backend.routineCronFields':
    'Özel zamanlama beş bölümden oluşmalı: dakika, saat, gün, ay ve haftanın günü.',
  'error.backend.routineCronStepInvalid': '“{field}” bölümündeki adım geçerli değil.',
  'error.backend.routineCronRangeInvalid': '“{field}” bölümündeki aralık geçerli değil.',
  'error.backend.cronField.minute': 'dakika',
  'error.backend.cronField.hour': 'saat',
  'error.backend.cronField.day': 'gün',
  'error.backend.cronField.month': 'ay',
  'error.backend.cronField.weekday': 'haftanın günü',
  'error.backend.routineCronTooOften':
    'Bu zamanlama çok sık çalışıyor. İki çalıştırma arasında en az {minutes} dakika bırakın.',
  'error.backend.routineCronValueInvalid':
    'Zamanlamanın “{field}” bölümü geçerli değil. Düzeltip yeniden kaydedin.',
  'error.backend.routineIntervalTooShort':
    'Bu rutin çok sık yineleniyor. {minutes} dakika veya daha uzun bir süre seçin.',
  'error.backend.routineIntervalTooShortFixed':
    'Bu rutinin iki çalıştırması birbirine çok yakın. Aralarında en az {minutes} dakika bırakın.',
  'error.backend.routineNoOccurrence':
    'Bu zamanlamaya uyan bir tarih yok. Başka bir tarih veya saat seçin.',
  'error.backend.routineOncePassed': 'Bu saat geçti. Daha ileri bir saat seçin.',
  'error.backend.routineScheduleInvalid':
    'Bu zamanlama eksik. Günleri ve saatleri kontrol edip yeniden kaydedin.',
  'error.backend.routineTimezoneInvalid': 'Bu saat dilimi burada bilinmiyor. Başka bir tane seçin.',
};
