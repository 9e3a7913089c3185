/*
 * Covers refused ZIP and export imports in Italian.
 */
import type { Catalog } from '../catalog';

/**
 * The 100 MB limit is written into both size messages, so a new limit means editing each.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Scegli un file ZIP che non sia vuoto.',
  'error.import.remoteZipTooLarge':
    'Questo file ZIP supera i 100 MB. Importalo dal computer su cui lavorano gli agenti.',
  'error.import.transferRemoteTooLarge':
    'Questa esportazione supera i 100 MB. Importala dal computer su cui è in funzione il server.',
};
