/*
 * English texts for a download that broke off, an update that waits for the current turn, and two
 * confirmation labels.
 */
import { defineMessages } from '../translate';

export const messages = defineMessages('status.provider', {
  'status.provider.downloadStopped': 'Download stopped. Try again.',
  'status.provider.downloadFailed': 'Download failed. Try again.',
  'status.provider.updateWaiting': 'The update starts when the current turn ends.',
  'status.provider.confirmContinue': 'Continue',
  'status.provider.confirmCancel': 'Cancel',
});
