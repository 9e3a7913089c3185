/*
 * Supplies the German texts for failures on the way between the phone app, the account service,
 * the connection service and a server. The table holds no logic: code elsewhere picks a key, and
 * the text under it is what the user reads. Most entries first say what went wrong and then name
 * one next step, so the choice of key also decides what the user is told to do. The texts use the
 * informal "du" throughout, and a new entry should keep that tone. The import is type-only and
 * leaves nothing behind at run time.
 */
import type { Catalog } from '../catalog';

/**
 * Entries that sound alike differ in the remedy, so they are not interchangeable. A fingerprint
 * mismatch asks for a new invitation, a key conflict sends the user to the owner before joining,
 * and a changed paired identity asks for pairing again. An ended account session needs a new
 * sign-in, while an ended server session needs only a reconnect. Three texts have a slot: {status}
 * in hostRefused and requestFailedStatus, and {seconds} in signalRateLimited. With status 503,
 * hostRefused contains "(Code 503)". A renamed slot no longer matches the value that the caller
 * passes.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Melde dich bei deinem Konto an, um deine Server zu sehen.',
  'error.remote.accountSessionEnded': 'Deine Sitzung ist abgelaufen. Melde dich erneut an.',
  'error.remote.accountSessionInactive':
    'Du bist auf diesem Smartphone nicht mehr angemeldet. Melde dich erneut an, um weiterzumachen.',
  'error.remote.appInBackground':
    'Die Verbindung pausiert, solange die App im Hintergrund ist. Öffne die App, um weiterzumachen.',
  'error.remote.attachmentBusy':
    'Eine andere Datei ist noch unterwegs. Warte, bis sie angekommen ist, und versuche es erneut.',
  'error.remote.attachmentConnectionChanged':
    'Die Verbindung hat sich vor dem Senden geändert. Versuche es erneut.',
  'error.remote.attachmentConnectionClosed':
    'Die Verbindung wurde getrennt, bevor die ganze Datei angekommen ist. Versuche es erneut.',
  'error.remote.attachmentRejected':
    'Der Server hat die Datei nicht angenommen. Versuche es erneut oder wähle eine andere.',
  'error.remote.attachmentTooLarge': 'Diese Datei ist zu groß zum Senden. Wähle eine kleinere.',
  'error.remote.browserViewChanged':
    'Inzwischen wurde ein anderer Browsertab geöffnet. Öffne diesen hier erneut.',
  'error.remote.browserViewNotConnected':
    'Der Browser ist noch nicht verbunden. Warte einen Moment und versuche es erneut.',
  'error.remote.channelBackpressure':
    'Die Verbindung ist gerade zu langsam. Versuche es in einem schnelleren Netz erneut.',
  'error.remote.channelDeleteUnsupported':
    'Dieser Server kann noch keine Kanäle löschen. Aktualisiere den Server und versuche es erneut.',
  'error.remote.channelNotOpen':
    'Die Verbindung zum Server ist noch nicht bereit. Versuche es gleich noch einmal.',
  'error.remote.channelsUnsupported':
    'Dieser Server kennt noch keine Kanäle. Aktualisiere ihn, um sie zu nutzen.',
  'error.remote.connectionDropped':
    'Die Gegenseite der Verbindung hat gewechselt. Zur Sicherheit hat die App die Verbindung getrennt. Verbinde dich erneut.',
  'error.remote.connectionReplaced':
    'Eine neuere Verbindung hat diese ersetzt. Versuche es erneut.',
  'error.remote.connectionStepFailed': 'Beim Verbinden ist etwas schiefgegangen.',
  'error.remote.dataBeforeAuth':
    'Der Server hat Daten gesendet, bevor er seine Identität belegt hat. Deshalb hat die App die Verbindung getrennt. Verbinde dich erneut.',
  'error.remote.dataChannelFailed':
    'Ein Teil der Verbindung zum Server ist ausgefallen. Verbinde dich erneut.',
  'error.remote.desktopDidNotConnect':
    'Der Server hat sich nicht rechtzeitig verbunden. Prüfe, ob er läuft, und versuche es erneut.',
  'error.remote.desktopIdentityNotVerified':
    'Der Server konnte seine Identität nicht belegen, deshalb hat sich die App nicht verbunden. Bitte den Inhaber, das zu prüfen.',
  'error.remote.desktopOffline':
    'Der Server ist offline. Prüfe, ob er eingeschaltet ist und eine Internetverbindung hat.',
  'error.remote.desktopRequestTimeout':
    'Der Server hat zu lange für eine Antwort gebraucht. Versuche es erneut.',
  'error.remote.desktopRestoreNeeded':
    'Die Verbindung wurde getrennt, während die App im Hintergrund war. Verbinde dich erneut.',
  'error.remote.directoryTimeout':
    'Dein Konto war nicht rechtzeitig zu erreichen. Prüfe deine Internetverbindung und versuche es erneut.',
  'error.remote.directoryUnreachable':
    'Dein Konto ist nicht erreichbar. Prüfe deine Internetverbindung und versuche es erneut.',
  'error.remote.downloadDamaged': 'Die Datei ist beschädigt angekommen. Lade sie erneut herunter.',
  'error.remote.downloadIncomplete': 'Ein Teil der Datei fehlt. Lade sie erneut herunter.',
  'error.remote.downloadIncompleteRetry':
    'Der Download wurde vor dem Ende abgebrochen. Versuche es erneut.',
  'error.remote.downloadTimeout':
    'Der Download hat zu lange gedauert. Versuche es in einem schnelleren Netz erneut.',
  'error.remote.downloadTooLarge':
    'Diese Datei ist zu groß zum Herunterladen. Lass dir eine kleinere geben.',
  'error.remote.eventStreamGap':
    'Einige Neuigkeiten vom Server sind verloren gegangen. Verbinde dich erneut, um alles zu sehen.',
  'error.remote.formUnavailable': 'Diese Frage ist geschlossen und braucht keine Antwort mehr.',
  'error.remote.historyRefreshFailed':
    'Die neuesten Nachrichten konnten nicht geladen werden. Öffne den Kanal erneut, um sie zu sehen.',
  'error.remote.hostBusy':
    'Der Server ist mit anderen Verbindungen beschäftigt. Versuche es in einer Minute erneut.',
  'error.remote.hostConnectionOffline':
    'Es gibt keine offene Verbindung zum Server. Warte, bis er wieder da ist, und versuche es erneut.',
  'error.remote.hostNotRegistered':
    'Dieser Server ist nicht für den Fernzugriff eingerichtet. Schalte dort den Fernzugriff ein und versuche es erneut.',
  'error.remote.hostOffline': 'Der Server ist nicht erreichbar. Prüfe, ob er läuft.',
  'error.remote.hostOtherAccount':
    'Dieser Server gehört zu einem anderen Konto. Melde dich mit diesem Konto an, um ihn zu nutzen.',
  'error.remote.hostRefused':
    'Der Server hat die Verbindung abgelehnt (Code {status}). Versuche es später erneut.',
  'error.remote.hostSessionActive':
    'Auf dem Server ist noch eine andere Sitzung offen. Schließe sie dort und versuche es erneut.',
  'error.remote.iceDisconnected':
    'Die Verbindung zum Server wurde unterbrochen. Prüfe deine Internetverbindung.',
  'error.remote.iceFailed':
    'Dein Netz lässt die App nicht zum Server durch. Versuche es mit einem anderen WLAN oder mit mobilen Daten.',
  'error.remote.inviteAlreadyUsed':
    'Diese Einladung wurde schon verwendet. Lass dir eine neue schicken.',
  'error.remote.inviteFingerprintMismatch':
    'Diese Einladung passt nicht zur Identität ihres Servers. Lass dir eine neue schicken.',
  'error.remote.inviteHostKeyMissing':
    'Diese Einladung ist unvollständig. Lass dir eine neue schicken.',
  'error.remote.inviteKeyConflict':
    'Die Identität dieses Servers hat sich geändert, seit du ihn zuletzt genutzt hast. Frage beim Inhaber nach, bevor du beitrittst.',
  'error.remote.inviteNotFound':
    'Diese Einladung gibt es nicht, oder sie gilt nicht mehr. Lass dir eine neue schicken.',
  'error.remote.inviteOtherService':
    'Diese Einladung gehört zu einem anderen Kontodienst. Melde dich dort an, um sie anzunehmen.',
  'error.remote.malformedEvent':
    'Der Server hat etwas gesendet, das diese App nicht lesen kann. Aktualisiere die App und verbinde dich erneut.',
  'error.remote.memberLimitReached':
    'Dieser Server ist voll. Bitte den Inhaber, Platz für dich zu schaffen.',
  'error.remote.membershipEnded':
    'Du bist kein Mitglied dieses Servers mehr. Bitte den Inhaber um eine neue Einladung.',
  'error.remote.mobileUpdateRequired':
    'Diese App und dieser Server passen nicht zusammen. Aktualisiere beide und verbinde dich erneut.',
  'error.remote.operationFailed': 'Etwas ist schiefgegangen. Versuche es erneut.',
  'error.remote.pairedIdentityChanged':
    'Die Identität des gekoppelten Servers hat sich geändert. Kopple dieses Smartphone erneut.',
  'error.remote.permanentInviteNoEmail':
    'Eine dauerhafte Einladung lässt sich nicht per E-Mail senden. Teile stattdessen ihren Link.',
  'error.remote.preferencesUnreadable':
    'Die Einstellungen, die dieses Smartphone für den Server speichert, sind nicht lesbar. Starte die App neu und versuche es erneut.',
  'error.remote.relayUnavailable':
    'Im Moment führt kein Weg zum Server. Versuche es in ein paar Minuten erneut.',
  'error.remote.remoteNotConfigured':
    'Der Fernzugriff ist bei diesem Kontodienst nicht eingerichtet. Wende dich an den Betreiber.',
  'error.remote.requestFailedStatus':
    'Die Anfrage hat nicht geklappt (Code {status}). Versuche es erneut.',
  'error.remote.requestNotSent': 'Die Anfrage konnte nicht gesendet werden. Versuche es erneut.',
  'error.remote.selectedServerOffline':
    'Dieser Server ist nicht verbunden. Warte, bis er wieder da ist, und versuche es erneut.',
  'error.remote.selfHostedInviteNoEmail':
    'Dieser Kontodienst verschickt keine E-Mails. Teile stattdessen den Link der Einladung.',
  'error.remote.serverConnectionReplaced':
    'Die App ist zu einer neueren Verbindung mit dem Server gewechselt. Versuche es erneut.',
  'error.remote.serverDisconnected':
    'Die Verbindung zum Server wurde getrennt. Versuche es erneut.',
  'error.remote.serverRequestFailed': 'Auf dem Server hat das nicht geklappt. Versuche es erneut.',
  'error.remote.serviceRequestFailed':
    'Beim Kontodienst hat das nicht geklappt. Versuche es erneut.',
  'error.remote.sessionEnded': 'Deine Sitzung bei diesem Server ist beendet. Verbinde dich erneut.',
  'error.remote.sessionInvalid':
    'Deine Sitzung bei diesem Server ist ungültig. Verbinde dich erneut.',
  'error.remote.sessionNotActive':
    'Deine Sitzung bei diesem Server ist nicht mehr aktiv. Verbinde dich erneut.',
  'error.remote.signalClosed':
    'Der Verbindungsdienst hat die Verbindung getrennt, bevor der Server geantwortet hat. Versuche es gleich noch einmal.',
  'error.remote.signalInvalidMessage':
    'Der Verbindungsdienst hat diese App nicht verstanden. Aktualisiere die App und versuche es erneut.',
  'error.remote.signalOffline':
    'Der Verbindungsdienst ist gerade nicht erreichbar. Versuche es in einer Minute erneut.',
  'error.remote.signalPermissionDenied':
    'Du hast keinen Zugriff auf diesen Server. Bitte den Inhaber um eine Einladung.',
  'error.remote.signalProtocolError':
    'Diese App und der Verbindungsdienst passen nicht zusammen. Aktualisiere die App und versuche es erneut.',
  'error.remote.signalRateLimited':
    'Das waren zu viele Verbindungsversuche. Der nächste startet in {seconds} Sekunden.',
  'error.remote.signalRefused':
    'Der Verbindungsdienst hat die Verbindung abgelehnt. Versuche es später erneut.',
  'error.remote.taskHistoryRefreshFailed':
    'Die Aufgabe wurde geändert, aber ihre Nachrichten konnten nicht geladen werden. Öffne den Kanal erneut, um sie zu sehen.',
  'error.remote.ticketInvalid':
    'Das Ticket für diese Verbindung ist ungültig. Verbinde dich erneut.',
  'error.remote.ticketInvalidOrExpired':
    'Das Ticket für diese Verbindung gilt nicht mehr. Verbinde dich erneut.',
  'error.remote.tooManyConnections':
    'Zu viele Geräte nutzen diesen Server gleichzeitig. Trenne eines davon und versuche es erneut.',
  'error.remote.tooManyDownloads':
    'Es laufen zu viele Downloads. Warte, bis einer fertig ist, und versuche es erneut.',
  'error.remote.uploadCancelled':
    'Du hast das Hochladen abgebrochen. Sende die Datei erneut, wenn du so weit bist.',
  'error.remote.uploadTimeout':
    'Das Senden der Datei hat zu lange gedauert. Versuche es in einem schnelleren Netz erneut.',
  'error.remote.webRtcConnectionFailed':
    'Die Verbindung zum Server ist fehlgeschlagen. Versuche es erneut.',
};
