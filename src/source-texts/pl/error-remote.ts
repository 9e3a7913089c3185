/*
 * Holds the Polish wording for failures between the phone app and a server, from signing in and
 * accepting an invitation to connecting, sending files and reading history. It is plain data: each
 * key maps to one finished text, and no code runs here beyond building the object. Most texts
 * first say what happened and then what the reader can do, such as reconnect, wait, update or ask
 * the server's owner. The type import is erased at build time and serves just to check the
 * object's shape.
 */
import type { Catalog } from '../catalog';

/**
 * Three parties are kept apart in the wording: "serwer" is the machine being reached, "usługa
 * kont" the account service, and "usługa połączeń" the service that helps set up the connection.
 * Keys starting with desktop, host or server speak of the same "serwer", so a new text should
 * follow the wording and not the key. Advice differs where causes look alike:
 * inviteFingerprintMismatch asks for a new invitation, inviteKeyConflict sends the reader to the
 * owner before joining, and pairedIdentityChanged asks to pair again. {seconds} is followed by the
 * unit "s", which reads correctly for 1, 3 or 5 without plural forms.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Zaloguj się na swoje konto, aby zobaczyć serwery.',
  'error.remote.accountSessionEnded': 'Sesja Twojego konta się zakończyła. Zaloguj się ponownie.',
  'error.remote.accountSessionInactive':
    'Na tym telefonie nikt nie jest już zalogowany. Zaloguj się ponownie, aby kontynuować.',
  'error.remote.appInBackground':
    'Gdy aplikacja działa w tle, połączenie jest wstrzymane. Otwórz aplikację, aby kontynuować.',
  'error.remote.attachmentBusy':
    'Inny plik jest jeszcze w drodze. Poczekaj na niego i spróbuj ponownie.',
  'error.remote.attachmentConnectionChanged':
    'Połączenie zmieniło się przed wysłaniem. Spróbuj ponownie.',
  'error.remote.attachmentConnectionClosed':
    'Połączenie zostało przerwane, zanim dotarł cały plik. Spróbuj ponownie.',
  'error.remote.attachmentRejected':
    'Serwer nie przyjął pliku. Spróbuj ponownie albo wybierz inny plik.',
  'error.remote.attachmentTooLarge': 'Ten plik jest zbyt duży, aby go wysłać. Wybierz mniejszy.',
  'error.remote.browserViewChanged':
    'W międzyczasie otwarto inną kartę przeglądarki. Otwórz tę ponownie.',
  'error.remote.browserViewNotConnected':
    'Przeglądarka nie jest jeszcze połączona. Odczekaj chwilę i spróbuj ponownie.',
  'error.remote.channelBackpressure':
    'Połączenie jest teraz zbyt wolne. Spróbuj ponownie w szybszej sieci.',
  'error.remote.channelDeleteUnsupported':
    'Ten serwer nie potrafi jeszcze usuwać kanałów. Zaktualizuj serwer i spróbuj ponownie.',
  'error.remote.channelNotOpen':
    'Połączenie z serwerem nie jest jeszcze gotowe. Spróbuj ponownie za chwilę.',
  'error.remote.channelsUnsupported':
    'Ten serwer nie ma jeszcze kanałów. Zaktualizuj go, aby z nich korzystać.',
  'error.remote.connectionDropped':
    'Druga strona połączenia się zmieniła, więc aplikacja zamknęła je dla bezpieczeństwa. Połącz się ponownie.',
  'error.remote.connectionReplaced': 'To połączenie zostało zastąpione nowszym. Spróbuj ponownie.',
  'error.remote.connectionStepFailed': 'Podczas łączenia coś poszło nie tak.',
  'error.remote.dataBeforeAuth':
    'Serwer wysłał dane, zanim potwierdził swoją tożsamość, więc aplikacja zamknęła połączenie. Połącz się ponownie.',
  'error.remote.dataChannelFailed': 'Część połączenia z serwerem zawiodła. Połącz się ponownie.',
  'error.remote.desktopDidNotConnect':
    'Serwer nie połączył się na czas. Sprawdź, czy działa, i spróbuj ponownie.',
  'error.remote.desktopIdentityNotVerified':
    'Serwer nie mógł potwierdzić swojej tożsamości, więc aplikacja się nie połączyła. Poproś jego właściciela, aby to sprawdził.',
  'error.remote.desktopOffline':
    'Serwer jest offline. Sprawdź, czy jest włączony i ma połączenie z internetem.',
  'error.remote.desktopRequestTimeout': 'Serwer odpowiadał zbyt długo. Spróbuj ponownie.',
  'error.remote.desktopRestoreNeeded':
    'Połączenie zakończyło się, gdy aplikacja działała w tle. Połącz się ponownie.',
  'error.remote.directoryTimeout':
    'Łączenie z Twoim kontem trwało zbyt długo. Sprawdź połączenie z internetem i spróbuj ponownie.',
  'error.remote.directoryUnreachable':
    'Nie można połączyć się z Twoim kontem. Sprawdź połączenie z internetem i spróbuj ponownie.',
  'error.remote.downloadDamaged': 'Plik dotarł uszkodzony. Pobierz go ponownie.',
  'error.remote.downloadIncomplete': 'Brakuje części pliku. Pobierz go ponownie.',
  'error.remote.downloadIncompleteRetry':
    'Pobieranie zatrzymało się przed końcem. Spróbuj ponownie.',
  'error.remote.downloadTimeout':
    'Pobieranie trwało zbyt długo. Spróbuj ponownie w szybszej sieci.',
  'error.remote.downloadTooLarge': 'Ten plik jest zbyt duży, aby go pobrać. Poproś o mniejszy.',
  'error.remote.eventStreamGap':
    'Niektóre nowości z serwera nie dotarły. Połącz się ponownie, aby zobaczyć wszystkie.',
  'error.remote.formUnavailable': 'To pytanie jest zamknięte i nie wymaga już odpowiedzi.',
  'error.remote.historyRefreshFailed':
    'Nie udało się wczytać najnowszych wiadomości. Otwórz kanał ponownie, aby je zobaczyć.',
  'error.remote.hostBusy': 'Serwer jest zajęty innymi połączeniami. Spróbuj ponownie za minutę.',
  'error.remote.hostConnectionOffline':
    'Nie ma otwartego połączenia z serwerem. Poczekaj, aż wróci, i spróbuj ponownie.',
  'error.remote.hostNotRegistered':
    'Ten serwer nie jest skonfigurowany do dostępu zdalnego. Włącz tam dostęp zdalny i spróbuj ponownie.',
  'error.remote.hostOffline': 'Nie można połączyć się z serwerem. Sprawdź, czy działa.',
  'error.remote.hostOtherAccount':
    'Ten serwer należy do innego konta. Zaloguj się na nie, aby z niego korzystać.',
  'error.remote.hostRefused':
    'Serwer odrzucił połączenie (kod {status}). Spróbuj ponownie później.',
  'error.remote.hostSessionActive':
    'Serwer ma jeszcze otwartą inną sesję. Zamknij ją tam i spróbuj ponownie.',
  'error.remote.iceDisconnected':
    'Połączenie z serwerem zostało przerwane. Sprawdź połączenie z internetem.',
  'error.remote.iceFailed':
    'Twoja sieć nie przepuszcza aplikacji do serwera. Spróbuj przez inną sieć Wi-Fi lub dane komórkowe.',
  'error.remote.inviteAlreadyUsed': 'To zaproszenie zostało już wykorzystane. Poproś o nowe.',
  'error.remote.inviteFingerprintMismatch':
    'To zaproszenie nie zgadza się z tożsamością serwera. Poproś o nowe.',
  'error.remote.inviteHostKeyMissing': 'To zaproszenie jest niepełne. Poproś o nowe.',
  'error.remote.inviteKeyConflict':
    'Tożsamość tego serwera zmieniła się od ostatniego użycia. Zanim dołączysz, zapytaj o to jego właściciela.',
  'error.remote.inviteNotFound': 'To zaproszenie nie istnieje lub straciło ważność. Poproś o nowe.',
  'error.remote.inviteOtherService':
    'To zaproszenie dotyczy innej usługi kont. Zaloguj się tam, aby je przyjąć.',
  'error.remote.malformedEvent':
    'Serwer wysłał coś, czego ta aplikacja nie rozumie. Zaktualizuj aplikację, a potem połącz się ponownie.',
  'error.remote.memberLimitReached':
    'Ten serwer jest pełny. Poproś jego właściciela, aby zrobił dla Ciebie miejsce.',
  'error.remote.membershipEnded':
    'Nie należysz już do tego serwera. Poproś jego właściciela o nowe zaproszenie.',
  'error.remote.mobileUpdateRequired':
    'Ta aplikacja i ten serwer nie są ze sobą zgodne. Zaktualizuj jedno i drugie, a potem połącz się ponownie.',
  'error.remote.operationFailed': 'Coś poszło nie tak. Spróbuj ponownie.',
  'error.remote.pairedIdentityChanged':
    'Tożsamość sparowanego serwera się zmieniła. Sparuj ten telefon ponownie.',
  'error.remote.permanentInviteNoEmail':
    'Stałego zaproszenia nie można wysłać e-mailem. Udostępnij zamiast tego jego link.',
  'error.remote.preferencesUnreadable':
    'Nie można odczytać ustawień serwera zapisanych na tym telefonie. Uruchom aplikację ponownie i spróbuj jeszcze raz.',
  'error.remote.relayUnavailable':
    'W tej chwili nie można dotrzeć do serwera. Spróbuj ponownie za kilka minut.',
  'error.remote.remoteNotConfigured':
    'W tej usłudze kont nie skonfigurowano dostępu zdalnego. Zapytaj osobę, która ją prowadzi.',
  'error.remote.requestFailedStatus': 'Żądanie nie powiodło się (kod {status}). Spróbuj ponownie.',
  'error.remote.requestNotSent': 'Nie udało się wysłać żądania. Spróbuj ponownie.',
  'error.remote.selectedServerOffline':
    'Brak połączenia z tym serwerem. Poczekaj, aż wróci, i spróbuj ponownie.',
  'error.remote.selfHostedInviteNoEmail':
    'Ta usługa kont nie wysyła e-maili. Udostępnij zamiast tego link do zaproszenia.',
  'error.remote.serverConnectionReplaced':
    'Aplikacja przeszła na nowsze połączenie z serwerem. Spróbuj ponownie.',
  'error.remote.serverDisconnected': 'Połączenie z serwerem zostało zamknięte. Spróbuj ponownie.',
  'error.remote.serverRequestFailed': 'Serwer nie mógł tego zrobić. Spróbuj ponownie.',
  'error.remote.serviceRequestFailed': 'Usługa kont nie mogła tego zrobić. Spróbuj ponownie.',
  'error.remote.sessionEnded': 'Twoja sesja z tym serwerem się zakończyła. Połącz się ponownie.',
  'error.remote.sessionInvalid':
    'Twoja sesja z tym serwerem jest nieprawidłowa. Połącz się ponownie.',
  'error.remote.sessionNotActive':
    'Twoja sesja z tym serwerem nie jest już aktywna. Połącz się ponownie.',
  'error.remote.signalClosed':
    'Usługa połączeń przerwała łączenie, zanim serwer odpowiedział. Spróbuj ponownie za chwilę.',
  'error.remote.signalInvalidMessage':
    'Usługa połączeń nie rozumie tej aplikacji. Zaktualizuj aplikację i spróbuj ponownie.',
  'error.remote.signalOffline':
    'Usługa połączeń jest teraz niedostępna. Spróbuj ponownie za minutę.',
  'error.remote.signalPermissionDenied':
    'Nie masz dostępu do tego serwera. Poproś jego właściciela o zaproszenie.',
  'error.remote.signalProtocolError':
    'Ta aplikacja i usługa połączeń nie są ze sobą zgodne. Zaktualizuj aplikację i spróbuj ponownie.',
  'error.remote.signalRateLimited': 'Prób połączenia było zbyt wiele. Kolejna za {seconds} s.',
  'error.remote.signalRefused': 'Usługa połączeń odrzuciła połączenie. Spróbuj ponownie później.',
  'error.remote.taskHistoryRefreshFailed':
    'Zadanie zostało zmienione, ale nie udało się wczytać jego wiadomości. Otwórz kanał ponownie, aby je zobaczyć.',
  'error.remote.ticketInvalid':
    'Przepustka do tego połączenia jest nieprawidłowa. Połącz się ponownie.',
  'error.remote.ticketInvalidOrExpired':
    'Przepustka do tego połączenia straciła ważność. Połącz się ponownie.',
  'error.remote.tooManyConnections':
    'Z tego serwera korzysta naraz zbyt wiele urządzeń. Rozłącz jedno z nich i spróbuj ponownie.',
  'error.remote.tooManyDownloads':
    'Trwa zbyt wiele pobierań. Poczekaj, aż któreś się skończy, i spróbuj ponownie.',
  'error.remote.uploadCancelled':
    'Przesyłanie zostało zatrzymane. Wyślij plik ponownie w dogodnej chwili.',
  'error.remote.uploadTimeout':
    'Wysyłanie pliku trwało zbyt długo. Spróbuj ponownie w szybszej sieci.',
  'error.remote.webRtcConnectionFailed':
    'Połączenie z serwerem nie powiodło się. Spróbuj ponownie.',
};
