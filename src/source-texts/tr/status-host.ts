/*
 * Turkish status texts for making this installation reachable over WebRTC and private again, with
 * an ellipsis marking the two states that are still in progress.
 */
import type { Catalog } from '../catalog';

/**
 * `keyRotated` promises that paired devices stay paired, so it has to change together with that
 * behavior.
 */
export const messages: Catalog = {
  'status.host.registered': 'Bu Dovik, WebRTC erişimi için kaydedildi.',
  'status.host.keyRotated': 'Sunucu anahtarı değişti. Eşlenen cihazlar eşli kalır.',
  'status.host.identityUpdated': 'Sunucu kimliği güncellendi.',
  'status.host.starting': 'WebRTC ana makinesi başlatılıyor…',
  'status.host.ready': 'Bu Dovik, WebRTC bağlantılarına hazır.',
  'status.host.stopping': 'Bu Dovik gizli yapılıyor…',
  'status.host.private': 'Bu Dovik gizli.',
};
