/*
 * Gives the Turkish texts that stand in for a page or a part of it that can't be shown or changed.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The refused text names two possible causes, the role or an outdated server, so keep both when
 * rewording.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Bu sunucu bağlı değil. Bunu görmek için sunucuya bağlanın.',
  'mobile.page.refused':
    'Bu sunucudaki rolünüz buna izin vermiyor veya oradaki Dovik’in güncellenmesi gerekiyor.',
  'mobile.page.adminsOnly': 'Bunu yalnızca bu sunucunun sahipleri ve yöneticileri değiştirebilir.',
  'mobile.page.failed': 'Bu sayfa yüklenemedi. Tekrar deneyin.',
  'mobile.page.partFailed': 'Bu gösterilemiyor.',
  'mobile.page.gone': 'Bu artık yok.',
};
