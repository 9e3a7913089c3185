/*
 * Japanese status lines for making this app reachable over WebRTC, from registration and start-up
 * to being private again.
 */
import type { Catalog } from '../catalog';

/**
 * Passing states such as starting and stopping end in …, settled ones such as ready and private in
 * a full stop. The keyRotated text also promises that paired devices keep working, so it fits only
 * a key change that leaves pairings intact.
 */
export const messages: Catalog = {
  'status.host.registered': 'この Dovik を WebRTC アクセス用に登録しました。',
  'status.host.keyRotated':
    'サーバーキーが変わりました。ペアリング済みのデバイスはそのまま使えます。',
  'status.host.identityUpdated': 'サーバーの識別情報を更新しました。',
  'status.host.starting': 'WebRTC ホストを起動中…',
  'status.host.ready': 'この Dovik は WebRTC で接続できます。',
  'status.host.stopping': 'この Dovik を非公開にしています…',
  'status.host.private': 'この Dovik は非公開です。',
};
