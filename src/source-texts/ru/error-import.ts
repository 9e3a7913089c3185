/*
 * Supplies the Russian text for import errors: an empty or missing ZIP file and archives too large
 * to import remotely.
 */
import type { Catalog } from '../catalog';

/**
 * Both size errors spell out 100 MB, so the text has to follow any change of that limit. They send
 * the user to different places: the ZIP message to the computer where the agents run, the transfer
 * message to the one where the server runs.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Выберите непустой ZIP-файл.',
  'error.import.remoteZipTooLarge':
    'Этот ZIP-файл больше 100 МБ. Импортируйте его на компьютере, где работают агенты.',
  'error.import.transferRemoteTooLarge':
    'Этот экспорт больше 100 МБ. Импортируйте его на компьютере, где работает сервер.',
};
