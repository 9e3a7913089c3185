/*
 * Supplies the one Korean text that sends the user to the server's computer to finish signing in.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.mcp.signInOnHost': '서버가 실행되는 컴퓨터에서 로그인을 마쳐 주세요.',
};
