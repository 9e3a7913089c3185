/*
 * Provides the French alerts, errors and connection states for the workspace view of servers,
 * agents, chats and sections. Alerts come as a title with a matching body, errors are single
 * sentences that stand alone, and the status entries are short labels. No string has a
 * placeholder, so each can be shown exactly as stored, without naming the server or agent
 * concerned.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Similar errors separate different causes, so choose the key by cause. An Unsupported text asks
 * for a Dovik update on the server, while sectionsLoadFailed reports a plain loading failure.
 * agentUnavailableOnHost means the agent is no longer on the server, agentNotOnHost that it isn't
 * on the selected one. The alert about hidden and pinned items blames the phone because those
 * choices are stored there, unlike markUnread, where the server failed. updateRequiredTitle has no
 * Body key of that name: its text is updateRequiredUnread, which names the blocked action.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Tout n’a pas pu être marqué comme lu',
  'mobile.workspace.alert.markAllReadBody':
    'Certaines discussions sont encore non lues. Réessayez.',
  'mobile.workspace.alert.markUnreadTitle': 'Impossible de marquer comme non lu',
  'mobile.workspace.alert.markUnreadBody':
    'Le serveur n’a pas pu effectuer cette action. Réessayez.',
  'mobile.workspace.alert.preferencesTitle': 'Impossible d’enregistrer votre choix',
  'mobile.workspace.alert.preferencesBody':
    'Ce que vous masquez et épinglez est gardé sur ce téléphone, qui n’a pas pu l’enregistrer. Réessayez.',
  'mobile.workspace.alert.serverOrderTitle': 'Impossible d’enregistrer l’ordre',
  'mobile.workspace.alert.serverOrderBody':
    'Le téléphone n’a pas pu enregistrer le nouvel ordre de vos serveurs. Réessayez.',
  'mobile.workspace.alert.updateRequiredTitle': 'Mettez d’abord à jour le serveur',
  'mobile.workspace.alert.updateRequiredUnread':
    'Mettez à jour Dovik sur ce serveur pour marquer des discussions comme non lues.',
  'mobile.workspace.error.transportNotReady':
    'Aucun serveur n’est encore sélectionné. Réessayez dans un instant.',
  'mobile.workspace.error.directoryUnavailable': 'Impossible de charger vos serveurs. Réessayez.',
  'mobile.workspace.error.sectionsLoadFailed': 'Impossible de charger les sections.',
  'mobile.workspace.error.sectionsUnsupported':
    'Mettez à jour Dovik sur ce serveur pour utiliser les sections.',
  'mobile.workspace.error.filesUnsupported':
    'Mettez à jour Dovik sur ce serveur pour voir les fichiers stockés.',
  'mobile.workspace.error.agentUnavailable': 'Cet agent n’est pas disponible.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Cet agent n’est plus sur le serveur.',
  'mobile.workspace.error.agentNotOnHost': 'Cet agent n’est pas sur le serveur sélectionné.',
  'mobile.workspace.error.approvalInactive':
    'Cette demande a déjà reçu une réponse ou n’est plus ouverte.',
  'mobile.workspace.error.approvalOffline':
    'Connectez-vous au serveur pour répondre à cette demande.',
  'mobile.workspace.error.formUnavailable': 'Il n’est plus possible de répondre à ces questions.',
  'mobile.workspace.error.queueEditRejected':
    'Ce message ne peut pas être modifié pour l’instant. L’agent a commencé à le traiter, ou quelqu’un d’autre le modifie.',
  'mobile.workspace.error.leaveOwnServer':
    'Ce serveur vous appartient : vous ne pouvez pas le quitter.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Seul le propriétaire peut retirer ce serveur.',
  'mobile.workspace.section.agents': 'Agents',
  'mobile.workspace.status.online': 'En ligne',
  'mobile.workspace.status.offline': 'Hors ligne',
  'mobile.workspace.status.notConnected': 'Non connecté',
  'mobile.workspace.status.error': 'Connexion impossible',
};
