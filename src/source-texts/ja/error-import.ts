/*
 * Japanese errors for importing ZIP files and exports, including those too large to import
 * remotely.
 */
import type { Catalog } from '../catalog';

/**
 * The 100 MB limit is spelled out in two texts, so a changed limit means editing both. They point
 * to different machines: the one running the agent and the one running the server.
 */
export const messages: Catalog = {
  'error.import.chooseZip': '空でない ZIP ファイルを選んでください。',
  'error.import.remoteZipTooLarge':
    'この ZIP ファイルは 100 MB を超えています。エージェントが動いているパソコンでインポートしてください。',
  'error.import.transferRemoteTooLarge':
    'このエクスポートは 100 MB を超えています。サーバーが動いているパソコンでインポートしてください。',
};
