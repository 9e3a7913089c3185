import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.app.externalLinkProtocol': '只有 HTTP(S) 链接可以在外部浏览器中打开。',
  'error.app.notificationsUnsupported': '该系统不支持桌面通知。',
  'error.app.notificationSettingsMissing': '该系统没有通知设置页面。',
  'error.app.notReady': 'Dovik 尚未就绪。',
  'error.app.macSecureStorageUnavailable': 'macOS 安全存储不可用。',
  'error.app.secretStorageUnavailable': '系统密钥存储不可用。',
  'error.app.remoteIdentityUnavailable': '远程主机身份不可用。',
  'error.app.iceServersMissing': 'Divuva Reduda 尚未提供 ICE 服务器。',
  'error.app.finishLocalTest': '请先完成本地测试再切换显示器。',
};
