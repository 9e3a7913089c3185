/*
 * Chinese texts for what a link can open on the phone: an invitation, a shared agent, pairing with
 * a computer, an app for agents, or a link that does not work. `{origin}` in the pairing warning
 * is a placeholder filled at lookup, so its name must stay exactly as written.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.link.connectFailed': '无法连接。请在电脑上的 Dovik 中获取新的二维码或链接。',
  'mobile.link.invite.signInTitle': '有人邀请你',
  'mobile.link.invite.signInDescription': '登录后即可查看邀请并加入服务器。',
  'mobile.link.invite.cancel': '以后再说',
  'mobile.link.template.signInTitle': '有人给你分享了智能体',
  'mobile.link.template.signInDescription': '登录后即可查看并添加这个分享的智能体。',
  'mobile.link.template.error.unsupported': '要在这台服务器上添加分享的智能体，请更新它的 Dovik。',
  'mobile.link.pairing.title': '连接你的电脑',
  'mobile.link.pairing.description':
    '这个链接会让手机登录生成它的那台电脑的账号。如果那不是你的电脑，请不要继续。',
  'mobile.link.pairing.alreadySignedIn':
    '这部手机已登录。要使用这个链接，请先退出登录，再重新打开它。',
  'mobile.link.pairing.accountService':
    '这个链接使用另一个账号服务：{origin}。只有信任它时才继续。',
  'mobile.link.pairing.connect': '连接',
  'mobile.link.plugin.title': '给智能体用的应用',
  'mobile.link.plugin.description': '可以在浏览器中查看它的介绍。',
  'mobile.link.plugin.view': '在浏览器中查看',
  'mobile.link.plugin.openFailed': '无法打开浏览器，请重试。',
  'mobile.link.unavailable.title': '这个链接无法使用',
  'mobile.link.unavailable.description': '它可能不完整或已过期，请再要一个新的。',
};
