/*
 * Dutch texts for provider downloads and updates, along with the labels for continuing or
 * cancelling a confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * A stopped download and a failed one have separate texts, though both advise trying again. The
 * waiting text tells the user that the update begins once the current turn is done, so it suits an
 * update that is queued and not one that was refused.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Download gestopt. Probeer het opnieuw.',
  'status.provider.downloadFailed': 'Download mislukt. Probeer het opnieuw.',
  'status.provider.updateWaiting': 'De update begint als de huidige beurt klaar is.',
  'status.provider.confirmContinue': 'Doorgaan',
  'status.provider.confirmCancel': 'Annuleren',
};
