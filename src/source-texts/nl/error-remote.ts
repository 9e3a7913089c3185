/*
 * Maps failures of remote access to Dutch sentences, covering the account, invitations, the
 * connection to a server, and file transfer in both directions. Neighbouring keys often describe
 * nearly the same symptom but differ in the remedy: sign in again, reconnect, update the app, ask
 * the owner, or simply wait. Choosing the wrong key therefore sends the user to the wrong action
 * even though the sentence still sounds plausible. Keys that speak of a desktop or a host call
 * that machine “server” in their texts, so the user meets a single term.
 */
import type { Catalog } from '../catalog';

/**
 * Three texts have slots: {status} in hostRefused and requestFailedStatus, and {seconds} in
 * signalRateLimited. A status of 503 gives “Het verzoek is niet gelukt (code 503)”, so the value
 * should be the bare code. In {seconds} the value must be a plain number, since the unit follows
 * it in the text. Keep the two ICE texts apart: in WebRTC a disconnected state can recover by
 * itself, so that text just asks to check the connection, while the failed one suggests another
 * network. The texts for account sessions ask for a new login, those for server sessions for a
 * reconnect.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Log in op je account om je servers te zien.',
  'error.remote.accountSessionEnded': 'Je sessie is verlopen. Log opnieuw in.',
  'error.remote.accountSessionInactive':
    'Je bent niet meer ingelogd op deze telefoon. Log opnieuw in om door te gaan.',
  'error.remote.appInBackground':
    'De verbinding staat stil zolang de app op de achtergrond is. Open de app om door te gaan.',
  'error.remote.attachmentBusy':
    'Er is nog een ander bestand onderweg. Wacht daarop en probeer het opnieuw.',
  'error.remote.attachmentConnectionChanged':
    'De verbinding veranderde voordat dit verstuurd was. Probeer het opnieuw.',
  'error.remote.attachmentConnectionClosed':
    'De verbinding werd verbroken voordat het hele bestand over was. Probeer het opnieuw.',
  'error.remote.attachmentRejected':
    'De server accepteerde het bestand niet. Probeer het opnieuw, of kies een ander.',
  'error.remote.attachmentTooLarge':
    'Dit bestand is te groot om te versturen. Kies een kleiner bestand.',
  'error.remote.browserViewChanged':
    'Er is intussen een ander browsertabblad geopend. Open dit tabblad opnieuw.',
  'error.remote.browserViewNotConnected':
    'De browser is nog niet verbonden. Wacht even en probeer het opnieuw.',
  'error.remote.channelBackpressure':
    'De verbinding is nu te traag. Probeer het opnieuw op een sneller netwerk.',
  'error.remote.channelDeleteUnsupported':
    'Deze server kan nog geen kanalen verwijderen. Werk de server bij en probeer het opnieuw.',
  'error.remote.channelNotOpen':
    'De verbinding met de server is nog niet klaar. Probeer het zo nog eens.',
  'error.remote.channelsUnsupported':
    'Deze server heeft nog geen kanalen. Werk de server bij om ze te gebruiken.',
  'error.remote.connectionDropped':
    'De andere kant van de verbinding is veranderd. Voor de zekerheid heeft de app de verbinding verbroken. Maak opnieuw verbinding.',
  'error.remote.connectionReplaced':
    'Een nieuwere verbinding heeft deze vervangen. Probeer het opnieuw.',
  'error.remote.connectionStepFailed': 'Er ging iets mis bij het verbinden.',
  'error.remote.dataBeforeAuth':
    'De server stuurde gegevens voordat de identiteit vaststond, dus heeft de app de verbinding verbroken. Maak opnieuw verbinding.',
  'error.remote.dataChannelFailed':
    'Een deel van de verbinding met de server viel uit. Maak opnieuw verbinding.',
  'error.remote.desktopDidNotConnect':
    'De server maakte niet op tijd verbinding. Controleer of hij draait en probeer het opnieuw.',
  'error.remote.desktopIdentityNotVerified':
    'De server kon de eigen identiteit niet bewijzen, dus heeft de app geen verbinding gemaakt. Vraag de eigenaar om dit te controleren.',
  'error.remote.desktopOffline':
    'De server is offline. Controleer of hij aanstaat en internet heeft.',
  'error.remote.desktopRequestTimeout':
    'De server deed te lang over het antwoord. Probeer het opnieuw.',
  'error.remote.desktopRestoreNeeded':
    'De verbinding is verbroken terwijl de app op de achtergrond was. Maak opnieuw verbinding.',
  'error.remote.directoryTimeout':
    'Het duurde te lang om je account te bereiken. Controleer je internetverbinding en probeer het opnieuw.',
  'error.remote.directoryUnreachable':
    'Je account is niet bereikbaar. Controleer je internetverbinding en probeer het opnieuw.',
  'error.remote.downloadDamaged': 'Het bestand is beschadigd aangekomen. Download het opnieuw.',
  'error.remote.downloadIncomplete': 'Een deel van het bestand ontbreekt. Download het opnieuw.',
  'error.remote.downloadIncompleteRetry': 'De download stopte voor het einde. Probeer het opnieuw.',
  'error.remote.downloadTimeout':
    'De download duurde te lang. Probeer het opnieuw op een sneller netwerk.',
  'error.remote.downloadTooLarge':
    'Dit bestand is te groot om te downloaden. Vraag om een kleiner bestand.',
  'error.remote.eventStreamGap':
    'Er zijn updates van de server verloren gegaan. Maak opnieuw verbinding om alles te zien.',
  'error.remote.formUnavailable': 'Deze vraag is gesloten en heeft geen antwoord meer nodig.',
  'error.remote.historyRefreshFailed':
    'Kan de nieuwste berichten niet laden. Open het kanaal opnieuw om ze te zien.',
  'error.remote.hostBusy':
    'De server is druk met andere verbindingen. Probeer het over een minuut nog eens.',
  'error.remote.hostConnectionOffline':
    'Er is geen verbinding met de server. Wacht tot die terug is en probeer het opnieuw.',
  'error.remote.hostNotRegistered':
    'Deze server is niet ingesteld voor externe toegang. Zet dat daar aan en probeer het opnieuw.',
  'error.remote.hostOffline': 'De server is niet bereikbaar. Controleer of hij draait.',
  'error.remote.hostOtherAccount':
    'Deze server hoort bij een ander account. Log in met dat account om hem te gebruiken.',
  'error.remote.hostRefused':
    'De server weigerde de verbinding (code {status}). Probeer het later nog eens.',
  'error.remote.hostSessionActive':
    'Op de server staat nog een andere sessie open. Sluit die daar en probeer het opnieuw.',
  'error.remote.iceDisconnected':
    'De verbinding met de server is onderbroken. Controleer je internetverbinding.',
  'error.remote.iceFailed':
    'Je netwerk laat de app niet door naar de server. Probeer een ander wifinetwerk of mobiele data.',
  'error.remote.inviteAlreadyUsed': 'Deze uitnodiging is al gebruikt. Vraag om een nieuwe.',
  'error.remote.inviteFingerprintMismatch':
    'Deze uitnodiging past niet bij de identiteit van de server. Vraag om een nieuwe.',
  'error.remote.inviteHostKeyMissing': 'Deze uitnodiging is niet compleet. Vraag om een nieuwe.',
  'error.remote.inviteKeyConflict':
    'De identiteit van deze server is veranderd sinds je hem het laatst gebruikte. Vraag de eigenaar ernaar voordat je lid wordt.',
  'error.remote.inviteNotFound':
    'Deze uitnodiging bestaat niet of is niet meer geldig. Vraag om een nieuwe.',
  'error.remote.inviteOtherService':
    'Deze uitnodiging is voor een andere accountdienst. Log daar in om hem te accepteren.',
  'error.remote.malformedEvent':
    'De server stuurde een update die deze app niet kan lezen. Werk de app bij en maak opnieuw verbinding.',
  'error.remote.memberLimitReached':
    'Deze server is vol. Vraag de eigenaar om plek voor je te maken.',
  'error.remote.membershipEnded':
    'Je bent geen lid meer van deze server. Vraag de eigenaar om een nieuwe uitnodiging.',
  'error.remote.mobileUpdateRequired':
    'Deze app en deze server werken niet samen. Werk beide bij en maak opnieuw verbinding.',
  'error.remote.operationFailed': 'Er ging iets mis. Probeer het opnieuw.',
  'error.remote.pairedIdentityChanged':
    'De identiteit van de gekoppelde server is veranderd. Koppel deze telefoon opnieuw.',
  'error.remote.permanentInviteNoEmail':
    'Een permanente uitnodiging kan niet per e-mail worden verstuurd. Deel in plaats daarvan de link.',
  'error.remote.preferencesUnreadable':
    'De instellingen die deze telefoon voor de server bewaart, zijn niet te lezen. Start de app opnieuw en probeer het nog eens.',
  'error.remote.relayUnavailable':
    'Er is nu geen route naar de server. Probeer het over een paar minuten nog eens.',
  'error.remote.remoteNotConfigured':
    'Externe toegang is niet ingesteld op deze accountdienst. Vraag het degene die hem beheert.',
  'error.remote.requestFailedStatus':
    'Het verzoek is niet gelukt (code {status}). Probeer het opnieuw.',
  'error.remote.requestNotSent': 'Het verzoek kon niet worden verstuurd. Probeer het opnieuw.',
  'error.remote.selectedServerOffline':
    'Deze server is niet verbonden. Wacht tot hij terug is en probeer het opnieuw.',
  'error.remote.selfHostedInviteNoEmail':
    'Deze accountdienst verstuurt geen e-mail. Deel in plaats daarvan de link van de uitnodiging.',
  'error.remote.serverConnectionReplaced':
    'De app gebruikt nu een nieuwere verbinding met de server. Probeer het opnieuw.',
  'error.remote.serverDisconnected':
    'De verbinding met de server is verbroken. Probeer het opnieuw.',
  'error.remote.serverRequestFailed': 'De server kon dit niet doen. Probeer het opnieuw.',
  'error.remote.serviceRequestFailed': 'De accountdienst kon dit niet doen. Probeer het opnieuw.',
  'error.remote.sessionEnded': 'Je sessie met deze server is afgelopen. Maak opnieuw verbinding.',
  'error.remote.sessionInvalid':
    'Je sessie met deze server is niet geldig. Maak opnieuw verbinding.',
  'error.remote.sessionNotActive':
    'Je sessie met deze server is niet meer actief. Maak opnieuw verbinding.',
  'error.remote.signalClosed':
    'De verbindingsdienst verbrak de verbinding voordat de server antwoordde. Probeer het zo nog eens.',
  'error.remote.signalInvalidMessage':
    'De verbindingsdienst begreep deze app niet. Werk de app bij en probeer het opnieuw.',
  'error.remote.signalOffline':
    'De verbindingsdienst is nu niet bereikbaar. Probeer het over een minuut nog eens.',
  'error.remote.signalPermissionDenied':
    'Je hebt geen toegang tot deze server. Vraag de eigenaar om een uitnodiging.',
  'error.remote.signalProtocolError':
    'Deze app en de verbindingsdienst werken niet samen. Werk de app bij en probeer het opnieuw.',
  'error.remote.signalRateLimited':
    'Er waren te veel pogingen om te verbinden. De volgende begint over {seconds} seconden.',
  'error.remote.signalRefused':
    'De verbindingsdienst weigerde de verbinding. Probeer het later nog eens.',
  'error.remote.taskHistoryRefreshFailed':
    'De taak is gewijzigd, maar de berichten konden niet worden geladen. Open het kanaal opnieuw om ze te zien.',
  'error.remote.ticketInvalid':
    'De toestemming voor deze verbinding is niet geldig. Maak opnieuw verbinding.',
  'error.remote.ticketInvalidOrExpired':
    'De toestemming voor deze verbinding is niet meer geldig. Maak opnieuw verbinding.',
  'error.remote.tooManyConnections':
    'Te veel apparaten gebruiken deze server tegelijk. Verbreek de verbinding van één apparaat en probeer het opnieuw.',
  'error.remote.tooManyDownloads':
    'Er lopen te veel downloads. Wacht tot er een klaar is en probeer het opnieuw.',
  'error.remote.uploadCancelled':
    'Je hebt de upload gestopt. Stuur het bestand opnieuw als je zover bent.',
  'error.remote.uploadTimeout':
    'Het versturen van het bestand duurde te lang. Probeer het opnieuw op een sneller netwerk.',
  'error.remote.webRtcConnectionFailed':
    'De verbinding met de server is mislukt. Probeer het opnieuw.',
};
