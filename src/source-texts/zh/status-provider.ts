/*
 * Holds the Chinese texts for provider downloads, waiting updates and the two buttons of a
 * confirmation.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'status.provider.downloadStopped': '下载已停止，请重试。',
  'status.provider.downloadFailed': '下载失败，请重试。',
  'status.provider.updateWaiting': '当前回复结束后开始更新。',
  'status.provider.confirmContinue': '继续',
  'status.provider.confirmCancel': '取消',
};
