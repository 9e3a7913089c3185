/*
 * Holds the Italian sentences shown when something goes wrong between the app and a remote server,
 * from signing in and accepting an invite to connecting, requests and file transfers. It is one
 * flat constant object, so a message is found by its full dotted key and the order of entries has
 * no effect on lookup. Nothing is computed here: the texts are fixed except for a few markers in
 * braces that stand for values. The type import disappears at compile time and serves only to
 * check the object's shape.
 */
import type { Catalog } from '../catalog';

/**
 * Similar keys differ in the remedy they give, so keep them apart: `accountSessionEnded` asks for
 * a new sign-in, while `sessionEnded` asks for a reconnection to the server. Three texts carry
 * markers that must survive editing: `{status}` in `hostRefused` and `requestFailedStatus`, and
 * `{seconds}` in `signalRateLimited`. With 30 for `{seconds}`, the latter ends "tra 30 secondi"
 * and announces the next attempt instead of asking for one. Apostrophes are the curly ’ because a
 * straight one would end the single-quoted string. A key entered twice in this literal is a
 * compile error.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Accedi al tuo account per vedere i tuoi server.',
  'error.remote.accountSessionEnded': 'La sessione del tuo account è terminata. Accedi di nuovo.',
  'error.remote.accountSessionInactive':
    'La tua sessione su questo telefono non è più attiva. Accedi di nuovo per continuare.',
  'error.remote.appInBackground':
    'La connessione va in pausa quando l’app è in secondo piano. Apri l’app per continuare.',
  'error.remote.attachmentBusy': 'Un altro file è ancora in invio. Attendi che finisca e riprova.',
  'error.remote.attachmentConnectionChanged':
    'La connessione è cambiata prima dell’invio. Riprova.',
  'error.remote.attachmentConnectionClosed':
    'La connessione si è chiusa prima che il file arrivasse per intero. Riprova.',
  'error.remote.attachmentRejected':
    'Il server non ha accettato il file. Riprova o scegli un altro file.',
  'error.remote.attachmentTooLarge':
    'Questo file è troppo grande da inviare. Scegline uno più piccolo.',
  'error.remote.browserViewChanged':
    'Nel frattempo è stata aperta un’altra scheda del browser. Apri di nuovo questa.',
  'error.remote.browserViewNotConnected':
    'Il browser non è ancora connesso. Attendi un momento e riprova.',
  'error.remote.channelBackpressure':
    'La connessione è troppo lenta al momento. Riprova con una rete più veloce.',
  'error.remote.channelDeleteUnsupported':
    'Questo server non può ancora eliminare i canali. Aggiorna il server e riprova.',
  'error.remote.channelNotOpen':
    'La connessione al server non è ancora pronta. Riprova tra un momento.',
  'error.remote.channelsUnsupported':
    'Questo server non ha ancora i canali. Aggiorna il server per usarli.',
  'error.remote.connectionDropped':
    'L’altro capo della connessione è cambiato, quindi l’app l’ha chiusa per sicurezza. Connettiti di nuovo.',
  'error.remote.connectionReplaced': 'Una connessione più recente ha sostituito questa. Riprova.',
  'error.remote.connectionStepFailed': 'Qualcosa è andato storto durante la connessione.',
  'error.remote.dataBeforeAuth':
    'Il server ha inviato dati prima di dimostrare la sua identità, quindi l’app ha chiuso la connessione. Connettiti di nuovo.',
  'error.remote.dataChannelFailed':
    'Una parte della connessione al server non ha funzionato. Connettiti di nuovo.',
  'error.remote.desktopDidNotConnect':
    'Il server non si è connesso in tempo. Controlla che sia in funzione e riprova.',
  'error.remote.desktopIdentityNotVerified':
    'Il server non ha potuto dimostrare la sua identità, quindi l’app non si è connessa. Chiedi al proprietario di controllare.',
  'error.remote.desktopOffline':
    'Il server è offline. Controlla che sia acceso e connesso a Internet.',
  'error.remote.desktopRequestTimeout':
    'Il server ha impiegato troppo tempo a rispondere. Riprova.',
  'error.remote.desktopRestoreNeeded':
    'La connessione è terminata mentre l’app era in secondo piano. Connettiti di nuovo.',
  'error.remote.directoryTimeout':
    'Ci è voluto troppo tempo per raggiungere il tuo account. Controlla la tua connessione a Internet e riprova.',
  'error.remote.directoryUnreachable':
    'Impossibile raggiungere il tuo account. Controlla la tua connessione a Internet e riprova.',
  'error.remote.downloadDamaged': 'Il file è arrivato danneggiato. Scaricalo di nuovo.',
  'error.remote.downloadIncomplete': 'Manca una parte del file. Scaricalo di nuovo.',
  'error.remote.downloadIncompleteRetry': 'Il download si è interrotto prima della fine. Riprova.',
  'error.remote.downloadTimeout':
    'Il download ha richiesto troppo tempo. Riprova con una rete più veloce.',
  'error.remote.downloadTooLarge':
    'Questo file è troppo grande da scaricare. Chiedine uno più piccolo.',
  'error.remote.eventStreamGap':
    'Alcuni aggiornamenti del server sono andati persi. Connettiti di nuovo per vederli tutti.',
  'error.remote.formUnavailable': 'Questa domanda è chiusa e non richiede più una risposta.',
  'error.remote.historyRefreshFailed':
    'Impossibile caricare gli ultimi messaggi. Apri di nuovo il canale per vederli.',
  'error.remote.hostBusy': 'Il server è occupato con altre connessioni. Riprova tra un minuto.',
  'error.remote.hostConnectionOffline':
    'Non c’è una connessione aperta con il server. Attendi che torni online e riprova.',
  'error.remote.hostNotRegistered':
    'Questo server non è configurato per l’accesso remoto. Attiva lì l’accesso remoto e riprova.',
  'error.remote.hostOffline': 'Impossibile raggiungere il server. Controlla che sia in funzione.',
  'error.remote.hostOtherAccount':
    'Questo server appartiene a un altro account. Accedi con quell’account per usarlo.',
  'error.remote.hostRefused':
    'Il server ha rifiutato la connessione (codice {status}). Riprova più tardi.',
  'error.remote.hostSessionActive':
    'Il server ha ancora un’altra sessione aperta. Chiudila lì e riprova.',
  'error.remote.iceDisconnected':
    'La connessione al server si è interrotta. Controlla la tua connessione a Internet.',
  'error.remote.iceFailed':
    'La tua rete non lascia passare l’app fino al server. Prova un’altra rete Wi-Fi o i dati mobili.',
  'error.remote.inviteAlreadyUsed': 'Questo invito è già stato usato. Chiedine uno nuovo.',
  'error.remote.inviteFingerprintMismatch':
    'Questo invito non corrisponde all’identità del suo server. Chiedi un nuovo invito.',
  'error.remote.inviteHostKeyMissing': 'Questo invito è incompleto. Chiedine uno nuovo.',
  'error.remote.inviteKeyConflict':
    'L’identità di questo server è cambiata dall’ultima volta che lo hai usato. Chiedi al proprietario prima di entrare.',
  'error.remote.inviteNotFound': 'Questo invito non esiste o non è più valido. Chiedine uno nuovo.',
  'error.remote.inviteOtherService':
    'Questo invito è per un altro servizio di account. Accedi lì per accettarlo.',
  'error.remote.malformedEvent':
    'Il server ha inviato un aggiornamento che questa app non sa leggere. Aggiorna l’app e connettiti di nuovo.',
  'error.remote.memberLimitReached':
    'Questo server è al completo. Chiedi al proprietario di farti posto.',
  'error.remote.membershipEnded':
    'Non fai più parte di questo server. Chiedi un nuovo invito al proprietario.',
  'error.remote.mobileUpdateRequired':
    'Questa app e questo server non sono compatibili. Aggiorna entrambi e connettiti di nuovo.',
  'error.remote.operationFailed': 'Qualcosa è andato storto. Riprova.',
  'error.remote.pairedIdentityChanged':
    'L’identità del server abbinato è cambiata. Abbina di nuovo questo telefono.',
  'error.remote.permanentInviteNoEmail':
    'Un invito permanente non si può inviare per e-mail. Condividi il suo link.',
  'error.remote.preferencesUnreadable':
    'Impossibile leggere le impostazioni che questo telefono conserva per il server. Riavvia l’app e riprova.',
  'error.remote.relayUnavailable':
    'Al momento il server non è raggiungibile. Riprova tra qualche minuto.',
  'error.remote.remoteNotConfigured':
    'L’accesso remoto non è configurato su questo servizio di account. Chiedi a chi lo gestisce.',
  'error.remote.requestFailedStatus': 'La richiesta non è riuscita (codice {status}). Riprova.',
  'error.remote.requestNotSent': 'Impossibile inviare la richiesta. Riprova.',
  'error.remote.selectedServerOffline':
    'Questo server non è connesso. Attendi che torni online e riprova.',
  'error.remote.selfHostedInviteNoEmail':
    'Questo servizio di account non invia e-mail. Condividi il link dell’invito.',
  'error.remote.serverConnectionReplaced':
    'L’app è passata a una connessione più recente con il server. Riprova.',
  'error.remote.serverDisconnected': 'La connessione al server è stata chiusa. Riprova.',
  'error.remote.serverRequestFailed': 'Il server non ci è riuscito. Riprova.',
  'error.remote.serviceRequestFailed': 'Il servizio di account non ci è riuscito. Riprova.',
  'error.remote.sessionEnded':
    'La tua sessione con questo server è terminata. Connettiti di nuovo.',
  'error.remote.sessionInvalid':
    'La tua sessione con questo server non è valida. Connettiti di nuovo.',
  'error.remote.sessionNotActive':
    'La tua sessione con questo server non è più attiva. Connettiti di nuovo.',
  'error.remote.signalClosed':
    'Il servizio di connessione ha interrotto il collegamento prima che il server rispondesse. Riprova tra un momento.',
  'error.remote.signalInvalidMessage':
    'Il servizio di connessione non ha capito questa app. Aggiorna l’app e riprova.',
  'error.remote.signalOffline':
    'Al momento il servizio di connessione non è raggiungibile. Riprova tra un minuto.',
  'error.remote.signalPermissionDenied':
    'Non hai accesso a questo server. Chiedi un invito al proprietario.',
  'error.remote.signalProtocolError':
    'Questa app e il servizio di connessione non sono compatibili. Aggiorna l’app e riprova.',
  'error.remote.signalRateLimited':
    'Troppi tentativi di connessione. Il prossimo parte tra {seconds} secondi.',
  'error.remote.signalRefused':
    'Il servizio di connessione ha rifiutato la connessione. Riprova più tardi.',
  'error.remote.taskHistoryRefreshFailed':
    'L’attività è stata modificata, ma non è stato possibile caricare i suoi messaggi. Apri di nuovo il canale per vederli.',
  'error.remote.ticketInvalid':
    'L’autorizzazione per questa connessione non è valida. Connettiti di nuovo.',
  'error.remote.ticketInvalidOrExpired':
    'L’autorizzazione per questa connessione non è più valida. Connettiti di nuovo.',
  'error.remote.tooManyConnections':
    'Troppi dispositivi usano questo server nello stesso momento. Disconnettine uno e riprova.',
  'error.remote.tooManyDownloads':
    'Ci sono troppi download in corso. Attendi che ne finisca uno e riprova.',
  'error.remote.uploadCancelled': 'Hai interrotto l’invio. Manda di nuovo il file quando vuoi.',
  'error.remote.uploadTimeout':
    'L’invio del file ha richiesto troppo tempo. Riprova con una rete più veloce.',
  'error.remote.webRtcConnectionFailed': 'Connessione al server non riuscita. Riprova.',
};
