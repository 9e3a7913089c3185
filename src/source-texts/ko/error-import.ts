/*
 * Supplies the Korean error texts for importing a ZIP or export file.
 */
import type { Catalog } from '../catalog';

/**
 * The 100 MB limit is written into both size texts, so they do not follow a changed limit by
 * themselves.
 */
export const messages: Catalog = {
  'error.import.chooseZip': '비어 있지 않은 ZIP 파일을 선택해 주세요.',
  'error.import.remoteZipTooLarge':
    '이 ZIP 파일은 100 MB가 넘어요. 에이전트가 실행되는 컴퓨터에서 가져와 주세요.',
  'error.import.transferRemoteTooLarge':
    '이 내보내기 파일은 100 MB가 넘어요. 서버가 실행되는 컴퓨터에서 가져와 주세요.',
};
