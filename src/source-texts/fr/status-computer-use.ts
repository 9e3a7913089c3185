/*
 * Words in French the state of the computer-use driver: failures to start or answer, missing
 * support, and two progress lines shown while it works.
 */
import type { Catalog } from '../catalog';

/**
 * `{reason}` follows a finished sentence, so it must be a complete sentence with its own
 * punctuation; an empty one leaves a trailing space. The supported systems are spelled out in
 * `unsupported`, so a change in platform support means editing that text too.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted':
    'Le pilote pour l’utilisation de l’ordinateur n’a pas démarré. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Le pilote pour l’utilisation de l’ordinateur s’est arrêté avant de pouvoir répondre.',
  'status.computerUse.driverNoAnswer':
    'Le pilote pour l’utilisation de l’ordinateur n’a pas répondu. {reason}',
  'status.computerUse.driverStopped': 'Le pilote pour l’utilisation de l’ordinateur s’est arrêté.',
  'status.computerUse.unsupported':
    'L’utilisation de l’ordinateur est possible sur macOS, Windows et Linux.',
  'status.computerUse.driverMissing':
    'Cette version de Dovik ne contient pas le pilote pour l’utilisation de l’ordinateur.',
  'status.computerUse.progressActing': 'Utilisation d’une application sur cet ordinateur…',
  'status.computerUse.progressDeciding': 'Choix de la prochaine étape dans l’application…',
};
