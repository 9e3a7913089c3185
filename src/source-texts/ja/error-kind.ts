/*
 * Japanese fallback wording by broad kind of failure, such as sign-in, network, permission or
 * storage, for errors that carry no details. The texts take no values.
 */
import type { Catalog } from '../catalog';

/**
 * With no file name or cause to insert, the advice has to suit a whole kind. The two permission
 * kinds differ: filePermission is about the app's access to a file, while permission is about the
 * user's rights and sends them to the server's owner.
 */
export const messages: Catalog = {
  'error.kind.auth': 'ログインが無効になりました。続けるには、もう一度ログインしてください。',
  'error.kind.conflict': '同じ名前のものがすでにあります。別の名前にしてください。',
  'error.kind.filePermission':
    'アプリにこのファイルを使う権限がありません。権限を確認してから、もう一度お試しください。',
  'error.kind.network':
    '接続できませんでした。インターネット接続を確認してから、もう一度お試しください。',
  'error.kind.notFound': 'このファイルはもうありません。別のファイルを選んでください。',
  'error.kind.permission': 'この操作をする権限がありません。サーバーのオーナーに相談してください。',
  'error.kind.rateLimit': '操作が多すぎます。1分ほど待ってからもう一度お試しください。',
  'error.kind.readOnly': 'この場所には保存できません。別の場所を選んでください。',
  'error.kind.service': 'サービスで問題が起きています。数分待ってからもう一度お試しください。',
  'error.kind.storage': '空き容量がありません。何かを削除してから、もう一度お試しください。',
  'error.kind.timeout':
    '時間がかかりすぎました。インターネット接続を確認してから、もう一度お試しください。',
};
