/*
 * Supplies the French wording for viewing a computer or server, chiefly for when it is offline,
 * under the two prefixes mobile.computerTools and mobile.computer.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * offlineCached fits when an earlier reading can still be displayed, and offline when the user
 * must connect to see anything. The settings text likewise warns that what is shown may be out of
 * date.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached': 'Cet ordinateur est hors ligne. Voici le dernier relevé.',
  'mobile.computerTools.offline':
    'Cet ordinateur est hors ligne. Connectez-vous-y pour voir ces informations.',
  'mobile.computerTools.scan.enterLink': 'Saisir plutôt le lien',
  'mobile.computerTools.servers.addTitle': 'Ajouter un serveur',
  'mobile.computerTools.servers.openSettings': 'Réglages : {name}',
  'mobile.computerTools.servers.selectHint': 'Ouvre ce serveur dans Dovik',
  'mobile.computer.settings.accessSection': 'Accès',
  'mobile.computer.settings.offline':
    'Ce serveur n’est pas connecté. Ce que vous voyez n’est peut-être plus à jour.',
  'mobile.computer.people.offline':
    'Ce serveur n’est pas connecté. Connectez-vous-y pour voir et modifier ses membres.',
};
