/*
 * Spanish texts for provider downloads and updates, together with the two button labels of a
 * confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * The update text tells the user that the update waits for the current turn to end, so it fits
 * only an update that has been queued, not one that has failed.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Descarga detenida. Inténtalo de nuevo.',
  'status.provider.downloadFailed': 'La descarga falló. Inténtalo de nuevo.',
  'status.provider.updateWaiting': 'La actualización empezará cuando termine el turno actual.',
  'status.provider.confirmContinue': 'Continuar',
  'status.provider.confirmCancel': 'Cancelar',
};
