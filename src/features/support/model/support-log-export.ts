import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { shareSheet } from '#/platform/share-sheet';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { supportLogFileText } from './support-log-capture';

/** Lets the user save the log as a text file, or send it to somebody. */
export async function shareSupportLog(): Promise<void> {
  if (!(await shareSheet.isAvailable())) {
    throw textError('mobile.settings.support.sharingUnavailable');
  }
  deleteSharedLogs();
  const folder = sharedLogs();
  files.createFolder(folder);
  const time = new Date().toISOString().replace(/[:.]/g, '-');
  const address = fileAddress(folder, `vosel-bot-support-log-${time}.txt`);
  files.writeText(address, supportLogFileText());
  await shareSheet.shareFile({
    address,
    mimeType: 'text/plain',
    typeIdentifier: 'public.plain-text',
    title: currentText().t('mobile.settings.support.save'),
  });
}

const sharedLogs = () => folderAddress(files.cache, 'shared-logs');

/** Not as soon as the share sheet is closed: on Android, the chosen app may read the file only later. */
export function deleteSharedLogs(): void {
  deleteQuietly(sharedLogs());
}
