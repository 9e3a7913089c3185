/*
 * Chinese texts for import files that are unsuitable or too large to import remotely.
 */
import type { Catalog } from '../catalog';

/**
 * Both 100 MB limits are literal text, not placeholders.
 */
export const messages: Catalog = {
  'error.import.chooseZip': '请选择一个非空的 ZIP 文件。',
  'error.import.remoteZipTooLarge': '这个 ZIP 文件超过 100 MB，请在运行智能体的电脑上导入。',
  'error.import.transferRemoteTooLarge': '这个导出文件超过 100 MB，请在运行服务器的电脑上导入。',
};
