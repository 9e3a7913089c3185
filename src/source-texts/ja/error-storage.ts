/*
 * Japanese errors for a server without storage support, a missing agent and a damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * {path} opens its sentence and is followed by a space and を, so the path reads as the object of
 * the verb.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'このサーバーはストレージ機能に対応していません。',
  'error.storage.agentMissing': 'エージェントが存在しません。',
  'error.storage.unreadableFile': '{path} を読み込めません。ファイルが壊れています。',
};
