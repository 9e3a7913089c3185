/*
 * Supplies the German wording for workspace alerts, errors and server status. Alerts come as a
 * short title with a longer body, while errors are single sentences that have to make sense alone.
 * Many of them also tell the user what to do next, such as trying again, connecting or updating
 * Dovik on the server. None of the texts takes a placeholder, so they refer to "this server" or
 * "this agent" instead of a name.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Several errors look alike but call for different reactions. With approvalInactive the request is
 * already over, whereas approvalOffline can be solved by connecting. Text in
 * agentUnavailableOnHost says the agent no longer exists on the server; agentNotOnHost says the
 * chosen server does not have it. The alert updateRequiredTitle has no matching Body key: its
 * explanation is updateRequiredUnread, which names the one action that needs the update.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Nicht alles konnte als gelesen markiert werden',
  'mobile.workspace.alert.markAllReadBody': 'Einige Chats sind noch ungelesen. Versuche es erneut.',
  'mobile.workspace.alert.markUnreadTitle': 'Nicht als ungelesen markiert',
  'mobile.workspace.alert.markUnreadBody':
    'Auf dem Server hat das nicht geklappt. Versuche es erneut.',
  'mobile.workspace.alert.preferencesTitle': 'Deine Auswahl konnte nicht gespeichert werden',
  'mobile.workspace.alert.preferencesBody':
    'Was du ausblendest und anheftest, merkt sich dieses Smartphone. Das Speichern hat nicht geklappt. Versuche es erneut.',
  'mobile.workspace.alert.serverOrderTitle': 'Reihenfolge konnte nicht gespeichert werden',
  'mobile.workspace.alert.serverOrderBody':
    'Das Smartphone konnte die neue Reihenfolge deiner Server nicht speichern. Versuche es erneut.',
  'mobile.workspace.alert.updateRequiredTitle': 'Aktualisiere zuerst den Server',
  'mobile.workspace.alert.updateRequiredUnread':
    'Aktualisiere Dovik auf diesem Server, um Chats als ungelesen zu markieren.',
  'mobile.workspace.error.transportNotReady':
    'Es ist noch kein Server ausgewählt. Versuche es gleich noch einmal.',
  'mobile.workspace.error.directoryUnavailable':
    'Deine Server konnten nicht geladen werden. Versuche es erneut.',
  'mobile.workspace.error.sectionsLoadFailed': 'Die Bereiche konnten nicht geladen werden.',
  'mobile.workspace.error.sectionsUnsupported':
    'Aktualisiere Dovik auf diesem Server, um Bereiche zu nutzen.',
  'mobile.workspace.error.filesUnsupported':
    'Aktualisiere Dovik auf diesem Server, um gespeicherte Dateien zu sehen.',
  'mobile.workspace.error.agentUnavailable': 'Dieser Agent ist nicht verfügbar.',
  'mobile.workspace.error.agentUnavailableOnHost':
    'Diesen Agenten gibt es auf dem Server nicht mehr.',
  'mobile.workspace.error.agentNotOnHost': 'Diesen Agenten gibt es auf dem gewählten Server nicht.',
  'mobile.workspace.error.approvalInactive': 'Diese Anfrage ist schon beantwortet oder beendet.',
  'mobile.workspace.error.approvalOffline':
    'Verbinde dich mit dem Server, um diese Anfrage zu beantworten.',
  'mobile.workspace.error.formUnavailable': 'Diese Fragen lassen sich nicht mehr beantworten.',
  'mobile.workspace.error.queueEditRejected':
    'Diese Nachricht lässt sich gerade nicht ändern. Der Agent hat schon damit angefangen, oder jemand anderes bearbeitet sie.',
  'mobile.workspace.error.leaveOwnServer':
    'Dieser Server gehört dir, deshalb kannst du ihn nicht verlassen.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Nur der Inhaber kann diesen Server entfernen.',
  'mobile.workspace.section.agents': 'Agenten',
  'mobile.workspace.status.online': 'Online',
  'mobile.workspace.status.offline': 'Offline',
  'mobile.workspace.status.notConnected': 'Nicht verbunden',
  'mobile.workspace.status.error': 'Keine Verbindung möglich',
};
