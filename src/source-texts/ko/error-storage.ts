/*
 * Supplies the Korean error texts for a server's storage feature.
 */
import type { Catalog } from '../catalog';

/**
 * {path} stands last, after a colon, so a path of any length or ending fits.
 */
export const messages: Catalog = {
  'error.storage.unsupported': '이 서버는 저장 공간 기능을 지원하지 않아요.',
  'error.storage.agentMissing': '없는 에이전트예요.',
  'error.storage.unreadableFile': '파일이 손상되어 읽을 수 없어요: {path}',
};
