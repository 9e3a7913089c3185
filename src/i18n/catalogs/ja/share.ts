/*
 * Supplies the Japanese wording for sharing content with an agent, from signing in and picking a
 * server to the result of sending. The entries describe two flows with opposite promises. The main
 * one opens a chat with the content already in the input box and sends nothing until the user
 * does, while the extension entries say the content goes to the agent at once. The two footer
 * texts therefore can't be swapped.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Brace tokens mark where values go, so their spelling must survive translation; {limit} needs its
 * unit included, since the sentence adds none. extension.failed simply invites a retry, but
 * extension.unconfirmed asks the user to check the chat first, because the content may already
 * have arrived and a resend would duplicate it. noMatches, noOtherAgents and noAgents cover three
 * different empty lists: a search without hits, nobody besides those already listed, and nobody at
 * all.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'ログインして共有',
  'mobile.share.signInDescription': 'ログインすると、共有する相手のエージェントを選べます。',
  'mobile.share.reading': '共有された内容を読み込み中…',
  'mobile.share.readFailed': '共有された内容を読み込めません。もう一度共有してください。',
  'mobile.share.nothingToSend': '共有できるものがありません。',
  'mobile.share.content': '共有する内容',
  'mobile.share.message': 'メッセージ',
  'mobile.share.messagePlaceholder': 'メッセージを追加',
  'mobile.share.messageHint': '共有する内容と一緒に、エージェントに届きます。',
  'mobile.share.footer':
    'この内容が入力欄に入った状態で、チャットが開きます。自分で送信するまで、何も送られません。',
  'mobile.share.replaced': '新しく共有された内容に置き換わりました。',
  'mobile.share.tooLarge': '大きすぎます。上限は {limit} です。',
  'mobile.share.unreadable': 'このファイルは読み込めません。',
  'mobile.share.unsupported': 'この種類のファイルは送信できません。',
  'mobile.share.serverLabel': 'サーバー',
  'mobile.share.serverRow': 'サーバー: {name}',
  'mobile.share.switchServer': 'サーバーを選択',
  'mobile.share.noServers': 'サーバーはまだありません',
  'mobile.share.noServersBody': '先にサーバーを追加してから、もう一度共有してください。',
  'mobile.share.waiting': '{server}に接続していません。送った内容は、接続が戻ると届きます。',
  'mobile.share.spendCapReached':
    '{server}が支出上限に達したため、エージェントは今は返信しません。',
  'mobile.share.quietHours':
    '{server}は{end}までおやすみ時間です。エージェントの返信が遅れることがあります。',
  'mobile.share.lastUsed': '前回の相手',
  'mobile.share.recent': '最近の相手',
  'mobile.share.allAgents': 'すべてのエージェント',
  'mobile.share.search': 'エージェントを検索',
  'mobile.share.noMatches': '「{query}」に一致するエージェントはいません',
  'mobile.share.noOtherAgents': 'ほかのエージェントはいません',
  'mobile.share.noAgents': 'エージェントはいません',
  'mobile.share.shortcutAgentGone':
    'そのエージェントはもういません。別のエージェントを選んでください。',
  'mobile.share.chooseAgent': 'エージェントを選択',
  'mobile.share.action': '{name}に共有',
  'mobile.share.extension.openApp': '共有を完了するには、Dovik を開いてください。',
  'mobile.share.extension.send': '送信',
  'mobile.share.extension.sending': '{name}に送信中…',
  'mobile.share.extension.sent': '{name}に送信しました',
  'mobile.share.extension.failed': '送信できませんでした。もう一度お試しください。',
  'mobile.share.extension.unconfirmed':
    '届いたかどうか確認できません。もう一度送る前に、チャットを確認してください。',
  'mobile.share.extension.footer': 'すぐにエージェントに送信されます。',
};
