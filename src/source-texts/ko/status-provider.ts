/*
 * Supplies the Korean status texts for provider downloads and waiting updates, and the two button
 * labels for confirming.
 */
import type { Catalog } from '../catalog';

/**
 * updateWaiting promises a start after the current answer, so it suits only an update already
 * queued.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': '다운로드가 멈췄어요. 다시 시도해 주세요.',
  'status.provider.downloadFailed': '다운로드하지 못했어요. 다시 시도해 주세요.',
  'status.provider.updateWaiting': '현재 응답이 끝나면 업데이트를 시작해요.',
  'status.provider.confirmContinue': '계속',
  'status.provider.confirmCancel': '취소',
};
