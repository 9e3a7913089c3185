/*
 * Supplies the Italian text for two server features: connectors, which let agents use outside
 * services, and the vault, which stores logins, cards, contacts and API keys for them. Bitwarden
 * and 1Password give agents logins, GitHub gives repositories, and Discord, Slack and Telegram let
 * agents answer messages. Keys directly under mobile.server.connectors hold wording common to the
 * services, such as states and reconnect actions. Most entries are plain strings, but a few are
 * objects with one and other forms, so code reading a message must handle both shapes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Where the sentence depends on a number, the count picks the form: with moreRepositories, 1 gives
 * "1 altro repository non è elencato qui." and 3 gives "3 altri repository non sono elencati qui."
 * Keep both forms even when they match, as for "login", which doesn't change in the plural.
 * importResult avoids agreement by putting each number after a colon. Discord and Slack have
 * parallel keys and one answering agent per workspace, while Telegram uses a single agent for all
 * its chats. importCut asks the user to check existing logins first, because part of the file may
 * already be imported. countryName keys end in two-letter country codes.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Connettilo da Dovik sul computer del server',
  'mobile.server.connectors.bitwarden.hostSummary':
    'Consenti agli agenti di usare i login di Bitwarden',
  'mobile.server.connectors.bitwarden.description':
    'Gli agenti su {host} possono accedere ai siti con i login di Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Inserisci la chiave API e la password principale del tuo account Bitwarden. {host} esegue poi l’accesso per i suoi agenti.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Indirizzo del server',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Cambialo solo se accedi a Bitwarden da un altro indirizzo. {host} deve poterlo raggiungere.',
  'mobile.server.connectors.bitwarden.clientId': 'ID client',
  'mobile.server.connectors.bitwarden.clientSecret': 'Segreto client',
  'mobile.server.connectors.bitwarden.masterPassword': 'Password principale',
  'mobile.server.connectors.bitwarden.keptHint':
    '{host} conserva questa password. Non viene salvata sul telefono.',
  'mobile.server.connectors.bitwarden.connect': 'Connetti',
  'mobile.server.connectors.bitwarden.connecting': 'Connessione…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} si sta connettendo a Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Cartella',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Cartella nella tua cassaforte Bitwarden',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Gli agenti possono usare solo i login di questa cartella.',
  'mobile.server.connectors.bitwarden.disconnect': 'Disconnetti Bitwarden',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Disconnettere Bitwarden?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Gli agenti su {host} non potranno più usare i login di Bitwarden.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Consenti agli agenti di rispondere su Discord',
  'mobile.server.connectors.discord.description':
    'Gli agenti rispondono ai messaggi nei tuoi server Discord.',
  'mobile.server.connectors.discord.connected': 'Connesso a {workspace}',
  'mobile.server.connectors.discord.many': '{count} server Discord',
  'mobile.server.connectors.discord.attention': {
    one: '{count} server Discord da controllare',
    other: '{count} server Discord da controllare',
  },
  'mobile.server.connectors.discord.connect': 'Connetti Discord',
  'mobile.server.connectors.discord.connectFooter':
    'Discord si apre nel browser. Dopo aver scelto lì un server Discord, torni a Dovik.',
  'mobile.server.connectors.discord.add': 'Connetti un altro server Discord',
  'mobile.server.connectors.discord.limit':
    'Puoi connettere al massimo {count} server Discord. Disconnettine uno per aggiungerne un altro.',
  'mobile.server.connectors.discord.note': 'Ogni server Discord ha un proprio agente che risponde.',
  'mobile.server.connectors.discord.workspaceTitle': 'Server Discord',
  'mobile.server.connectors.discord.workspaceDescription':
    'Gli agenti rispondono ai messaggi in questo server Discord.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord non consente tutto ciò che serve a Dovik: {scopes}. Connetti di nuovo questo server Discord.',
  'mobile.server.connectors.discord.retryAt':
    'Discord ha chiesto a Dovik di aspettare fino alle {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord non accetta più questa connessione. Riconnettila.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} non riesce ad aprire il posto in cui conserva le password. Riavvia Dovik lì, poi riconnetti Discord.',
  'mobile.server.connectors.discord.helpRelay':
    'Al momento {host} non riceve messaggi da Discord. Riconnetti Discord o riprova più tardi.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Agenti che rispondono',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Questi agenti leggono i messaggi di Discord e rispondono.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Nessuno risponde ai messaggi di Discord finché non aggiungi un agente.',
  'mobile.server.connectors.discord.addAgent': 'Aggiungi un agente che risponda',
  'mobile.server.connectors.discord.agentPromptTitle': 'Aggiungere un agente che risponda?',
  'mobile.server.connectors.discord.agentPromptBody':
    'La connessione a {workspace} è riuscita, ma lì non risponde ancora nessun agente.',
  'mobile.server.connectors.discord.disconnectTitle': 'Disconnettere {workspace}?',
  'mobile.server.connectors.discord.disconnectBody':
    'Gli agenti su {host} non risponderanno più ai messaggi in {workspace}.',
  'mobile.server.connectors.discord.disconnectKept': 'I tuoi agenti resteranno sul server.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'Verrà eliminato anche l’agente che rispondeva lì.',
  'mobile.server.connectors.discord.installFailed': 'Impossibile connettere Discord. Riprova.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary':
    'Consenti agli agenti di lavorare con i tuoi repository',
  'mobile.server.connectors.github.description':
    'Gli agenti su {host} possono lavorare con i tuoi repository GitHub.',
  'mobile.server.connectors.github.unavailable':
    'Questo server non può accedere a GitHub. Aggiorna Dovik sul server e riprova.',
  'mobile.server.connectors.github.connect': 'Connetti GitHub',
  'mobile.server.connectors.github.codeTitle': 'Codice di accesso',
  'mobile.server.connectors.github.codeFooter': 'Inserisci questo codice su GitHub.',
  'mobile.server.connectors.github.copyAndOpen': 'Copia il codice e apri GitHub',
  'mobile.server.connectors.github.accountTitle': 'Account',
  'mobile.server.connectors.github.connectedAs': 'Connesso come {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Repository',
  'mobile.server.connectors.github.repositoriesFooter':
    'Gli agenti possono usare solo i repository che scegli su GitHub.',
  'mobile.server.connectors.github.repositoriesLoading': 'Caricamento…',
  'mobile.server.connectors.github.repositoriesFailed': 'Impossibile caricare i repository',
  'mobile.server.connectors.github.chooseRepositories': 'Scegli i repository su GitHub',
  'mobile.server.connectors.github.filterLabel': 'Cerca repository',
  'mobile.server.connectors.github.moreRepositories': {
    one: '{count} altro repository non è elencato qui.',
    other: '{count} altri repository non sono elencati qui.',
  },
  'mobile.server.connectors.github.noRepositories': 'Ancora nessun repository',
  'mobile.server.connectors.github.noMatch': 'Nessun repository corrisponde a “{query}”',
  'mobile.server.connectors.github.notConnected': 'Connetti GitHub per vedere i repository.',
  'mobile.server.connectors.github.private': 'Privato',
  'mobile.server.connectors.github.expired': 'Accesso scaduto',
  'mobile.server.connectors.github.expiredBody':
    'GitHub non accetta più l’accesso di {login}. Riconnetti GitHub per continuare.',
  'mobile.server.connectors.github.disconnect': 'Disconnetti GitHub',
  'mobile.server.connectors.github.disconnectTitle': 'Disconnettere GitHub?',
  'mobile.server.connectors.github.disconnectBody':
    'Gli agenti su {host} non potranno più usare i repository di {login}.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary':
    'Consenti agli agenti di usare i login di 1Password',
  'mobile.server.connectors.onePassword.description':
    'Gli agenti su {host} possono accedere ai siti con i login di 1Password.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Incolla il token',
  'mobile.server.connectors.onePassword.howItWorks':
    'In 1Password crea un account di servizio per le casseforti che gli agenti possono usare e incolla qui il suo token. {host} lo conserverà.',
  'mobile.server.connectors.onePassword.connect': 'Connetti',
  'mobile.server.connectors.onePassword.connecting': 'Connessione…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} si sta connettendo a 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Casseforti',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Gli agenti possono usare solo i login di queste casseforti.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} login',
    other: '{count} login',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Disconnetti 1Password',
  'mobile.server.connectors.onePassword.disconnectTitle': 'Disconnettere 1Password?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Gli agenti su {host} non potranno più usare i login di 1Password.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Consenti agli agenti di rispondere su Slack',
  'mobile.server.connectors.slack.description':
    'Gli agenti rispondono ai messaggi nei tuoi workspace di Slack.',
  'mobile.server.connectors.slack.connected': 'Connesso a {workspace}',
  'mobile.server.connectors.slack.many': '{count} workspace',
  'mobile.server.connectors.slack.attention': {
    one: '{count} workspace da controllare',
    other: '{count} workspace da controllare',
  },
  'mobile.server.connectors.slack.connect': 'Connetti Slack',
  'mobile.server.connectors.slack.connectFooter':
    'Slack si apre nel browser. Dopo aver scelto lì un workspace, torni a Dovik.',
  'mobile.server.connectors.slack.add': 'Connetti un altro workspace',
  'mobile.server.connectors.slack.limit':
    'Un server può avere al massimo {count} workspace. Disconnettine uno per aggiungerne un altro.',
  'mobile.server.connectors.slack.note': 'Ogni workspace ha un proprio agente che risponde.',
  'mobile.server.connectors.slack.workspaceTitle': 'Workspace di Slack',
  'mobile.server.connectors.slack.workspaceDescription':
    'Gli agenti rispondono ai messaggi in questo workspace.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack non consente tutto ciò che serve a Dovik: {scopes}. Connetti di nuovo questo workspace.',
  'mobile.server.connectors.slack.retryAt':
    'Slack ha chiesto a Dovik di aspettare fino alle {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack non accetta più questa connessione. Riconnettila.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} non riesce ad aprire il posto in cui conserva le password. Riavvia Dovik lì, poi riconnetti Slack.',
  'mobile.server.connectors.slack.helpRelay':
    'Al momento {host} non riceve messaggi da Slack. Riconnetti Slack o riprova più tardi.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Agenti che rispondono',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Questi agenti leggono i messaggi di Slack e rispondono.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Nessuno risponde ai messaggi di Slack finché non aggiungi un agente.',
  'mobile.server.connectors.slack.addAgent': 'Aggiungi un agente che risponda',
  'mobile.server.connectors.slack.agentPromptTitle': 'Aggiungere un agente che risponda?',
  'mobile.server.connectors.slack.agentPromptBody':
    'La connessione a {workspace} è riuscita, ma lì non risponde ancora nessun agente.',
  'mobile.server.connectors.slack.disconnectTitle': 'Disconnettere {workspace}?',
  'mobile.server.connectors.slack.disconnectBody':
    'Gli agenti su {host} non risponderanno più ai messaggi in {workspace}.',
  'mobile.server.connectors.slack.disconnectKept': 'I tuoi agenti resteranno sul server.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'Verrà eliminato anche l’agente che rispondeva lì.',
  'mobile.server.connectors.slack.installFailed': 'Impossibile connettere Slack. Riprova.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Consenti agli agenti di rispondere su Telegram',
  'mobile.server.connectors.telegram.description':
    'Un agente risponde ai messaggi nelle tue chat di Telegram.',
  'mobile.server.connectors.telegram.connected': { one: '{count} chat', other: '{count} chat' },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} chat da controllare',
    other: '{count} chat da controllare',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Collega una chat',
  'mobile.server.connectors.telegram.linkAnother': 'Collega un’altra chat',
  'mobile.server.connectors.telegram.linkFooter':
    'Si apre Telegram. Completa lì il collegamento e la chat comparirà qui.',
  'mobile.server.connectors.telegram.limit':
    'Puoi collegare al massimo {count} chat. Disconnettine una per aggiungerne un’altra.',
  'mobile.server.connectors.telegram.addToGroup': 'Aggiungi a un gruppo',
  'mobile.server.connectors.telegram.openDirectChat': 'Apri una chat diretta',
  'mobile.server.connectors.telegram.groupTitle': 'Gruppo Telegram',
  'mobile.server.connectors.telegram.groupDescription':
    'L’agente risponde ai messaggi in questo gruppo.',
  'mobile.server.connectors.telegram.directTitle': 'Chat diretta',
  'mobile.server.connectors.telegram.directDescription':
    'L’agente risponde ai messaggi in questa chat.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram ha chiesto a Dovik di aspettare fino alle {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    'Al momento {host} non riceve messaggi da Telegram. Riconnetti la chat o riprova più tardi.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik è stato rimosso da questa chat. Disconnettila qui o collegala di nuovo.',
  'mobile.server.connectors.telegram.helpError':
    'Al momento questa chat non funziona. Riconnettila.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Agente che risponde',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Un solo agente risponde in tutte le chat di Telegram.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Nessuno risponde ai messaggi di Telegram finché non aggiungi un agente.',
  'mobile.server.connectors.telegram.addAgent': 'Aggiungi un agente che risponda',
  'mobile.server.connectors.telegram.disconnectTitle': 'Disconnettere {chat}?',
  'mobile.server.connectors.telegram.disconnectBody':
    'L’agente non risponderà più ai messaggi in {chat}.',
  'mobile.server.connectors.telegram.disconnectKept': 'I tuoi agenti resteranno sul server.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'Verrà eliminato anche l’agente.',
  'mobile.server.connectors.onServer': 'Su {name}',
  'mobile.server.connectors.notSetUp': 'Da configurare',
  'mobile.server.connectors.available': 'Connettori disponibili',
  'mobile.server.connectors.statusConnected': 'Connesso',
  'mobile.server.connectors.statusAttention': 'Tocca a te',
  'mobile.server.connectors.statusConnecting': 'Connessione…',
  'mobile.server.connectors.statusPaused': 'In pausa',
  'mobile.server.connectors.statusExpired': 'Accesso scaduto',
  'mobile.server.connectors.statusNotSetUp': 'Non configurato',
  'mobile.server.connectors.statusUnknown': 'Stato sconosciuto',
  'mobile.server.connectors.localOnly': 'Solo dal computer',
  'mobile.server.connectors.readFailed': 'Impossibile caricare questo connettore',
  'mobile.server.connectors.unavailable':
    'Solo il proprietario e gli amministratori di questo server possono gestirne i connettori.',
  'mobile.server.connectors.unsupported':
    'Aggiorna Dovik su questo server per usare questo connettore.',
  'mobile.server.connectors.actionFailed': '{name} non ci è riuscito. Riprova.',
  'mobile.server.connectors.openFailed': 'Impossibile aprire questa pagina. Riprova.',
  'mobile.server.connectors.notInBrowser':
    'Per connettere {name}, usa l’app Dovik sul telefono. Nel browser potrebbe non funzionare.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Rispondi ai messaggi',
  'mobile.server.connectors.reconnect': 'Riconnetti',
  'mobile.server.connectors.disconnect': 'Disconnetti',
  'mobile.server.connectors.noAgent': 'Nessun agente',
  'mobile.server.connectors.broken': 'Al momento gli agenti non possono rispondere qui.',
  'mobile.server.connectors.unanswered': 'Qui non risponde ancora nessun agente.',
  'mobile.server.connectors.addAgent': 'Aggiungi agente',
  'mobile.server.connectors.later': 'Più tardi',
  'mobile.server.vault.description':
    'Gli agenti su {host} possono usare ciò che conservi qui, per esempio per accedere o per pagare.',
  'mobile.server.vault.loadFailed': 'Impossibile caricare la cassaforte',
  'mobile.server.vault.statusUnavailable':
    'La cassaforte di {host} non è disponibile. Riavvia Dovik lì e riprova.',
  'mobile.server.vault.statusUnreadable':
    '{host} non riesce a leggere la sua cassaforte. Aprila da Dovik sul computer del server.',
  'mobile.server.vault.unavailable':
    'Solo il proprietario e gli amministratori di questo server possono gestirne la cassaforte.',
  'mobile.server.vault.unsupported': 'Aggiorna Dovik su questo server per usarne la cassaforte.',
  'mobile.server.vault.empty': 'Qui non c’è ancora nulla',
  'mobile.server.vault.gone': 'Non è più nella cassaforte.',
  'mobile.server.vault.addedBy': 'Aggiunto da {name}',
  'mobile.server.vault.logins': 'Login',
  'mobile.server.vault.addLogin': 'Aggiungi un login',
  'mobile.server.vault.newLogin': 'Nuovo login',
  'mobile.server.vault.cards': 'Carte',
  'mobile.server.vault.addCard': 'Aggiungi una carta',
  'mobile.server.vault.newCard': 'Nuova carta',
  'mobile.server.vault.cardEnding': 'Carta che finisce con {last4}',
  'mobile.server.vault.cardSummary': 'Finisce con {last4} · Scadenza {date}',
  'mobile.server.vault.contacts': 'Contatti',
  'mobile.server.vault.addContact': 'Aggiungi un contatto',
  'mobile.server.vault.newContact': 'Nuovo contatto',
  'mobile.server.vault.contactUntitled': 'Contatto senza nome',
  'mobile.server.vault.apiKeys': 'Chiavi API',
  'mobile.server.vault.addApiKey': 'Aggiungi una chiave API',
  'mobile.server.vault.newApiKey': 'Nuova chiave API',
  'mobile.server.vault.apiKeysFooter':
    'Gli agenti su {host} possono usare queste chiavi nei loro comandi.',
  'mobile.server.vault.import': 'Importa da un file CSV',
  'mobile.server.vault.importing': 'Importazione…',
  'mobile.server.vault.importFooter':
    'Scegli un file CSV con i tuoi login. {host} lo legge e aggiunge ciò che può.',
  'mobile.server.vault.importResult': 'Importati: {imported}. Saltati: {skipped}.',
  'mobile.server.vault.importReadFailed': 'Impossibile leggere questo file. Scegline un altro.',
  'mobile.server.vault.importNotUtf8':
    'Impossibile leggere alcuni caratteri di questo file. Salvalo come “CSV UTF-8” e sceglilo di nuovo.',
  'mobile.server.vault.importTooLarge':
    'Questo file è troppo grande per {host}. Dividilo in file più piccoli.',
  'mobile.server.vault.importFailed': 'Impossibile importare il file. Riprova.',
  'mobile.server.vault.importCut':
    'La connessione è caduta durante l’importazione. Controlla quali login ci sono già prima di riprovare.',
  'mobile.server.vault.website': 'Sito web',
  'mobile.server.vault.websiteHint': 'Gli agenti usano il login solo su questo sito.',
  'mobile.server.vault.username': 'Nome utente',
  'mobile.server.vault.password': 'Password',
  'mobile.server.vault.notes': 'Note',
  'mobile.server.vault.label': 'Etichetta',
  'mobile.server.vault.nameOnCard': 'Nome sulla carta',
  'mobile.server.vault.cardNumber': 'Numero della carta',
  'mobile.server.vault.expMonth': 'Mese',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': 'Anno',
  'mobile.server.vault.expYearPlaceholder': 'AAAA',
  'mobile.server.vault.securityCode': 'Codice di sicurezza',
  'mobile.server.vault.secretSaved': 'Valore salvato. Scrivi per sostituirlo',
  'mobile.server.vault.secretSavedShort': 'Salvato',
  'mobile.server.vault.secretHint':
    '{host} conserva questo segreto. Puoi sostituirlo, ma non rivederlo.',
  'mobile.server.vault.billingContact': 'Contatto di fatturazione',
  'mobile.server.vault.billingNone': 'Nessuno',
  'mobile.server.vault.fillSites': 'Siti per questa carta',
  'mobile.server.vault.fillSitesFooter':
    'Gli agenti possono usare la carta su questi siti. Tocca un sito per rimuoverlo.',
  'mobile.server.vault.removeSite': 'Rimuovi {site}',
  'mobile.server.vault.fullName': 'Nome e cognome',
  'mobile.server.vault.address': 'Indirizzo',
  'mobile.server.vault.address2': 'Indirizzo, riga 2',
  'mobile.server.vault.postalCode': 'CAP',
  'mobile.server.vault.city': 'Città',
  'mobile.server.vault.region': 'Provincia o regione',
  'mobile.server.vault.country': 'Paese',
  'mobile.server.vault.countryNone': 'Nessun Paese',
  'mobile.server.vault.countryName.AT': 'Austria',
  'mobile.server.vault.countryName.AU': 'Australia',
  'mobile.server.vault.countryName.BE': 'Belgio',
  'mobile.server.vault.countryName.CA': 'Canada',
  'mobile.server.vault.countryName.CH': 'Svizzera',
  'mobile.server.vault.countryName.DE': 'Germania',
  'mobile.server.vault.countryName.DK': 'Danimarca',
  'mobile.server.vault.countryName.ES': 'Spagna',
  'mobile.server.vault.countryName.FR': 'Francia',
  'mobile.server.vault.countryName.GB': 'Regno Unito',
  'mobile.server.vault.countryName.IE': 'Irlanda',
  'mobile.server.vault.countryName.IT': 'Italia',
  'mobile.server.vault.countryName.JP': 'Giappone',
  'mobile.server.vault.countryName.NL': 'Paesi Bassi',
  'mobile.server.vault.countryName.PL': 'Polonia',
  'mobile.server.vault.countryName.SE': 'Svezia',
  'mobile.server.vault.countryName.US': 'Stati Uniti',
  'mobile.server.vault.phone': 'Telefono',
  'mobile.server.vault.email': 'E-mail',
  'mobile.server.vault.variableName': 'Nome',
  'mobile.server.vault.variableNamePlaceholder': 'MIA_CHIAVE_API',
  'mobile.server.vault.variableNameHint':
    'Usa lettere maiuscole, cifre e “_”. Inizia con una lettera.',
  'mobile.server.vault.apiKey': 'Chiave',
  'mobile.server.vault.addConfirm': 'Aggiungi',
  'mobile.server.vault.addFailed': 'Impossibile aggiungere alla cassaforte. Riprova.',
  'mobile.server.vault.saveFailed': 'Impossibile salvare le modifiche. Riprova.',
  'mobile.server.vault.delete': 'Elimina',
  'mobile.server.vault.deleteTitle': 'Eliminare questi dati dalla cassaforte?',
  'mobile.server.vault.deleteBody':
    'Gli agenti su {host} non potranno più usarli. Non potrai recuperarli.',
  'mobile.server.vault.deleteConfirm': 'Elimina',
};
