/*
 * Maps keys to Turkish texts for a computer's offline notices, adding and opening servers, and
 * server settings.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * offlineCached fits when a last measurement is still on display, offline when there is nothing to
 * show; {name} must stay spelled as it is.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached': 'Bu bilgisayar çevrimdışı. Gördüğünüz, son ölçüm.',
  'mobile.computerTools.offline': 'Bu bilgisayar çevrimdışı. Bunu görmek için ona bağlanın.',
  'mobile.computerTools.scan.enterLink': 'Bağlantıyı elle gir',
  'mobile.computerTools.servers.addTitle': 'Sunucu ekle',
  'mobile.computerTools.servers.openSettings': '{name} ayarları',
  'mobile.computerTools.servers.selectHint': 'Bu sunucuyu Dovik’te açar',
  'mobile.computer.settings.accessSection': 'Erişim',
  'mobile.computer.settings.offline': 'Bu sunucu bağlı değil. Gördükleriniz güncel olmayabilir.',
  'mobile.computer.people.offline':
    'Bu sunucu bağlı değil. Üyelerini görmek ve değiştirmek için sunucuya bağlanın.',
};
