import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'status.computerUse.driverNotStarted': 'Le pilote Computer Use n’a pas démarré. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Le pilote Computer Use s’est arrêté avant de pouvoir répondre.',
  'status.computerUse.driverNoAnswer': 'Le pilote Computer Use n’a pas répondu. {reason}',
  'status.computerUse.driverStopped': 'Le pilote Computer Use s’est arrêté.',
  'status.computerUse.unsupported': 'Computer Use est disponible sur macOS, Windows et Linux.',
  'status.computerUse.driverMissing':
    'Cette version de Dovik ne contient pas de pilote Computer Use.',
  'status.computerUse.progressActing': 'Utilisation d’une application sur cet ordinateur…',
  'status.computerUse.progressDeciding': 'Choix de la prochaine étape dans l’application…',
};
