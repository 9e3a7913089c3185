/*
 * Japanese texts for failures at the level of the app itself: links, notifications, readiness,
 * secret storage, server identity and connection setup. They take no values and can be shown as
 * they stand.
 */
import type { Catalog } from '../catalog';

/**
 * The link text names http and https as the accepted schemes, so it must change along with the
 * check that raises it. Locked secret storage has a macOS wording that speaks of the Mac, and a
 * general one that speaks of the computer.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'ブラウザで開けるのは Web リンク（http または https）だけです。',
  'error.app.notificationsUnsupported': 'このシステムではデスクトップ通知を表示できません。',
  'error.app.notificationSettingsMissing': 'このシステムには通知の設定画面がありません。',
  'error.app.notReady': 'Dovik はまだ準備中です。少し待ってからもう一度お試しください。',
  'error.app.macSecureStorageUnavailable':
    'macOS の安全な保存領域を利用できません。Mac のロックを解除してから、もう一度お試しください。',
  'error.app.secretStorageUnavailable':
    '現在、シークレットを保存できません。パソコンのロックを解除してから、もう一度お試しください。',
  'error.app.remoteIdentityUnavailable':
    'リモートサーバーの識別情報を確認できません。少し待ってからもう一度お試しください。',
  'error.app.iceServersMissing':
    'Divuva Reduda から接続サーバーの情報がまだ届いていません。少し待ってからもう一度お試しください。',
  'error.app.finishLocalTest': 'ローカルテストを終えてから、画面を切り替えてください。',
};
