/*
 * Holds the French text for sharing content from another app to an agent, covering sign-in,
 * reading the content, choosing a server and agent, and sending. Two flows meet here: the main one
 * opens a chat with the content already in the message field, and the keys under extension belong
 * to one that sends at once. Their footers promise opposite things, so they can't be swapped or
 * merged.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * {name} changes meaning by key: it is a server in serverRow and the recipient in action, sending
 * and sent, while the notices about waiting, spending cap and quiet hours use {server}. The
 * failure texts differ on purpose. After failed the user may simply retry, but after unconfirmed
 * the message may already have arrived, so the text asks them to check the chat first and avoid a
 * duplicate. {limit} must arrive with its unit, so "10 Mo" gives "La limite est de 10 Mo."
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Connectez-vous pour partager',
  'mobile.share.signInDescription':
    'Connectez-vous pour choisir l’agent qui recevra ce que vous avez partagé.',
  'mobile.share.reading': 'Lecture du contenu partagé…',
  'mobile.share.readFailed':
    'Dovik ne peut pas lire ce que vous avez partagé. Partagez-le à nouveau.',
  'mobile.share.nothingToSend': 'Il n’y a rien à partager ici.',
  'mobile.share.content': 'À partager',
  'mobile.share.message': 'Message',
  'mobile.share.messagePlaceholder': 'Ajouter un message',
  'mobile.share.messageHint': 'L’agent le reçoit avec ce que vous partagez.',
  'mobile.share.footer':
    'La discussion s’ouvre avec ce contenu dans le champ de message. Rien ne part tant que vous ne l’envoyez pas.',
  'mobile.share.replaced': 'Vous avez partagé autre chose, qui remplace ce qui était ici.',
  'mobile.share.tooLarge': 'Trop volumineux. La limite est de {limit}.',
  'mobile.share.unreadable': 'Ce fichier est illisible.',
  'mobile.share.unsupported': 'Ce type de fichier ne peut pas être envoyé.',
  'mobile.share.serverLabel': 'Serveur',
  'mobile.share.serverRow': 'Serveur : {name}',
  'mobile.share.switchServer': 'Choisir un serveur',
  'mobile.share.noServers': 'Aucun serveur',
  'mobile.share.noServersBody': 'Ajoutez d’abord un serveur, puis partagez à nouveau.',
  'mobile.share.waiting': '{server} n’est pas connecté. Votre envoi partira à son retour.',
  'mobile.share.spendCapReached':
    '{server} a atteint son plafond de dépenses : ses agents ne répondent pas pour l’instant.',
  'mobile.share.quietHours':
    'Heures calmes sur {server} jusqu’à {end}. Les agents répondront peut-être plus tard.',
  'mobile.share.lastUsed': 'Dernier utilisé',
  'mobile.share.recent': 'Récents',
  'mobile.share.allAgents': 'Tous les agents',
  'mobile.share.search': 'Rechercher un agent',
  'mobile.share.noMatches': 'Aucun agent ne correspond à « {query} »',
  'mobile.share.noOtherAgents': 'Aucun autre agent',
  'mobile.share.noAgents': 'Aucun agent',
  'mobile.share.shortcutAgentGone': 'Cet agent n’est plus là. Choisissez-en un autre.',
  'mobile.share.chooseAgent': 'Choisir un agent',
  'mobile.share.action': 'Partager avec {name}',
  'mobile.share.extension.openApp': 'Ouvrez Dovik pour terminer le partage.',
  'mobile.share.extension.send': 'Envoyer',
  'mobile.share.extension.sending': 'Envoi à {name}…',
  'mobile.share.extension.sent': 'Envoyé à {name}',
  'mobile.share.extension.failed': 'Envoi impossible. Réessayez.',
  'mobile.share.extension.unconfirmed':
    'Impossible de savoir si le message est arrivé. Vérifiez la discussion avant de le renvoyer.',
  'mobile.share.extension.footer': 'Votre envoi part tout de suite.',
};
