/*
 * Polish error texts for imports: an empty or unsuitable ZIP choice, and files too large to import
 * remotely.
 */
import type { Catalog } from '../catalog';

/**
 * Both size texts write out 100 MB, so they need editing whenever that limit changes. They point
 * to different places: a ZIP goes to the computer where the agents run, an export to the one where
 * the server runs.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Wybierz plik ZIP, który nie jest pusty.',
  'error.import.remoteZipTooLarge':
    'Ten plik ZIP ma ponad 100 MB. Zaimportuj go na komputerze, na którym działają agenci.',
  'error.import.transferRemoteTooLarge':
    'Ten eksport ma ponad 100 MB. Zaimportuj go na komputerze, na którym działa serwer.',
};
