/*
 * Holds the German texts for connecting a server to Bitwarden, Discord, GitHub, 1Password, Slack
 * and Telegram, and for the vault where it keeps logins, cards, contacts and API keys. Each
 * service has its own group of keys, while status names, common actions and general errors sit
 * directly under the connectors prefix and name the service through {name} where they need to. The
 * texts follow one path: describe the service, connect it, show its state, explain what is wrong,
 * and ask before disconnecting. Names such as {host} and {workspace} are filled in when a text is
 * shown.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Discord and Slack have nearly the same keys, so a change to one usually belongs in the other.
 * Discord texts write „Discord-Server“ in full, because „Server“ alone means the machine the
 * agents run on. Telegram differs: its connected entry counts chats, while the other two name a
 * {workspace}. Entries get two forms where the verb changes too, as in „1 Chat wartet“ and „2
 * Chats warten“. importResult avoids this with colons: „Importiert: 1. Übersprungen: 0.“ is right
 * for any numbers. disconnectKept and disconnectDeleted are whole sentences that state opposite
 * outcomes for the agents, so only one of them can apply. The endings of countryName are
 * two-letter country codes, not words to translate.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Verbinde es in Dovik auf dem Computer des Servers',
  'mobile.server.connectors.bitwarden.hostSummary': 'Agenten können Logins aus Bitwarden nutzen',
  'mobile.server.connectors.bitwarden.description':
    'Agenten auf {host} können sich mit Logins aus Bitwarden bei Websites anmelden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Gib den API-Schlüssel und das Master-Passwort deines Bitwarden-Kontos ein. {host} meldet sich dann für seine Agenten an.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Serveradresse',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Ändere das nur, wenn du dich bei Bitwarden unter einer anderen Adresse anmeldest. {host} muss sie erreichen können.',
  'mobile.server.connectors.bitwarden.clientId': 'Client-ID',
  'mobile.server.connectors.bitwarden.clientSecret': 'Client-Secret',
  'mobile.server.connectors.bitwarden.masterPassword': 'Master-Passwort',
  'mobile.server.connectors.bitwarden.keptHint':
    '{host} bewahrt dieses Passwort auf. Auf deinem Smartphone wird es nicht gespeichert.',
  'mobile.server.connectors.bitwarden.connect': 'Verbinden',
  'mobile.server.connectors.bitwarden.connecting': 'Wird verbunden…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} verbindet sich mit Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Ordner',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Ordner in deinem Bitwarden-Tresor',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Agenten können nur die Logins in diesem Ordner nutzen.',
  'mobile.server.connectors.bitwarden.disconnect': 'Bitwarden trennen',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Bitwarden trennen?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Agenten auf {host} können dann keine Logins aus Bitwarden mehr nutzen.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Agenten antworten in Discord',
  'mobile.server.connectors.discord.description':
    'Agenten beantworten Nachrichten auf deinen Discord-Servern.',
  'mobile.server.connectors.discord.connected': 'Verbunden mit {workspace}',
  'mobile.server.connectors.discord.many': '{count} Discord-Server',
  'mobile.server.connectors.discord.attention': {
    one: '{count} Discord-Server wartet auf dich',
    other: '{count} Discord-Server warten auf dich',
  },
  'mobile.server.connectors.discord.connect': 'Discord verbinden',
  'mobile.server.connectors.discord.connectFooter':
    'Discord öffnet sich in deinem Browser. Wähle dort einen Discord-Server, danach landest du wieder in Dovik.',
  'mobile.server.connectors.discord.add': 'Weiteren Discord-Server verbinden',
  'mobile.server.connectors.discord.limit':
    'Du kannst bis zu {count} Discord-Server verbinden. Trenne einen, um einen neuen hinzuzufügen.',
  'mobile.server.connectors.discord.note': 'Auf jedem Discord-Server antwortet ein eigener Agent.',
  'mobile.server.connectors.discord.workspaceTitle': 'Discord-Server',
  'mobile.server.connectors.discord.workspaceDescription':
    'Agenten beantworten Nachrichten auf diesem Discord-Server.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord erlaubt nicht alles, was Dovik braucht: {scopes}. Verbinde diesen Discord-Server erneut.',
  'mobile.server.connectors.discord.retryAt':
    'Discord hat Dovik gebeten zu warten. Um {time} geht es weiter.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord nimmt diese Verbindung nicht mehr an. Stelle sie neu her.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} kann seinen Passwortspeicher nicht öffnen. Starte Dovik dort neu und stelle die Verbindung dann wieder her.',
  'mobile.server.connectors.discord.helpRelay':
    '{host} bekommt gerade keine Nachrichten von Discord. Stelle die Verbindung neu her oder versuche es später erneut.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Wer antwortet',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Diese Agenten lesen die Nachrichten aus Discord und beantworten sie.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Niemand beantwortet Nachrichten aus Discord, bis du einen Agenten hinzufügst.',
  'mobile.server.connectors.discord.addAgent': 'Agent hinzufügen',
  'mobile.server.connectors.discord.agentPromptTitle': 'Agent hinzufügen?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace} ist verbunden, aber dort antwortet noch kein Agent.',
  'mobile.server.connectors.discord.disconnectTitle': '{workspace} trennen?',
  'mobile.server.connectors.discord.disconnectBody':
    'In {workspace} beantworten Agenten auf {host} dann keine Nachrichten mehr.',
  'mobile.server.connectors.discord.disconnectKept': 'Deine Agenten bleiben auf dem Server.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'Der Agent, der dort geantwortet hat, wird auch gelöscht.',
  'mobile.server.connectors.discord.installFailed':
    'Discord konnte nicht verbunden werden. Versuche es erneut.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Agenten arbeiten mit deinen Repositorys',
  'mobile.server.connectors.github.description':
    'Agenten auf {host} können mit deinen Repositorys auf GitHub arbeiten.',
  'mobile.server.connectors.github.unavailable':
    'Dieser Server kann sich nicht bei GitHub anmelden. Aktualisiere Dovik dort und versuche es erneut.',
  'mobile.server.connectors.github.connect': 'GitHub verbinden',
  'mobile.server.connectors.github.codeTitle': 'Anmeldecode',
  'mobile.server.connectors.github.codeFooter': 'Gib diesen Code auf GitHub ein.',
  'mobile.server.connectors.github.copyAndOpen': 'Code kopieren und GitHub öffnen',
  'mobile.server.connectors.github.accountTitle': 'Konto',
  'mobile.server.connectors.github.connectedAs': 'Verbunden als {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Repositorys',
  'mobile.server.connectors.github.repositoriesFooter':
    'Agenten können nur die Repositorys nutzen, die du auf GitHub auswählst.',
  'mobile.server.connectors.github.repositoriesLoading': 'Wird geladen…',
  'mobile.server.connectors.github.repositoriesFailed': 'Repositorys konnten nicht geladen werden',
  'mobile.server.connectors.github.chooseRepositories': 'Repositorys auf GitHub auswählen',
  'mobile.server.connectors.github.filterLabel': 'Repositorys suchen',
  'mobile.server.connectors.github.moreRepositories': {
    one: '{count} weiteres Repository steht hier nicht.',
    other: '{count} weitere Repositorys stehen hier nicht.',
  },
  'mobile.server.connectors.github.noRepositories': 'Noch keine Repositorys',
  'mobile.server.connectors.github.noMatch': 'Kein Repository passt zu „{query}“',
  'mobile.server.connectors.github.notConnected': 'Verbinde GitHub, um die Repositorys zu sehen.',
  'mobile.server.connectors.github.private': 'Privat',
  'mobile.server.connectors.github.expired': 'Anmeldung abgelaufen',
  'mobile.server.connectors.github.expiredBody':
    'GitHub nimmt die Anmeldung von {login} nicht mehr an. Verbinde GitHub neu, um weiterzumachen.',
  'mobile.server.connectors.github.disconnect': 'GitHub trennen',
  'mobile.server.connectors.github.disconnectTitle': 'GitHub trennen?',
  'mobile.server.connectors.github.disconnectBody':
    'Agenten auf {host} können die Repositorys von {login} dann nicht mehr nutzen.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary': 'Agenten können Logins aus 1Password nutzen',
  'mobile.server.connectors.onePassword.description':
    'Agenten auf {host} können sich mit Logins aus 1Password bei Websites anmelden.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Token einfügen',
  'mobile.server.connectors.onePassword.howItWorks':
    'Erstelle in 1Password ein Dienstkonto für die Tresore, die Agenten nutzen dürfen, und füge sein Token hier ein. {host} bewahrt es auf.',
  'mobile.server.connectors.onePassword.connect': 'Verbinden',
  'mobile.server.connectors.onePassword.connecting': 'Wird verbunden…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} verbindet sich mit 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Tresore',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Agenten können nur Logins aus diesen Tresoren nutzen.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} Login',
    other: '{count} Logins',
  },
  'mobile.server.connectors.onePassword.disconnect': '1Password trennen',
  'mobile.server.connectors.onePassword.disconnectTitle': '1Password trennen?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Agenten auf {host} können dann keine Logins aus 1Password mehr nutzen.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Agenten antworten in Slack',
  'mobile.server.connectors.slack.description':
    'Agenten beantworten Nachrichten in deinen Slack-Workspaces.',
  'mobile.server.connectors.slack.connected': 'Verbunden mit {workspace}',
  'mobile.server.connectors.slack.many': '{count} Workspaces',
  'mobile.server.connectors.slack.attention': {
    one: '{count} Workspace wartet auf dich',
    other: '{count} Workspaces warten auf dich',
  },
  'mobile.server.connectors.slack.connect': 'Slack verbinden',
  'mobile.server.connectors.slack.connectFooter':
    'Slack öffnet sich in deinem Browser. Wähle dort einen Workspace, danach landest du wieder in Dovik.',
  'mobile.server.connectors.slack.add': 'Weiteren Workspace verbinden',
  'mobile.server.connectors.slack.limit':
    'Ein Server kann bis zu {count} Workspaces haben. Trenne einen, um einen neuen hinzuzufügen.',
  'mobile.server.connectors.slack.note': 'In jedem Workspace antwortet ein eigener Agent.',
  'mobile.server.connectors.slack.workspaceTitle': 'Slack-Workspace',
  'mobile.server.connectors.slack.workspaceDescription':
    'Agenten beantworten Nachrichten in diesem Workspace.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack erlaubt nicht alles, was Dovik braucht: {scopes}. Verbinde diesen Workspace erneut.',
  'mobile.server.connectors.slack.retryAt':
    'Slack hat Dovik gebeten zu warten. Um {time} geht es weiter.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack nimmt diese Verbindung nicht mehr an. Stelle sie neu her.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} kann seinen Passwortspeicher nicht öffnen. Starte Dovik dort neu und stelle die Verbindung dann wieder her.',
  'mobile.server.connectors.slack.helpRelay':
    '{host} bekommt gerade keine Nachrichten von Slack. Stelle die Verbindung neu her oder versuche es später erneut.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Wer antwortet',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Diese Agenten lesen die Nachrichten aus Slack und beantworten sie.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Niemand beantwortet Nachrichten aus Slack, bis du einen Agenten hinzufügst.',
  'mobile.server.connectors.slack.addAgent': 'Agent hinzufügen',
  'mobile.server.connectors.slack.agentPromptTitle': 'Agent hinzufügen?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace} ist verbunden, aber dort antwortet noch kein Agent.',
  'mobile.server.connectors.slack.disconnectTitle': '{workspace} trennen?',
  'mobile.server.connectors.slack.disconnectBody':
    'In {workspace} beantworten Agenten auf {host} dann keine Nachrichten mehr.',
  'mobile.server.connectors.slack.disconnectKept': 'Deine Agenten bleiben auf dem Server.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'Der Agent, der dort geantwortet hat, wird auch gelöscht.',
  'mobile.server.connectors.slack.installFailed':
    'Slack konnte nicht verbunden werden. Versuche es erneut.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Agenten antworten in Telegram',
  'mobile.server.connectors.telegram.description':
    'Ein Agent beantwortet Nachrichten in deinen Telegram-Chats.',
  'mobile.server.connectors.telegram.connected': { one: '{count} Chat', other: '{count} Chats' },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} Chat wartet auf dich',
    other: '{count} Chats warten auf dich',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Chat verknüpfen',
  'mobile.server.connectors.telegram.linkAnother': 'Weiteren Chat verknüpfen',
  'mobile.server.connectors.telegram.linkFooter':
    'Telegram öffnet sich. Schließe die Verknüpfung dort ab, dann erscheint der Chat hier.',
  'mobile.server.connectors.telegram.limit':
    'Du kannst bis zu {count} Chats verknüpfen. Trenne einen, um einen neuen hinzuzufügen.',
  'mobile.server.connectors.telegram.addToGroup': 'Zu einer Gruppe hinzufügen',
  'mobile.server.connectors.telegram.openDirectChat': 'Direktchat öffnen',
  'mobile.server.connectors.telegram.groupTitle': 'Telegram-Gruppe',
  'mobile.server.connectors.telegram.groupDescription':
    'Der Agent beantwortet Nachrichten in dieser Gruppe.',
  'mobile.server.connectors.telegram.directTitle': 'Direktchat',
  'mobile.server.connectors.telegram.directDescription':
    'Der Agent beantwortet Nachrichten in diesem Chat.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram hat Dovik gebeten zu warten. Um {time} geht es weiter.',
  'mobile.server.connectors.telegram.helpRelay':
    '{host} bekommt gerade keine Nachrichten von Telegram. Stelle die Verbindung neu her oder versuche es später erneut.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik wurde aus diesem Chat entfernt. Trenne den Chat hier oder verknüpfe ihn erneut.',
  'mobile.server.connectors.telegram.helpError':
    'Dieser Chat funktioniert gerade nicht. Verbinde ihn neu.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Wer antwortet',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Ein Agent antwortet in allen Telegram-Chats.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Niemand beantwortet Nachrichten aus Telegram, bis du einen Agenten hinzufügst.',
  'mobile.server.connectors.telegram.addAgent': 'Agent hinzufügen',
  'mobile.server.connectors.telegram.disconnectTitle': '{chat} trennen?',
  'mobile.server.connectors.telegram.disconnectBody':
    'In {chat} beantwortet der Agent dann keine Nachrichten mehr.',
  'mobile.server.connectors.telegram.disconnectKept': 'Deine Agenten bleiben auf dem Server.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'Der Agent wird auch gelöscht.',
  'mobile.server.connectors.onServer': 'Auf {name}',
  'mobile.server.connectors.notSetUp': 'Nicht eingerichtet',
  'mobile.server.connectors.available': 'Verfügbare Konnektoren',
  'mobile.server.connectors.statusConnected': 'Verbunden',
  'mobile.server.connectors.statusAttention': 'Prüfen',
  'mobile.server.connectors.statusConnecting': 'Verbindet',
  'mobile.server.connectors.statusPaused': 'Pausiert',
  'mobile.server.connectors.statusExpired': 'Abgelaufen',
  'mobile.server.connectors.statusNotSetUp': 'Nicht eingerichtet',
  'mobile.server.connectors.statusUnknown': 'Unbekannt',
  'mobile.server.connectors.localOnly': 'Am Computer',
  'mobile.server.connectors.readFailed': 'Konnektor konnte nicht geladen werden',
  'mobile.server.connectors.unavailable':
    'Nur Inhaber und Admins dieses Servers können seine Konnektoren verwalten.',
  'mobile.server.connectors.unsupported':
    'Aktualisiere Dovik auf diesem Server, um diesen Konnektor zu nutzen.',
  'mobile.server.connectors.actionFailed': 'Bei {name} hat das nicht geklappt. Versuche es erneut.',
  'mobile.server.connectors.openFailed':
    'Diese Seite konnte nicht geöffnet werden. Versuche es erneut.',
  'mobile.server.connectors.notInBrowser':
    'Verbinde {name} in der Dovik-App auf deinem Smartphone. In einem Browser klappt es vielleicht nicht.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Nachrichten beantworten',
  'mobile.server.connectors.reconnect': 'Neu verbinden',
  'mobile.server.connectors.disconnect': 'Trennen',
  'mobile.server.connectors.noAgent': 'Kein Agent',
  'mobile.server.connectors.broken': 'Agenten können hier gerade nicht antworten.',
  'mobile.server.connectors.unanswered': 'Hier antwortet noch kein Agent.',
  'mobile.server.connectors.addAgent': 'Agent hinzufügen',
  'mobile.server.connectors.later': 'Später',
  'mobile.server.vault.description':
    'Agenten auf {host} können nutzen, was du hier aufbewahrst, zum Beispiel zum Anmelden oder Bezahlen.',
  'mobile.server.vault.loadFailed': 'Tresor konnte nicht geladen werden',
  'mobile.server.vault.statusUnavailable':
    'Der Tresor von {host} ist nicht verfügbar. Starte Dovik dort neu und versuche es erneut.',
  'mobile.server.vault.statusUnreadable':
    '{host} kann den Tresor nicht lesen. Öffne ihn in Dovik auf dem Computer des Servers.',
  'mobile.server.vault.unavailable':
    'Nur Inhaber und Admins dieses Servers können seinen Tresor verwalten.',
  'mobile.server.vault.unsupported':
    'Aktualisiere Dovik auf diesem Server, um seinen Tresor zu nutzen.',
  'mobile.server.vault.empty': 'Hier ist noch nichts',
  'mobile.server.vault.gone': 'Das gibt es im Tresor nicht mehr.',
  'mobile.server.vault.addedBy': 'Hinzugefügt von {name}',
  'mobile.server.vault.logins': 'Logins',
  'mobile.server.vault.addLogin': 'Login hinzufügen',
  'mobile.server.vault.newLogin': 'Neuer Login',
  'mobile.server.vault.cards': 'Karten',
  'mobile.server.vault.addCard': 'Karte hinzufügen',
  'mobile.server.vault.newCard': 'Neue Karte',
  'mobile.server.vault.cardEnding': 'Karte mit Endziffern {last4}',
  'mobile.server.vault.cardSummary': 'Endet auf {last4} · Gültig bis {date}',
  'mobile.server.vault.contacts': 'Kontakte',
  'mobile.server.vault.addContact': 'Kontakt hinzufügen',
  'mobile.server.vault.newContact': 'Neuer Kontakt',
  'mobile.server.vault.contactUntitled': 'Kontakt ohne Namen',
  'mobile.server.vault.apiKeys': 'API-Schlüssel',
  'mobile.server.vault.addApiKey': 'API-Schlüssel hinzufügen',
  'mobile.server.vault.newApiKey': 'Neuer API-Schlüssel',
  'mobile.server.vault.apiKeysFooter':
    'Agenten auf {host} können diese Schlüssel in ihren Befehlen nutzen.',
  'mobile.server.vault.import': 'Aus CSV-Datei importieren',
  'mobile.server.vault.importing': 'Wird importiert…',
  'mobile.server.vault.importFooter':
    'Wähle eine CSV-Datei mit deinen Logins. {host} liest sie und fügt hinzu, was geht.',
  'mobile.server.vault.importResult': 'Importiert: {imported}. Übersprungen: {skipped}.',
  'mobile.server.vault.importReadFailed':
    'Diese Datei konnte nicht gelesen werden. Wähle eine andere.',
  'mobile.server.vault.importNotUtf8':
    'Einige Buchstaben dieser Datei sind nicht lesbar. Speichere sie als „CSV UTF-8“ und wähle sie erneut.',
  'mobile.server.vault.importTooLarge':
    'Diese Datei ist zu groß für {host}. Teile sie in kleinere auf.',
  'mobile.server.vault.importFailed':
    'Die Datei konnte nicht importiert werden. Versuche es erneut.',
  'mobile.server.vault.importCut':
    'Während des Imports ist die Verbindung abgebrochen. Prüfe, welche Logins schon da sind, bevor du es erneut versuchst.',
  'mobile.server.vault.website': 'Website',
  'mobile.server.vault.websiteHint': 'Agenten nutzen den Login nur auf dieser Website.',
  'mobile.server.vault.username': 'Benutzername',
  'mobile.server.vault.password': 'Passwort',
  'mobile.server.vault.notes': 'Notizen',
  'mobile.server.vault.label': 'Bezeichnung',
  'mobile.server.vault.nameOnCard': 'Name auf der Karte',
  'mobile.server.vault.cardNumber': 'Kartennummer',
  'mobile.server.vault.expMonth': 'Monat',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': 'Jahr',
  'mobile.server.vault.expYearPlaceholder': 'JJJJ',
  'mobile.server.vault.securityCode': 'Prüfnummer',
  'mobile.server.vault.secretSaved': 'Gespeichert. Hier ersetzen',
  'mobile.server.vault.secretSavedShort': 'Erfasst',
  'mobile.server.vault.secretHint':
    '{host} bewahrt das auf. Du kannst es ersetzen, aber nicht noch einmal ansehen.',
  'mobile.server.vault.billingContact': 'Rechnungskontakt',
  'mobile.server.vault.billingNone': 'Keiner',
  'mobile.server.vault.fillSites': 'Websites für diese Karte',
  'mobile.server.vault.fillSitesFooter':
    'Agenten dürfen die Kartendaten auf diesen Websites eingeben. Tippe auf eine Website, um sie zu entfernen.',
  'mobile.server.vault.removeSite': '{site} entfernen',
  'mobile.server.vault.fullName': 'Vollständiger Name',
  'mobile.server.vault.address': 'Adresse',
  'mobile.server.vault.address2': 'Adresszusatz',
  'mobile.server.vault.postalCode': 'Postleitzahl',
  'mobile.server.vault.city': 'Ort',
  'mobile.server.vault.region': 'Bundesland oder Region',
  'mobile.server.vault.country': 'Land',
  'mobile.server.vault.countryNone': 'Kein Land',
  'mobile.server.vault.countryName.AT': 'Österreich',
  'mobile.server.vault.countryName.AU': 'Australien',
  'mobile.server.vault.countryName.BE': 'Belgien',
  'mobile.server.vault.countryName.CA': 'Kanada',
  'mobile.server.vault.countryName.CH': 'Schweiz',
  'mobile.server.vault.countryName.DE': 'Deutschland',
  'mobile.server.vault.countryName.DK': 'Dänemark',
  'mobile.server.vault.countryName.ES': 'Spanien',
  'mobile.server.vault.countryName.FR': 'Frankreich',
  'mobile.server.vault.countryName.GB': 'Vereinigtes Königreich',
  'mobile.server.vault.countryName.IE': 'Irland',
  'mobile.server.vault.countryName.IT': 'Italien',
  'mobile.server.vault.countryName.JP': 'Japan',
  'mobile.server.vault.countryName.NL': 'Niederlande',
  'mobile.server.vault.countryName.PL': 'Polen',
  'mobile.server.vault.countryName.SE': 'Schweden',
  'mobile.server.vault.countryName.US': 'Vereinigte Staaten',
  'mobile.server.vault.phone': 'Telefon',
  'mobile.server.vault.email': 'E-Mail',
  'mobile.server.vault.variableName': 'Name',
  'mobile.server.vault.variableNamePlaceholder': 'MY_API_KEY',
  'mobile.server.vault.variableNameHint':
    'Verwende Großbuchstaben, Ziffern und „_“. Das erste Zeichen ist ein Buchstabe.',
  'mobile.server.vault.apiKey': 'Schlüssel',
  'mobile.server.vault.addConfirm': 'Hinzufügen',
  'mobile.server.vault.addFailed':
    'Das konnte dem Tresor nicht hinzugefügt werden. Versuche es erneut.',
  'mobile.server.vault.saveFailed':
    'Deine Änderungen konnten nicht gespeichert werden. Versuche es erneut.',
  'mobile.server.vault.delete': 'Löschen',
  'mobile.server.vault.deleteTitle': 'Aus dem Tresor löschen?',
  'mobile.server.vault.deleteBody':
    'Agenten auf {host} können das dann nicht mehr nutzen. Das lässt sich nicht rückgängig machen.',
  'mobile.server.vault.deleteConfirm': 'Löschen',
};
