/*
 * Portuguese texts for provider downloads and updates, together with two confirmation labels.
 */
import type { Catalog } from '../catalog';

/**
 * updateWaiting promises a start after the current turn, so it asks for no action.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Download interrompido. Tente novamente.',
  'status.provider.downloadFailed': 'Falha no download. Tente novamente.',
  'status.provider.updateWaiting': 'A atualização começa quando o turno atual terminar.',
  'status.provider.confirmContinue': 'Continuar',
  'status.provider.confirmCancel': 'Cancelar',
};
