/*
 * Supplies the Polish text for two areas of a server: its connectors to outside services, and the
 * vault that holds logins, cards, contacts and API keys. Each service has its own key prefix, and
 * texts shared between services, such as status labels and reconnect actions, sit directly under
 * the connectors prefix. Most values are plain strings, some with braced names for values, while
 * messages whose grammar depends on a number are objects with one wording per plural category. The
 * object holds no logic, so choosing a plural form and filling in values happen outside it.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Plural objects use the standard Polish categories: 1 takes one, 3 or 22 takes few, 0, 5 or 12
 * takes many, and a fraction such as 1.5 takes other. So a count of 3 gives "3 czaty" and 5 gives
 * "5 czatów"; dropping a form would leave some counts without correct wording. Texts like "Obszary
 * robocze: {count}" put the number after a colon, which lets one string serve every count.
 * Likewise, a noun before {host} usually carries the case ending, so the name stays unchanged.
 * Keys under countryName end in two-letter ISO country codes, which must not be translated.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Połącz w Dovik na komputerze serwera',
  'mobile.server.connectors.bitwarden.hostSummary':
    'Pozwól agentom używać danych logowania z Bitwarden',
  'mobile.server.connectors.bitwarden.description':
    'Agenci na serwerze {host} mogą logować się w witrynach danymi z Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Wpisz klucz API i hasło główne swojego konta Bitwarden. Serwer {host} zaloguje się wtedy w imieniu swoich agentów.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Adres serwera',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Zmień go tylko wtedy, gdy logujesz się do Bitwarden pod innym adresem. {host} musi móc się z nim połączyć.',
  'mobile.server.connectors.bitwarden.clientId': 'Identyfikator klienta',
  'mobile.server.connectors.bitwarden.clientSecret': 'Tajny klucz klienta',
  'mobile.server.connectors.bitwarden.masterPassword': 'Hasło główne',
  'mobile.server.connectors.bitwarden.keptHint':
    'To hasło przechowuje serwer {host}. Nie jest zapisywane na Twoim telefonie.',
  'mobile.server.connectors.bitwarden.connect': 'Połącz',
  'mobile.server.connectors.bitwarden.connecting': 'Łączenie…',
  'mobile.server.connectors.bitwarden.connectingBody': 'Serwer {host} łączy się z Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Folder',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Folder w Twoim sejfie Bitwarden',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Agenci mogą używać tylko danych logowania z tego folderu.',
  'mobile.server.connectors.bitwarden.disconnect': 'Odłącz Bitwarden',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Odłączyć Bitwarden?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Agenci na serwerze {host} nie będą już mogli używać danych logowania z Bitwarden.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Pozwól agentom odpowiadać na Discordzie',
  'mobile.server.connectors.discord.description':
    'Agenci odpowiadają na wiadomości na Twoich serwerach Discord.',
  'mobile.server.connectors.discord.connected': 'Połączono: {workspace}',
  'mobile.server.connectors.discord.many': 'Serwery Discord: {count}',
  'mobile.server.connectors.discord.attention': {
    one: '{count} serwer Discord wymaga uwagi',
    few: '{count} serwery Discord wymagają uwagi',
    many: '{count} serwerów Discord wymaga uwagi',
    other: '{count} serwera Discord wymaga uwagi',
  },
  'mobile.server.connectors.discord.connect': 'Połącz Discord',
  'mobile.server.connectors.discord.connectFooter':
    'Discord otworzy się w przeglądarce. Wybierz tam serwer Discord, a wrócisz do Dovik.',
  'mobile.server.connectors.discord.add': 'Połącz kolejny serwer Discord',
  'mobile.server.connectors.discord.limit':
    'Limit połączonych serwerów Discord: {count}. Odłącz któryś, aby dodać kolejny.',
  'mobile.server.connectors.discord.note': 'Na każdym serwerze Discord odpowiada osobny agent.',
  'mobile.server.connectors.discord.workspaceTitle': 'Serwer Discord',
  'mobile.server.connectors.discord.workspaceDescription':
    'Agenci odpowiadają na wiadomości na tym serwerze Discord.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord nie pozwala na wszystko, czego potrzebuje Dovik: {scopes}. Połącz ten serwer Discord ponownie.',
  'mobile.server.connectors.discord.retryAt':
    'Discord poprosił o przerwę. Dovik wróci do pracy o {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord nie przyjmuje już tego połączenia. Połącz ponownie.',
  'mobile.server.connectors.discord.helpSecretStorage':
    'Serwer {host} nie może otworzyć miejsca, w którym przechowuje hasła. Uruchom tam Dovik ponownie, a potem połącz jeszcze raz.',
  'mobile.server.connectors.discord.helpRelay':
    'Serwer {host} nie otrzymuje teraz wiadomości z Discorda. Połącz ponownie albo spróbuj później.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Odpowiadający agenci',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Ci agenci czytają wiadomości z Discorda i na nie odpowiadają.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Dopóki nie dodasz agenta, nikt nie odpowiada na wiadomości z Discorda.',
  'mobile.server.connectors.discord.addAgent': 'Dodaj odpowiadającego agenta',
  'mobile.server.connectors.discord.agentPromptTitle': 'Dodać odpowiadającego agenta?',
  'mobile.server.connectors.discord.agentPromptBody':
    'Serwer {workspace} jest połączony, ale nie odpowiada tam jeszcze żaden agent.',
  'mobile.server.connectors.discord.disconnectTitle': 'Odłączyć serwer {workspace}?',
  'mobile.server.connectors.discord.disconnectBody':
    'Agenci z serwera {host} nie będą już odpowiadać na wiadomości na serwerze Discord {workspace}.',
  'mobile.server.connectors.discord.disconnectKept': 'Twoi agenci zostaną na serwerze.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'Agent, który tam odpowiadał, również zostanie usunięty.',
  'mobile.server.connectors.discord.installFailed':
    'Nie udało się połączyć z Discordem. Spróbuj ponownie.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Pozwól agentom pracować z Twoimi repozytoriami',
  'mobile.server.connectors.github.description':
    'Agenci na serwerze {host} mogą pracować z Twoimi repozytoriami GitHub.',
  'mobile.server.connectors.github.unavailable':
    'Ten serwer nie może zalogować się do GitHuba. Zaktualizuj na nim Dovik i spróbuj ponownie.',
  'mobile.server.connectors.github.connect': 'Połącz GitHub',
  'mobile.server.connectors.github.codeTitle': 'Kod logowania',
  'mobile.server.connectors.github.codeFooter': 'Wpisz ten kod na GitHubie.',
  'mobile.server.connectors.github.copyAndOpen': 'Skopiuj kod i otwórz GitHub',
  'mobile.server.connectors.github.accountTitle': 'Konto',
  'mobile.server.connectors.github.connectedAs': 'Połączone konto: {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Repozytoria',
  'mobile.server.connectors.github.repositoriesFooter':
    'Agenci mogą używać tylko repozytoriów, które wybierzesz na GitHubie.',
  'mobile.server.connectors.github.repositoriesLoading': 'Wczytywanie…',
  'mobile.server.connectors.github.repositoriesFailed': 'Nie udało się wczytać repozytoriów',
  'mobile.server.connectors.github.chooseRepositories': 'Wybierz repozytoria na GitHubie',
  'mobile.server.connectors.github.filterLabel': 'Szukaj repozytoriów',
  'mobile.server.connectors.github.moreRepositories': {
    one: 'Jeszcze {count} repozytorium nie jest tu wymienione.',
    few: 'Jeszcze {count} repozytoria nie są tu wymienione.',
    many: 'Jeszcze {count} repozytoriów nie jest tu wymienionych.',
    other: 'Jeszcze {count} repozytorium nie jest tu wymienione.',
  },
  'mobile.server.connectors.github.noRepositories': 'Nie ma jeszcze repozytoriów',
  'mobile.server.connectors.github.noMatch': 'Żadne repozytorium nie pasuje do „{query}”',
  'mobile.server.connectors.github.notConnected': 'Połącz GitHub, aby zobaczyć repozytoria.',
  'mobile.server.connectors.github.private': 'Prywatne',
  'mobile.server.connectors.github.expired': 'Sesja wygasła',
  'mobile.server.connectors.github.expiredBody':
    'GitHub nie przyjmuje już logowania konta {login}. Połącz ponownie, aby kontynuować.',
  'mobile.server.connectors.github.disconnect': 'Odłącz GitHub',
  'mobile.server.connectors.github.disconnectTitle': 'Odłączyć GitHub?',
  'mobile.server.connectors.github.disconnectBody':
    'Agenci na serwerze {host} nie będą już mogli używać repozytoriów konta {login}.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary':
    'Pozwól agentom używać danych logowania z 1Password',
  'mobile.server.connectors.onePassword.description':
    'Agenci na serwerze {host} mogą logować się w witrynach danymi z 1Password.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Wklej token',
  'mobile.server.connectors.onePassword.howItWorks':
    'Utwórz w 1Password konto usługi dla sejfów, z których mogą korzystać agenci, i wklej tu jego token. Token przechowuje serwer {host}.',
  'mobile.server.connectors.onePassword.connect': 'Połącz',
  'mobile.server.connectors.onePassword.connecting': 'Łączenie…',
  'mobile.server.connectors.onePassword.connectingBody': 'Serwer {host} łączy się z 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Sejfy',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Agenci mogą używać tylko danych logowania z tych sejfów.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} login',
    few: '{count} loginy',
    many: '{count} loginów',
    other: '{count} loginu',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Odłącz 1Password',
  'mobile.server.connectors.onePassword.disconnectTitle': 'Odłączyć 1Password?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Agenci na serwerze {host} nie będą już mogli używać danych logowania z 1Password.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Pozwól agentom odpowiadać na Slacku',
  'mobile.server.connectors.slack.description':
    'Agenci odpowiadają na wiadomości w Twoich obszarach roboczych Slack.',
  'mobile.server.connectors.slack.connected': 'Połączono: {workspace}',
  'mobile.server.connectors.slack.many': 'Obszary robocze: {count}',
  'mobile.server.connectors.slack.attention': {
    one: '{count} obszar roboczy wymaga uwagi',
    few: '{count} obszary robocze wymagają uwagi',
    many: '{count} obszarów roboczych wymaga uwagi',
    other: '{count} obszaru roboczego wymaga uwagi',
  },
  'mobile.server.connectors.slack.connect': 'Połącz Slack',
  'mobile.server.connectors.slack.connectFooter':
    'Slack otworzy się w przeglądarce. Wybierz tam obszar roboczy, a wrócisz do Dovik.',
  'mobile.server.connectors.slack.add': 'Połącz kolejny obszar roboczy',
  'mobile.server.connectors.slack.limit':
    'Limit obszarów roboczych na serwer: {count}. Odłącz któryś, aby dodać kolejny.',
  'mobile.server.connectors.slack.note': 'W każdym obszarze roboczym odpowiada osobny agent.',
  'mobile.server.connectors.slack.workspaceTitle': 'Obszar roboczy Slack',
  'mobile.server.connectors.slack.workspaceDescription':
    'Agenci odpowiadają na wiadomości w tym obszarze roboczym.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack nie pozwala na wszystko, czego potrzebuje Dovik: {scopes}. Połącz ten obszar roboczy ponownie.',
  'mobile.server.connectors.slack.retryAt':
    'Slack poprosił o przerwę. Dovik wróci do pracy o {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack nie przyjmuje już tego połączenia. Połącz ponownie.',
  'mobile.server.connectors.slack.helpSecretStorage':
    'Serwer {host} nie może otworzyć miejsca, w którym przechowuje hasła. Uruchom tam Dovik ponownie, a potem połącz jeszcze raz.',
  'mobile.server.connectors.slack.helpRelay':
    'Serwer {host} nie otrzymuje teraz wiadomości ze Slacka. Połącz ponownie albo spróbuj później.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Odpowiadający agenci',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Ci agenci czytają wiadomości ze Slacka i na nie odpowiadają.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Dopóki nie dodasz agenta, nikt nie odpowiada na wiadomości ze Slacka.',
  'mobile.server.connectors.slack.addAgent': 'Dodaj odpowiadającego agenta',
  'mobile.server.connectors.slack.agentPromptTitle': 'Dodać odpowiadającego agenta?',
  'mobile.server.connectors.slack.agentPromptBody':
    'Obszar roboczy {workspace} jest połączony, ale nie odpowiada tam jeszcze żaden agent.',
  'mobile.server.connectors.slack.disconnectTitle': 'Odłączyć obszar roboczy {workspace}?',
  'mobile.server.connectors.slack.disconnectBody':
    'Agenci z serwera {host} nie będą już odpowiadać na wiadomości w obszarze roboczym {workspace}.',
  'mobile.server.connectors.slack.disconnectKept': 'Twoi agenci zostaną na serwerze.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'Agent, który tam odpowiadał, również zostanie usunięty.',
  'mobile.server.connectors.slack.installFailed':
    'Nie udało się połączyć ze Slackiem. Spróbuj ponownie.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Pozwól agentom odpowiadać na Telegramie',
  'mobile.server.connectors.telegram.description':
    'Agent odpowiada na wiadomości w Twoich czatach na Telegramie.',
  'mobile.server.connectors.telegram.connected': {
    one: '{count} czat',
    few: '{count} czaty',
    many: '{count} czatów',
    other: '{count} czatu',
  },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} czat wymaga uwagi',
    few: '{count} czaty wymagają uwagi',
    many: '{count} czatów wymaga uwagi',
    other: '{count} czatu wymaga uwagi',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Podłącz czat',
  'mobile.server.connectors.telegram.linkAnother': 'Podłącz kolejny czat',
  'mobile.server.connectors.telegram.linkFooter':
    'Otworzy się Telegram. Dokończ tam, a czat pojawi się tutaj.',
  'mobile.server.connectors.telegram.limit':
    'Limit podłączonych czatów: {count}. Odłącz któryś, aby dodać kolejny.',
  'mobile.server.connectors.telegram.addToGroup': 'Dodaj do grupy',
  'mobile.server.connectors.telegram.openDirectChat': 'Otwórz czat bezpośredni',
  'mobile.server.connectors.telegram.groupTitle': 'Grupa na Telegramie',
  'mobile.server.connectors.telegram.groupDescription':
    'Agent odpowiada na wiadomości w tej grupie.',
  'mobile.server.connectors.telegram.directTitle': 'Czat bezpośredni',
  'mobile.server.connectors.telegram.directDescription':
    'Agent odpowiada na wiadomości w tym czacie.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram poprosił o przerwę. Dovik wróci do pracy o {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    'Serwer {host} nie otrzymuje teraz wiadomości z Telegrama. Połącz ponownie albo spróbuj później.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik został usunięty z tego czatu. Odłącz czat tutaj albo podłącz go ponownie.',
  'mobile.server.connectors.telegram.helpError': 'Ten czat teraz nie działa. Połącz go ponownie.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Odpowiadający agent',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'We wszystkich czatach na Telegramie odpowiada jeden agent.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Dopóki nie dodasz agenta, nikt nie odpowiada na wiadomości z Telegrama.',
  'mobile.server.connectors.telegram.addAgent': 'Dodaj odpowiadającego agenta',
  'mobile.server.connectors.telegram.disconnectTitle': 'Odłączyć czat {chat}?',
  'mobile.server.connectors.telegram.disconnectBody':
    'Agent nie będzie już odpowiadać na wiadomości w czacie {chat}.',
  'mobile.server.connectors.telegram.disconnectKept': 'Twoi agenci zostaną na serwerze.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'Agent również zostanie usunięty.',
  'mobile.server.connectors.onServer': 'Na serwerze {name}',
  'mobile.server.connectors.notSetUp': 'Nieskonfigurowane',
  'mobile.server.connectors.available': 'Dostępne integracje',
  'mobile.server.connectors.statusConnected': 'Połączono',
  'mobile.server.connectors.statusAttention': 'Uwaga',
  'mobile.server.connectors.statusConnecting': 'Łączenie',
  'mobile.server.connectors.statusPaused': 'Wstrzymano',
  'mobile.server.connectors.statusExpired': 'Sesja wygasła',
  'mobile.server.connectors.statusNotSetUp': 'Nie skonfigurowano',
  'mobile.server.connectors.statusUnknown': 'Stan nieznany',
  'mobile.server.connectors.localOnly': 'Tylko na komputerze',
  'mobile.server.connectors.readFailed': 'Nie udało się wczytać tej integracji',
  'mobile.server.connectors.unavailable':
    'Integracjami zarządzają tylko właściciele i administratorzy tego serwera.',
  'mobile.server.connectors.unsupported':
    'Zaktualizuj Dovik na tym serwerze, aby korzystać z tej integracji.',
  'mobile.server.connectors.actionFailed': '{name} nie może tego zrobić. Spróbuj ponownie.',
  'mobile.server.connectors.openFailed': 'Nie udało się otworzyć tej strony. Spróbuj ponownie.',
  'mobile.server.connectors.notInBrowser':
    'Aby połączyć {name}, użyj aplikacji Dovik na telefonie. W przeglądarce może się to nie udać.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Odpowiadaj na wiadomości',
  'mobile.server.connectors.reconnect': 'Połącz ponownie',
  'mobile.server.connectors.disconnect': 'Odłącz',
  'mobile.server.connectors.noAgent': 'Brak agenta',
  'mobile.server.connectors.broken': 'Agenci nie mogą tu teraz odpowiadać.',
  'mobile.server.connectors.unanswered': 'Tu nie odpowiada jeszcze żaden agent.',
  'mobile.server.connectors.addAgent': 'Dodaj agenta',
  'mobile.server.connectors.later': 'Później',
  'mobile.server.vault.description':
    'Agenci na serwerze {host} mogą korzystać z tego, co tu przechowujesz, na przykład aby się zalogować lub zapłacić.',
  'mobile.server.vault.loadFailed': 'Nie udało się wczytać sejfu',
  'mobile.server.vault.statusUnavailable':
    'Sejf serwera {host} jest niedostępny. Uruchom tam Dovik ponownie i spróbuj jeszcze raz.',
  'mobile.server.vault.statusUnreadable':
    'Serwer {host} nie może odczytać swojego sejfu. Otwórz sejf w Dovik na komputerze serwera.',
  'mobile.server.vault.unavailable':
    'Sejfem zarządzają tylko właściciele i administratorzy tego serwera.',
  'mobile.server.vault.unsupported':
    'Zaktualizuj Dovik na tym serwerze, aby korzystać z jego sejfu.',
  'mobile.server.vault.empty': 'Nic tu jeszcze nie ma',
  'mobile.server.vault.gone': 'Tego nie ma już w sejfie.',
  'mobile.server.vault.addedBy': 'Dodane przez: {name}',
  'mobile.server.vault.logins': 'Dane logowania',
  'mobile.server.vault.addLogin': 'Dodaj dane logowania',
  'mobile.server.vault.newLogin': 'Nowe dane logowania',
  'mobile.server.vault.cards': 'Karty',
  'mobile.server.vault.addCard': 'Dodaj kartę',
  'mobile.server.vault.newCard': 'Nowa karta',
  'mobile.server.vault.cardEnding': 'Karta z końcówką {last4}',
  'mobile.server.vault.cardSummary': 'Końcówka {last4} · Ważna do {date}',
  'mobile.server.vault.contacts': 'Kontakty',
  'mobile.server.vault.addContact': 'Dodaj kontakt',
  'mobile.server.vault.newContact': 'Nowy kontakt',
  'mobile.server.vault.contactUntitled': 'Kontakt bez nazwy',
  'mobile.server.vault.apiKeys': 'Klucze API',
  'mobile.server.vault.addApiKey': 'Dodaj klucz API',
  'mobile.server.vault.newApiKey': 'Nowy klucz API',
  'mobile.server.vault.apiKeysFooter':
    'Agenci na serwerze {host} mogą używać tych kluczy w swoich poleceniach.',
  'mobile.server.vault.import': 'Importuj z pliku CSV',
  'mobile.server.vault.importing': 'Importowanie…',
  'mobile.server.vault.importFooter':
    'Wybierz plik CSV z danymi logowania. Serwer {host} odczyta go i doda, co się da.',
  'mobile.server.vault.importResult': 'Zaimportowano: {imported}. Pominięto: {skipped}.',
  'mobile.server.vault.importReadFailed': 'Nie udało się odczytać tego pliku. Wybierz inny.',
  'mobile.server.vault.importNotUtf8':
    'Niektórych liter w tym pliku nie da się odczytać. Zapisz go jako „CSV UTF-8” i wybierz ponownie.',
  'mobile.server.vault.importTooLarge':
    'Ten plik jest zbyt duży dla serwera {host}. Podziel go na mniejsze.',
  'mobile.server.vault.importFailed': 'Nie udało się zaimportować pliku. Spróbuj ponownie.',
  'mobile.server.vault.importCut':
    'Podczas importu zerwało się połączenie. Zanim spróbujesz ponownie, sprawdź, które dane logowania już są.',
  'mobile.server.vault.website': 'Strona internetowa',
  'mobile.server.vault.websiteHint': 'Agenci używają tych danych logowania tylko na tej stronie.',
  'mobile.server.vault.username': 'Nazwa użytkownika',
  'mobile.server.vault.password': 'Hasło',
  'mobile.server.vault.notes': 'Notatki',
  'mobile.server.vault.label': 'Etykieta',
  'mobile.server.vault.nameOnCard': 'Imię i nazwisko na karcie',
  'mobile.server.vault.cardNumber': 'Numer karty',
  'mobile.server.vault.expMonth': 'Miesiąc',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': 'Rok',
  'mobile.server.vault.expYearPlaceholder': 'RRRR',
  'mobile.server.vault.securityCode': 'Kod CVC',
  'mobile.server.vault.secretSaved': 'Zapisano. Wpisz nowe dane, aby je zastąpić.',
  'mobile.server.vault.secretSavedShort': 'Zapisano',
  'mobile.server.vault.secretHint':
    'Te dane przechowuje serwer {host}. Możesz je zastąpić, ale nie zobaczysz ich ponownie.',
  'mobile.server.vault.billingContact': 'Kontakt do rozliczeń',
  'mobile.server.vault.billingNone': 'Brak',
  'mobile.server.vault.fillSites': 'Strony dla tej karty',
  'mobile.server.vault.fillSitesFooter':
    'Agenci mogą wpisywać dane karty na tych stronach. Stuknij stronę, aby ją usunąć.',
  'mobile.server.vault.removeSite': 'Usuń {site}',
  'mobile.server.vault.fullName': 'Imię i nazwisko',
  'mobile.server.vault.address': 'Adres',
  'mobile.server.vault.address2': 'Adres, wiersz 2',
  'mobile.server.vault.postalCode': 'Kod pocztowy',
  'mobile.server.vault.city': 'Miejscowość',
  'mobile.server.vault.region': 'Województwo lub region',
  'mobile.server.vault.country': 'Kraj',
  'mobile.server.vault.countryNone': 'Brak kraju',
  'mobile.server.vault.countryName.AT': 'Austria',
  'mobile.server.vault.countryName.AU': 'Australia',
  'mobile.server.vault.countryName.BE': 'Belgia',
  'mobile.server.vault.countryName.CA': 'Kanada',
  'mobile.server.vault.countryName.CH': 'Szwajcaria',
  'mobile.server.vault.countryName.DE': 'Niemcy',
  'mobile.server.vault.countryName.DK': 'Dania',
  'mobile.server.vault.countryName.ES': 'Hiszpania',
  'mobile.server.vault.countryName.FR': 'Francja',
  'mobile.server.vault.countryName.GB': 'Wielka Brytania',
  'mobile.server.vault.countryName.IE': 'Irlandia',
  'mobile.server.vault.countryName.IT': 'Włochy',
  'mobile.server.vault.countryName.JP': 'Japonia',
  'mobile.server.vault.countryName.NL': 'Holandia',
  'mobile.server.vault.countryName.PL': 'Polska',
  'mobile.server.vault.countryName.SE': 'Szwecja',
  'mobile.server.vault.countryName.US': 'Stany Zjednoczone',
  'mobile.server.vault.phone': 'Telefon',
  'mobile.server.vault.email': 'E-mail',
  'mobile.server.vault.variableName': 'Nazwa',
  'mobile.server.vault.variableNamePlaceholder': 'MOJ_KLUCZ_API',
  'mobile.server.vault.variableNameHint': 'Użyj wielkich liter, cyfr i „_”. Zacznij od litery.',
  'mobile.server.vault.apiKey': 'Klucz',
  'mobile.server.vault.addConfirm': 'Dodaj',
  'mobile.server.vault.addFailed': 'Nie udało się dodać tego do sejfu. Spróbuj ponownie.',
  'mobile.server.vault.saveFailed': 'Nie udało się zapisać zmian. Spróbuj ponownie.',
  'mobile.server.vault.delete': 'Usuń',
  'mobile.server.vault.deleteTitle': 'Usunąć to z sejfu?',
  'mobile.server.vault.deleteBody':
    'Agenci na serwerze {host} nie będą już mogli z tego korzystać. Tej operacji nie można cofnąć.',
  'mobile.server.vault.deleteConfirm': 'Usuń',
};
