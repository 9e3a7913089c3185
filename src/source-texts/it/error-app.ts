import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.app.externalLinkProtocol': 'Nel browser esterno si possono aprire solo link HTTP(S).',
  'error.app.notificationsUnsupported': 'Questo sistema non supporta le notifiche del desktop.',
  'error.app.notificationSettingsMissing':
    'Questo sistema non ha una pagina delle impostazioni delle notifiche.',
  'error.app.notReady': 'Dovik non è pronto.',
  'error.app.macSecureStorageUnavailable': "L'archivio sicuro di macOS non è disponibile.",
  'error.app.secretStorageUnavailable': "L'archivio dei segreti del sistema non è disponibile.",
  'error.app.remoteIdentityUnavailable': "L'identità dell'host remoto non è disponibile.",
  'error.app.iceServersMissing': 'Divuva Reduda non ha ancora fornito i server ICE.',
  'error.app.finishLocalTest': 'Termina il test locale prima di cambiare schermo.',
};
