/*
 * Portuguese texts for the stages of making this installation reachable over WebRTC, from
 * registration and start-up to being private again.
 */
import type { Catalog } from '../catalog';

/**
 * The keyRotated text also tells users that paired devices stay paired after the key changes.
 */
export const messages: Catalog = {
  'status.host.registered': 'Este Dovik foi registrado para acesso por WebRTC.',
  'status.host.keyRotated':
    'Chave do servidor alterada. Os dispositivos pareados continuam pareados.',
  'status.host.identityUpdated': 'Identidade do servidor atualizada.',
  'status.host.starting': 'Iniciando o computador anfitrião WebRTC…',
  'status.host.ready': 'Este Dovik está pronto para conexões WebRTC.',
  'status.host.stopping': 'Tornando este Dovik privado…',
  'status.host.private': 'Este Dovik é privado.',
};
