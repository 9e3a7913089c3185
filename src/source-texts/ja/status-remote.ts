/*
 * Supplies the Japanese texts that tell the user how the link to a remote server is doing: a
 * failed attempt, a lost link, a longer pause, a new attempt under way, or a stage that could not
 * load. Names in braces are slots for values, and the variants ending in Detail add a {detail}
 * slot after the same message.
 */
import type { Catalog } from '../catalog';

/**
 * {count} has two meanings here. In attemptFailed and connectionLost it is the seconds until the
 * next try, so 5 reads 5秒後, while in reconnecting it is the total number of tries, so attempt 2 of
 * 5 reads 2/5回目. The texts with seconds are objects with only an other form, because Japanese has
 * no separate singular. The cooldown texts join {minutes}:{seconds} with a bare colon and add no
 * padding, so 1 and 5 would read 1:5 unless the seconds arrive as 05.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': { other: '接続できませんでした。{count}秒後に再試行します。' },
  'status.remote.attemptFailedDetail': {
    other: '接続できませんでした。{count}秒後に再試行します。{detail}',
  },
  'status.remote.connectionLost': { other: '接続が切れました。{count}秒後に再試行します。' },
  'status.remote.connectionLostDetail': {
    other: '接続が切れました。{count}秒後に再試行します。{detail}',
  },
  'status.remote.cooldownDetail':
    '{limit}回試しましたが、接続できませんでした。あと{minutes}:{seconds}で再試行します。{detail}',
  'status.remote.cooldown':
    '{limit}回試しましたが、接続できませんでした。あと{minutes}:{seconds}で再試行します。',
  'status.remote.reconnecting': '接続中…（{attempt}/{count}回目）',
  'status.remote.reconnectingDetail': '接続中…（{attempt}/{count}回目）{detail}',
  'status.remote.stageAgents': 'エージェントを読み込めませんでした。{reason}',
  'status.remote.stageCompatibility': '現在、このサーバーは使えません。{reason}',
  'status.remote.stageConnection': '接続していません。{reason}',
  'status.remote.stagePreferences': 'このサーバーの設定を読み込めませんでした。{reason}',
  'status.remote.stageReads': '未読メッセージを読み込めませんでした。{reason}',
  'status.remote.suspendedDetail': '接続を保留しています。{detail}',
};
