/*
 * Holds the French texts for what a link can lead to on the phone: an invitation, a shared agent,
 * pairing with a computer, an app to view in the browser, or a link that no longer works. The
 * invitation and shared agent groups each ask for a sign-in before their content is shown. Pairing
 * runs the other way: its texts expect a phone that is signed out, since the link itself brings
 * the account.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The pairing texts carry conditions, so a shorter wording must keep them: go on only if the
 * computer is your own, and only if you trust the service named by {origin}. The alreadySignedIn
 * text gives its steps in the order they must be done, signing out first and then opening the link
 * again. The unavailable text names two possible causes with "peut-être", because it serves for an
 * incomplete link as well as an expired one.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Connexion impossible. Affichez un nouveau code ou lien dans Dovik, sur votre ordinateur.',
  'mobile.link.invite.signInTitle': 'Vous avez reçu une invitation',
  'mobile.link.invite.signInDescription':
    'Connectez-vous pour voir l’invitation et rejoindre le serveur.',
  'mobile.link.invite.cancel': 'Pas maintenant',
  'mobile.link.template.signInTitle': 'Un agent pour vous',
  'mobile.link.template.signInDescription':
    'Connectez-vous pour voir l’agent partagé et l’ajouter.',
  'mobile.link.template.error.unsupported':
    'Mettez à jour Dovik sur ce serveur pour y ajouter des agents partagés.',
  'mobile.link.pairing.title': 'Connecter votre ordinateur',
  'mobile.link.pairing.description':
    'Ce lien connecte votre téléphone au compte de l’ordinateur dont il provient. Ne continuez que si cet ordinateur est le vôtre.',
  'mobile.link.pairing.alreadySignedIn':
    'Ce téléphone est déjà connecté à un compte. Pour utiliser ce lien, déconnectez-vous d’abord, puis ouvrez-le à nouveau.',
  'mobile.link.pairing.accountService':
    'Ce lien utilise un autre service de comptes : {origin}. Ne continuez que si vous lui faites confiance.',
  'mobile.link.pairing.connect': 'Connecter',
  'mobile.link.plugin.title': 'Une application pour vos agents',
  'mobile.link.plugin.description': 'Vous pouvez la découvrir sur le web, dans votre navigateur.',
  'mobile.link.plugin.view': 'Voir dans le navigateur',
  'mobile.link.plugin.openFailed': 'Impossible d’ouvrir votre navigateur. Réessayez.',
  'mobile.link.unavailable.title': 'Ce lien ne fonctionne pas',
  'mobile.link.unavailable.description':
    'Il est peut-être incomplet, ou il a expiré. Demandez-en un nouveau.',
};
