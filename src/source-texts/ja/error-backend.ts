/*
 * Holds the Japanese errors for browser views, MCP sign-in, queued messages and, for the greater
 * part, routine schedules. The schedule errors work with the cronField entries, which are bare
 * nouns rather than messages and fit the {field} slot of the step, range and value errors. Limits
 * on how often a routine may run come in through {minutes}, so the wording need not change when a
 * limit does.
 */
import type { Catalog } from '../catalog';

/**
 * The brackets 「」 around {field} set off a bare noun: with the hour entry 時, the range error reads
 * スケジュールの「時」の範囲が正しくありません。 A full sentence in a cronField entry would break that. The custom
 * schedule text lists its five fields as minute, hour, day, month, weekday, which is the standard
 * cron order, so keep that order when rewording. {minutes} is followed directly by 分, so it takes
 * a number without a unit: 15 gives 15分以上.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'ブラウザの表示が止まりました。もう一度開いてください。',
  'error.backend.mcpSignInOnHost':
    'この MCP サーバーには、エージェントが動いているパソコンでログインしてください。',
  'error.backend.mcpSignInRequired': 'この MCP サーバーを使うには、先にログインが必要です。',
  'error.backend.mcpSignInTimedOut':
    'MCP サーバーへのログインに時間がかかりすぎました。もう一度始めてください。',
  'error.backend.queuedMessageUnavailable':
    'このメッセージはもう待機中ではないため、変更できません。',
  'error.backend.routineAnchorInvalid':
    'このルーティンの開始日時が正しくありません。別の日時を選んでください。',
  'error.backend.routineCronFields':
    'カスタムスケジュールには、分、時、日、月、曜日の5つが必要です。',
  'error.backend.routineCronStepInvalid': 'スケジュールの「{field}」の間隔が正しくありません。',
  'error.backend.routineCronRangeInvalid': 'スケジュールの「{field}」の範囲が正しくありません。',
  'error.backend.cronField.minute': '分',
  'error.backend.cronField.hour': '時',
  'error.backend.cronField.day': '日',
  'error.backend.cronField.month': '月',
  'error.backend.cronField.weekday': '曜日',
  'error.backend.routineCronTooOften':
    'このスケジュールは実行が多すぎます。間隔を{minutes}分以上あけてください。',
  'error.backend.routineCronValueInvalid':
    'スケジュールの「{field}」が正しくありません。直してから、もう一度保存してください。',
  'error.backend.routineIntervalTooShort':
    'このルーティンは繰り返しの間隔が短すぎます。{minutes}分以上にしてください。',
  'error.backend.routineIntervalTooShortFixed':
    'このルーティンには間隔が短すぎる実行があります。{minutes}分以上あけてください。',
  'error.backend.routineNoOccurrence':
    'このスケジュールに当てはまる日時がありません。別の日時を選んでください。',
  'error.backend.routineOncePassed': 'この時刻は過ぎています。これからの時刻を選んでください。',
  'error.backend.routineScheduleInvalid':
    'スケジュールに足りない項目があります。曜日と時刻を確認してから、もう一度保存してください。',
  'error.backend.routineTimezoneInvalid':
    'このタイムゾーンは使えません。別のタイムゾーンを選んでください。',
};
