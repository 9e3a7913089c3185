/*
 * Holds the Turkish wording for errors of the app and its computer: web links, notifications,
 * locked storage for secrets and servers that are not ready yet.
 */
import type { Catalog } from '../catalog';

/**
 * All of these are fixed texts without placeholders, so an English message reaches its Turkish one
 * only if it equals the English text of the same key character for character. The keys have to be
 * those of the English catalog: the key is found there and then looked up here.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'Tarayıcıda yalnızca web bağlantıları (http veya https) açılabilir.',
  'error.app.notificationsUnsupported': 'Bu sistem masaüstü bildirimlerini gösteremiyor.',
  'error.app.notificationSettingsMissing': 'Bu sistemde bildirim ayarları sayfası yok.',
  'error.app.notReady': 'Dovik henüz hazır değil. Biraz sonra tekrar deneyin.',
  'error.app.macSecureStorageUnavailable':
    'macOS’in güvenli depolama alanı kullanılamıyor. Mac’in kilidini açıp tekrar deneyin.',
  'error.app.secretStorageUnavailable':
    'Sistem şu anda gizli bilgileri saklayamıyor. Bilgisayarın kilidini açıp tekrar deneyin.',
  'error.app.remoteIdentityUnavailable':
    'Uzak sunucunun kimliği şu anda kullanılamıyor. Biraz sonra tekrar deneyin.',
  'error.app.iceServersMissing':
    'Divuva Reduda bağlantı sunucularını henüz göndermedi. Biraz sonra tekrar deneyin.',
  'error.app.finishLocalTest': 'Önce yerel testi bitirin, sonra ekran değiştirin.',
};
