/*
 * German error texts for imports that are refused because of the chosen file or its size.
 */
import type { Catalog } from '../catalog';

/**
 * Both size texts spell out 100 MB, so a change of that limit has to reach the two of them.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Wähle eine ZIP-Datei, die nicht leer ist.',
  'error.import.remoteZipTooLarge':
    'Diese ZIP-Datei ist größer als 100 MB. Importiere sie auf dem Computer, auf dem die Agenten laufen.',
  'error.import.transferRemoteTooLarge':
    'Dieser Export ist größer als 100 MB. Importiere ihn auf dem Computer, auf dem der Server läuft.',
};
