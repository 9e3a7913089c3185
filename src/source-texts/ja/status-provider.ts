/*
 * Gives the Japanese status texts for a provider download, for an update that waits until the
 * current answer ends, and for the two buttons that confirm or cancel.
 */
import type { Catalog } from '../catalog';

/**
 * None of these has a slot in braces, so each can be shown exactly as it stands.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'ダウンロードが止まりました。もう一度お試しください。',
  'status.provider.downloadFailed': 'ダウンロードできませんでした。もう一度お試しください。',
  'status.provider.updateWaiting': '今の応答が終わると、アップデートが始まります。',
  'status.provider.confirmContinue': '続行',
  'status.provider.confirmCancel': 'キャンセル',
};
