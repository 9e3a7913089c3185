/*
 * Holds the Chinese texts for storage failures: no support, no such agent, or a damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * Only the damaged file is named, through `{path}`; the other two texts take no values.
 */
export const messages: Catalog = {
  'error.storage.unsupported': '这台服务器不支持存储空间功能。',
  'error.storage.agentMissing': '这个智能体不存在。',
  'error.storage.unreadableFile': 'Dovik 无法读取 {path}，文件已损坏。',
};
