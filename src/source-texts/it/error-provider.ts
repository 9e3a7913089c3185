/*
 * Maps `error.provider.*` keys to the Italian sentences shown when an AI provider cannot be
 * installed, configured, signed in to or used. The entries follow a provider's life: custom
 * endpoints and model discovery, download and integrity checks, release lookups, form validation,
 * CLI startup and version checks, sign-in, and finally failures during a turn. The same failure
 * often has one key per tool, because the remedy names the tool to download or update again. Other
 * entries are shared and take the name through `{provider}`. Nothing here picks a message; the
 * caller must choose the key and supply every value its text mentions.
 */
import type { Catalog } from '../catalog';

/**
 * Placeholders are literal text until replaced by name, and a name can change meaning: `{name}` is
 * a program in `releaseNoDownload` but a header in `headerValueMissing`. With `{provider}` as
 * "Grok" and `{seconds}` as 30, `acpStartTimedOut` opens "L’avvio di Grok ha richiesto più di 30
 * secondi." In the `Outdated` entries `{version}` is the version found, while the required
 * minimum, such as 0.156.0 for Codex, is fixed text to update with the check. Four OpenCode errors
 * end in `\n{detail}`, which puts the detail on its own line. Commands in backticks must stay
 * untranslated because the user types them.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik non è riuscito ad aggiungere i suoi strumenti a Codex. Controlla che il file config.toml di Codex sia valido e modificabile, poi riavvia Dovik.',
  'error.provider.computerUseConfig':
    'Dovik non è riuscito ad aggiungere l’uso del computer a Codex. Controlla che il file config.toml di Codex sia valido e modificabile, poi riavvia Dovik. Per continuare senza, disattiva l’uso del computer nelle impostazioni dell’agente.',
  'error.provider.codexUnresponsive': 'Codex non rispondeva più e Dovik lo ha chiuso. Riprova.',
  'error.provider.acpUnresponsive': 'Dovik ha chiuso {provider} perché non rispondeva. Riprova.',
  'error.provider.acpMcpNotLoaded':
    'Gli strumenti di Dovik non sono stati caricati in {provider}, quindi questo agente non può usarli né contattare i suoi colleghi. Forse il tuo team blocca i server MCP locali. Chiedi a un amministratore del team di consentirli e riprova.',
  'error.provider.endpointsReadOnly':
    'I provider personalizzati salvati non si possono leggere, oppure li ha salvati una versione più recente di Dovik. Aggiorna Dovik per modificarli.',
  'error.provider.endpointNoSecureStorage':
    'Questo computer non ha un posto sicuro per una chiave API o un’intestazione. Rimuovile oppure usa un provider personalizzato che non le richieda.',
  'error.provider.endpointDuplicate':
    'È già salvato un provider personalizzato con questo ID. Prima rimuovilo, oppure usa un altro ID.',
  'error.provider.endpointNotSaved':
    'Questo provider personalizzato non è più salvato. Ricarica l’elenco e riprova.',
  'error.provider.endpointKeyForNewAddress':
    'L’indirizzo ha un host o una porta diversi. Inserisci di nuovo la chiave API e le intestazioni, così quelle salvate non vengono inviate al nuovo indirizzo.',
  'error.provider.endpointSecretUnreadable':
    'Questo computer non riesce a leggere la chiave API e le intestazioni salvate. Inseriscile di nuovo.',
  'error.provider.discoveryTimeout':
    '{host} non ha risposto in tempo. Controlla che il server sia in funzione e riprova.',
  'error.provider.discoveryUnreachable':
    'Dovik non è riuscito a connettersi a {host}. Controlla l’indirizzo e che il server sia in funzione.',
  'error.provider.discoveryRedirect':
    'Il server {host} rimanda a un altro indirizzo. Inserisci l’indirizzo finale.',
  'error.provider.discoveryRefused':
    'Il server {host} ha rifiutato la richiesta. Controlla la chiave API e le intestazioni.',
  'error.provider.discoveryHttp':
    'Il server {host} ha risposto con HTTP {status}. Controlla l’indirizzo e riprova.',
  'error.provider.discoveryTooLarge':
    'L’elenco dei modelli di {host} è troppo grande. Inserisci i modelli a mano.',
  'error.provider.discoveryInvalid':
    'Il server {host} non ha inviato un elenco di modelli compatibile con OpenAI. Controlla l’indirizzo.',
  'error.provider.detectionSettingsReadOnly':
    'Le impostazioni di rilevamento non si possono leggere, oppure le ha salvate una versione più recente di Dovik. Aggiorna Dovik per modificarle.',
  'error.provider.detectionEntryInvalid':
    'Inserisci un indirizzo http:// o https:// senza password, oppure il percorso completo di una cartella.',
  'error.provider.detectionEntriesTooMany':
    'Ci sono troppi indirizzi e cartelle. Rimuovine alcuni e salva di nuovo.',
  'error.provider.credentialFileUnreadable':
    'Il file di accesso di questo provider non si può leggere. Accedi di nuovo al provider.',
  'error.provider.credentialFileTooLarge':
    'Il file di accesso di questo provider è troppo grande. Accedi di nuovo al provider.',
  'error.provider.archiveSpecialFile':
    'Il download contiene un collegamento o un file speciale, quindi Dovik non lo ha installato. Ripeti il download.',
  'error.provider.archiveUnsafePath':
    'Il download contiene un file con un percorso non sicuro, quindi Dovik non lo ha installato. Ripeti il download.',
  'error.provider.runtimeSpecialFile':
    'Il programma installato contiene un collegamento o un file speciale. Rimuovi il programma e scaricalo di nuovo.',
  'error.provider.codexArchivePath':
    'Il download di Codex contiene un file inatteso. Scarica di nuovo Codex.',
  'error.provider.codexVersionUnexpected':
    'Il download di Codex ha una versione inattesa. Scaricalo di nuovo.',
  'error.provider.claudeArchivePath':
    'Il download di Claude contiene un file inatteso. Scarica di nuovo Claude.',
  'error.provider.claudePackageMismatch':
    'Il download di Claude non è il pacchetto previsto. Scaricalo di nuovo.',
  'error.provider.claudeChecksum': 'Il download di Claude è danneggiato. Scaricalo di nuovo.',
  'error.provider.claudeLicenseChecksum':
    'Il file di licenza nel download di Claude è danneggiato. Scarica di nuovo Claude.',
  'error.provider.opencodeArchivePath':
    'Il download di OpenCode contiene un file inatteso. Scarica di nuovo OpenCode.',
  'error.provider.opencodePackageMismatch':
    'Il download di OpenCode non è il pacchetto previsto. Scaricalo di nuovo.',
  'error.provider.opencodeChecksum': 'Il download di OpenCode è danneggiato. Scaricalo di nuovo.',
  'error.provider.opencodeLicenseChecksum':
    'Il file di licenza nel download di OpenCode è danneggiato. Scarica di nuovo OpenCode.',
  'error.provider.grokChecksum': 'Il download di Grok è danneggiato. Scaricalo di nuovo.',
  'error.provider.grokLicenseChecksum':
    'Il file di licenza nel download di Grok è danneggiato. Scarica di nuovo Grok.',
  'error.provider.grokNoticesChecksum':
    'Il file delle note legali nel download di Grok è danneggiato. Scarica di nuovo Grok.',
  'error.provider.bunArchivePath':
    'Il download di Bun contiene un file inatteso. Scarica di nuovo Bun.',
  'error.provider.bunPackageMismatch':
    'Il download di Bun non è il pacchetto previsto. Scaricalo di nuovo.',
  'error.provider.bunChecksum': 'Il download di Bun è danneggiato. Scaricalo di nuovo.',
  'error.provider.bunLicenseChecksum':
    'Il file di licenza nel download di Bun è danneggiato. Scarica di nuovo Bun.',
  'error.provider.bunxDamaged':
    'Il programma di avvio dei pacchetti di Bun manca o è danneggiato. Scarica di nuovo Bun.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik non è riuscito a cercare nuove versioni dei provider. Controlla la connessione a Internet e riprova.',
  'error.provider.runtimesUnsupported':
    'Su questo sistema Dovik non può scaricare i programmi dei provider.',
  'error.provider.closing': 'Dovik si sta chiudendo. Riaprilo per continuare.',
  'error.provider.removeWhileOn': 'Prima disattiva questo provider, poi rimuovi il suo download.',
  'error.provider.removeWhileDownloading': 'Attendi la fine del download, poi rimuovilo.',
  'error.provider.removeIncomplete':
    'Un altro programma sta usando i file di questa CLI. Chiudilo e riprova.',
  'error.provider.removeDownloadsFailed':
    'Impossibile rimuovere queste CLI scaricate: {providers}. Chiudi i programmi che le usano e riprova.',
  'error.provider.cliOverride':
    'Il percorso di questa CLI è impostato a mano. Rimuovilo, poi aggiorna in Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'L’aggiornamento del programma non è terminato. Riprova.',
  'error.provider.downloadHttp':
    'Impossibile scaricare il programma (HTTP {status}). Riprova più tardi.',
  'error.provider.downloadNoData': 'Il download del programma era vuoto. Riprova.',
  'error.provider.downloadSize':
    'Il programma scaricato ha una dimensione inattesa. Scaricalo di nuovo.',
  'error.provider.downloadIntegrity':
    'Il programma scaricato non ha superato il controllo di sicurezza. Scaricalo di nuovo.',
  'error.provider.runtimeReplacing':
    'Un’altra copia di Dovik sta installando questo programma. Attendi che finisca e riprova.',
  'error.provider.runtimeFilesInUse':
    'Un altro programma sta usando i file di questo provider. Chiudi quel programma e ripeti l’installazione.',
  'error.provider.metadataHttp':
    'Impossibile caricare i dettagli del programma (HTTP {status}). Riprova più tardi.',
  'error.provider.metadataIntegrity':
    'I dettagli del programma non hanno superato il controllo di sicurezza. Riprova.',
  'error.provider.diskSpace':
    'Non c’è abbastanza spazio libero su disco per questo provider. Libera spazio e riprova.',
  'error.provider.unexpectedVersion':
    'Il programma indica una versione inattesa. Scaricalo di nuovo.',
  'error.provider.metadataNoData': 'I dettagli del programma erano vuoti. Riprova.',
  'error.provider.metadataTooLarge':
    'I dettagli del programma sono troppo grandi. Riprova più tardi.',
  'error.provider.requestFailed': 'Dovik non è riuscito a caricare {url}. {reason}',
  'error.provider.installRecordMismatch':
    'Il programma non corrisponde ai dati della sua installazione. Scaricalo di nuovo.',
  'error.provider.runtimeChecksum':
    'I file del programma di questo provider sono danneggiati. Scaricalo di nuovo.',
  'error.provider.codexReleaseShape':
    'Dovik non riesce a leggere l’elenco delle versioni di Codex. Aggiorna Dovik e riprova.',
  'error.provider.codexReleaseNoDownload':
    'Questa versione di Codex non ha un download per questo computer che Dovik possa verificare.',
  'error.provider.claudeReleaseShape':
    'Dovik non riesce a leggere l’elenco delle versioni di Claude. Aggiorna Dovik e riprova.',
  'error.provider.grokReleaseVersion':
    'Dovik non riesce a leggere il numero di versione di Grok. Aggiorna Dovik e riprova.',
  'error.provider.blockedListShape':
    'Dovik non riesce a leggere l’elenco delle versioni bloccate. Aggiorna Dovik e riprova.',
  'error.provider.releaseNoDownload':
    'Questa versione di {name} non ha un download che Dovik possa verificare.',
  'error.provider.releaseSizeUnknown':
    'Questa versione non indica la dimensione del download. Riprova più tardi.',
  'error.provider.releaseMetadataNotObject':
    'Impossibile leggere i dettagli della versione. Riprova più tardi.',
  'error.provider.releaseCheckHttp':
    'Dovik non è riuscito a cercare una nuova versione (HTTP {status}). Riprova più tardi.',
  'error.provider.releaseMetadataTooLarge':
    'I dettagli della versione sono troppo grandi. Riprova più tardi.',
  'error.provider.idInvalid':
    'L’ID di un provider può contenere solo lettere minuscole, cifre, `-` e `_`.',
  'error.provider.baseUrlInvalid':
    'L’URL di base non è un indirizzo web. Controllalo e salva di nuovo.',
  'error.provider.baseUrlProtocol': 'L’URL di base deve iniziare con http:// o https://.',
  'error.provider.baseUrlCredentials':
    'L’URL di base non può contenere un nome utente o una password. Mettili in un’intestazione.',
  'error.provider.modelsRequired': 'Aggiungi almeno un modello.',
  'error.provider.modelsTooMany': 'Ci sono troppi modelli. Rimuovine alcuni e salva di nuovo.',
  'error.provider.modelIdCharacter':
    'L’ID di un modello contiene un carattere non consentito. Controlla gli ID e salva di nuovo.',
  'error.provider.modelIdDuplicate': 'Due modelli hanno lo stesso ID. Cambiane uno.',
  'error.provider.contextWindowInvalid':
    'La finestra di contesto di un modello deve essere un numero intero di token da {min} a {max}.',
  'error.provider.headersTooMany':
    'Ci sono troppe intestazioni. Rimuovine alcune e salva di nuovo.',
  'error.provider.headerNameCharacter':
    'Il nome di un’intestazione contiene un carattere che HTTP non consente. Controlla i nomi e salva di nuovo.',
  'error.provider.headerNameTooLong':
    'Il nome di un’intestazione è troppo lungo. Accorcialo e salva di nuovo.',
  'error.provider.headerNameDuplicate': 'Due intestazioni hanno lo stesso nome. Cambiane una.',
  'error.provider.headerValueInvalid':
    'Il valore di un’intestazione manca o è troppo lungo. Controlla i valori e salva di nuovo.',
  'error.provider.headerValueMissing': 'Inserisci il valore dell’intestazione {name}.',
  'error.provider.apiKeyTooLong':
    'La chiave API è troppo lunga. Controlla di aver copiato solo la chiave.',
  'error.provider.localOnly':
    'I provider si possono modificare solo sul computer su cui lavorano gli agenti.',
  'error.provider.keyRequired': 'Inserisci la chiave di questo provider.',
  'error.provider.keyTooLong':
    'La chiave di questo provider è troppo lunga. Controlla di aver copiato solo la chiave.',
  'error.provider.keyInvalidCharacters':
    'La chiave di questo provider contiene uno spazio o un altro carattere che non ci può essere. Copiala di nuovo.',
  'error.provider.noModel':
    'Il provider scelto ora non ha modelli utilizzabili. Scegli un altro provider.',
  'error.provider.noModelNamed':
    'Ora non c’è nessun modello di {provider} utilizzabile. Scegli un altro provider.',
  'error.provider.acpNoModels':
    'Questa CLI non ha elencato nessun modello, quindi Dovik non ne ha da proporti. Controlla la CLI, poi ricarica i provider.',
  'error.provider.endpointRemoveBusy':
    'Questo provider personalizzato è in uso. Attendi che finiscano il turno in corso e la coda, poi rimuovilo.',
  'error.provider.codexOutdated':
    'Codex CLI {version} è una versione troppo vecchia. Aggiornala alla 0.156.0 o a una più recente.',
  'error.provider.codexNotStarted': 'Codex CLI è installato ma non si avvia.',
  'error.provider.codexNotStartedHint':
    'Codex CLI è installato ma non si avvia. Esegui `codex --version` in un nuovo terminale per capire perché.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT è scaricato ma non si avvia. Scaricalo di nuovo in Dovik.',
  'error.provider.codexMissing':
    'ChatGPT non è ancora scaricato. Scaricalo in Dovik per continuare.',
  'error.provider.claudeOutdated':
    'Claude Code {version} è una versione troppo vecchia. Aggiornala alla 2.1.232 o a una più recente.',
  'error.provider.claudeNotStarted': 'Claude CLI è installato ma non si avvia.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI è installato ma non si avvia. Esegui `claude --version` in un nuovo terminale per capire perché.',
  'error.provider.claudeManagedNotStarted':
    'Claude è scaricato ma non si avvia. Scaricalo di nuovo in Dovik.',
  'error.provider.claudeMissing':
    'Claude non è ancora scaricato. Scaricalo in Dovik per continuare.',
  'error.provider.grokOutdated':
    'Grok CLI {version} è una versione troppo vecchia. Aggiornala alla 1.0.5 o a una più recente.',
  'error.provider.grokNotStarted': 'Grok CLI è installato ma non si avvia.',
  'error.provider.grokNotStartedHint':
    'Grok CLI è installato ma non si avvia. Esegui `grok --version` in un nuovo terminale per capire perché.',
  'error.provider.grokMissing': 'Grok non è ancora scaricato. Scaricalo in Dovik per continuare.',
  'error.provider.opencodeNotStarted':
    'OpenCode non si avvia. Esegui `opencode --version` in un terminale per capire perché.',
  'error.provider.opencodeMissing':
    'OpenCode non è ancora scaricato. Scaricalo in Dovik per continuare.',
  'error.provider.codexVersionUnreadable':
    'Impossibile leggere la versione di Codex CLI. Aggiorna Codex CLI e riprova.',
  'error.provider.claudeVersionUnreadable':
    'Impossibile leggere la versione di Claude CLI. Aggiorna Claude CLI e riprova.',
  'error.provider.grokVersionUnreadable':
    'Impossibile leggere la versione di Grok CLI. Aggiorna Grok CLI e riprova.',
  'error.provider.opencodeVersionUnreadable':
    'Impossibile leggere la versione di OpenCode. Aggiorna OpenCode e riprova.',
  'error.provider.bunVersionUnreadable':
    'Impossibile leggere la versione di Bun. Scarica di nuovo Bun.',
  'error.provider.connectBeforeProfile': 'Prima connetti il provider scelto, poi crea il profilo.',
  'error.provider.cliNotReady':
    'La CLI di {provider} non è pronta o nessuno vi ha eseguito l’accesso. Connettila nelle impostazioni dei provider.',
  'error.provider.cliTimedOut':
    '{provider} non ha risposto in tempo. Forse il computer è molto occupato. Dovik riprova da solo.',
  'error.provider.cliTimedOutRefresh':
    '{provider} non ha risposto in tempo. Forse il computer è molto occupato. Ricarica i provider per riprovare.',
  'error.provider.acpStartTimedOut':
    'L’avvio di {provider} ha richiesto più di {seconds} secondi. Forse il computer è molto occupato. Riprova più tardi.',
  'error.provider.acpModelsTimedOut':
    'I modelli di {provider} non sono arrivati entro {seconds} secondi. Forse il computer è molto occupato. Riprova più tardi.',
  'error.provider.startStopped':
    'Dovik non prova più ad avviare {provider}, perché l’avvio è fallito più volte di fila. Ricarica i provider per riprovare.',
  'error.provider.tempDiskSpace':
    'Per avviare {provider}, sul computer serve almeno 1 GB di spazio libero su disco. Libera spazio, poi ricarica i provider.',
  'error.provider.noCodeSignIn':
    'Non puoi accedere a {provider} con un codice. Scegli un altro modo per accedere.',
  'error.provider.codeLoginNoLink': 'Il provider non ha fornito un link per l’accesso. Riprova.',
  'error.provider.hostSignInEnded': 'L’accesso a {provider} non è stato completato. Riprova.',
  'error.provider.codeLoginNotWaiting':
    'Nessun accesso aspetta questo codice. Ricomincia l’accesso.',
  'error.provider.codeLoginBadCode': 'Incolla il codice mostrato nella pagina di accesso.',
  'error.provider.codeLoginRefused':
    'Il provider non ha accettato il codice. Ricomincia l’accesso.',
  'error.provider.codeLoginUnsupported':
    'Questo server non accetta codici incollati. Accedi sul computer del server, nel suo browser.',
  'error.provider.cliBusyRetry':
    'La CLI di {provider} sta lavorando a un turno. Attendi che finisca e riprova.',
  'error.provider.cliSigningIn':
    'La CLI di {provider} sta eseguendo l’accesso. Completalo o annullalo, poi ricarica.',
  'error.provider.cliBusyUpdate':
    'La CLI di {provider} sta lavorando a un turno. Attendi che finisca, poi aggiorna.',
  'error.provider.cliSelectFailed':
    'Dovik non è riuscito a passare alla CLI che ha installato. Scaricala di nuovo.',
  'error.provider.noAuthenticatedAccount':
    'Dall’accesso a {provider} non è arrivato nessun account. Accedi di nuovo.',
  'error.provider.signInExpired':
    'L’accesso a {provider} è scaduto. Accedi di nuovo per continuare.',
  'error.provider.cliActivateFailed':
    'Dovik non è riuscito ad attivare la CLI che ha installato. Scaricala di nuovo.',
  'error.provider.cliBusyReconnect':
    'La CLI di {provider} sta lavorando a un turno. Attendi che finisca, poi connettila di nuovo.',
  'error.provider.cliBusySignOut':
    'La CLI di {provider} sta lavorando a un turno. Attendi che finisca, poi disconnettila.',
  'error.provider.opencodeCredentialsRejected':
    'Il provider del modello non ha accettato la chiave API. Correggi la chiave di OpenCode nelle impostazioni, oppure esegui `opencode auth login` per impostare la chiave del provider. Poi riprova o scegli un altro modello.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode non ha eseguito l’accesso a {provider}. Scegli un modello indicato come “Free”, incolla una chiave OpenCode Go nelle impostazioni di OpenCode, oppure esegui `opencode auth login` in un terminale. Poi riprova.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode non ha un accesso per il provider di questo modello. Scegli un modello indicato come “Free”, incolla una chiave OpenCode Go nelle impostazioni di OpenCode, oppure esegui `opencode auth login` in un terminale. Poi riprova.',
  'error.provider.customEndpointKeyRefused':
    'Il provider personalizzato {provider} non ha accettato la chiave API o le intestazioni. Inseriscile di nuovo in Impostazioni del server → Provider di IA e riprova.',
  'error.provider.customEndpointKeyMissing':
    'Il provider personalizzato {provider} richiede una chiave API. Aggiungila in Impostazioni del server → Provider di IA e riprova.',
  'error.provider.opencodeKeyExpired':
    'La chiave API di OpenCode è scaduta. Creane una nuova in OpenCode Console, incollala nelle impostazioni di OpenCode e riprova.',
  'error.provider.opencodeServiceFailure':
    'OpenCode non è riuscito a completare questo turno, perché un servizio sul suo computer si è bloccato. Riprova. Se succede di nuovo, riconnetti OpenCode nelle impostazioni.',
  'error.provider.opencodeRateLimited':
    'Il provider del modello riceve troppe richieste. Attendi qualche minuto o scegli un altro modello, poi riprova.\n{detail}',
  'error.provider.opencodeBilling':
    'Il provider del modello ha rifiutato la richiesta per un problema di pagamento dell’account. Aspettare non serve: aggiungi lì un metodo di pagamento o del credito, oppure scegli un altro modello.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'Il provider del modello di OpenCode non ha potuto accettare un caricamento. Scegli un altro modello per continuare. Prima di creare di nuovo le tue routine, controlla quelle salvate.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Questo modello non riesce a leggere un file o un’immagine di questa chat. Scegli un modello che legga i file e invia di nuovo il messaggio.',
};
