/*
 * Holds the Dutch texts for rejected zip and export imports.
 */
import type { Catalog } from '../catalog';

/**
 * The 100 MB limit is fixed text in two entries, so both need the same edit.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Kies een zipbestand dat niet leeg is.',
  'error.import.remoteZipTooLarge':
    'Dit zipbestand is groter dan 100 MB. Importeer het op de computer waarop de agents draaien.',
  'error.import.transferRemoteTooLarge':
    'Deze export is groter dan 100 MB. Importeer hem op de computer waarop de server draait.',
};
