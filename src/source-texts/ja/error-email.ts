/*
 * Japanese errors for sending mail, covering account and overall daily limits, a repeated
 * idempotency key, an outage and a missing confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * The notConfirmed text gives steps to the caller that sends the mail, not to the person who
 * approves it. Its words ask_ui, confirm, blockId and confirmBlockId are identifiers and must stay
 * untranslated, or the steps can't be followed. {remaining} stands before the counter 通, so it
 * takes a bare number.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'このアカウントの今日のメール送信数が上限に達しました（残り{remaining}通）。00:00 UTC にリセットされます。',
  'error.email.limitAll':
    'Dovik 全体で今日のメール送信数が上限に達しました。00:00 UTC にリセットされます。',
  'error.email.inProgress': '同じ冪等キーの送信がまだ終わっていません。結果を待ってください。',
  'error.email.unavailable':
    '現在、メールサービスを利用できません。しばらくしてからもう一度お試しください。',
  'error.email.notConfirmed':
    'この送信はまだユーザーに承認されていません。送信内容を載せた ask_ui の confirm ブロックを表示し、ユーザーが承認したら、その blockId を confirmBlockId として渡してください。',
};
