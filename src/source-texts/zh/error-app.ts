/*
 * Chinese texts for failures of the desktop app itself, such as blocked links, notifications, key
 * storage and startup. None has a placeholder, so each is shown exactly as written.
 */
import type { Catalog } from '../catalog';

/**
 * `externalLinkProtocol` names http and https, so the wording depends on which protocols the link
 * check accepts.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol': '浏览器只能打开网页链接（http 或 https）。',
  'error.app.notificationsUnsupported': '这个系统无法显示桌面通知。',
  'error.app.notificationSettingsMissing': '这个系统没有通知设置页面。',
  'error.app.notReady': 'Dovik 还没准备好，请稍后重试。',
  'error.app.macSecureStorageUnavailable': '无法使用 macOS 的安全存储。请解锁 Mac，然后重试。',
  'error.app.secretStorageUnavailable': '系统暂时无法保存密钥。请解锁电脑，然后重试。',
  'error.app.remoteIdentityUnavailable': '暂时无法确认远程服务器的身份，请稍后重试。',
  'error.app.iceServersMissing': 'Divuva Reduda 还没有提供连接服务器，请稍后重试。',
  'error.app.finishLocalTest': '请先完成本地测试，再切换页面。',
};
