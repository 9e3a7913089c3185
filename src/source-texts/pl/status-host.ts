/*
 * Polish status texts for opening this computer to WebRTC connections, covering registration,
 * identity changes, and the way from starting to ready and from stopping to private.
 */
import type { Catalog } from '../catalog';

/**
 * An ellipsis marks the two states that are still in progress, starting and stopping, while
 * finished states end in a full stop. keyRotated tells the reader that paired devices stay paired,
 * so it must not be swapped with an identity warning that asks for pairing again.
 */
export const messages: Catalog = {
  'status.host.registered': 'Zarejestrowano ten komputer do dostępu przez WebRTC.',
  'status.host.keyRotated': 'Klucz serwera się zmienił. Sparowane urządzenia pozostają sparowane.',
  'status.host.identityUpdated': 'Zaktualizowano tożsamość serwera.',
  'status.host.starting': 'Uruchamianie hosta WebRTC…',
  'status.host.ready': 'Ten komputer jest gotowy na połączenia WebRTC.',
  'status.host.stopping': 'Wyłączanie dostępu do tego komputera…',
  'status.host.private': 'Dostęp do tego komputera jest wyłączony.',
};
