/*
 * Supplies the Japanese text for workspace alerts, errors, a section heading and connection
 * states. Alerts come as a title plus a body, whereas errors are complete messages that also say
 * what to do next when the user can act. updateRequiredUnread is the body that belongs with
 * updateRequiredTitle, despite its different ending.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Similar errors differ in cause: agentUnavailableOnHost means the agent has left the server,
 * agentNotOnHost that it isn't on the selected one. approvalInactive is final because the request
 * was answered or ended, while approvalOffline can be solved by connecting. The preferences and
 * server order alerts blame storage on this phone, but markUnreadBody blames the server.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': '一部を既読にできませんでした',
  'mobile.workspace.alert.markAllReadBody':
    '一部のチャットが未読のままです。もう一度お試しください。',
  'mobile.workspace.alert.markUnreadTitle': '未読にできませんでした',
  'mobile.workspace.alert.markUnreadBody':
    'サーバーで処理できませんでした。もう一度お試しください。',
  'mobile.workspace.alert.preferencesTitle': '設定を保存できませんでした',
  'mobile.workspace.alert.preferencesBody':
    '非表示とピン留めの設定を、このスマホに保存できませんでした。もう一度お試しください。',
  'mobile.workspace.alert.serverOrderTitle': '順番を保存できませんでした',
  'mobile.workspace.alert.serverOrderBody':
    'サーバーの新しい順番を、このスマホに保存できませんでした。もう一度お試しください。',
  'mobile.workspace.alert.updateRequiredTitle': '先にサーバーのアップデートが必要です',
  'mobile.workspace.alert.updateRequiredUnread':
    'チャットを未読にするには、このサーバーの Dovik をアップデートしてください。',
  'mobile.workspace.error.transportNotReady':
    'サーバーがまだ選択されていません。少し待ってからもう一度お試しください。',
  'mobile.workspace.error.directoryUnavailable':
    'サーバーを読み込めませんでした。もう一度お試しください。',
  'mobile.workspace.error.sectionsLoadFailed': 'セクションを読み込めませんでした。',
  'mobile.workspace.error.sectionsUnsupported':
    'セクションを使うには、このサーバーの Dovik をアップデートしてください。',
  'mobile.workspace.error.filesUnsupported':
    '保存されたファイルを見るには、このサーバーの Dovik をアップデートしてください。',
  'mobile.workspace.error.agentUnavailable': 'このエージェントは利用できません。',
  'mobile.workspace.error.agentUnavailableOnHost': 'このエージェントはもうサーバーにいません。',
  'mobile.workspace.error.agentNotOnHost': 'このエージェントは選択中のサーバーにいません。',
  'mobile.workspace.error.approvalInactive': 'このリクエストはすでに回答済みか、終了しています。',
  'mobile.workspace.error.approvalOffline':
    'このリクエストに回答するには、サーバーに接続してください。',
  'mobile.workspace.error.formUnavailable': 'これらの質問にはもう回答できません。',
  'mobile.workspace.error.queueEditRejected':
    '今はこのメッセージを変更できません。エージェントが取りかかったか、ほかの人が編集しています。',
  'mobile.workspace.error.leaveOwnServer': '自分がオーナーのサーバーからは退出できません。',
  'mobile.workspace.error.removeOwnedServerOnly':
    'このサーバーを削除できるのは、オーナーだけです。',
  'mobile.workspace.section.agents': 'エージェント',
  'mobile.workspace.status.online': 'オンライン',
  'mobile.workspace.status.offline': 'オフライン',
  'mobile.workspace.status.notConnected': '未接続',
  'mobile.workspace.status.error': '接続できません',
};
