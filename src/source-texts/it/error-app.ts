/*
 * Supplies the Italian sentences for failures of the desktop app itself: external links,
 * notifications, secure storage of secrets and features that are not ready yet. No entry takes a
 * value, so each can be shown exactly as written.
 */
import type { Catalog } from '../catalog';

/**
 * Secure storage has two wordings: the macOS one tells the user to unlock the Mac, the general one
 * speaks of the computer. `externalLinkProtocol` names http and https in its text, so it has to
 * change along with the protocols that are accepted.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol': 'Nel browser si possono aprire solo link web (http o https).',
  'error.app.notificationsUnsupported': 'Questo sistema non può mostrare notifiche sul desktop.',
  'error.app.notificationSettingsMissing':
    'Questo sistema non ha una pagina delle impostazioni delle notifiche.',
  'error.app.notReady': 'Dovik non è ancora pronto. Riprova tra un momento.',
  'error.app.macSecureStorageUnavailable':
    'L’archivio sicuro di macOS non è disponibile. Sblocca il Mac e riprova.',
  'error.app.secretStorageUnavailable':
    'Al momento il sistema non può conservare segreti. Sblocca il computer e riprova.',
  'error.app.remoteIdentityUnavailable':
    'L’identità del server remoto non è disponibile. Riprova tra un momento.',
  'error.app.iceServersMissing':
    'Divuva Reduda non ha ancora inviato i suoi server di connessione. Riprova tra un momento.',
  'error.app.finishLocalTest': 'Prima termina il test locale, poi cambia schermata.',
};
