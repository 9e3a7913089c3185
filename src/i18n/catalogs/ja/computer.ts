/*
 * Supplies the Japanese wording for adding and opening servers and for what is shown while a
 * computer or server is offline.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "offlineCached" fits when earlier content is still on screen, plain "offline" when there is
 * nothing to show until the user connects.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached':
    'このパソコンはオフラインです。最後に取得した内容を表示しています。',
  'mobile.computerTools.offline': 'このパソコンはオフラインです。表示するには接続してください。',
  'mobile.computerTools.scan.enterLink': 'リンクを入力',
  'mobile.computerTools.servers.addTitle': 'サーバーを追加',
  'mobile.computerTools.servers.openSettings': '{name}の設定',
  'mobile.computerTools.servers.selectHint': 'Dovik でこのサーバーを開きます',
  'mobile.computer.settings.accessSection': 'アクセス権',
  'mobile.computer.settings.offline':
    'このサーバーに接続していません。表示が古い可能性があります。',
  'mobile.computer.people.offline':
    'このサーバーに接続していません。メンバーの表示や変更をするには接続してください。',
};
