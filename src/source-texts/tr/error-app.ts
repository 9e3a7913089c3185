import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.app.externalLinkProtocol': 'Harici tarayıcıda yalnızca HTTP(S) bağlantıları açılabilir.',
  'error.app.notificationsUnsupported': 'Bu sistem masaüstü bildirimlerini desteklemiyor.',
  'error.app.notificationSettingsMissing': 'Bu sistemin bildirim ayarları sayfası yok.',
  'error.app.notReady': 'Dovik hazır değil.',
  'error.app.macSecureStorageUnavailable': 'macOS güvenli depolaması kullanılamıyor.',
  'error.app.secretStorageUnavailable': 'Sistem gizli anahtar depolaması kullanılamıyor.',
  'error.app.remoteIdentityUnavailable': 'Uzak ana makine kimliği kullanılamıyor.',
  'error.app.iceServersMissing': 'Divuva Reduda henüz ICE sunucularını sağlamadı.',
  'error.app.finishLocalTest': 'Ekranları değiştirmeden önce yerel testi bitirin.',
};
