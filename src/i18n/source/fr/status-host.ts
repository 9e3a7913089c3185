/*
 * French texts for the states of a host reached over WebRTC, from registration and start to going
 * private. None has a placeholder, so each is a fixed sentence.
 */
import type { Catalog } from '../../catalog';

export const messages: Catalog = {
  'status.host.registered': 'Cet Dovik est enregistré pour l’accès WebRTC.',
  'status.host.keyRotated': 'Clé du serveur changée. Les appareils associés restent associés.',
  'status.host.identityUpdated': 'Identité du serveur mise à jour.',
  'status.host.starting': 'Démarrage de l’hôte WebRTC…',
  'status.host.ready': 'Cet Dovik est prêt pour les connexions WebRTC.',
  'status.host.stopping': 'Passage de cet Dovik en mode privé…',
  'status.host.private': 'Cet Dovik est privé.',
};
