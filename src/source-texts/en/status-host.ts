/*
 * English texts for opening this Dovik to WebRTC connections, making it private again and changing
 * its key or identity. None has a placeholder, so each is fixed.
 */
import { defineMessages } from '../translate';

export const messages = defineMessages('status.host', {
  'status.host.registered': 'Registered this Dovik for WebRTC access.',
  'status.host.keyRotated': 'Server key changed. Paired devices stay paired.',
  'status.host.identityUpdated': 'Server identity updated.',
  'status.host.starting': 'Starting the WebRTC host…',
  'status.host.ready': 'This Dovik is ready for WebRTC connections.',
  'status.host.stopping': 'Making this Dovik private…',
  'status.host.private': 'This Dovik is private.',
});
