/*
 * Offers the German texts around downloading and updating a provider, plus the two button labels
 * of a confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * Stopped and failed downloads have separate texts although the advice is the same, because only
 * the second reports an error. The updateWaiting text tells the user that the update is held back
 * until the current turn ends, so it fits only while a turn is running. The confirm entries are
 * bare button labels and therefore carry no full stop.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Download gestoppt. Versuche es erneut.',
  'status.provider.downloadFailed': 'Download fehlgeschlagen. Versuche es erneut.',
  'status.provider.updateWaiting': 'Das Update startet, wenn der aktuelle Durchlauf endet.',
  'status.provider.confirmContinue': 'Weiter',
  'status.provider.confirmCancel': 'Abbrechen',
};
