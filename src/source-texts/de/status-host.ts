/*
 * Names in German the states of a Dovik that others can reach over WebRTC, together with one-off
 * notices about its registration, key and identity. Starting leads to ready, and stopping leads to
 * private. The two transitional texts end in an ellipsis, while the settled states end in a full
 * stop, so the punctuation itself tells the user whether something is still under way.
 */
import type { Catalog } from '../catalog';

/**
 * None of these texts has a slot, so they can be shown without any values. The keyRotated text
 * also makes a promise: paired devices stay paired after the server key changes. Whoever alters
 * how key changes treat paired devices has to adjust this sentence too, or users will be told
 * something untrue.
 */
export const messages: Catalog = {
  'status.host.registered': 'Dieses Dovik ist für den Zugriff über WebRTC registriert.',
  'status.host.keyRotated': 'Serverschlüssel geändert. Gekoppelte Geräte bleiben gekoppelt.',
  'status.host.identityUpdated': 'Identität des Servers aktualisiert.',
  'status.host.starting': 'Der WebRTC-Host wird gestartet…',
  'status.host.ready': 'Dieses Dovik ist für Verbindungen über WebRTC bereit.',
  'status.host.stopping': 'Dieses Dovik wird privat…',
  'status.host.private': 'Dieses Dovik ist privat.',
};
