/*
 * Spanish status lines that follow a WebRTC host from registration through starting and ready to
 * stopping and private, plus notices for key and identity changes.
 */
import type { Catalog } from '../catalog';

/**
 * The starting and stopping texts end in an ellipsis and are each paired with a finished state,
 * ready and private. The key rotation text also promises that linked devices stay linked, so it
 * holds only while a rotation keeps those links.
 */
export const messages: Catalog = {
  'status.host.registered': 'Se registró este Dovik para el acceso WebRTC.',
  'status.host.keyRotated':
    'Clave del servidor cambiada. Los dispositivos vinculados siguen vinculados.',
  'status.host.identityUpdated': 'Identidad del servidor actualizada.',
  'status.host.starting': 'Iniciando el host WebRTC…',
  'status.host.ready': 'Este Dovik está listo para conexiones WebRTC.',
  'status.host.stopping': 'Haciendo privado este Dovik…',
  'status.host.private': 'Este Dovik es privado.',
};
