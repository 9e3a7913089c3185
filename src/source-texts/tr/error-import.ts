/*
 * Holds the Turkish wording for errors in choosing and importing ZIP and export files.
 */
import type { Catalog } from '../catalog';

/**
 * The two messages about 100 MB differ in the way out: one points to the computer where the agents
 * run, the other to the one where the server runs. The size is part of the text and not filled in.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Boş olmayan bir ZIP dosyası seçin.',
  'error.import.remoteZipTooLarge':
    'Bu ZIP dosyası 100 MB’tan büyük. Ajanların çalıştığı bilgisayarda içe aktarın.',
  'error.import.transferRemoteTooLarge':
    'Bu dışa aktarma dosyası 100 MB’tan büyük. Sunucunun çalıştığı bilgisayarda içe aktarın.',
};
