/*
 * Gives the Chinese status texts for computer use: the driver's failures to start or answer, its
 * stopping, an unsupported system, and progress while it works.
 */
import type { Catalog } from '../catalog';

/**
 * `{reason}` follows a full stop directly, so it has to read as a sentence of its own; with an
 * empty reason the text still ends cleanly.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted': '电脑操作驱动没有启动。{reason}',
  'status.computerUse.driverStoppedBeforeAnswer': '电脑操作驱动还没响应就停止了。',
  'status.computerUse.driverNoAnswer': '电脑操作驱动没有响应。{reason}',
  'status.computerUse.driverStopped': '电脑操作驱动已停止。',
  'status.computerUse.unsupported': '电脑操作支持 macOS、Windows 和 Linux。',
  'status.computerUse.driverMissing': '这个版本的 Dovik 不含电脑操作驱动。',
  'status.computerUse.progressActing': '正在使用这台电脑上的应用…',
  'status.computerUse.progressDeciding': '正在决定应用中的下一步…',
};
