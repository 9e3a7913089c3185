/*
 * Chinese fallback-style texts for broad kinds of failure, from sign-in to timeouts, each naming a
 * next step.
 */
import type { Catalog } from '../catalog';

/**
 * Some are narrower than their keys: `notFound` speaks of a file, and `conflict` of a name already
 * in use.
 */
export const messages: Catalog = {
  'error.kind.auth': '登录已失效，请重新登录后继续。',
  'error.kind.conflict': '已有同名的内容，请换个名称。',
  'error.kind.filePermission': '应用没有权限使用这个文件。请检查文件权限，然后重试。',
  'error.kind.network': '连接失败。请检查网络连接，然后重试。',
  'error.kind.notFound': '这个文件已不存在，请选择其他文件。',
  'error.kind.permission': '你没有权限这样做，请向服务器所有者申请。',
  'error.kind.rateLimit': '操作太频繁了，请等一分钟再试。',
  'error.kind.readOnly': '这个位置无法保存内容，请换一个。',
  'error.kind.service': '服务暂时出了问题，请几分钟后重试。',
  'error.kind.storage': '空间已满。请删除一些内容，然后重试。',
  'error.kind.timeout': '用时过长。请检查网络连接，然后重试。',
};
