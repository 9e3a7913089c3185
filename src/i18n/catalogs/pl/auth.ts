/*
 * Supplies the Polish text for signing in, as a constant object from dotted keys to strings. The
 * entries cover two routes: receiving a code by e-mail, and scanning a QR code shown on a
 * computer, with camera permission and scanner messages for the second. Errors of the e-mail route
 * sit under their own email.error prefix, while the general error group covers pairing, sessions
 * and profile changes. Nothing is computed here; a few strings carry braced names that mark where
 * a value belongs.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Names in braces are part of the contract with whatever fills them, so {time}, {email} and {code}
 * must stay untranslated and spelled as they are; with {time} as 0:30, resendIn reads "Wyślij
 * ponownie za 0:30". The deliveryUnconfirmed text quotes the label held by checkDelivery, so
 * rewording one means rewording the other. The two codeExpired entries differ on purpose: the
 * e-mail one tells the user to request a new code, the general one to display a new one on the
 * computer. The 80-character name limit and the JPEG, PNG and WebP list are only wording here;
 * nothing in this object enforces them.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Logowanie e-mailem',
  'mobile.auth.email.description':
    'Wyślemy Ci kod do logowania. Hasło nie jest potrzebne, a dla nowego adresu utworzymy konto.',
  'mobile.auth.email.label': 'Twój adres e-mail',
  'mobile.auth.email.placeholder': 'imie@example.com',
  'mobile.auth.email.send': 'Wyślij kod',
  'mobile.auth.email.sending': 'Wysyłanie kodu…',
  'mobile.auth.email.checkDelivery': 'Sprawdź ponownie',
  'mobile.auth.email.checkAgainIn': 'Sprawdź ponownie za {time}',
  'mobile.auth.email.tryAgainIn': 'Spróbuj ponownie za {time}',
  'mobile.auth.email.useQrCode': 'Zeskanuj kod',
  'mobile.auth.email.codeTitle': 'Sprawdź skrzynkę',
  'mobile.auth.email.codeSent': 'Kod wysłaliśmy na adres {email}. Może dotrzeć dopiero po minucie.',
  'mobile.auth.email.codeLabel': 'Kod z e-maila',
  'mobile.auth.email.codeResent': 'Nowy kod jest w drodze.',
  'mobile.auth.email.developmentCode': 'Kod deweloperski: {code}',
  'mobile.auth.email.verifying': 'Logowanie…',
  'mobile.auth.email.verified': 'Zalogowano',
  'mobile.auth.email.resend': 'Wyślij nowy kod',
  'mobile.auth.email.resendIn': 'Wyślij ponownie za {time}',
  'mobile.auth.email.resending': 'Wysyłanie nowego kodu…',
  'mobile.auth.email.sendNewCode': 'Wyślij nowy kod',
  'mobile.auth.email.changeEmail': 'Użyj innego adresu',
  'mobile.auth.email.error.codeExpired': 'Ten kod wygasł. Poproś o nowy.',
  'mobile.auth.email.error.codeIncorrect':
    'Ten kod jest błędny. Sprawdź pocztę i spróbuj ponownie.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'Nie wiemy na pewno, czy kod został wysłany. Stuknij „Sprawdź ponownie”, aby przejść dalej.',
  'mobile.auth.email.error.invalidEmail': 'Wpisz prawidłowy adres e-mail.',
  'mobile.auth.email.error.sendFailed': 'Nie udało się wysłać kodu. Spróbuj ponownie.',
  'mobile.auth.email.error.tooManyAttempts': 'Zbyt wiele błędnych kodów. Poproś o nowy.',
  'mobile.auth.email.error.verifyFailed': 'Nie udało się sprawdzić kodu. Spróbuj ponownie.',
  'mobile.auth.email.error.wait':
    'Kod został wysłany przed chwilą. Odczekaj trochę i spróbuj ponownie.',
  'mobile.auth.error.accountServiceUnreachable':
    'Nie udało się połączyć z Dovik. Sprawdź połączenie z internetem i spróbuj ponownie.',
  'mobile.auth.error.alreadySignedIn':
    'Na tym telefonie ktoś jest już zalogowany. Zamknij aplikację i otwórz ją ponownie, aby kontynuować.',
  'mobile.auth.error.codeExpired':
    'Ten kod wygasł lub został już użyty. Wyświetl na komputerze nowy.',
  'mobile.auth.error.codeOutdated':
    'Ten kod pochodzi ze starej wersji Dovik. Zaktualizuj Dovik na komputerze i wyświetl nowy kod.',
  'mobile.auth.error.connectionInProgress': 'Logowanie już trwa. Poczekaj chwilę, aż się skończy.',
  'mobile.auth.error.desktopSession': 'Ten komputer można wylogować tylko w Dovik na nim samym.',
  'mobile.auth.error.desktopUnreachable':
    'Nie udało się połączyć z Twoim komputerem. Podłącz ten telefon do tej samej sieci i spróbuj ponownie.',
  'mobile.auth.error.disconnectFailed':
    'Nie udało się wylogować tego urządzenia. Spróbuj ponownie.',
  'mobile.auth.error.invalidCode':
    'To nie służy do łączenia telefonu. Użyj kodu lub linku, który Dovik pokazuje na komputerze.',
  'mobile.auth.error.nameLength': 'Wpisz imię, najwyżej 80 widocznych znaków.',
  'mobile.auth.error.photoConflict':
    'Twój profil zmieniono w tym samym czasie gdzie indziej. Spróbuj ponownie.',
  'mobile.auth.error.photoInvalid':
    'Tego zdjęcia nie można użyć. Wybierz obraz JPEG, PNG lub WebP.',
  'mobile.auth.error.photoTooLarge': 'To zdjęcie jest zbyt duże. Wybierz mniejsze.',
  'mobile.auth.error.profileSaveFailed': 'Nie udało się zapisać Twojego profilu. Spróbuj ponownie.',
  'mobile.auth.error.revokePreviousFailed':
    'Nie udało się wylogować poprzednio używanego tu konta. Sprawdź połączenie z internetem i spróbuj ponownie.',
  'mobile.auth.error.sessionEnded': 'Nastąpiło wylogowanie. Zaloguj się ponownie, aby kontynuować.',
  'mobile.auth.error.sessionsLoadFailed':
    'Nie udało się wczytać Twoich urządzeń. Spróbuj ponownie.',
  'mobile.auth.error.signOutUnconfirmed':
    'Nie udało się potwierdzić wylogowania. Spróbuj ponownie.',
  'mobile.auth.error.tooManyChanges':
    'Twój profil zmieniał się wiele razy z rzędu. Poczekaj chwilę i spróbuj ponownie.',
  'mobile.auth.error.useSignOut':
    'To telefon, który trzymasz w ręku. Aby go wylogować, użyj „Wyloguj się”.',
  'mobile.auth.error.verifyFailed': 'Nie udało się sprawdzić Twojego konta. Spróbuj ponownie.',
  'mobile.auth.scanQrCode': 'Zeskanuj kod QR',
  'mobile.auth.signIn.subtitle': 'Wybierz sposób logowania.',
  'mobile.auth.signIn.emailButton': 'Otrzymaj kod e-mailem',
  'mobile.auth.signIn.helpTitle': 'Gdzie jest kod QR?',
  'mobile.auth.signIn.helpStep1': '1. Otwórz Dovik na komputerze.',
  'mobile.auth.signIn.helpStep2': '2. Wybierz opcję połączenia telefonu.',
  'mobile.auth.signIn.helpStep3': '3. Zeskanuj kod, który się pojawi.',
  'mobile.auth.camera.title': 'Pozwól Dovik używać aparatu',
  'mobile.auth.camera.pairingReason':
    'Aparat odczytuje kod QR z Twojego komputera. Nic nie jest nagrywane.',
  'mobile.auth.camera.invitationReason':
    'Aparat odczytuje kod QR Twojego zaproszenia. Nic nie jest nagrywane.',
  'mobile.auth.camera.blocked':
    'Dovik nie ma dostępu do aparatu. Zezwól na niego w ustawieniach, a potem wróć tutaj.',
  'mobile.auth.camera.allow': 'Zezwól na aparat',
  'mobile.auth.camera.openSettings': 'Otwórz ustawienia',
  'mobile.auth.scanner.scanAgain': 'Skanuj ponownie',
  'mobile.auth.scanner.connecting': 'Kod znaleziony. Logowanie…',
  'mobile.auth.scanner.connectFailed': 'Nie udało się połączyć',
  'mobile.auth.scanner.connectFallback': 'Wyświetl na komputerze nowy kod i zeskanuj ponownie.',
  'mobile.auth.scanner.cameraFailed':
    'Nie udało się uruchomić aparatu. Zamknij inne aplikacje, które go używają, i zeskanuj ponownie.',
  'mobile.auth.scanner.scanInvitation': 'Skieruj aparat na kod QR swojego zaproszenia.',
  'mobile.auth.scanner.keepCentered': 'Trzymaj kod wewnątrz ramki',
  'mobile.auth.scanner.readingInvitation': 'Odczytywanie zaproszenia…',
};
