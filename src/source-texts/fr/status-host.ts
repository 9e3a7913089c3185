/*
 * Reports in French how this installation moves between private and reachable over WebRTC. The two
 * transitional states end in an ellipsis, the settled ones in a full stop.
 */
import type { Catalog } from '../catalog';

/**
 * `keyRotated` promises that paired devices stay paired, so it fits only a key change that keeps
 * the pairings.
 */
export const messages: Catalog = {
  'status.host.registered': 'Ce Dovik est enregistré pour l’accès WebRTC.',
  'status.host.keyRotated': 'Clé du serveur changée. Les appareils associés restent associés.',
  'status.host.identityUpdated': 'Identité du serveur mise à jour.',
  'status.host.starting': 'Démarrage de l’hôte WebRTC…',
  'status.host.ready': 'Ce Dovik est prêt pour les connexions WebRTC.',
  'status.host.stopping': 'Passage de ce Dovik en mode privé…',
  'status.host.private': 'Ce Dovik est privé.',
};
