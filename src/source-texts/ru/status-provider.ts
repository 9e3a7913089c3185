/*
 * Supplies the Russian text for provider downloads and updates, along with the two button labels
 * of a confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * downloadStopped and downloadFailed keep an interrupted download apart from a failed one, though
 * both ask for another try. updateWaiting tells the user that the update is held until the agent
 * has finished its answer, so it suits a queued update and not a running one.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Скачивание остановлено. Повторите попытку.',
  'status.provider.downloadFailed': 'Не удалось скачать. Повторите попытку.',
  'status.provider.updateWaiting': 'Обновление начнётся, когда агент закончит отвечать.',
  'status.provider.confirmContinue': 'Продолжить',
  'status.provider.confirmCancel': 'Отмена',
};
