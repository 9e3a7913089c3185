/*
 * Supplies the French wording for linking a server to outside services and for managing the
 * server's vault. Connector entries are grouped by service, followed by statuses and actions they
 * share, many of which take the service as {name}. Vault entries cover logins, cards, contacts and
 * API keys, along with CSV import, form fields and deletion. {host} stands for the server whose
 * agents use the service or vault, while {workspace}, {chat} and {login} identify the linked place
 * or account. Most values are strings, but texts that vary with a number are objects holding one
 * and other forms.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The one and other keys are CLDR plural categories; French puts 0 and 1 under one, so by those
 * rules 1 gives "1 discussion" and 2 gives "2 discussions". Entries such as discord.many have just
 * a plural wording and suit counts from 2 up. Discord and Slack texts run in parallel with an
 * agent per workspace, whereas Telegram has one agent for all chats, so wording can't be copied
 * across blindly. In retryAt, {time} follows "à" and needs a clock time. importCut differs from
 * importFailed because some logins may already be stored. Country keys end in two-letter codes, GB
 * for Royaume-Uni.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary':
    'À connecter dans Dovik, sur l’ordinateur du serveur',
  'mobile.server.connectors.bitwarden.hostSummary':
    'Permettre aux agents d’utiliser les identifiants de Bitwarden',
  'mobile.server.connectors.bitwarden.description':
    'Les agents sur {host} peuvent se connecter à des sites avec les identifiants de Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Saisissez la clé API et le mot de passe principal de votre compte Bitwarden. {host} se connecte ensuite pour ses agents.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Adresse du serveur',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Ne la changez que si vous vous connectez à Bitwarden à une autre adresse. {host} doit pouvoir y accéder.',
  'mobile.server.connectors.bitwarden.clientId': 'ID client',
  'mobile.server.connectors.bitwarden.clientSecret': 'Secret client',
  'mobile.server.connectors.bitwarden.masterPassword': 'Mot de passe principal',
  'mobile.server.connectors.bitwarden.keptHint':
    '{host} garde ce mot de passe. Il n’est pas enregistré sur votre téléphone.',
  'mobile.server.connectors.bitwarden.connect': 'Connecter',
  'mobile.server.connectors.bitwarden.connecting': 'Connexion…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} se connecte à Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Dossier',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Dossier de votre coffre Bitwarden',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Les agents ne peuvent utiliser que les identifiants de ce dossier.',
  'mobile.server.connectors.bitwarden.disconnect': 'Déconnecter Bitwarden',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Déconnecter Bitwarden ?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Les agents sur {host} ne pourront plus utiliser les identifiants de Bitwarden.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Permettre aux agents de répondre dans Discord',
  'mobile.server.connectors.discord.description':
    'Les agents répondent aux messages de vos serveurs Discord.',
  'mobile.server.connectors.discord.connected': 'Connecté à {workspace}',
  'mobile.server.connectors.discord.many': '{count} serveurs Discord',
  'mobile.server.connectors.discord.attention': {
    one: '{count} serveur Discord à vérifier',
    other: '{count} serveurs Discord à vérifier',
  },
  'mobile.server.connectors.discord.connect': 'Connecter Discord',
  'mobile.server.connectors.discord.connectFooter':
    'Discord s’ouvre dans votre navigateur. Choisissez-y un serveur Discord : vous reviendrez ensuite dans Dovik.',
  'mobile.server.connectors.discord.add': 'Connecter un autre serveur Discord',
  'mobile.server.connectors.discord.limit':
    'Vous pouvez connecter jusqu’à {count} serveurs Discord. Déconnectez-en un pour en ajouter un autre.',
  'mobile.server.connectors.discord.note': 'Chaque serveur Discord a son propre agent qui répond.',
  'mobile.server.connectors.discord.workspaceTitle': 'Serveur Discord',
  'mobile.server.connectors.discord.workspaceDescription':
    'Les agents répondent aux messages de ce serveur Discord.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord n’autorise pas tout ce dont Dovik a besoin : {scopes}. Reconnectez ce serveur Discord.',
  'mobile.server.connectors.discord.retryAt':
    'Discord a demandé à Dovik de patienter. Reprise à {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord n’accepte plus cette connexion. Reconnectez-la.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} ne parvient pas à ouvrir l’endroit où il garde ses mots de passe. Redémarrez-y Dovik, puis reconnectez Discord.',
  'mobile.server.connectors.discord.helpRelay':
    '{host} ne reçoit pas de messages de Discord pour l’instant. Reconnectez Discord, ou réessayez plus tard.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Agents qui répondent',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Ces agents lisent les messages de Discord et y répondent.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Personne ne répond aux messages de Discord tant que vous n’avez pas ajouté d’agent.',
  'mobile.server.connectors.discord.addAgent': 'Ajouter un agent qui répond',
  'mobile.server.connectors.discord.agentPromptTitle': 'Ajouter un agent pour répondre ?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace} est connecté, mais aucun agent n’y répond encore.',
  'mobile.server.connectors.discord.disconnectTitle': 'Déconnecter {workspace} ?',
  'mobile.server.connectors.discord.disconnectBody':
    'Les agents sur {host} ne répondront plus aux messages dans {workspace}.',
  'mobile.server.connectors.discord.disconnectKept': 'Vos agents resteront sur le serveur.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'L’agent qui y répondait sera aussi supprimé.',
  'mobile.server.connectors.discord.installFailed': 'Impossible de connecter Discord. Réessayez.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Permettre aux agents de travailler sur vos dépôts',
  'mobile.server.connectors.github.description':
    'Les agents sur {host} peuvent travailler sur vos dépôts GitHub.',
  'mobile.server.connectors.github.unavailable':
    'Ce serveur ne peut pas se connecter à GitHub. Mettez-y à jour Dovik, puis réessayez.',
  'mobile.server.connectors.github.connect': 'Connecter GitHub',
  'mobile.server.connectors.github.codeTitle': 'Code de connexion',
  'mobile.server.connectors.github.codeFooter': 'Saisissez ce code sur GitHub.',
  'mobile.server.connectors.github.copyAndOpen': 'Copier le code et ouvrir GitHub',
  'mobile.server.connectors.github.accountTitle': 'Compte',
  'mobile.server.connectors.github.connectedAs': 'Compte connecté : {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Dépôts',
  'mobile.server.connectors.github.repositoriesFooter':
    'Les agents ne peuvent utiliser que les dépôts que vous choisissez sur GitHub.',
  'mobile.server.connectors.github.repositoriesLoading': 'Chargement…',
  'mobile.server.connectors.github.repositoriesFailed': 'Impossible de charger les dépôts',
  'mobile.server.connectors.github.chooseRepositories': 'Choisir des dépôts sur GitHub',
  'mobile.server.connectors.github.filterLabel': 'Rechercher un dépôt',
  'mobile.server.connectors.github.moreRepositories': {
    one: '{count} autre dépôt n’est pas affiché ici.',
    other: '{count} autres dépôts ne sont pas affichés ici.',
  },
  'mobile.server.connectors.github.noRepositories': 'Aucun dépôt',
  'mobile.server.connectors.github.noMatch': 'Aucun dépôt ne correspond à « {query} »',
  'mobile.server.connectors.github.notConnected': 'Connectez GitHub pour voir les dépôts.',
  'mobile.server.connectors.github.private': 'Privé',
  'mobile.server.connectors.github.expired': 'Connexion expirée',
  'mobile.server.connectors.github.expiredBody':
    'GitHub n’accepte plus la connexion du compte {login}. Reconnectez-le pour continuer.',
  'mobile.server.connectors.github.disconnect': 'Déconnecter GitHub',
  'mobile.server.connectors.github.disconnectTitle': 'Déconnecter GitHub ?',
  'mobile.server.connectors.github.disconnectBody':
    'Les agents sur {host} ne pourront plus utiliser les dépôts du compte {login}.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary':
    'Permettre aux agents d’utiliser les identifiants de 1Password',
  'mobile.server.connectors.onePassword.description':
    'Les agents sur {host} peuvent se connecter à des sites avec les identifiants de 1Password.',
  'mobile.server.connectors.onePassword.token': 'Jeton',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Collez le jeton',
  'mobile.server.connectors.onePassword.howItWorks':
    'Dans 1Password, créez un compte de service pour les coffres que les agents peuvent utiliser et collez son jeton ici. {host} le garde.',
  'mobile.server.connectors.onePassword.connect': 'Connecter',
  'mobile.server.connectors.onePassword.connecting': 'Connexion…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} se connecte à 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Coffres',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Les agents ne peuvent utiliser que les identifiants de ces coffres.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} identifiant',
    other: '{count} identifiants',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Déconnecter 1Password',
  'mobile.server.connectors.onePassword.disconnectTitle': 'Déconnecter 1Password ?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Les agents sur {host} ne pourront plus utiliser les identifiants de 1Password.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Permettre aux agents de répondre dans Slack',
  'mobile.server.connectors.slack.description':
    'Les agents répondent aux messages de vos espaces de travail Slack.',
  'mobile.server.connectors.slack.connected': 'Connecté à {workspace}',
  'mobile.server.connectors.slack.many': '{count} espaces de travail',
  'mobile.server.connectors.slack.attention': {
    one: '{count} espace de travail à vérifier',
    other: '{count} espaces de travail à vérifier',
  },
  'mobile.server.connectors.slack.connect': 'Connecter Slack',
  'mobile.server.connectors.slack.connectFooter':
    'Slack s’ouvre dans votre navigateur. Choisissez-y un espace de travail : vous reviendrez ensuite dans Dovik.',
  'mobile.server.connectors.slack.add': 'Connecter un autre espace de travail',
  'mobile.server.connectors.slack.limit':
    'Un serveur peut avoir jusqu’à {count} espaces de travail. Déconnectez-en un pour en ajouter un autre.',
  'mobile.server.connectors.slack.note': 'Chaque espace de travail a son propre agent qui répond.',
  'mobile.server.connectors.slack.workspaceTitle': 'Espace de travail Slack',
  'mobile.server.connectors.slack.workspaceDescription':
    'Les agents répondent aux messages de cet espace de travail.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack n’autorise pas tout ce dont Dovik a besoin : {scopes}. Reconnectez cet espace de travail.',
  'mobile.server.connectors.slack.retryAt':
    'Slack a demandé à Dovik de patienter. Reprise à {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack n’accepte plus cette connexion. Reconnectez-la.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} ne parvient pas à ouvrir l’endroit où il garde ses mots de passe. Redémarrez-y Dovik, puis reconnectez Slack.',
  'mobile.server.connectors.slack.helpRelay':
    '{host} ne reçoit pas de messages de Slack pour l’instant. Reconnectez Slack, ou réessayez plus tard.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Agents qui répondent',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Ces agents lisent les messages de Slack et y répondent.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Personne ne répond aux messages de Slack tant que vous n’avez pas ajouté d’agent.',
  'mobile.server.connectors.slack.addAgent': 'Ajouter un agent qui répond',
  'mobile.server.connectors.slack.agentPromptTitle': 'Ajouter un agent pour répondre ?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace} est connecté, mais aucun agent n’y répond encore.',
  'mobile.server.connectors.slack.disconnectTitle': 'Déconnecter {workspace} ?',
  'mobile.server.connectors.slack.disconnectBody':
    'Les agents sur {host} ne répondront plus aux messages dans {workspace}.',
  'mobile.server.connectors.slack.disconnectKept': 'Vos agents resteront sur le serveur.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'L’agent qui y répondait sera aussi supprimé.',
  'mobile.server.connectors.slack.installFailed': 'Impossible de connecter Slack. Réessayez.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Permettre aux agents de répondre dans Telegram',
  'mobile.server.connectors.telegram.description':
    'Un agent répond aux messages de vos discussions Telegram.',
  'mobile.server.connectors.telegram.connected': {
    one: '{count} discussion',
    other: '{count} discussions',
  },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} discussion à vérifier',
    other: '{count} discussions à vérifier',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Associer une discussion',
  'mobile.server.connectors.telegram.linkAnother': 'Associer une autre discussion',
  'mobile.server.connectors.telegram.linkFooter':
    'Telegram s’ouvre. Terminez là-bas, et la discussion apparaîtra ici.',
  'mobile.server.connectors.telegram.limit':
    'Vous pouvez associer jusqu’à {count} discussions. Déconnectez-en une pour en ajouter une autre.',
  'mobile.server.connectors.telegram.addToGroup': 'Ajouter à un groupe',
  'mobile.server.connectors.telegram.openDirectChat': 'Ouvrir une discussion directe',
  'mobile.server.connectors.telegram.groupTitle': 'Groupe Telegram',
  'mobile.server.connectors.telegram.groupDescription': 'L’agent répond aux messages de ce groupe.',
  'mobile.server.connectors.telegram.directTitle': 'Discussion directe',
  'mobile.server.connectors.telegram.directDescription':
    'L’agent répond aux messages de cette discussion.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram a demandé à Dovik de patienter. Reprise à {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    '{host} ne reçoit pas de messages de Telegram pour l’instant. Reconnectez Telegram, ou réessayez plus tard.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik a été retiré de cette discussion. Déconnectez-la ici, ou associez-la à nouveau.',
  'mobile.server.connectors.telegram.helpError':
    'Cette discussion ne fonctionne pas pour l’instant. Reconnectez-la.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Agent qui répond',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Un seul agent répond dans toutes les discussions Telegram.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Personne ne répond aux messages de Telegram tant que vous n’avez pas ajouté d’agent.',
  'mobile.server.connectors.telegram.addAgent': 'Ajouter un agent qui répond',
  'mobile.server.connectors.telegram.disconnectTitle': 'Déconnecter {chat} ?',
  'mobile.server.connectors.telegram.disconnectBody':
    'L’agent ne répondra plus aux messages dans {chat}.',
  'mobile.server.connectors.telegram.disconnectKept': 'Vos agents resteront sur le serveur.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'L’agent sera aussi supprimé.',
  'mobile.server.connectors.onServer': 'Sur {name}',
  'mobile.server.connectors.notSetUp': 'À configurer',
  'mobile.server.connectors.available': 'Connecteurs disponibles',
  'mobile.server.connectors.statusConnected': 'Connecté',
  'mobile.server.connectors.statusAttention': 'À vérifier',
  'mobile.server.connectors.statusConnecting': 'Connexion…',
  'mobile.server.connectors.statusPaused': 'En pause',
  'mobile.server.connectors.statusExpired': 'Connexion expirée',
  'mobile.server.connectors.statusNotSetUp': 'Non configuré',
  'mobile.server.connectors.statusUnknown': 'État inconnu',
  'mobile.server.connectors.localOnly': 'Ordinateur seulement',
  'mobile.server.connectors.readFailed': 'Impossible de charger ce connecteur',
  'mobile.server.connectors.unavailable':
    'Seuls les propriétaires et admins de ce serveur peuvent gérer ses connecteurs.',
  'mobile.server.connectors.unsupported':
    'Mettez à jour Dovik sur ce serveur pour utiliser ce connecteur.',
  'mobile.server.connectors.actionFailed': '{name} n’a pas pu effectuer cette action. Réessayez.',
  'mobile.server.connectors.openFailed': 'Impossible d’ouvrir cette page. Réessayez.',
  'mobile.server.connectors.notInBrowser':
    'Connectez {name} dans l’application Dovik de votre téléphone. Dans un navigateur, cela peut échouer.',
  'mobile.server.connectors.rowAction': '{action} : {name}',
  'mobile.server.connectors.answerMessages': 'Répondre aux messages',
  'mobile.server.connectors.reconnect': 'Reconnecter',
  'mobile.server.connectors.disconnect': 'Déconnecter',
  'mobile.server.connectors.noAgent': 'Aucun agent',
  'mobile.server.connectors.broken': 'Les agents ne peuvent pas répondre ici pour le moment.',
  'mobile.server.connectors.unanswered': 'Aucun agent ne répond encore ici.',
  'mobile.server.connectors.addAgent': 'Ajouter un agent',
  'mobile.server.connectors.later': 'Plus tard',
  'mobile.server.vault.description':
    'Les agents sur {host} peuvent se servir de ce que vous gardez ici, par exemple pour se connecter ou payer.',
  'mobile.server.vault.loadFailed': 'Impossible de charger le coffre-fort',
  'mobile.server.vault.statusUnavailable':
    'Le coffre-fort du serveur {host} n’est pas disponible. Redémarrez-y Dovik, puis réessayez.',
  'mobile.server.vault.statusUnreadable':
    '{host} ne peut pas lire son coffre-fort. Ouvrez le coffre-fort dans Dovik, sur l’ordinateur du serveur.',
  'mobile.server.vault.unavailable':
    'Seuls les propriétaires et admins de ce serveur peuvent gérer son coffre-fort.',
  'mobile.server.vault.unsupported':
    'Mettez à jour Dovik sur ce serveur pour utiliser son coffre-fort.',
  'mobile.server.vault.empty': 'Rien ici pour l’instant',
  'mobile.server.vault.gone': 'Cet élément n’est plus dans le coffre-fort.',
  'mobile.server.vault.addedBy': 'Ajouté par {name}',
  'mobile.server.vault.logins': 'Identifiants',
  'mobile.server.vault.addLogin': 'Ajouter un identifiant',
  'mobile.server.vault.newLogin': 'Nouvel identifiant',
  'mobile.server.vault.cards': 'Cartes',
  'mobile.server.vault.addCard': 'Ajouter une carte',
  'mobile.server.vault.newCard': 'Nouvelle carte',
  'mobile.server.vault.cardEnding': 'Carte se terminant par {last4}',
  'mobile.server.vault.cardSummary': 'Se termine par {last4} · Expiration : {date}',
  'mobile.server.vault.contacts': 'Contacts',
  'mobile.server.vault.addContact': 'Ajouter un contact',
  'mobile.server.vault.newContact': 'Nouveau contact',
  'mobile.server.vault.contactUntitled': 'Contact sans nom',
  'mobile.server.vault.apiKeys': 'Clés API',
  'mobile.server.vault.addApiKey': 'Ajouter une clé API',
  'mobile.server.vault.newApiKey': 'Nouvelle clé API',
  'mobile.server.vault.apiKeysFooter':
    'Les agents sur {host} peuvent utiliser ces clés dans leurs commandes.',
  'mobile.server.vault.import': 'Importer depuis un fichier CSV',
  'mobile.server.vault.importing': 'Importation…',
  'mobile.server.vault.importFooter':
    'Choisissez un fichier CSV contenant vos identifiants. {host} le lit et ajoute ce qu’il peut.',
  'mobile.server.vault.importResult': 'Importés : {imported}. Ignorés : {skipped}.',
  'mobile.server.vault.importReadFailed': 'Impossible de lire ce fichier. Choisissez-en un autre.',
  'mobile.server.vault.importNotUtf8':
    'Certains caractères de ce fichier sont illisibles. Enregistrez-le au format « CSV UTF-8 », puis choisissez-le à nouveau.',
  'mobile.server.vault.importTooLarge':
    'Ce fichier est trop volumineux pour {host}. Divisez-le en fichiers plus petits.',
  'mobile.server.vault.importFailed': 'Impossible d’importer le fichier. Réessayez.',
  'mobile.server.vault.importCut':
    'La connexion a été coupée pendant l’importation. Vérifiez quels identifiants sont déjà là avant de réessayer.',
  'mobile.server.vault.website': 'Site web',
  'mobile.server.vault.websiteHint': 'Les agents n’utilisent l’identifiant que sur ce site.',
  'mobile.server.vault.username': 'Nom d’utilisateur',
  'mobile.server.vault.password': 'Mot de passe',
  'mobile.server.vault.notes': 'Notes',
  'mobile.server.vault.label': 'Libellé',
  'mobile.server.vault.nameOnCard': 'Nom sur la carte',
  'mobile.server.vault.cardNumber': 'Numéro de carte',
  'mobile.server.vault.expMonth': 'Mois',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': 'Année',
  'mobile.server.vault.expYearPlaceholder': 'AAAA',
  'mobile.server.vault.securityCode': 'Code de sécurité',
  'mobile.server.vault.secretSaved': 'Laissez vide pour ne rien changer',
  'mobile.server.vault.secretSavedShort': 'Enregistré',
  'mobile.server.vault.secretHint':
    '{host} garde ce secret. Vous pouvez le remplacer, mais pas le revoir.',
  'mobile.server.vault.billingContact': 'Contact de facturation',
  'mobile.server.vault.billingNone': 'Aucun',
  'mobile.server.vault.fillSites': 'Sites pour cette carte',
  'mobile.server.vault.fillSitesFooter':
    'Les agents peuvent saisir la carte sur ces sites. Touchez un site pour le retirer.',
  'mobile.server.vault.removeSite': 'Retirer {site}',
  'mobile.server.vault.fullName': 'Nom complet',
  'mobile.server.vault.address': 'Adresse',
  'mobile.server.vault.address2': 'Adresse, ligne 2',
  'mobile.server.vault.postalCode': 'Code postal',
  'mobile.server.vault.city': 'Ville',
  'mobile.server.vault.region': 'État ou région',
  'mobile.server.vault.country': 'Pays',
  'mobile.server.vault.countryNone': 'Aucun pays',
  'mobile.server.vault.countryName.AT': 'Autriche',
  'mobile.server.vault.countryName.AU': 'Australie',
  'mobile.server.vault.countryName.BE': 'Belgique',
  'mobile.server.vault.countryName.CA': 'Canada',
  'mobile.server.vault.countryName.CH': 'Suisse',
  'mobile.server.vault.countryName.DE': 'Allemagne',
  'mobile.server.vault.countryName.DK': 'Danemark',
  'mobile.server.vault.countryName.ES': 'Espagne',
  'mobile.server.vault.countryName.FR': 'France',
  'mobile.server.vault.countryName.GB': 'Royaume-Uni',
  'mobile.server.vault.countryName.IE': 'Irlande',
  'mobile.server.vault.countryName.IT': 'Italie',
  'mobile.server.vault.countryName.JP': 'Japon',
  'mobile.server.vault.countryName.NL': 'Pays-Bas',
  'mobile.server.vault.countryName.PL': 'Pologne',
  'mobile.server.vault.countryName.SE': 'Suède',
  'mobile.server.vault.countryName.US': 'États-Unis',
  'mobile.server.vault.phone': 'Téléphone',
  'mobile.server.vault.email': 'E-mail',
  'mobile.server.vault.variableName': 'Nom',
  'mobile.server.vault.variableNamePlaceholder': 'MY_API_KEY',
  'mobile.server.vault.variableNameHint':
    'Utilisez des lettres majuscules, des chiffres et « _ ». Commencez par une lettre.',
  'mobile.server.vault.apiKey': 'Clé',
  'mobile.server.vault.addConfirm': 'Ajouter',
  'mobile.server.vault.addFailed': 'Impossible d’ajouter cet élément au coffre-fort. Réessayez.',
  'mobile.server.vault.saveFailed': 'Impossible d’enregistrer vos modifications. Réessayez.',
  'mobile.server.vault.delete': 'Supprimer',
  'mobile.server.vault.deleteTitle': 'Supprimer cet élément du coffre-fort ?',
  'mobile.server.vault.deleteBody':
    'Les agents sur {host} ne pourront plus l’utiliser. Cette action est irréversible.',
  'mobile.server.vault.deleteConfirm': 'Supprimer',
};
