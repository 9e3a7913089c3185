/*
 * Provides the Turkish alerts, errors and status words around the list of servers, chats and
 * agents. Alert texts come as a title and a body: the title says what failed, the body gives the
 * reason or the next step. The error entries stand alone as whole sentences, and the status
 * entries are bare labels without a full stop.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Near-identical entries mark different cases, so don't merge them: agentUnavailableOnHost says
 * the agent is no longer on the server, agentNotOnHost that the selected server doesn't have it.
 * The same goes for offline, notConnected and error among the status words. The title
 * updateRequiredTitle has no body of the same name; updateRequiredUnread names the feature that
 * needs the newer server. markAllReadBody describes a partial result, where some chats are still
 * unread.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Bazıları okundu olarak işaretlenemedi',
  'mobile.workspace.alert.markAllReadBody': 'Bazı sohbetler hâlâ okunmamış. Tekrar deneyin.',
  'mobile.workspace.alert.markUnreadTitle': 'Okunmadı olarak işaretlenemedi',
  'mobile.workspace.alert.markUnreadBody': 'Sunucu bunu yapamadı. Tekrar deneyin.',
  'mobile.workspace.alert.preferencesTitle': 'Seçiminiz kaydedilemedi',
  'mobile.workspace.alert.preferencesBody':
    'Gizlediklerinizi ve sabitlediklerinizi bu telefon saklar ama bunu kaydedemedi. Tekrar deneyin.',
  'mobile.workspace.alert.serverOrderTitle': 'Sıralama kaydedilemedi',
  'mobile.workspace.alert.serverOrderBody':
    'Telefon, sunucularınızın yeni sıralamasını kaydedemedi. Tekrar deneyin.',
  'mobile.workspace.alert.updateRequiredTitle': 'Önce sunucuyu güncelleyin',
  'mobile.workspace.alert.updateRequiredUnread':
    'Sohbetleri okunmadı olarak işaretlemek için bu sunucudaki Dovik’i güncelleyin.',
  'mobile.workspace.error.transportNotReady': 'Henüz sunucu seçilmedi. Biraz sonra tekrar deneyin.',
  'mobile.workspace.error.directoryUnavailable': 'Sunucularınız yüklenemedi. Tekrar deneyin.',
  'mobile.workspace.error.sectionsLoadFailed': 'Bölümler yüklenemedi.',
  'mobile.workspace.error.sectionsUnsupported':
    'Bölümleri kullanmak için bu sunucudaki Dovik’i güncelleyin.',
  'mobile.workspace.error.filesUnsupported':
    'Kayıtlı dosyaları görmek için bu sunucudaki Dovik’i güncelleyin.',
  'mobile.workspace.error.agentUnavailable': 'Bu ajan kullanılamıyor.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Bu ajan artık sunucuda yok.',
  'mobile.workspace.error.agentNotOnHost': 'Bu ajan seçili sunucuda yok.',
  'mobile.workspace.error.approvalInactive': 'Bu istek yanıtlandı veya sona erdi.',
  'mobile.workspace.error.approvalOffline': 'Bu isteği yanıtlamak için sunucuya bağlanın.',
  'mobile.workspace.error.formUnavailable': 'Bu sorular artık yanıtlanamaz.',
  'mobile.workspace.error.queueEditRejected':
    'Bu mesaj şu anda değiştirilemiyor. Ajan onu işlemeye başladı veya başka biri düzenliyor.',
  'mobile.workspace.error.leaveOwnServer':
    'Bu sunucunun sahibi sizsiniz, bu yüzden ayrılamazsınız.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Bu sunucuyu yalnızca sahibi kaldırabilir.',
  'mobile.workspace.section.agents': 'Ajanlar',
  'mobile.workspace.status.online': 'Çevrimiçi',
  'mobile.workspace.status.offline': 'Çevrimdışı',
  'mobile.workspace.status.notConnected': 'Bağlı değil',
  'mobile.workspace.status.error': 'Bağlanılamıyor',
};
