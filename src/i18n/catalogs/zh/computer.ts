/*
 * Gives the simplified Chinese texts for viewing a computer and for a server's settings and
 * members.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * offlineCached accompanies the last known data, while offline promises content only after
 * connecting. The blank after {name} separates it from the Chinese text.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached': '这台电脑已离线，显示的是上次的数据。',
  'mobile.computerTools.offline': '这台电脑已离线，连接后即可查看。',
  'mobile.computerTools.scan.enterLink': '输入链接',
  'mobile.computerTools.servers.addTitle': '添加服务器',
  'mobile.computerTools.servers.openSettings': '{name} 的设置',
  'mobile.computerTools.servers.selectHint': '在 Dovik 中打开这台服务器',
  'mobile.computer.settings.accessSection': '访问权限',
  'mobile.computer.settings.offline': '这台服务器未连接，显示的内容可能不是最新的。',
  'mobile.computer.people.offline': '这台服务器未连接。连接后即可查看和更改成员。',
};
