/*
 * French wording for everything that can go wrong with AI providers: configuring Codex, custom
 * endpoints and model discovery, downloading and checking runtimes, reading release lists,
 * starting a CLI, signing in, and errors that OpenCode passes on from a model provider. The keys
 * are flat, and related cases sit near each other with a prefix for the provider or the step. Many
 * entries describe nearly the same failure but differ in the remedy, which is what decides the
 * right key. Values such as {provider}, {host} and {status} are placeholders inside otherwise
 * finished sentences.
 */
import type { Catalog } from '../catalog';

/**
 * Minimum CLI versions are literal text in the Outdated messages (0.156.0 for Codex, 2.1.232 for
 * Claude Code, 1.0.5 for Grok), and {version} holds only the version found, so raising a minimum
 * means editing the sentence too. NotStartedHint adds a command to run in a terminal, whereas
 * ManagedNotStarted asks for a new download in Dovik. Text in backticks is typed as is and must
 * not be translated. Where a message ends in \n{detail}, the line break keeps the detail apart
 * from the French advice. The context window text takes both bounds as {min} and {max}, and both
 * ends are allowed.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik n’a pas pu ajouter ses outils à Codex. Vérifiez que le fichier config.toml de Codex est valide et modifiable, puis redémarrez Dovik.',
  'error.provider.computerUseConfig':
    'Dovik n’a pas pu ajouter l’utilisation de l’ordinateur à Codex. Vérifiez que le fichier config.toml de Codex est valide et modifiable, puis redémarrez Dovik. Pour continuer sans elle, désactivez l’utilisation de l’ordinateur dans les réglages de l’agent.',
  'error.provider.codexUnresponsive': 'Codex ne répondait plus : Dovik l’a fermé. Réessayez.',
  'error.provider.acpUnresponsive':
    'Dovik a fermé {provider}, faute de réponse à temps. Réessayez.',
  'error.provider.acpMcpNotLoaded':
    'Les outils de Dovik ne se sont pas chargés dans {provider} : cet agent ne peut ni les utiliser, ni joindre ses collègues. Votre équipe y bloque peut-être les serveurs MCP locaux. Demandez à un admin de l’équipe de les autoriser, puis réessayez.',
  'error.provider.endpointsReadOnly':
    'Les fournisseurs personnalisés enregistrés sont illisibles, ou une version plus récente de Dovik les a enregistrés. Mettez à jour Dovik pour les modifier.',
  'error.provider.endpointNoSecureStorage':
    'Cet ordinateur n’a pas d’endroit sûr pour une clé API ou un en-tête. Retirez-les, ou utilisez un fournisseur personnalisé qui n’en demande pas.',
  'error.provider.endpointDuplicate':
    'Un fournisseur personnalisé avec cet ID est déjà enregistré. Retirez-le d’abord, ou utilisez un autre ID.',
  'error.provider.endpointNotSaved':
    'Ce fournisseur personnalisé n’est plus enregistré. Actualisez la liste, puis réessayez.',
  'error.provider.endpointKeyForNewAddress':
    'L’adresse a un nouvel hôte ou un nouveau port. Saisissez à nouveau la clé API et les en-têtes, pour que ceux déjà enregistrés ne partent pas vers la nouvelle adresse.',
  'error.provider.endpointSecretUnreadable':
    'Cet ordinateur ne peut pas lire la clé API et les en-têtes enregistrés. Saisissez-les à nouveau.',
  'error.provider.discoveryTimeout':
    '{host} n’a pas répondu à temps. Vérifiez que le serveur fonctionne, puis réessayez.',
  'error.provider.discoveryUnreachable':
    'Dovik n’a pas pu se connecter à {host}. Vérifiez l’adresse, et assurez-vous que le serveur fonctionne.',
  'error.provider.discoveryRedirect':
    'Le serveur {host} renvoie vers une autre adresse. Saisissez son adresse finale.',
  'error.provider.discoveryRefused':
    'Le serveur {host} a refusé la requête. Vérifiez la clé API et les en-têtes.',
  'error.provider.discoveryHttp':
    'Le serveur {host} a répondu HTTP {status}. Vérifiez l’adresse, puis réessayez.',
  'error.provider.discoveryTooLarge':
    'La liste de modèles du serveur {host} est trop longue. Saisissez les modèles vous-même.',
  'error.provider.discoveryInvalid':
    'Le serveur {host} n’a pas envoyé de liste de modèles compatible avec celle d’OpenAI. Vérifiez l’adresse.',
  'error.provider.detectionSettingsReadOnly':
    'Les réglages de détection sont illisibles, ou une version plus récente de Dovik les a enregistrés. Mettez à jour Dovik pour les modifier.',
  'error.provider.detectionEntryInvalid':
    'Saisissez une adresse http:// ou https:// sans mot de passe, ou le chemin complet d’un dossier.',
  'error.provider.detectionEntriesTooMany':
    'Il y a trop d’adresses et de dossiers. Retirez-en quelques-uns, puis enregistrez à nouveau.',
  'error.provider.credentialFileUnreadable':
    'Le fichier de connexion de ce fournisseur est illisible. Reconnectez-vous au fournisseur.',
  'error.provider.credentialFileTooLarge':
    'Le fichier de connexion de ce fournisseur est trop volumineux. Reconnectez-vous au fournisseur.',
  'error.provider.archiveSpecialFile':
    'Le téléchargement contient un lien ou un fichier spécial : Dovik ne l’a pas installé. Recommencez le téléchargement.',
  'error.provider.archiveUnsafePath':
    'Le téléchargement contient un fichier dont le chemin n’est pas sûr : Dovik ne l’a pas installé. Recommencez le téléchargement.',
  'error.provider.runtimeSpecialFile':
    'Le moteur installé contient un lien ou un fichier spécial. Retirez le moteur, puis téléchargez-le à nouveau.',
  'error.provider.codexArchivePath':
    'Le téléchargement de Codex contient un fichier inattendu. Recommencez-le.',
  'error.provider.codexVersionUnexpected':
    'Le téléchargement de Codex a une version inattendue. Recommencez-le.',
  'error.provider.claudeArchivePath':
    'Le téléchargement de Claude contient un fichier inattendu. Recommencez-le.',
  'error.provider.claudePackageMismatch':
    'Le téléchargement de Claude n’est pas le paquet attendu. Recommencez-le.',
  'error.provider.claudeChecksum': 'Le téléchargement de Claude est endommagé. Recommencez-le.',
  'error.provider.claudeLicenseChecksum':
    'Le fichier de licence du téléchargement de Claude est endommagé. Recommencez le téléchargement.',
  'error.provider.opencodeArchivePath':
    'Le téléchargement d’OpenCode contient un fichier inattendu. Recommencez-le.',
  'error.provider.opencodePackageMismatch':
    'Le téléchargement d’OpenCode n’est pas le paquet attendu. Recommencez-le.',
  'error.provider.opencodeChecksum': 'Le téléchargement d’OpenCode est endommagé. Recommencez-le.',
  'error.provider.opencodeLicenseChecksum':
    'Le fichier de licence du téléchargement d’OpenCode est endommagé. Recommencez le téléchargement.',
  'error.provider.grokChecksum': 'Le téléchargement de Grok est endommagé. Recommencez-le.',
  'error.provider.grokLicenseChecksum':
    'Le fichier de licence du téléchargement de Grok est endommagé. Recommencez le téléchargement.',
  'error.provider.grokNoticesChecksum':
    'Le fichier de mentions légales du téléchargement de Grok est endommagé. Recommencez le téléchargement.',
  'error.provider.bunArchivePath':
    'Le téléchargement de Bun contient un fichier inattendu. Recommencez-le.',
  'error.provider.bunPackageMismatch':
    'Le téléchargement de Bun n’est pas le paquet attendu. Recommencez-le.',
  'error.provider.bunChecksum': 'Le téléchargement de Bun est endommagé. Recommencez-le.',
  'error.provider.bunLicenseChecksum':
    'Le fichier de licence du téléchargement de Bun est endommagé. Recommencez le téléchargement.',
  'error.provider.bunxDamaged':
    'Le lanceur de paquets de Bun est absent ou endommagé. Téléchargez Bun à nouveau.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik n’a pas pu chercher de nouvelles versions des fournisseurs. Vérifiez la connexion Internet, puis réessayez.',
  'error.provider.runtimesUnsupported':
    'Dovik ne peut pas télécharger les moteurs des fournisseurs sur ce système.',
  'error.provider.closing': 'Dovik est en train de se fermer. Rouvrez-le pour continuer.',
  'error.provider.removeWhileOn':
    'Désactivez d’abord ce fournisseur, puis retirez son téléchargement.',
  'error.provider.removeWhileDownloading': 'Attendez la fin du téléchargement, puis retirez-le.',
  'error.provider.removeIncomplete':
    'Un autre programme utilise les fichiers de cette CLI. Fermez ce programme, puis réessayez.',
  'error.provider.removeDownloadsFailed':
    'Impossible de retirer ces CLI téléchargées : {providers}. Fermez les programmes qui les utilisent, puis réessayez.',
  'error.provider.cliOverride':
    'Le chemin de cette CLI a été défini à la main. Retirez ce chemin, puis faites la mise à jour dans Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'La mise à jour du moteur n’est pas allée au bout. Réessayez.',
  'error.provider.downloadHttp':
    'Impossible de télécharger le moteur (HTTP {status}). Réessayez plus tard.',
  'error.provider.downloadNoData': 'Le téléchargement du moteur était vide. Réessayez.',
  'error.provider.downloadSize':
    'Le moteur téléchargé a une taille inattendue. Téléchargez-le à nouveau.',
  'error.provider.downloadIntegrity':
    'Le moteur téléchargé n’a pas passé le contrôle de sécurité. Téléchargez-le à nouveau.',
  'error.provider.runtimeReplacing':
    'Une autre copie de Dovik installe ce moteur. Attendez qu’elle ait terminé, puis réessayez.',
  'error.provider.runtimeFilesInUse':
    'Un autre programme utilise les fichiers de ce moteur. Fermez ce programme, puis réinstallez le moteur.',
  'error.provider.metadataHttp':
    'Impossible de charger les informations du moteur (HTTP {status}). Réessayez plus tard.',
  'error.provider.metadataIntegrity':
    'Les informations du moteur n’ont pas passé le contrôle de sécurité. Réessayez.',
  'error.provider.diskSpace':
    'Il n’y a pas assez d’espace disque pour ce fournisseur. Libérez de l’espace, puis réessayez.',
  'error.provider.unexpectedVersion':
    'Le moteur indique une version inattendue. Téléchargez-le à nouveau.',
  'error.provider.metadataNoData': 'Les informations du moteur étaient vides. Réessayez.',
  'error.provider.metadataTooLarge':
    'Les informations du moteur sont trop volumineuses. Réessayez plus tard.',
  'error.provider.requestFailed': 'Dovik n’a pas pu charger {url}. {reason}',
  'error.provider.installRecordMismatch':
    'Le moteur ne correspond pas à celui qui a été installé. Téléchargez-le à nouveau.',
  'error.provider.runtimeChecksum':
    'Les fichiers du moteur de ce fournisseur sont endommagés. Téléchargez le moteur à nouveau.',
  'error.provider.codexReleaseShape':
    'Dovik ne peut pas lire la liste des versions de Codex. Mettez à jour Dovik, puis réessayez.',
  'error.provider.codexReleaseNoDownload':
    'Cette version de Codex ne propose aucun téléchargement vérifiable par Dovik pour cet ordinateur.',
  'error.provider.claudeReleaseShape':
    'Dovik ne peut pas lire la liste des versions de Claude. Mettez à jour Dovik, puis réessayez.',
  'error.provider.grokReleaseVersion':
    'Dovik ne peut pas lire le numéro de version de Grok. Mettez à jour Dovik, puis réessayez.',
  'error.provider.blockedListShape':
    'Dovik ne peut pas lire la liste des versions bloquées. Mettez à jour Dovik, puis réessayez.',
  'error.provider.releaseNoDownload':
    '{name} : cette version ne propose aucun téléchargement vérifiable par Dovik.',
  'error.provider.releaseSizeUnknown':
    'Cette version n’indique pas la taille de son téléchargement. Réessayez plus tard.',
  'error.provider.releaseMetadataNotObject':
    'Les informations de cette version sont illisibles. Réessayez plus tard.',
  'error.provider.releaseCheckHttp':
    'Dovik n’a pas pu chercher de nouvelle version (HTTP {status}). Réessayez plus tard.',
  'error.provider.releaseMetadataTooLarge':
    'Les informations de cette version sont trop volumineuses. Réessayez plus tard.',
  'error.provider.idInvalid':
    'L’ID d’un fournisseur ne peut contenir que des lettres minuscules, des chiffres, `-` et `_`.',
  'error.provider.baseUrlInvalid':
    'L’URL de base n’est pas une adresse web. Vérifiez-la, puis enregistrez à nouveau.',
  'error.provider.baseUrlProtocol': 'L’URL de base doit commencer par http:// ou https://.',
  'error.provider.baseUrlCredentials':
    'L’URL de base ne peut pas contenir de nom d’utilisateur ni de mot de passe. Mettez-les plutôt dans un en-tête.',
  'error.provider.modelsRequired': 'Ajoutez au moins un modèle.',
  'error.provider.modelsTooMany':
    'Il y a trop de modèles. Retirez-en quelques-uns, puis enregistrez à nouveau.',
  'error.provider.modelIdCharacter':
    'Un ID de modèle contient un caractère non autorisé. Vérifiez les ID, puis enregistrez à nouveau.',
  'error.provider.modelIdDuplicate': 'Deux modèles ont le même ID. Modifiez l’un des deux.',
  'error.provider.contextWindowInvalid':
    'La fenêtre de contexte d’un modèle doit être un nombre entier de tokens compris entre {min} et {max}.',
  'error.provider.headersTooMany':
    'Il y a trop d’en-têtes. Retirez-en quelques-uns, puis enregistrez à nouveau.',
  'error.provider.headerNameCharacter':
    'Un nom d’en-tête contient un caractère que HTTP n’autorise pas. Vérifiez les noms, puis enregistrez à nouveau.',
  'error.provider.headerNameTooLong':
    'Un nom d’en-tête est trop long. Raccourcissez-le, puis enregistrez à nouveau.',
  'error.provider.headerNameDuplicate': 'Deux en-têtes ont le même nom. Modifiez l’un des deux.',
  'error.provider.headerValueInvalid':
    'Une valeur d’en-tête est absente ou trop longue. Vérifiez les valeurs, puis enregistrez à nouveau.',
  'error.provider.headerValueMissing': 'Saisissez la valeur de l’en-tête {name}.',
  'error.provider.apiKeyTooLong':
    'La clé API est trop longue. Vérifiez que vous n’avez copié que la clé.',
  'error.provider.localOnly':
    'Les fournisseurs ne peuvent être modifiés que sur l’ordinateur où travaillent les agents.',
  'error.provider.keyRequired': 'Saisissez la clé de ce fournisseur.',
  'error.provider.keyTooLong':
    'Cette clé de fournisseur est trop longue. Vérifiez que vous n’avez copié que la clé.',
  'error.provider.keyInvalidCharacters':
    'Cette clé de fournisseur contient un espace ou un autre caractère interdit dans une clé. Copiez-la à nouveau.',
  'error.provider.noModel':
    'Le fournisseur choisi n’a aucun modèle utilisable pour l’instant. Choisissez un autre fournisseur.',
  'error.provider.noModelNamed':
    'Aucun modèle {provider} n’est utilisable pour l’instant. Choisissez un autre fournisseur.',
  'error.provider.acpNoModels':
    'Cette CLI n’a indiqué aucun modèle : Dovik n’a rien à proposer. Vérifiez la CLI, puis actualisez les fournisseurs.',
  'error.provider.endpointRemoveBusy':
    'Ce fournisseur personnalisé est en cours d’utilisation. Attendez la fin du tour et de la file d’attente, puis retirez ce fournisseur.',
  'error.provider.codexOutdated':
    'Codex CLI {version} est trop ancien. Installez la version 0.156.0 ou une version plus récente.',
  'error.provider.codexNotStarted': 'Codex CLI est installé, mais ne démarre pas.',
  'error.provider.codexNotStartedHint':
    'Codex CLI est installé, mais ne démarre pas. Lancez `codex --version` dans un nouveau terminal pour savoir pourquoi.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT est téléchargé, mais ne démarre pas. Téléchargez-le à nouveau dans Dovik.',
  'error.provider.codexMissing':
    'ChatGPT n’est pas encore téléchargé. Téléchargez-le dans Dovik pour continuer.',
  'error.provider.claudeOutdated':
    'Claude Code {version} est trop ancien. Installez la version 2.1.232 ou une version plus récente.',
  'error.provider.claudeNotStarted': 'Claude CLI est installé, mais ne démarre pas.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI est installé, mais ne démarre pas. Lancez `claude --version` dans un nouveau terminal pour savoir pourquoi.',
  'error.provider.claudeManagedNotStarted':
    'Claude est téléchargé, mais ne démarre pas. Téléchargez-le à nouveau dans Dovik.',
  'error.provider.claudeMissing':
    'Claude n’est pas encore téléchargé. Téléchargez-le dans Dovik pour continuer.',
  'error.provider.grokOutdated':
    'Grok CLI {version} est trop ancien. Installez la version 1.0.5 ou une version plus récente.',
  'error.provider.grokNotStarted': 'Grok CLI est installé, mais ne démarre pas.',
  'error.provider.grokNotStartedHint':
    'Grok CLI est installé, mais ne démarre pas. Lancez `grok --version` dans un nouveau terminal pour savoir pourquoi.',
  'error.provider.grokMissing':
    'Grok n’est pas encore téléchargé. Téléchargez-le dans Dovik pour continuer.',
  'error.provider.opencodeNotStarted':
    'OpenCode ne démarre pas. Lancez `opencode --version` dans un terminal pour savoir pourquoi.',
  'error.provider.opencodeMissing':
    'OpenCode n’est pas encore téléchargé. Téléchargez-le dans Dovik pour continuer.',
  'error.provider.codexVersionUnreadable':
    'Impossible de lire la version de Codex CLI. Mettez à jour Codex CLI, puis réessayez.',
  'error.provider.claudeVersionUnreadable':
    'Impossible de lire la version de Claude CLI. Mettez à jour Claude CLI, puis réessayez.',
  'error.provider.grokVersionUnreadable':
    'Impossible de lire la version de Grok CLI. Mettez à jour Grok CLI, puis réessayez.',
  'error.provider.opencodeVersionUnreadable':
    'Impossible de lire la version d’OpenCode. Mettez à jour OpenCode, puis réessayez.',
  'error.provider.bunVersionUnreadable':
    'Impossible de lire la version de Bun. Téléchargez Bun à nouveau.',
  'error.provider.connectBeforeProfile':
    'Connectez d’abord le fournisseur choisi, puis créez le profil.',
  'error.provider.cliNotReady':
    'La CLI {provider} n’est pas prête, ou aucun compte n’y est connecté. Connectez-la dans les réglages des fournisseurs.',
  'error.provider.cliTimedOut':
    '{provider} n’a pas répondu à temps. L’ordinateur est peut-être occupé. Dovik réessaie de lui-même.',
  'error.provider.cliTimedOutRefresh':
    '{provider} n’a pas répondu à temps. L’ordinateur est peut-être occupé. Actualisez les fournisseurs pour réessayer.',
  'error.provider.acpStartTimedOut':
    '{provider} a mis plus de {seconds} secondes à démarrer. L’ordinateur est peut-être occupé. Réessayez plus tard.',
  'error.provider.acpModelsTimedOut':
    'Les modèles {provider} ne sont pas arrivés en {seconds} secondes. L’ordinateur est peut-être occupé. Réessayez plus tard.',
  'error.provider.startStopped':
    'Dovik a renoncé à démarrer {provider} après plusieurs échecs de suite. Actualisez les fournisseurs pour réessayer.',
  'error.provider.tempDiskSpace':
    'Pour démarrer {provider}, l’ordinateur a besoin d’au moins 1 Go d’espace disque. Libérez de l’espace, puis actualisez les fournisseurs.',
  'error.provider.noCodeSignIn':
    'La connexion à {provider} avec un code n’est pas possible. Choisissez un autre moyen de vous connecter.',
  'error.provider.codeLoginNoLink':
    'Le fournisseur n’a pas donné de lien pour la connexion. Réessayez.',
  'error.provider.hostSignInEnded': 'La connexion à {provider} n’est pas allée au bout. Réessayez.',
  'error.provider.codeLoginNotWaiting':
    'Aucune connexion n’attend ce code. Recommencez la connexion.',
  'error.provider.codeLoginBadCode': 'Collez le code affiché sur la page de connexion.',
  'error.provider.codeLoginRefused':
    'Le fournisseur n’a pas accepté le code. Recommencez la connexion.',
  'error.provider.codeLoginUnsupported':
    'Ce serveur ne prend pas en charge les codes collés. Connectez-vous dans le navigateur de l’ordinateur du serveur.',
  'error.provider.cliBusyRetry':
    'Un tour est en cours dans la CLI {provider}. Attendez la fin, puis réessayez.',
  'error.provider.cliSigningIn':
    'La CLI {provider} est en train de se connecter. Terminez ou annulez la connexion, puis actualisez.',
  'error.provider.cliBusyUpdate':
    'Un tour est en cours dans la CLI {provider}. Attendez la fin, puis faites la mise à jour.',
  'error.provider.cliSelectFailed':
    'Dovik n’a pas pu passer à la CLI qu’il a installée. Téléchargez-la à nouveau.',
  'error.provider.noAuthenticatedAccount':
    'La connexion à {provider} n’a donné aucun compte. Reconnectez-vous.',
  'error.provider.signInExpired':
    'La connexion à {provider} a expiré. Reconnectez-vous pour continuer.',
  'error.provider.cliActivateFailed':
    'Dovik n’a pas pu activer la CLI qu’il a installée. Téléchargez-la à nouveau.',
  'error.provider.cliBusyReconnect':
    'Un tour est en cours dans la CLI {provider}. Attendez la fin, puis reconnectez-la.',
  'error.provider.cliBusySignOut':
    'Un tour est en cours dans la CLI {provider}. Attendez la fin, puis déconnectez-la.',
  'error.provider.opencodeCredentialsRejected':
    'Le fournisseur du modèle n’a pas accepté la clé API. Corrigez la clé OpenCode dans les réglages, ou lancez `opencode auth login` pour définir la clé du fournisseur. Réessayez ensuite, ou choisissez un autre modèle.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode n’est pas connecté à {provider}. Choisissez un modèle marqué « Free », collez une clé OpenCode Go dans les réglages d’OpenCode, ou lancez `opencode auth login` dans un terminal. Réessayez ensuite.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode n’est pas connecté au fournisseur de ce modèle. Choisissez un modèle marqué « Free », collez une clé OpenCode Go dans les réglages d’OpenCode, ou lancez `opencode auth login` dans un terminal. Réessayez ensuite.',
  'error.provider.customEndpointKeyRefused':
    'Le fournisseur personnalisé {provider} n’a pas accepté sa clé API ou ses en-têtes. Saisissez-les à nouveau dans Réglages du serveur → Fournisseurs d’IA, puis réessayez.',
  'error.provider.customEndpointKeyMissing':
    'Le fournisseur personnalisé {provider} a besoin d’une clé API. Ajoutez-la dans Réglages du serveur → Fournisseurs d’IA, puis réessayez.',
  'error.provider.opencodeKeyExpired':
    'La clé API OpenCode a expiré. Créez une nouvelle clé dans OpenCode Console, collez-la dans les réglages d’OpenCode, puis réessayez.',
  'error.provider.opencodeServiceFailure':
    'OpenCode n’a pas pu terminer ce tour, car un service a échoué sur son ordinateur. Réessayez. Si cela se reproduit, reconnectez OpenCode dans les réglages.',
  'error.provider.opencodeRateLimited':
    'Le fournisseur du modèle reçoit trop de requêtes. Patientez quelques minutes ou choisissez un autre modèle, puis réessayez.\n{detail}',
  'error.provider.opencodeBilling':
    'Le fournisseur du modèle a refusé la requête à cause de la facturation du compte. Attendre ne sert à rien : ajoutez-y un moyen de paiement ou du crédit, ou choisissez un autre modèle.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'Le fournisseur du modèle d’OpenCode n’a pas pu accepter un envoi. Choisissez un autre modèle pour continuer. Vérifiez vos routines enregistrées avant de les recréer.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Ce modèle ne peut pas lire un fichier ou une image de cette discussion. Choisissez un modèle qui lit les fichiers, puis renvoyez le message.',
};
