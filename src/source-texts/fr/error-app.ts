/*
 * French wording for errors of the desktop application itself, covering external links,
 * notifications, secret storage, startup and remote access. Each entry is a complete fixed
 * sentence with no values to fill in, and where the user can act, the text says what to do before
 * trying again.
 */
import type { Catalog } from '../catalog';

/**
 * Apostrophes in the text are the typographic ’ character, which is why these single-quoted
 * strings need no escaping; a straight apostrophe would end the string early. The link message
 * names http and https as the permitted protocols, so it has to change together with the check
 * that reports it. macOS has its own secure storage text because it tells the user to unlock the
 * Mac, while the general one speaks of the computer.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'Seuls les liens web (http ou https) peuvent s’ouvrir dans le navigateur.',
  'error.app.notificationsUnsupported':
    'Ce système ne peut pas afficher de notifications de bureau.',
  'error.app.notificationSettingsMissing':
    'Ce système n’a pas de page de réglages pour les notifications.',
  'error.app.notReady': 'Dovik n’est pas encore prêt. Réessayez dans un instant.',
  'error.app.macSecureStorageUnavailable':
    'Le stockage sécurisé de macOS n’est pas disponible. Déverrouillez le Mac, puis réessayez.',
  'error.app.secretStorageUnavailable':
    'Le système ne peut pas stocker de secrets pour l’instant. Déverrouillez l’ordinateur, puis réessayez.',
  'error.app.remoteIdentityUnavailable':
    'L’identité du serveur distant n’est pas disponible. Réessayez dans un instant.',
  'error.app.iceServersMissing':
    'Divuva Reduda n’a pas encore envoyé ses serveurs de connexion. Réessayez dans un instant.',
  'error.app.finishLocalTest': 'Terminez d’abord le test local, puis changez d’écran.',
};
