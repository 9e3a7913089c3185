/*
 * Holds French texts for provider downloads and a waiting update, plus two confirmation labels.
 */
import type { Catalog } from '../catalog';

/**
 * The confirm entries are bare labels, hence no full stop, unlike the status sentences.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Téléchargement arrêté. Réessayez.',
  'status.provider.downloadFailed': 'Échec du téléchargement. Réessayez.',
  'status.provider.updateWaiting': 'La mise à jour démarre à la fin du tour en cours.',
  'status.provider.confirmContinue': 'Continuer',
  'status.provider.confirmCancel': 'Annuler',
};
