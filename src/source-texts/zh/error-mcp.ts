/*
 * Chinese text telling the reader to finish signing in on the server's computer.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.mcp.signInOnHost': '请在服务器所在的电脑上完成登录。',
};
