/*
 * Japanese texts for computer use: failures of its driver, systems or builds that lack it, and two
 * progress lines shown while an agent acts in an app or decides on its next step.
 */
import type { Catalog } from '../catalog';

/**
 * {reason} comes after a full stop in the two texts that have it, so it should be a sentence of
 * its own. The progress texts end in … because the work is still going on.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted': 'パソコン操作のドライバーが起動しませんでした。{reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'パソコン操作のドライバーが応答する前に停止しました。',
  'status.computerUse.driverNoAnswer': 'パソコン操作のドライバーが応答しませんでした。{reason}',
  'status.computerUse.driverStopped': 'パソコン操作のドライバーが停止しました。',
  'status.computerUse.unsupported': 'パソコン操作は macOS、Windows、Linux で使えます。',
  'status.computerUse.driverMissing': 'この Dovik にはパソコン操作のドライバーが含まれていません。',
  'status.computerUse.progressActing': 'このパソコンのアプリを操作中…',
  'status.computerUse.progressDeciding': 'アプリでの次の操作を検討中…',
};
