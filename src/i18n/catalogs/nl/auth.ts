/*
 * Supplies the Dutch wording for signing in on the phone: the e-mail code flow, the errors around
 * accounts, profiles and sessions, the start screen with its QR help, camera permission and the
 * scanner. It is pure data, with no functions and no state; the module exports one object that
 * maps dotted message keys to text. The keys share the prefix mobile.auth., and the next segment
 * separates the screens, with failures grouped under an error segment. Values here are plain
 * strings, some holding a named slot in braces. The type-only import is erased on compilation, so
 * loading the module pulls in nothing at run time.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys and brace names are identifiers, so translate only the text around them: {time}, {email}
 * and {code} must keep their spelling and braces. With {time} as 0:30, resendIn reads "Opnieuw
 * versturen over 0:30". Some texts depend on others: error.deliveryUnconfirmed quotes the label
 * stored under checkDelivery, so rewording that button means changing both, and error.useSignOut
 * quotes a label, “Uitloggen”, that has no entry of its own here. The limit of 80 characters, the
 * image formats and the step numbers 1 to 3 are written into the sentences, so they don't follow a
 * change made elsewhere.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Inloggen per e-mail',
  'mobile.auth.email.description':
    'We sturen je een code om mee in te loggen. Een wachtwoord heb je niet nodig. Met een nieuw adres krijg je een nieuw account.',
  'mobile.auth.email.label': 'Je e-mailadres',
  'mobile.auth.email.placeholder': 'naam@voorbeeld.nl',
  'mobile.auth.email.send': 'Code versturen',
  'mobile.auth.email.sending': 'Code versturen…',
  'mobile.auth.email.checkDelivery': 'Opnieuw controleren',
  'mobile.auth.email.checkAgainIn': 'Opnieuw controleren over {time}',
  'mobile.auth.email.tryAgainIn': 'Opnieuw proberen over {time}',
  'mobile.auth.email.useQrCode': 'Liever een code scannen',
  'mobile.auth.email.codeTitle': 'Kijk in je inbox',
  'mobile.auth.email.codeSent':
    'We hebben een code gestuurd naar {email}. Het kan een minuut duren voor hij er is.',
  'mobile.auth.email.codeLabel': 'Code uit de e-mail',
  'mobile.auth.email.codeResent': 'Er is een nieuwe code onderweg.',
  'mobile.auth.email.developmentCode': 'Ontwikkelcode: {code}',
  'mobile.auth.email.verifying': 'Inloggen…',
  'mobile.auth.email.verified': 'Je bent ingelogd',
  'mobile.auth.email.resend': 'Nieuwe code versturen',
  'mobile.auth.email.resendIn': 'Opnieuw versturen over {time}',
  'mobile.auth.email.resending': 'Nieuwe code versturen…',
  'mobile.auth.email.sendNewCode': 'Nieuwe code versturen',
  'mobile.auth.email.changeEmail': 'Ander adres gebruiken',
  'mobile.auth.email.error.codeExpired': 'Deze code is verlopen. Vraag een nieuwe aan.',
  'mobile.auth.email.error.codeIncorrect':
    'Deze code klopt niet. Kijk in je mail en probeer het opnieuw.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'We weten niet zeker of de code is verstuurd. Tik op “Opnieuw controleren” om door te gaan.',
  'mobile.auth.email.error.invalidEmail': 'Vul een geldig e-mailadres in.',
  'mobile.auth.email.error.sendFailed': 'Kan de code niet versturen. Probeer het opnieuw.',
  'mobile.auth.email.error.tooManyAttempts': 'Te veel verkeerde codes. Vraag een nieuwe aan.',
  'mobile.auth.email.error.verifyFailed': 'Kan de code niet controleren. Probeer het opnieuw.',
  'mobile.auth.email.error.wait':
    'Je hebt net al een code aangevraagd. Wacht even en probeer het opnieuw.',
  'mobile.auth.error.accountServiceUnreachable':
    'Kan Dovik niet bereiken. Controleer je internetverbinding en probeer het opnieuw.',
  'mobile.auth.error.alreadySignedIn':
    'Deze telefoon is al ingelogd. Sluit de app en open hem opnieuw om door te gaan.',
  'mobile.auth.error.codeExpired':
    'Deze code is verlopen of al gebruikt. Laat op je computer een nieuwe zien.',
  'mobile.auth.error.codeOutdated':
    'Deze code komt van een oude versie van Dovik. Werk Dovik op je computer bij en laat een nieuwe code zien.',
  'mobile.auth.error.connectionInProgress': 'Je wordt al ingelogd. Wacht even tot dat klaar is.',
  'mobile.auth.error.desktopSession': 'Log deze computer uit in Dovik op de computer zelf.',
  'mobile.auth.error.desktopUnreachable':
    'Je computer is niet bereikbaar. Verbind deze telefoon met hetzelfde netwerk en probeer het opnieuw.',
  'mobile.auth.error.disconnectFailed': 'Kan dit apparaat niet uitloggen. Probeer het opnieuw.',
  'mobile.auth.error.invalidCode':
    'Hiermee kun je geen telefoon verbinden. Gebruik de code of link die Dovik op je computer laat zien.',
  'mobile.auth.error.nameLength': 'Vul een naam van hooguit 80 zichtbare tekens in.',
  'mobile.auth.error.photoConflict':
    'Je profiel is tegelijk ergens anders gewijzigd. Probeer het opnieuw.',
  'mobile.auth.error.photoInvalid': 'Deze foto is niet te gebruiken. Kies een JPEG, PNG of WebP.',
  'mobile.auth.error.photoTooLarge': 'Deze foto is te groot. Kies een kleinere.',
  'mobile.auth.error.profileSaveFailed': 'Je profiel is niet opgeslagen. Probeer het opnieuw.',
  'mobile.auth.error.revokePreviousFailed':
    'Kan het account dat hier eerder is gebruikt niet uitloggen. Controleer je internetverbinding en probeer het opnieuw.',
  'mobile.auth.error.sessionEnded': 'Je bent uitgelogd. Log opnieuw in om door te gaan.',
  'mobile.auth.error.sessionsLoadFailed':
    'Je apparaten konden niet worden geladen. Probeer het opnieuw.',
  'mobile.auth.error.signOutUnconfirmed':
    'We weten niet zeker of je bent uitgelogd. Probeer het opnieuw.',
  'mobile.auth.error.tooManyChanges':
    'Je hebt je profiel vaak achter elkaar gewijzigd. Wacht even en probeer het opnieuw.',
  'mobile.auth.error.useSignOut': 'Dit is de telefoon in je hand. Log hier uit met “Uitloggen”.',
  'mobile.auth.error.verifyFailed':
    'Je account kon niet worden gecontroleerd. Probeer het opnieuw.',
  'mobile.auth.scanQrCode': 'QR-code scannen',
  'mobile.auth.signIn.subtitle': 'Kies hoe je wilt inloggen.',
  'mobile.auth.signIn.emailButton': 'Code per e-mail krijgen',
  'mobile.auth.signIn.helpTitle': 'Waar vind ik de QR-code?',
  'mobile.auth.signIn.helpStep1': '1. Open Dovik op je computer.',
  'mobile.auth.signIn.helpStep2': '2. Kies de optie om een telefoon te verbinden.',
  'mobile.auth.signIn.helpStep3': '3. Scan de code die verschijnt.',
  'mobile.auth.camera.title': 'Laat Dovik de camera gebruiken',
  'mobile.auth.camera.pairingReason':
    'De camera leest de QR-code op je computer. Er wordt niets opgenomen.',
  'mobile.auth.camera.invitationReason':
    'De camera leest de QR-code van je uitnodiging. Er wordt niets opgenomen.',
  'mobile.auth.camera.blocked':
    'De camera staat uit voor Dovik. Sta hem toe in de instellingen en kom dan terug.',
  'mobile.auth.camera.allow': 'Camera toestaan',
  'mobile.auth.camera.openSettings': 'Instellingen openen',
  'mobile.auth.scanner.scanAgain': 'Opnieuw scannen',
  'mobile.auth.scanner.connecting': 'Code gevonden. Inloggen…',
  'mobile.auth.scanner.connectFailed': 'Kan geen verbinding maken',
  'mobile.auth.scanner.connectFallback':
    'Laat op je computer een nieuwe code zien en scan opnieuw.',
  'mobile.auth.scanner.cameraFailed':
    'Kan de camera niet starten. Sluit andere apps die hem gebruiken en scan opnieuw.',
  'mobile.auth.scanner.scanInvitation': 'Richt de camera op de QR-code van je uitnodiging.',
  'mobile.auth.scanner.keepCentered': 'Houd de code binnen het kader',
  'mobile.auth.scanner.readingInvitation': 'Uitnodiging lezen…',
};
