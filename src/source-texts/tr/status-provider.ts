/*
 * Turkish texts for the download and update of a provider, plus the two button labels of a
 * confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * `updateWaiting` tells the reader that the update waits for the current answer to end.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'İndirme durduruldu. Tekrar deneyin.',
  'status.provider.downloadFailed': 'İndirme başarısız oldu. Tekrar deneyin.',
  'status.provider.updateWaiting': 'Güncelleme, şu anki yanıt bitince başlar.',
  'status.provider.confirmContinue': 'Devam et',
  'status.provider.confirmCancel': 'İptal',
};
