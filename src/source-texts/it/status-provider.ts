/*
 * Italian texts for provider downloads, a waiting update and the confirm and cancel labels, held
 * as plain strings without placeholders.
 */
import type { Catalog } from '../catalog';

/**
 * The typographic apostrophe in L’aggiornamento needs no escape here, while a straight one would
 * end the single-quoted string early.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Download interrotto. Riprova.',
  'status.provider.downloadFailed': 'Download non riuscito. Riprova.',
  'status.provider.updateWaiting': 'L’aggiornamento parte quando finisce il turno in corso.',
  'status.provider.confirmContinue': 'Continua',
  'status.provider.confirmCancel': 'Annulla',
};
