/*
 * Japanese texts for a page that cannot show or change its content, from a lost connection or
 * missing rights to a failed load or an item that is gone.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * `refused` names two possible causes, too few rights or a server that needs an update, so a
 * translation must not settle on one of them. `failed` speaks of the whole page and offers another
 * try, while `partFailed` speaks of one item and offers none.
 */
export const messages: Catalog = {
  'mobile.page.away': 'このサーバーに接続していません。表示するには接続してください。',
  'mobile.page.refused':
    'このサーバーでの権限が足りないか、サーバーの Dovik のアップデートが必要です。',
  'mobile.page.adminsOnly': '変更できるのは、このサーバーのオーナーと管理者だけです。',
  'mobile.page.failed': 'このページを読み込めませんでした。もう一度お試しください。',
  'mobile.page.partFailed': 'この項目は表示できません。',
  'mobile.page.gone': 'この項目はもうありません。',
};
