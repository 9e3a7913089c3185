/*
 * Supplies the Italian text for signing in, by an e-mailed code or by scanning a QR code shown on
 * a computer, together with account, device and profile errors. The e-mail keys follow the user
 * from entering an address through sending, checking and resending the code to being signed in.
 * The camera and scanner keys cover permission, scanning and connection, and they serve invitation
 * codes as well as pairing codes. Errors are split to match: those under mobile.auth.email.error
 * concern the e-mailed code, while those under mobile.auth.error cover the account, the computer,
 * the sessions and the profile.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Some keys share a last name but not a meaning. The e-mail codeExpired tells the user to request
 * another code, while the general one also covers a code already used and sends them to the
 * computer for a new one. verifyFailed likewise concerns the code in one place and the account in
 * the other. deliveryUnconfirmed quotes the button text of checkDelivery, "Controlla di nuovo", so
 * the two must change together. {time} follows "tra" and has to read as a duration: "30 s" gives
 * "Riprova tra 30 s". The 80-character name limit and the JPEG, PNG and WebP list are fixed in the
 * text and won't follow a changed rule.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Accedi con l’e-mail',
  'mobile.auth.email.description':
    'Ti invieremo un codice, quindi non serve una password. Se non hai ancora un account, verrà creato.',
  'mobile.auth.email.label': 'Il tuo indirizzo e-mail',
  'mobile.auth.email.placeholder': 'nome@esempio.it',
  'mobile.auth.email.send': 'Invia codice',
  'mobile.auth.email.sending': 'Invio del codice…',
  'mobile.auth.email.checkDelivery': 'Controlla di nuovo',
  'mobile.auth.email.checkAgainIn': 'Controlla di nuovo tra {time}',
  'mobile.auth.email.tryAgainIn': 'Riprova tra {time}',
  'mobile.auth.email.useQrCode': 'Scansiona un codice QR',
  'mobile.auth.email.codeTitle': 'Controlla la posta',
  'mobile.auth.email.codeSent': 'Abbiamo inviato un codice a {email}. Può volerci un minuto.',
  'mobile.auth.email.codeLabel': 'Codice ricevuto per e-mail',
  'mobile.auth.email.codeResent': 'Un nuovo codice è in arrivo.',
  'mobile.auth.email.developmentCode': 'Codice di sviluppo: {code}',
  'mobile.auth.email.verifying': 'Accesso in corso…',
  'mobile.auth.email.verified': 'Accesso eseguito',
  'mobile.auth.email.resend': 'Invia un nuovo codice',
  'mobile.auth.email.resendIn': 'Invia di nuovo tra {time}',
  'mobile.auth.email.resending': 'Invio di un nuovo codice…',
  'mobile.auth.email.sendNewCode': 'Invia un nuovo codice',
  'mobile.auth.email.changeEmail': 'Usa un altro indirizzo',
  'mobile.auth.email.error.codeExpired': 'Questo codice è scaduto. Chiedine uno nuovo.',
  'mobile.auth.email.error.codeIncorrect':
    'Questo codice non è corretto. Controlla l’e-mail e riprova.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'Non sappiamo con certezza se il codice è stato inviato. Tocca “Controlla di nuovo” per continuare.',
  'mobile.auth.email.error.invalidEmail': 'Inserisci un indirizzo e-mail valido.',
  'mobile.auth.email.error.sendFailed': 'Impossibile inviare il codice. Riprova.',
  'mobile.auth.email.error.tooManyAttempts': 'Troppi codici errati. Chiedine uno nuovo.',
  'mobile.auth.email.error.verifyFailed': 'Impossibile verificare il codice. Riprova.',
  'mobile.auth.email.error.wait': 'Hai chiesto un codice poco fa. Aspetta un po’ e riprova.',
  'mobile.auth.error.accountServiceUnreachable':
    'Impossibile raggiungere Dovik. Controlla la tua connessione a Internet e riprova.',
  'mobile.auth.error.alreadySignedIn':
    'Su questo telefono l’accesso è già stato eseguito. Chiudi l’app e riaprila per continuare.',
  'mobile.auth.error.codeExpired':
    'Questo codice è scaduto o è già stato usato. Mostrane uno nuovo sul computer.',
  'mobile.auth.error.codeOutdated':
    'Questo codice viene da una vecchia versione di Dovik. Aggiorna Dovik sul computer, poi mostra un nuovo codice.',
  'mobile.auth.error.connectionInProgress': 'L’accesso è già in corso. Attendi un momento.',
  'mobile.auth.error.desktopSession':
    'Per disconnettere questo computer, usa Dovik sul computer stesso.',
  'mobile.auth.error.desktopUnreachable':
    'Impossibile raggiungere il tuo computer. Connetti questo telefono alla stessa rete e riprova.',
  'mobile.auth.error.disconnectFailed': 'Impossibile disconnettere questo dispositivo. Riprova.',
  'mobile.auth.error.invalidCode':
    'Questo non serve a connettere un telefono. Usa il codice o il link che Dovik mostra sul computer.',
  'mobile.auth.error.nameLength': 'Inserisci un nome con al massimo 80 caratteri visibili.',
  'mobile.auth.error.photoConflict':
    'Il tuo profilo è stato modificato nello stesso momento da un’altra parte. Riprova.',
  'mobile.auth.error.photoInvalid':
    'Questa foto non si può usare. Scegli un’immagine JPEG, PNG o WebP.',
  'mobile.auth.error.photoTooLarge': 'Questa foto è troppo grande. Scegline una più piccola.',
  'mobile.auth.error.profileSaveFailed': 'Impossibile salvare il tuo profilo. Riprova.',
  'mobile.auth.error.revokePreviousFailed':
    'Impossibile uscire dall’account usato qui in precedenza. Controlla la tua connessione a Internet e riprova.',
  'mobile.auth.error.sessionEnded': 'La tua sessione è terminata. Accedi di nuovo per continuare.',
  'mobile.auth.error.sessionsLoadFailed': 'Impossibile caricare i tuoi dispositivi. Riprova.',
  'mobile.auth.error.signOutUnconfirmed': 'Impossibile confermare l’uscita dall’account. Riprova.',
  'mobile.auth.error.tooManyChanges':
    'Hai modificato il profilo molte volte di fila. Attendi un momento e riprova.',
  'mobile.auth.error.useSignOut': 'Questo è il telefono che hai in mano. Per uscire usa “Esci”.',
  'mobile.auth.error.verifyFailed': 'Impossibile verificare il tuo account. Riprova.',
  'mobile.auth.scanQrCode': 'Scansiona un codice QR',
  'mobile.auth.signIn.subtitle': 'Scegli come vuoi accedere.',
  'mobile.auth.signIn.emailButton': 'Ricevi un codice per e-mail',
  'mobile.auth.signIn.helpTitle': 'Dove trovo il codice QR?',
  'mobile.auth.signIn.helpStep1': '1. Apri Dovik sul computer.',
  'mobile.auth.signIn.helpStep2': '2. Scegli di connettere un telefono.',
  'mobile.auth.signIn.helpStep3': '3. Scansiona il codice che compare.',
  'mobile.auth.camera.title': 'Dovik ha bisogno della fotocamera',
  'mobile.auth.camera.pairingReason':
    'La fotocamera legge il codice QR sul tuo computer. Non viene registrato nulla.',
  'mobile.auth.camera.invitationReason':
    'La fotocamera legge il codice QR del tuo invito. Non viene registrato nulla.',
  'mobile.auth.camera.blocked':
    'La fotocamera è disattivata per Dovik. Consentila nelle impostazioni, poi torna qui.',
  'mobile.auth.camera.allow': 'Consenti fotocamera',
  'mobile.auth.camera.openSettings': 'Apri impostazioni',
  'mobile.auth.scanner.scanAgain': 'Scansiona di nuovo',
  'mobile.auth.scanner.connecting': 'Codice trovato. Accesso in corso…',
  'mobile.auth.scanner.connectFailed': 'Connessione non riuscita',
  'mobile.auth.scanner.connectFallback':
    'Mostra un nuovo codice sul computer, poi scansiona di nuovo.',
  'mobile.auth.scanner.cameraFailed':
    'Impossibile avviare la fotocamera. Chiudi le altre app che la usano, poi scansiona di nuovo.',
  'mobile.auth.scanner.scanInvitation': 'Inquadra il codice QR del tuo invito.',
  'mobile.auth.scanner.keepCentered': 'Tieni il codice nel riquadro',
  'mobile.auth.scanner.readingInvitation': 'Lettura dell’invito…',
};
