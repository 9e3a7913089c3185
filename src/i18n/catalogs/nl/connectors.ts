/*
 * Provides the Dutch texts for two areas of a server's screens: the connectors that link it to
 * outside services, and the vault where logins, cards, contacts and API keys are kept. Both are
 * entries in one exported constant, told apart by the prefixes mobile.server.connectors. and
 * mobile.server.vault. Connector keys that carry a service segment belong to that service, while
 * those directly under the prefix, such as the status and reconnect labels, are worded without
 * naming one. Most values are plain strings; a few that depend on a number are objects with a one
 * and an other form. Nothing is computed or filled in here.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Number-dependent entries store whole sentences because the Dutch verb changes along with the
 * noun: for discord.attention, 1 gives "1 Discord-server vraagt aandacht" and 3 gives "3
 * Discord-servers vragen aandacht". Both forms must keep {count}. The many and limit entries are
 * single strings in the plural, so they read properly only for counts other than 1. Equal suffixes
 * don't imply equal slots: connected takes {workspace} for Discord and Slack but is a {count} pair
 * for Telegram, whose disconnect texts use {chat}. Suffixes after countryName. are two-letter
 * country codes, part of the key and not translatable; only the name beside them is.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Verbind het in Dovik op de computer van de server',
  'mobile.server.connectors.bitwarden.hostSummary': 'Laat agents logins uit Bitwarden gebruiken',
  'mobile.server.connectors.bitwarden.description':
    'Agents op {host} kunnen op sites inloggen met logins uit Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Vul de API-sleutel en het hoofdwachtwoord van je Bitwarden-account in. {host} logt dan in voor de agents daar.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Serveradres',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Wijzig dit alleen als je op een ander adres inlogt bij Bitwarden. {host} moet het kunnen bereiken.',
  'mobile.server.connectors.bitwarden.clientId': 'Client-ID',
  'mobile.server.connectors.bitwarden.clientSecret': 'Client secret',
  'mobile.server.connectors.bitwarden.masterPassword': 'Hoofdwachtwoord',
  'mobile.server.connectors.bitwarden.keptHint':
    '{host} bewaart dit wachtwoord. Het wordt niet op je telefoon opgeslagen.',
  'mobile.server.connectors.bitwarden.connect': 'Verbinden',
  'mobile.server.connectors.bitwarden.connecting': 'Verbinden…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} maakt verbinding met Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Map',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Map in je Bitwarden-kluis',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Agents kunnen alleen de logins in deze map gebruiken.',
  'mobile.server.connectors.bitwarden.disconnect': 'Verbinding met Bitwarden verbreken',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Verbinding met Bitwarden verbreken?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Agents op {host} kunnen dan geen logins uit Bitwarden meer gebruiken.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Laat agents antwoorden in Discord',
  'mobile.server.connectors.discord.description':
    'Agents beantwoorden berichten in je Discord-servers.',
  'mobile.server.connectors.discord.connected': 'Verbonden met {workspace}',
  'mobile.server.connectors.discord.many': '{count} Discord-servers',
  'mobile.server.connectors.discord.attention': {
    one: '{count} Discord-server vraagt aandacht',
    other: '{count} Discord-servers vragen aandacht',
  },
  'mobile.server.connectors.discord.connect': 'Discord verbinden',
  'mobile.server.connectors.discord.connectFooter':
    'Discord opent in je browser. Kies daar een Discord-server, dan kom je terug in Dovik.',
  'mobile.server.connectors.discord.add': 'Nog een Discord-server verbinden',
  'mobile.server.connectors.discord.limit':
    'Je kunt maximaal {count} Discord-servers verbinden. Verbreek een verbinding om een andere toe te voegen.',
  'mobile.server.connectors.discord.note': 'Op elke Discord-server antwoordt een eigen agent.',
  'mobile.server.connectors.discord.workspaceTitle': 'Discord-server',
  'mobile.server.connectors.discord.workspaceDescription':
    'Agents beantwoorden berichten op deze Discord-server.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord staat niet alles toe wat Dovik nodig heeft: {scopes}. Verbind deze Discord-server opnieuw.',
  'mobile.server.connectors.discord.retryAt':
    'Discord vroeg Dovik te wachten. Om {time} gaat het verder.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord accepteert deze verbinding niet meer. Verbind opnieuw.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} kan niet bij de plek waar de wachtwoorden staan. Start Dovik daar opnieuw en verbind dan opnieuw.',
  'mobile.server.connectors.discord.helpRelay':
    '{host} krijgt nu geen berichten van Discord. Verbind opnieuw, of probeer het later nog eens.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Wie antwoordt',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Deze agents lezen de berichten uit Discord en beantwoorden ze.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Niemand beantwoordt berichten uit Discord tot je een agent toevoegt.',
  'mobile.server.connectors.discord.addAgent': 'Agent toevoegen',
  'mobile.server.connectors.discord.agentPromptTitle': 'Agent toevoegen?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace} is verbonden, maar er antwoordt nog geen agent.',
  'mobile.server.connectors.discord.disconnectTitle': 'Verbinding met {workspace} verbreken?',
  'mobile.server.connectors.discord.disconnectBody':
    'Agents op {host} beantwoorden dan geen berichten in {workspace} meer.',
  'mobile.server.connectors.discord.disconnectKept': 'Je agents blijven op de server.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'De agent die daar antwoordde, wordt ook verwijderd.',
  'mobile.server.connectors.discord.installFailed':
    'Kan Discord niet verbinden. Probeer het opnieuw.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Laat agents met je repository’s werken',
  'mobile.server.connectors.github.description':
    'Agents op {host} kunnen met je GitHub-repository’s werken.',
  'mobile.server.connectors.github.unavailable':
    'Deze server kan niet inloggen bij GitHub. Werk Dovik daar bij en probeer het opnieuw.',
  'mobile.server.connectors.github.connect': 'GitHub verbinden',
  'mobile.server.connectors.github.codeTitle': 'Inlogcode',
  'mobile.server.connectors.github.codeFooter': 'Vul deze code in op GitHub.',
  'mobile.server.connectors.github.copyAndOpen': 'Code kopiëren en GitHub openen',
  'mobile.server.connectors.github.accountTitle': 'Account',
  'mobile.server.connectors.github.connectedAs': 'Verbonden als {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Repository’s',
  'mobile.server.connectors.github.repositoriesFooter':
    'Agents kunnen alleen de repository’s gebruiken die je op GitHub kiest.',
  'mobile.server.connectors.github.repositoriesLoading': 'Laden…',
  'mobile.server.connectors.github.repositoriesFailed': 'Kan de repository’s niet laden',
  'mobile.server.connectors.github.chooseRepositories': 'Repository’s kiezen op GitHub',
  'mobile.server.connectors.github.filterLabel': 'Repository’s zoeken',
  'mobile.server.connectors.github.moreRepositories': {
    one: 'Nog {count} repository staat hier niet bij.',
    other: 'Nog {count} repository’s staan hier niet bij.',
  },
  'mobile.server.connectors.github.noRepositories': 'Nog geen repository’s',
  'mobile.server.connectors.github.noMatch': 'Geen repository gevonden voor “{query}”',
  'mobile.server.connectors.github.notConnected': 'Verbind GitHub om de repository’s te zien.',
  'mobile.server.connectors.github.private': 'Privé',
  'mobile.server.connectors.github.expired': 'Login verlopen',
  'mobile.server.connectors.github.expiredBody':
    'GitHub accepteert de login van {login} niet meer. Verbind opnieuw om door te gaan.',
  'mobile.server.connectors.github.disconnect': 'Verbinding met GitHub verbreken',
  'mobile.server.connectors.github.disconnectTitle': 'Verbinding met GitHub verbreken?',
  'mobile.server.connectors.github.disconnectBody':
    'Agents op {host} kunnen de repository’s van {login} dan niet meer gebruiken.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary': 'Laat agents logins uit 1Password gebruiken',
  'mobile.server.connectors.onePassword.description':
    'Agents op {host} kunnen op sites inloggen met logins uit 1Password.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Plak het token',
  'mobile.server.connectors.onePassword.howItWorks':
    'Maak in 1Password een serviceaccount aan voor de kluizen die agents mogen gebruiken en plak hier het token ervan. {host} bewaart het.',
  'mobile.server.connectors.onePassword.connect': 'Verbinden',
  'mobile.server.connectors.onePassword.connecting': 'Verbinden…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} maakt verbinding met 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Kluizen',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Agents kunnen alleen logins uit deze kluizen gebruiken.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} login',
    other: '{count} logins',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Verbinding met 1Password verbreken',
  'mobile.server.connectors.onePassword.disconnectTitle': 'Verbinding met 1Password verbreken?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Agents op {host} kunnen dan geen logins uit 1Password meer gebruiken.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Laat agents antwoorden in Slack',
  'mobile.server.connectors.slack.description':
    'Agents beantwoorden berichten in je Slack-werkruimten.',
  'mobile.server.connectors.slack.connected': 'Verbonden met {workspace}',
  'mobile.server.connectors.slack.many': '{count} werkruimten',
  'mobile.server.connectors.slack.attention': {
    one: '{count} werkruimte vraagt aandacht',
    other: '{count} werkruimten vragen aandacht',
  },
  'mobile.server.connectors.slack.connect': 'Slack verbinden',
  'mobile.server.connectors.slack.connectFooter':
    'Slack opent in je browser. Kies daar een werkruimte, dan kom je terug in Dovik.',
  'mobile.server.connectors.slack.add': 'Nog een werkruimte verbinden',
  'mobile.server.connectors.slack.limit':
    'Een server kan maximaal {count} werkruimten hebben. Verbreek een verbinding om een andere toe te voegen.',
  'mobile.server.connectors.slack.note': 'In elke werkruimte antwoordt een eigen agent.',
  'mobile.server.connectors.slack.workspaceTitle': 'Slack-werkruimte',
  'mobile.server.connectors.slack.workspaceDescription':
    'Agents beantwoorden berichten in deze werkruimte.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack staat niet alles toe wat Dovik nodig heeft: {scopes}. Verbind deze werkruimte opnieuw.',
  'mobile.server.connectors.slack.retryAt':
    'Slack vroeg Dovik te wachten. Om {time} gaat het verder.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack accepteert deze verbinding niet meer. Verbind opnieuw.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} kan niet bij de plek waar de wachtwoorden staan. Start Dovik daar opnieuw en verbind dan opnieuw.',
  'mobile.server.connectors.slack.helpRelay':
    '{host} krijgt nu geen berichten van Slack. Verbind opnieuw, of probeer het later nog eens.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Wie antwoordt',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Deze agents lezen de berichten uit Slack en beantwoorden ze.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Niemand beantwoordt berichten uit Slack tot je een agent toevoegt.',
  'mobile.server.connectors.slack.addAgent': 'Agent toevoegen',
  'mobile.server.connectors.slack.agentPromptTitle': 'Agent toevoegen?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace} is verbonden, maar er antwoordt nog geen agent.',
  'mobile.server.connectors.slack.disconnectTitle': 'Verbinding met {workspace} verbreken?',
  'mobile.server.connectors.slack.disconnectBody':
    'Agents op {host} beantwoorden dan geen berichten in {workspace} meer.',
  'mobile.server.connectors.slack.disconnectKept': 'Je agents blijven op de server.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'De agent die daar antwoordde, wordt ook verwijderd.',
  'mobile.server.connectors.slack.installFailed': 'Kan Slack niet verbinden. Probeer het opnieuw.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Laat agents antwoorden in Telegram',
  'mobile.server.connectors.telegram.description':
    'Een agent beantwoordt berichten in je Telegram-chats.',
  'mobile.server.connectors.telegram.connected': { one: '{count} chat', other: '{count} chats' },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} chat vraagt aandacht',
    other: '{count} chats vragen aandacht',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Chat koppelen',
  'mobile.server.connectors.telegram.linkAnother': 'Nog een chat koppelen',
  'mobile.server.connectors.telegram.linkFooter':
    'Telegram gaat open. Rond het daar af, dan verschijnt de chat hier.',
  'mobile.server.connectors.telegram.limit':
    'Je kunt maximaal {count} chats koppelen. Verbreek een verbinding om een andere toe te voegen.',
  'mobile.server.connectors.telegram.addToGroup': 'Aan een groep toevoegen',
  'mobile.server.connectors.telegram.openDirectChat': 'Directe chat openen',
  'mobile.server.connectors.telegram.groupTitle': 'Telegram-groep',
  'mobile.server.connectors.telegram.groupDescription':
    'De agent beantwoordt berichten in deze groep.',
  'mobile.server.connectors.telegram.directTitle': 'Directe chat',
  'mobile.server.connectors.telegram.directDescription':
    'De agent beantwoordt berichten in deze chat.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram vroeg Dovik te wachten. Om {time} gaat het verder.',
  'mobile.server.connectors.telegram.helpRelay':
    '{host} krijgt nu geen berichten van Telegram. Verbind opnieuw, of probeer het later nog eens.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik is uit deze chat verwijderd. Verbreek hier de verbinding, of koppel de chat opnieuw.',
  'mobile.server.connectors.telegram.helpError': 'Deze chat werkt nu niet. Verbind opnieuw.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Wie antwoordt',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Eén agent antwoordt in alle Telegram-chats.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Niemand beantwoordt berichten uit Telegram tot je een agent toevoegt.',
  'mobile.server.connectors.telegram.addAgent': 'Agent toevoegen',
  'mobile.server.connectors.telegram.disconnectTitle': 'Verbinding met {chat} verbreken?',
  'mobile.server.connectors.telegram.disconnectBody':
    'De agent beantwoordt dan geen berichten in {chat} meer.',
  'mobile.server.connectors.telegram.disconnectKept': 'Je agents blijven op de server.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'De agent wordt ook verwijderd.',
  'mobile.server.connectors.onServer': 'Op {name}',
  'mobile.server.connectors.notSetUp': 'Niet ingesteld',
  'mobile.server.connectors.available': 'Beschikbare connectors',
  'mobile.server.connectors.statusConnected': 'Verbonden',
  'mobile.server.connectors.statusAttention': 'Wacht op jou',
  'mobile.server.connectors.statusConnecting': 'Verbinden…',
  'mobile.server.connectors.statusPaused': 'Gepauzeerd',
  'mobile.server.connectors.statusExpired': 'Verlopen',
  'mobile.server.connectors.statusNotSetUp': 'Niet ingesteld',
  'mobile.server.connectors.statusUnknown': 'Onbekend',
  'mobile.server.connectors.localOnly': 'Op computer',
  'mobile.server.connectors.readFailed': 'Kan deze connector niet laden',
  'mobile.server.connectors.unavailable':
    'Alleen eigenaars en beheerders van deze server kunnen de connectors beheren.',
  'mobile.server.connectors.unsupported':
    'Werk Dovik op deze server bij om deze connector te gebruiken.',
  'mobile.server.connectors.actionFailed': '{name} kon dit niet doen. Probeer het opnieuw.',
  'mobile.server.connectors.openFailed': 'Kan deze pagina niet openen. Probeer het opnieuw.',
  'mobile.server.connectors.notInBrowser':
    'Verbind {name} in de Dovik-app op je telefoon. In een browser lukt het misschien niet.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Berichten beantwoorden',
  'mobile.server.connectors.reconnect': 'Opnieuw verbinden',
  'mobile.server.connectors.disconnect': 'Verbinding verbreken',
  'mobile.server.connectors.noAgent': 'Geen agent',
  'mobile.server.connectors.broken': 'Agents kunnen hier op dit moment niet antwoorden.',
  'mobile.server.connectors.unanswered': 'Hier antwoordt nog geen agent.',
  'mobile.server.connectors.addAgent': 'Agent toevoegen',
  'mobile.server.connectors.later': 'Later',
  'mobile.server.vault.description':
    'Agents op {host} kunnen gebruiken wat je hier bewaart, bijvoorbeeld om in te loggen of te betalen.',
  'mobile.server.vault.loadFailed': 'Kan de kluis niet laden',
  'mobile.server.vault.statusUnavailable':
    'De kluis van {host} is niet beschikbaar. Start Dovik daar opnieuw en probeer het nog eens.',
  'mobile.server.vault.statusUnreadable':
    '{host} kan de kluis niet lezen. Open hem in Dovik op de computer van de server.',
  'mobile.server.vault.unavailable':
    'Alleen eigenaars en beheerders van deze server kunnen de kluis beheren.',
  'mobile.server.vault.unsupported': 'Werk Dovik op deze server bij om de kluis te gebruiken.',
  'mobile.server.vault.empty': 'Hier is nog niets',
  'mobile.server.vault.gone': 'Dit staat niet meer in de kluis.',
  'mobile.server.vault.addedBy': 'Toegevoegd door {name}',
  'mobile.server.vault.logins': 'Logins',
  'mobile.server.vault.addLogin': 'Login toevoegen',
  'mobile.server.vault.newLogin': 'Nieuwe login',
  'mobile.server.vault.cards': 'Kaarten',
  'mobile.server.vault.addCard': 'Kaart toevoegen',
  'mobile.server.vault.newCard': 'Nieuwe kaart',
  'mobile.server.vault.cardEnding': 'Kaart eindigend op {last4}',
  'mobile.server.vault.cardSummary': 'Eindigt op {last4} · Geldig tot {date}',
  'mobile.server.vault.contacts': 'Contacten',
  'mobile.server.vault.addContact': 'Contact toevoegen',
  'mobile.server.vault.newContact': 'Nieuw contact',
  'mobile.server.vault.contactUntitled': 'Contact zonder naam',
  'mobile.server.vault.apiKeys': 'API-sleutels',
  'mobile.server.vault.addApiKey': 'API-sleutel toevoegen',
  'mobile.server.vault.newApiKey': 'Nieuwe API-sleutel',
  'mobile.server.vault.apiKeysFooter':
    'Agents op {host} kunnen deze sleutels in hun opdrachten gebruiken.',
  'mobile.server.vault.import': 'Importeren uit een CSV-bestand',
  'mobile.server.vault.importing': 'Importeren…',
  'mobile.server.vault.importFooter':
    'Kies een CSV-bestand met je logins. {host} leest het en voegt toe wat lukt.',
  'mobile.server.vault.importResult': 'Geïmporteerd: {imported}. Overgeslagen: {skipped}.',
  'mobile.server.vault.importReadFailed': 'Kan dit bestand niet lezen. Kies een ander.',
  'mobile.server.vault.importNotUtf8':
    'Sommige letters in dit bestand zijn niet leesbaar. Sla het op als “CSV UTF-8” en kies het opnieuw.',
  'mobile.server.vault.importTooLarge':
    'Dit bestand is te groot voor {host}. Splits het in kleinere bestanden.',
  'mobile.server.vault.importFailed': 'Kan het bestand niet importeren. Probeer het opnieuw.',
  'mobile.server.vault.importCut':
    'De verbinding viel weg tijdens het importeren. Kijk na welke logins er al zijn voordat je het opnieuw probeert.',
  'mobile.server.vault.website': 'Website',
  'mobile.server.vault.websiteHint': 'Agents gebruiken de login alleen op deze site.',
  'mobile.server.vault.username': 'Gebruikersnaam',
  'mobile.server.vault.password': 'Wachtwoord',
  'mobile.server.vault.notes': 'Notities',
  'mobile.server.vault.label': 'Label',
  'mobile.server.vault.nameOnCard': 'Naam op de kaart',
  'mobile.server.vault.cardNumber': 'Kaartnummer',
  'mobile.server.vault.expMonth': 'Maand',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': 'Jaar',
  'mobile.server.vault.expYearPlaceholder': 'JJJJ',
  'mobile.server.vault.securityCode': 'CVC-code',
  'mobile.server.vault.secretSaved': 'Opgeslagen. Typ om te vervangen.',
  'mobile.server.vault.secretSavedShort': 'Bewaard',
  'mobile.server.vault.secretHint':
    '{host} bewaart dit geheim. Je kunt het vervangen, maar niet meer bekijken.',
  'mobile.server.vault.billingContact': 'Factuurcontact',
  'mobile.server.vault.billingNone': 'Geen',
  'mobile.server.vault.fillSites': 'Sites voor deze kaart',
  'mobile.server.vault.fillSitesFooter':
    'Agents mogen de kaart op deze sites invullen. Tik op een site om hem te verwijderen.',
  'mobile.server.vault.removeSite': '{site} verwijderen',
  'mobile.server.vault.fullName': 'Volledige naam',
  'mobile.server.vault.address': 'Adres',
  'mobile.server.vault.address2': 'Adres, regel 2',
  'mobile.server.vault.postalCode': 'Postcode',
  'mobile.server.vault.city': 'Plaats',
  'mobile.server.vault.region': 'Provincie of regio',
  'mobile.server.vault.country': 'Land',
  'mobile.server.vault.countryNone': 'Geen land',
  'mobile.server.vault.countryName.AT': 'Oostenrijk',
  'mobile.server.vault.countryName.AU': 'Australië',
  'mobile.server.vault.countryName.BE': 'België',
  'mobile.server.vault.countryName.CA': 'Canada',
  'mobile.server.vault.countryName.CH': 'Zwitserland',
  'mobile.server.vault.countryName.DE': 'Duitsland',
  'mobile.server.vault.countryName.DK': 'Denemarken',
  'mobile.server.vault.countryName.ES': 'Spanje',
  'mobile.server.vault.countryName.FR': 'Frankrijk',
  'mobile.server.vault.countryName.GB': 'Verenigd Koninkrijk',
  'mobile.server.vault.countryName.IE': 'Ierland',
  'mobile.server.vault.countryName.IT': 'Italië',
  'mobile.server.vault.countryName.JP': 'Japan',
  'mobile.server.vault.countryName.NL': 'Nederland',
  'mobile.server.vault.countryName.PL': 'Polen',
  'mobile.server.vault.countryName.SE': 'Zweden',
  'mobile.server.vault.countryName.US': 'Verenigde Staten',
  'mobile.server.vault.phone': 'Telefoon',
  'mobile.server.vault.email': 'E-mail',
  'mobile.server.vault.variableName': 'Naam',
  'mobile.server.vault.variableNamePlaceholder': 'MIJN_API_KEY',
  'mobile.server.vault.variableNameHint':
    'Gebruik hoofdletters, cijfers en “_”. Begin met een letter.',
  'mobile.server.vault.apiKey': 'Sleutel',
  'mobile.server.vault.addConfirm': 'Toevoegen',
  'mobile.server.vault.addFailed': 'Kan dit niet aan de kluis toevoegen. Probeer het opnieuw.',
  'mobile.server.vault.saveFailed': 'Je wijzigingen zijn niet opgeslagen. Probeer het opnieuw.',
  'mobile.server.vault.delete': 'Verwijderen',
  'mobile.server.vault.deleteTitle': 'Dit uit de kluis verwijderen?',
  'mobile.server.vault.deleteBody':
    'Agents op {host} kunnen het dan niet meer gebruiken. Je kunt dit niet ongedaan maken.',
  'mobile.server.vault.deleteConfirm': 'Verwijderen',
};
