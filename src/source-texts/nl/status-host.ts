/*
 * Dutch status texts for hosting over WebRTC, from registration and start-up through readiness to
 * being private again, plus notices about a replaced server key and an updated identity.
 */
import type { Catalog } from '../catalog';

/**
 * The stopping text speaks of becoming private rather than of stopping, which matches the private
 * state that follows it. The key rotation text promises that paired devices stay paired, so it
 * holds only while replacing the key leaves pairings intact.
 */
export const messages: Catalog = {
  'status.host.registered': 'Deze Dovik is geregistreerd voor toegang via WebRTC.',
  'status.host.keyRotated':
    'De serversleutel is vervangen. Gekoppelde apparaten blijven gekoppeld.',
  'status.host.identityUpdated': 'De identiteit van de server is bijgewerkt.',
  'status.host.starting': 'De WebRTC-host wordt gestart…',
  'status.host.ready': 'Deze Dovik is klaar voor WebRTC-verbindingen.',
  'status.host.stopping': 'Deze Dovik wordt privé gemaakt…',
  'status.host.private': 'Deze Dovik is privé.',
};
