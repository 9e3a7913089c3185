/*
 * Polish error texts for AI providers and the programs that run them. They cover configuring
 * custom providers and discovering their models, downloading, checking and replacing provider
 * programs, starting command-line tools, signing in, and failures during a reply. Most texts pair
 * the cause with the next step, so similar failures get separate keys when the remedy differs:
 * cliTimedOut promises an automatic retry, while cliTimedOutRefresh asks the user to refresh the
 * list. Several keys also come in two forms, depending on whether a provider name is available, as
 * with noModel and noModelNamed.
 */
import type { Catalog } from '../catalog';

/**
 * The minimum versions in the Outdated texts (Codex 0.156.0, Claude Code 2.1.232, Grok 1.0.5) and
 * the 1 GB in tempDiskSpace are plain text; only {version} is filled in, so raising a minimum
 * means editing the sentence too. {name} is a release in releaseNoDownload but a header in
 * headerValueMissing. {detail} follows a line break, which keeps a provider's own wording apart
 * from the Polish advice. Commands in backticks must stay exactly as typed in a terminal. The
 * abbreviation "s" after {seconds} avoids Polish plural forms, so 1, 2 and 30 all read correctly.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik nie mógł dodać swoich narzędzi do Codex. Sprawdź, czy plik config.toml Codex jest prawidłowy i można go zmieniać, a potem uruchom Dovik ponownie.',
  'error.provider.computerUseConfig':
    'Dovik nie mógł dodać sterowania komputerem do Codex. Sprawdź, czy plik config.toml Codex jest prawidłowy i można go zmieniać, a potem uruchom Dovik ponownie. Aby kontynuować bez tej funkcji, wyłącz sterowanie komputerem w ustawieniach agenta.',
  'error.provider.codexUnresponsive':
    'Codex przestał odpowiadać, więc Dovik go zamknął. Spróbuj ponownie.',
  'error.provider.acpUnresponsive':
    'Dovik zamknął program {provider}, bo nie odpowiedział na czas. Spróbuj ponownie.',
  'error.provider.acpMcpNotLoaded':
    'Narzędzia Dovik nie wczytały się w {provider}, więc ten agent nie może ich używać ani kontaktować się z innymi agentami. Być może Twój zespół blokuje tam lokalne serwery MCP. Poproś administratora zespołu o ich odblokowanie i spróbuj ponownie.',
  'error.provider.endpointsReadOnly':
    'Nie można odczytać zapisanych własnych dostawców albo zapisała ich nowsza wersja Dovik. Zaktualizuj Dovik, aby ich zmienić.',
  'error.provider.endpointNoSecureStorage':
    'Ten komputer nie ma bezpiecznego miejsca na klucz API ani nagłówki. Usuń je albo użyj dostawcy, który ich nie wymaga.',
  'error.provider.endpointDuplicate':
    'Własny dostawca z tym identyfikatorem jest już zapisany. Najpierw go usuń albo użyj innego identyfikatora.',
  'error.provider.endpointNotSaved':
    'Ten własny dostawca nie jest już zapisany. Odśwież listę i spróbuj ponownie.',
  'error.provider.endpointKeyForNewAddress':
    'Adres ma nowy host lub port. Wpisz klucz API i nagłówki jeszcze raz, aby zapisane nie trafiły pod nowy adres.',
  'error.provider.endpointSecretUnreadable':
    'Ten komputer nie może odczytać zapisanego klucza API i nagłówków. Wpisz je ponownie.',
  'error.provider.discoveryTimeout':
    'Brak odpowiedzi od {host}. Sprawdź, czy serwer działa, i spróbuj ponownie.',
  'error.provider.discoveryUnreachable':
    'Dovik nie mógł się połączyć z {host}. Sprawdź adres i to, czy serwer działa.',
  'error.provider.discoveryRedirect':
    'Serwer {host} przekierowuje pod inny adres. Wpisz adres docelowy.',
  'error.provider.discoveryRefused':
    'Serwer {host} odrzucił żądanie. Sprawdź klucz API i nagłówki.',
  'error.provider.discoveryHttp':
    'Serwer {host} odpowiedział kodem HTTP {status}. Sprawdź adres i spróbuj ponownie.',
  'error.provider.discoveryTooLarge':
    'Lista modeli z {host} jest zbyt długa. Wpisz modele samodzielnie.',
  'error.provider.discoveryInvalid':
    'Serwer {host} nie przesłał listy modeli w formacie zgodnym z OpenAI. Sprawdź adres.',
  'error.provider.detectionSettingsReadOnly':
    'Nie można odczytać ustawień wykrywania albo zapisała je nowsza wersja Dovik. Zaktualizuj Dovik, aby je zmienić.',
  'error.provider.detectionEntryInvalid':
    'Wpisz adres http:// lub https:// bez hasła albo pełną ścieżkę folderu.',
  'error.provider.detectionEntriesTooMany':
    'Adresów i folderów jest zbyt dużo. Usuń część z nich i zapisz ponownie.',
  'error.provider.credentialFileUnreadable':
    'Nie można odczytać pliku logowania tego dostawcy. Zaloguj się do niego ponownie.',
  'error.provider.credentialFileTooLarge':
    'Plik logowania tego dostawcy jest zbyt duży. Zaloguj się do niego ponownie.',
  'error.provider.archiveSpecialFile':
    'Pobrany pakiet zawiera dowiązanie lub plik specjalny, więc Dovik nie zainstalował pakietu. Pobierz pakiet ponownie.',
  'error.provider.archiveUnsafePath':
    'Pobrany pakiet zawiera plik z niebezpieczną ścieżką, więc Dovik nie zainstalował pakietu. Pobierz pakiet ponownie.',
  'error.provider.runtimeSpecialFile':
    'Zainstalowany program dostawcy zawiera dowiązanie lub plik specjalny. Usuń ten program i pobierz go ponownie.',
  'error.provider.codexArchivePath':
    'Pobrany pakiet Codex zawiera nieoczekiwany plik. Pobierz pakiet ponownie.',
  'error.provider.codexVersionUnexpected':
    'Pobrany pakiet Codex ma nieoczekiwaną wersję. Pobierz go ponownie.',
  'error.provider.claudeArchivePath':
    'Pobrany pakiet Claude zawiera nieoczekiwany plik. Pobierz pakiet ponownie.',
  'error.provider.claudePackageMismatch':
    'Pobrany pakiet Claude nie jest tym, którego oczekiwano. Pobierz go ponownie.',
  'error.provider.claudeChecksum': 'Pobrany pakiet Claude jest uszkodzony. Pobierz go ponownie.',
  'error.provider.claudeLicenseChecksum':
    'Plik licencji w pobranym pakiecie Claude jest uszkodzony. Pobierz pakiet ponownie.',
  'error.provider.opencodeArchivePath':
    'Pobrany pakiet OpenCode zawiera nieoczekiwany plik. Pobierz pakiet ponownie.',
  'error.provider.opencodePackageMismatch':
    'Pobrany pakiet OpenCode nie jest tym, którego oczekiwano. Pobierz go ponownie.',
  'error.provider.opencodeChecksum':
    'Pobrany pakiet OpenCode jest uszkodzony. Pobierz go ponownie.',
  'error.provider.opencodeLicenseChecksum':
    'Plik licencji w pobranym pakiecie OpenCode jest uszkodzony. Pobierz pakiet ponownie.',
  'error.provider.grokChecksum': 'Pobrany pakiet Grok jest uszkodzony. Pobierz go ponownie.',
  'error.provider.grokLicenseChecksum':
    'Plik licencji w pobranym pakiecie Grok jest uszkodzony. Pobierz pakiet ponownie.',
  'error.provider.grokNoticesChecksum':
    'Plik z informacjami prawnymi w pobranym pakiecie Grok jest uszkodzony. Pobierz pakiet ponownie.',
  'error.provider.bunArchivePath':
    'Pobrany pakiet Bun zawiera nieoczekiwany plik. Pobierz pakiet ponownie.',
  'error.provider.bunPackageMismatch':
    'Pobrany pakiet Bun nie jest tym, którego oczekiwano. Pobierz go ponownie.',
  'error.provider.bunChecksum': 'Pobrany pakiet Bun jest uszkodzony. Pobierz go ponownie.',
  'error.provider.bunLicenseChecksum':
    'Plik licencji w pobranym pakiecie Bun jest uszkodzony. Pobierz pakiet ponownie.',
  'error.provider.bunxDamaged':
    'Brakuje programu uruchamiającego pakiety Bun albo jest on uszkodzony. Pobierz Bun ponownie.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik nie mógł sprawdzić, czy są nowe wersje programów dostawców. Sprawdź połączenie z internetem i spróbuj ponownie.',
  'error.provider.runtimesUnsupported':
    'W tym systemie Dovik nie może pobierać programów dostawców.',
  'error.provider.closing': 'Dovik się zamyka. Otwórz go ponownie, aby kontynuować.',
  'error.provider.removeWhileOn':
    'Najpierw wyłącz tego dostawcę, a potem usuń jego pobrany program.',
  'error.provider.removeWhileDownloading': 'Poczekaj na koniec pobierania, a potem usuń.',
  'error.provider.removeIncomplete':
    'Inny program używa plików tego CLI. Zamknij ten program i spróbuj ponownie.',
  'error.provider.removeDownloadsFailed':
    'Nie udało się usunąć tych pobranych CLI: {providers}. Zamknij programy, które ich używają, i spróbuj ponownie.',
  'error.provider.cliOverride':
    'Ścieżka do tego CLI jest ustawiona ręcznie. Usuń ją, a potem zaktualizuj w Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'Aktualizacja programu dostawcy nie została ukończona. Spróbuj ponownie.',
  'error.provider.downloadHttp':
    'Nie udało się pobrać programu dostawcy (HTTP {status}). Spróbuj ponownie później.',
  'error.provider.downloadNoData': 'Pobrany program dostawcy był pusty. Spróbuj ponownie.',
  'error.provider.downloadSize':
    'Pobrany program dostawcy ma nieoczekiwany rozmiar. Pobierz go ponownie.',
  'error.provider.downloadIntegrity':
    'Pobrany program dostawcy nie przeszedł kontroli bezpieczeństwa. Pobierz go ponownie.',
  'error.provider.runtimeReplacing':
    'Inna kopia Dovik instaluje właśnie ten program dostawcy. Poczekaj, aż skończy, i spróbuj ponownie.',
  'error.provider.runtimeFilesInUse':
    'Inny program używa tych plików. Zamknij go, a potem zainstaluj program dostawcy ponownie.',
  'error.provider.metadataHttp':
    'Nie udało się wczytać informacji o programie dostawcy (HTTP {status}). Spróbuj ponownie później.',
  'error.provider.metadataIntegrity':
    'Informacje o programie dostawcy nie przeszły kontroli bezpieczeństwa. Spróbuj ponownie.',
  'error.provider.diskSpace':
    'Na dysku brakuje miejsca na program tego dostawcy. Zwolnij trochę miejsca i spróbuj ponownie.',
  'error.provider.unexpectedVersion':
    'Program dostawcy zgłasza nieoczekiwaną wersję. Pobierz go ponownie.',
  'error.provider.metadataNoData': 'Informacje o programie dostawcy były puste. Spróbuj ponownie.',
  'error.provider.metadataTooLarge':
    'Informacje o programie dostawcy są zbyt obszerne. Spróbuj ponownie później.',
  'error.provider.requestFailed': 'Dovik nie mógł wczytać {url}. {reason}',
  'error.provider.installRecordMismatch':
    'Program dostawcy nie zgadza się z zapisem swojej instalacji. Pobierz go ponownie.',
  'error.provider.runtimeChecksum':
    'Pliki programu tego dostawcy są uszkodzone. Pobierz go ponownie.',
  'error.provider.codexReleaseShape':
    'Dovik nie może odczytać listy wersji Codex. Zaktualizuj Dovik i spróbuj ponownie.',
  'error.provider.codexReleaseNoDownload':
    'To wydanie Codex nie ma dla tego komputera pakietu, który Dovik może sprawdzić.',
  'error.provider.claudeReleaseShape':
    'Dovik nie może odczytać listy wersji Claude. Zaktualizuj Dovik i spróbuj ponownie.',
  'error.provider.grokReleaseVersion':
    'Dovik nie może odczytać wersji tego wydania Grok. Zaktualizuj Dovik i spróbuj ponownie.',
  'error.provider.blockedListShape':
    'Dovik nie może odczytać listy zablokowanych wersji. Zaktualizuj Dovik i spróbuj ponownie.',
  'error.provider.releaseNoDownload':
    'To wydanie {name} nie ma pakietu, który Dovik może sprawdzić.',
  'error.provider.releaseSizeUnknown':
    'Nie wiadomo, jak duży jest pakiet tego wydania. Spróbuj ponownie później.',
  'error.provider.releaseMetadataNotObject':
    'Nie można odczytać informacji o tym wydaniu. Spróbuj ponownie później.',
  'error.provider.releaseCheckHttp':
    'Dovik nie mógł sprawdzić, czy jest nowe wydanie (HTTP {status}). Spróbuj ponownie później.',
  'error.provider.releaseMetadataTooLarge':
    'Informacje o tym wydaniu są zbyt obszerne. Spróbuj ponownie później.',
  'error.provider.idInvalid':
    'Identyfikator dostawcy może zawierać tylko małe litery, cyfry, `-` i `_`.',
  'error.provider.baseUrlInvalid':
    'Podstawowy adres URL nie jest adresem internetowym. Sprawdź go i zapisz ponownie.',
  'error.provider.baseUrlProtocol':
    'Podstawowy adres URL musi się zaczynać od http:// lub https://.',
  'error.provider.baseUrlCredentials':
    'Podstawowy adres URL nie może zawierać nazwy użytkownika ani hasła. Podaj je w nagłówku.',
  'error.provider.modelsRequired': 'Dodaj co najmniej jeden model.',
  'error.provider.modelsTooMany': 'Modeli jest zbyt dużo. Usuń część z nich i zapisz ponownie.',
  'error.provider.modelIdCharacter':
    'Identyfikator jednego z modeli zawiera niedozwolony znak. Sprawdź identyfikatory i zapisz ponownie.',
  'error.provider.modelIdDuplicate': 'Dwa modele mają ten sam identyfikator. Zmień jeden z nich.',
  'error.provider.contextWindowInvalid':
    'Okno kontekstu modelu musi być liczbą całkowitą tokenów od {min} do {max}.',
  'error.provider.headersTooMany': 'Nagłówków jest zbyt dużo. Usuń część z nich i zapisz ponownie.',
  'error.provider.headerNameCharacter':
    'Nazwa jednego z nagłówków zawiera znak, na który HTTP nie pozwala. Sprawdź nazwy i zapisz ponownie.',
  'error.provider.headerNameTooLong':
    'Nazwa jednego z nagłówków jest zbyt długa. Skróć ją i zapisz ponownie.',
  'error.provider.headerNameDuplicate': 'Dwa nagłówki mają tę samą nazwę. Zmień jedną z nich.',
  'error.provider.headerValueInvalid':
    'Brakuje wartości nagłówka albo jest ona zbyt długa. Sprawdź wartości i zapisz ponownie.',
  'error.provider.headerValueMissing': 'Wpisz wartość nagłówka {name}.',
  'error.provider.apiKeyTooLong':
    'Klucz API jest zbyt długi. Sprawdź, czy skopiowany jest tylko klucz.',
  'error.provider.localOnly':
    'Dostawców można zmieniać tylko na komputerze, na którym działają agenci.',
  'error.provider.keyRequired': 'Wpisz klucz tego dostawcy.',
  'error.provider.keyTooLong':
    'Ten klucz dostawcy jest zbyt długi. Sprawdź, czy skopiowany jest tylko klucz.',
  'error.provider.keyInvalidCharacters':
    'Ten klucz dostawcy zawiera spację lub inny znak, którego klucze nie mają. Skopiuj go ponownie.',
  'error.provider.noModel':
    'Wybrany dostawca nie ma modelu, którego można teraz użyć. Wybierz innego dostawcę.',
  'error.provider.noModelNamed':
    '{provider} nie ma modelu, którego można teraz użyć. Wybierz innego dostawcę.',
  'error.provider.acpNoModels':
    'To CLI nie podało żadnych modeli, więc nie ma z czego wybierać. Sprawdź CLI, a potem odśwież listę dostawców.',
  'error.provider.endpointRemoveBusy':
    'Ten własny dostawca jest w użyciu. Poczekaj, aż skończy się bieżąca odpowiedź i kolejka, a potem go usuń.',
  'error.provider.codexOutdated':
    'Codex CLI {version} jest zbyt stary. Zaktualizuj go do wersji 0.156.0 lub nowszej.',
  'error.provider.codexNotStarted': 'Codex CLI jest zainstalowany, ale się nie uruchamia.',
  'error.provider.codexNotStartedHint':
    'Codex CLI jest zainstalowany, ale się nie uruchamia. Wpisz `codex --version` w nowym terminalu, aby sprawdzić dlaczego.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT jest pobrany, ale się nie uruchamia. Pobierz go ponownie w Dovik.',
  'error.provider.codexMissing':
    'ChatGPT nie jest jeszcze pobrany. Pobierz go w Dovik, aby kontynuować.',
  'error.provider.claudeOutdated':
    'Claude Code {version} jest zbyt stary. Zaktualizuj go do wersji 2.1.232 lub nowszej.',
  'error.provider.claudeNotStarted': 'Claude CLI jest zainstalowany, ale się nie uruchamia.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI jest zainstalowany, ale się nie uruchamia. Wpisz `claude --version` w nowym terminalu, aby sprawdzić dlaczego.',
  'error.provider.claudeManagedNotStarted':
    'Claude jest pobrany, ale się nie uruchamia. Pobierz go ponownie w Dovik.',
  'error.provider.claudeMissing':
    'Claude nie jest jeszcze pobrany. Pobierz go w Dovik, aby kontynuować.',
  'error.provider.grokOutdated':
    'Grok CLI {version} jest zbyt stary. Zaktualizuj go do wersji 1.0.5 lub nowszej.',
  'error.provider.grokNotStarted': 'Grok CLI jest zainstalowany, ale się nie uruchamia.',
  'error.provider.grokNotStartedHint':
    'Grok CLI jest zainstalowany, ale się nie uruchamia. Wpisz `grok --version` w nowym terminalu, aby sprawdzić dlaczego.',
  'error.provider.grokMissing':
    'Grok nie jest jeszcze pobrany. Pobierz go w Dovik, aby kontynuować.',
  'error.provider.opencodeNotStarted':
    'OpenCode się nie uruchamia. Wpisz `opencode --version` w terminalu, aby sprawdzić dlaczego.',
  'error.provider.opencodeMissing':
    'OpenCode nie jest jeszcze pobrany. Pobierz go w Dovik, aby kontynuować.',
  'error.provider.codexVersionUnreadable':
    'Nie udało się odczytać wersji Codex CLI. Zaktualizuj Codex CLI i spróbuj ponownie.',
  'error.provider.claudeVersionUnreadable':
    'Nie udało się odczytać wersji Claude CLI. Zaktualizuj Claude CLI i spróbuj ponownie.',
  'error.provider.grokVersionUnreadable':
    'Nie udało się odczytać wersji Grok CLI. Zaktualizuj Grok CLI i spróbuj ponownie.',
  'error.provider.opencodeVersionUnreadable':
    'Nie udało się odczytać wersji OpenCode. Zaktualizuj OpenCode i spróbuj ponownie.',
  'error.provider.bunVersionUnreadable': 'Nie udało się odczytać wersji Bun. Pobierz Bun ponownie.',
  'error.provider.connectBeforeProfile':
    'Najpierw połącz wybranego dostawcę, a potem utwórz profil.',
  'error.provider.cliNotReady':
    'CLI {provider} nie jest gotowe albo nikt nie jest do niego zalogowany. Połącz je w ustawieniach dostawcy.',
  'error.provider.cliTimedOut':
    'Brak odpowiedzi od {provider}. Komputer może być zajęty. Dovik sam spróbuje ponownie.',
  'error.provider.cliTimedOutRefresh':
    'Brak odpowiedzi od {provider}. Komputer może być zajęty. Odśwież listę dostawców, aby spróbować ponownie.',
  'error.provider.acpStartTimedOut':
    'Uruchamianie {provider} trwało dłużej niż {seconds} s. Komputer może być zajęty. Spróbuj ponownie później.',
  'error.provider.acpModelsTimedOut':
    'Modele {provider} nie dotarły w ciągu {seconds} s. Komputer może być zajęty. Spróbuj ponownie później.',
  'error.provider.startStopped':
    'Dovik przestał uruchamiać {provider}, bo kilka prób z rzędu się nie powiodło. Odśwież listę dostawców, aby spróbować ponownie.',
  'error.provider.tempDiskSpace':
    'Aby uruchomić {provider}, komputer potrzebuje co najmniej 1 GB wolnego miejsca na dysku. Zwolnij trochę miejsca, a potem odśwież listę dostawców.',
  'error.provider.noCodeSignIn':
    'Do {provider} nie można się zalogować kodem. Wybierz inny sposób logowania.',
  'error.provider.codeLoginNoLink': 'Dostawca nie podał linku do logowania. Spróbuj ponownie.',
  'error.provider.hostSignInEnded':
    'Logowanie do {provider} nie zostało ukończone. Spróbuj ponownie.',
  'error.provider.codeLoginNotWaiting':
    'Żadne logowanie nie czeka na ten kod. Zacznij logowanie od nowa.',
  'error.provider.codeLoginBadCode': 'Wklej kod widoczny na stronie logowania.',
  'error.provider.codeLoginRefused': 'Dostawca nie przyjął kodu. Zacznij logowanie od nowa.',
  'error.provider.codeLoginUnsupported':
    'Ten serwer nie przyjmuje wklejonych kodów. Zaloguj się na komputerze, na którym działa serwer, w jego przeglądarce.',
  'error.provider.cliBusyRetry':
    'CLI {provider} właśnie pracuje. Poczekaj, aż skończy, i spróbuj ponownie.',
  'error.provider.cliSigningIn':
    'CLI {provider} właśnie się loguje. Dokończ lub anuluj logowanie, a potem odśwież.',
  'error.provider.cliBusyUpdate':
    'CLI {provider} właśnie pracuje. Poczekaj, aż skończy, a potem zaktualizuj.',
  'error.provider.cliSelectFailed':
    'Dovik nie mógł się przełączyć na zainstalowane CLI. Pobierz je ponownie.',
  'error.provider.noAuthenticatedAccount':
    'Po zalogowaniu do {provider} nie pojawiło się żadne konto. Zaloguj się ponownie.',
  'error.provider.signInExpired':
    'Logowanie do {provider} wygasło. Zaloguj się ponownie, aby kontynuować.',
  'error.provider.cliActivateFailed':
    'Dovik nie mógł włączyć zainstalowanego CLI. Pobierz je ponownie.',
  'error.provider.cliBusyReconnect':
    'CLI {provider} właśnie pracuje. Poczekaj, aż skończy, a potem połącz ponownie.',
  'error.provider.cliBusySignOut':
    'CLI {provider} właśnie pracuje. Poczekaj, aż skończy, a potem odłącz.',
  'error.provider.opencodeCredentialsRejected':
    'Dostawca modelu nie przyjął klucza API. Popraw klucz OpenCode w ustawieniach albo uruchom `opencode auth login`, aby ustawić klucz dostawcy. Potem spróbuj ponownie lub wybierz inny model.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode nie jest zalogowany do {provider}. Wybierz model oznaczony jako Free, wklej klucz OpenCode Go w ustawieniach OpenCode albo uruchom `opencode auth login` w terminalu. Potem spróbuj ponownie.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode nie jest zalogowany do dostawcy tego modelu. Wybierz model oznaczony jako Free, wklej klucz OpenCode Go w ustawieniach OpenCode albo uruchom `opencode auth login` w terminalu. Potem spróbuj ponownie.',
  'error.provider.customEndpointKeyRefused':
    'Własny dostawca {provider} nie przyjął klucza API lub nagłówków. Wpisz je ponownie w sekcji Ustawienia serwera → Dostawcy AI i spróbuj jeszcze raz.',
  'error.provider.customEndpointKeyMissing':
    'Własny dostawca {provider} wymaga klucza API. Dodaj go w sekcji Ustawienia serwera → Dostawcy AI i spróbuj ponownie.',
  'error.provider.opencodeKeyExpired':
    'Klucz API OpenCode wygasł. Utwórz nowy w OpenCode Console, wklej go w ustawieniach OpenCode i spróbuj ponownie.',
  'error.provider.opencodeServiceFailure':
    'OpenCode nie mógł dokończyć tej odpowiedzi, bo zawiodła usługa na jego komputerze. Spróbuj ponownie. Jeśli to się powtórzy, połącz OpenCode od nowa w ustawieniach.',
  'error.provider.opencodeRateLimited':
    'Dostawca modelu otrzymuje zbyt wiele żądań. Odczekaj kilka minut albo wybierz inny model, a potem spróbuj ponownie.\n{detail}',
  'error.provider.opencodeBilling':
    'Dostawca modelu odrzucił żądanie z powodu rozliczeń konta. Czekanie nie pomoże: dodaj tam metodę płatności lub doładuj konto albo wybierz inny model.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'Dostawca modelu OpenCode nie mógł przyjąć przesłanego pliku. Wybierz inny model, aby kontynuować. Zanim utworzysz automatyzacje od nowa, sprawdź te już zapisane.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Ten model nie może odczytać pliku lub obrazu w tym czacie. Wybierz model, który czyta pliki, i wyślij wiadomość ponownie.',
};
