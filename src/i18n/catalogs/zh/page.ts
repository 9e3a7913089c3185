/*
 * Chinese texts for pages that cannot be loaded, shown or changed, with the reason where there is
 * one.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.page.away': '这台服务器未连接，连接后即可查看。',
  'mobile.page.refused': '你在这台服务器上的角色不允许这样做，或那边的 Dovik 需要更新。',
  'mobile.page.adminsOnly': '只有这台服务器的所有者和管理员能更改。',
  'mobile.page.failed': '无法加载此页，请重试。',
  'mobile.page.partFailed': '无法显示此内容。',
  'mobile.page.gone': '此内容已不存在。',
};
