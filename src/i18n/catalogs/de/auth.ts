/*
 * Holds the German texts for signing in, either with a code sent by email or by scanning a QR code
 * shown on a computer, together with those for camera access and for errors about the account,
 * profile and devices. Like the other German catalogs it is only a map from key to text. The
 * progress of a sign-in shows in the keys: a label for the action, one for the time it runs,
 * ending in "…", and separate messages for the ways it can fail.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Some texts quote a button, so they must change together with its label: the deliveryUnconfirmed
 * message tells the reader to tap „Erneut prüfen“, which is the text of checkDelivery. The key
 * ending codeExpired occurs twice with different advice: under email.error the reader requests a
 * new code, under auth.error they have the computer show a new one. Swapping them would send
 * people to the wrong place. {time} stands for the whole remaining time, so no unit follows it.
 * The help steps carry their numbers in the text, so a step that is added or moved means
 * renumbering the others.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Per E-Mail anmelden',
  'mobile.auth.email.description':
    'Wir senden dir einen Code zum Anmelden. Ein Passwort brauchst du nicht. Mit einer neuen Adresse bekommst du ein neues Konto.',
  'mobile.auth.email.label': 'Deine E-Mail-Adresse',
  'mobile.auth.email.placeholder': 'name@example.com',
  'mobile.auth.email.send': 'Code senden',
  'mobile.auth.email.sending': 'Code wird gesendet…',
  'mobile.auth.email.checkDelivery': 'Erneut prüfen',
  'mobile.auth.email.checkAgainIn': 'Erneut prüfen in {time}',
  'mobile.auth.email.tryAgainIn': 'Neuer Versuch in {time}',
  'mobile.auth.email.useQrCode': 'Lieber einen Code scannen',
  'mobile.auth.email.codeTitle': 'Schau in dein Postfach',
  'mobile.auth.email.codeSent':
    'Wir haben einen Code an {email} gesendet. Es kann eine Minute dauern, bis er ankommt.',
  'mobile.auth.email.codeLabel': 'Code aus der E-Mail',
  'mobile.auth.email.codeResent': 'Ein neuer Code ist unterwegs.',
  'mobile.auth.email.developmentCode': 'Entwicklungscode: {code}',
  'mobile.auth.email.verifying': 'Du wirst angemeldet…',
  'mobile.auth.email.verified': 'Du bist angemeldet',
  'mobile.auth.email.resend': 'Neuen Code senden',
  'mobile.auth.email.resendIn': 'Erneut senden in {time}',
  'mobile.auth.email.resending': 'Neuer Code wird gesendet…',
  'mobile.auth.email.sendNewCode': 'Neuen Code senden',
  'mobile.auth.email.changeEmail': 'Andere Adresse verwenden',
  'mobile.auth.email.error.codeExpired': 'Dieser Code ist abgelaufen. Fordere einen neuen an.',
  'mobile.auth.email.error.codeIncorrect':
    'Dieser Code stimmt nicht. Schau in der E-Mail nach und versuche es erneut.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'Wir wissen nicht sicher, ob der Code gesendet wurde. Tippe auf „Erneut prüfen“, um fortzufahren.',
  'mobile.auth.email.error.invalidEmail': 'Gib eine gültige E-Mail-Adresse ein.',
  'mobile.auth.email.error.sendFailed':
    'Der Code konnte nicht gesendet werden. Versuche es erneut.',
  'mobile.auth.email.error.tooManyAttempts': 'Zu viele falsche Codes. Fordere einen neuen an.',
  'mobile.auth.email.error.verifyFailed':
    'Der Code konnte nicht geprüft werden. Versuche es erneut.',
  'mobile.auth.email.error.wait':
    'Du hast gerade erst einen Code angefordert. Warte kurz und versuche es erneut.',
  'mobile.auth.error.accountServiceUnreachable':
    'Dovik ist nicht erreichbar. Prüfe deine Internetverbindung und versuche es erneut.',
  'mobile.auth.error.alreadySignedIn':
    'Dieses Smartphone ist schon angemeldet. Schließe die App und öffne sie wieder, um weiterzumachen.',
  'mobile.auth.error.codeExpired':
    'Dieser Code ist abgelaufen oder wurde schon verwendet. Lass dir auf deinem Computer einen neuen anzeigen.',
  'mobile.auth.error.codeOutdated':
    'Dieser Code stammt aus einer alten Version von Dovik. Aktualisiere Dovik auf deinem Computer und lass dir einen neuen Code anzeigen.',
  'mobile.auth.error.connectionInProgress':
    'Du wirst schon angemeldet. Warte einen Moment, bis es fertig ist.',
  'mobile.auth.error.desktopSession': 'Melde diesen Computer direkt dort in Dovik ab.',
  'mobile.auth.error.desktopUnreachable':
    'Dein Computer ist nicht erreichbar. Verbinde dieses Smartphone mit demselben Netz und versuche es erneut.',
  'mobile.auth.error.disconnectFailed':
    'Dieses Gerät konnte nicht abgemeldet werden. Versuche es erneut.',
  'mobile.auth.error.invalidCode':
    'Damit lässt sich kein Smartphone verbinden. Verwende den Code oder Link, den Dovik auf deinem Computer anzeigt.',
  'mobile.auth.error.nameLength': 'Gib einen Namen mit höchstens 80 sichtbaren Zeichen ein.',
  'mobile.auth.error.photoConflict':
    'Dein Profil wurde gleichzeitig woanders geändert. Versuche es erneut.',
  'mobile.auth.error.photoInvalid':
    'Dieses Bild lässt sich nicht verwenden. Wähle ein Bild im Format JPEG, PNG oder WebP.',
  'mobile.auth.error.photoTooLarge': 'Dieses Bild ist zu groß. Wähle ein kleineres.',
  'mobile.auth.error.profileSaveFailed':
    'Dein Profil konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.auth.error.revokePreviousFailed':
    'Das Konto, das hier vorher genutzt wurde, konnte nicht abgemeldet werden. Prüfe deine Internetverbindung und versuche es erneut.',
  'mobile.auth.error.sessionEnded':
    'Du wurdest abgemeldet. Melde dich erneut an, um weiterzumachen.',
  'mobile.auth.error.sessionsLoadFailed':
    'Deine Geräte konnten nicht geladen werden. Versuche es erneut.',
  'mobile.auth.error.signOutUnconfirmed':
    'Es ist nicht sicher, ob du abgemeldet bist. Versuche es erneut.',
  'mobile.auth.error.tooManyChanges':
    'Du hast dein Profil oft hintereinander geändert. Warte einen Moment und versuche es erneut.',
  'mobile.auth.error.useSignOut':
    'Das ist das Smartphone in deiner Hand. Tippe auf „Abmelden“, um es abzumelden.',
  'mobile.auth.error.verifyFailed': 'Dein Konto konnte nicht geprüft werden. Versuche es erneut.',
  'mobile.auth.scanQrCode': 'QR-Code scannen',
  'mobile.auth.signIn.subtitle': 'Wähle, wie du dich anmelden möchtest.',
  'mobile.auth.signIn.emailButton': 'Code per E-Mail bekommen',
  'mobile.auth.signIn.helpTitle': 'Wo finde ich den QR-Code?',
  'mobile.auth.signIn.helpStep1': '1. Öffne Dovik auf deinem Computer.',
  'mobile.auth.signIn.helpStep2': '2. Wähle dort die Option, ein Smartphone zu verbinden.',
  'mobile.auth.signIn.helpStep3': '3. Scanne den Code, der erscheint.',
  'mobile.auth.camera.title': 'Kamera für Dovik erlauben',
  'mobile.auth.camera.pairingReason':
    'Die Kamera liest den QR-Code auf deinem Computer. Es wird nichts aufgezeichnet.',
  'mobile.auth.camera.invitationReason':
    'Die Kamera liest den QR-Code deiner Einladung. Es wird nichts aufgezeichnet.',
  'mobile.auth.camera.blocked':
    'Die Kamera ist für Dovik gesperrt. Erlaube sie in den Einstellungen und komm dann zurück.',
  'mobile.auth.camera.allow': 'Kamera erlauben',
  'mobile.auth.camera.openSettings': 'Einstellungen öffnen',
  'mobile.auth.scanner.scanAgain': 'Erneut scannen',
  'mobile.auth.scanner.connecting': 'Code gefunden. Du wirst angemeldet…',
  'mobile.auth.scanner.connectFailed': 'Verbindung fehlgeschlagen',
  'mobile.auth.scanner.connectFallback':
    'Lass dir auf deinem Computer einen neuen Code anzeigen und scanne erneut.',
  'mobile.auth.scanner.cameraFailed':
    'Die Kamera konnte nicht gestartet werden. Schließe andere Apps, die sie nutzen, und scanne erneut.',
  'mobile.auth.scanner.scanInvitation': 'Richte die Kamera auf den QR-Code deiner Einladung.',
  'mobile.auth.scanner.keepCentered': 'Halte den Code im Rahmen',
  'mobile.auth.scanner.readingInvitation': 'Einladung wird gelesen…',
};
