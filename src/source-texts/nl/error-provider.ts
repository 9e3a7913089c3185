/*
 * Maps provider failure keys to Dutch sentences that say what went wrong and, in most cases, what
 * to do next. The texts follow a provider's life: configuring custom endpoints and discovering
 * their models, downloading and checking runtimes, validating form input, starting a CLI, signing
 * in, and failures during a turn. Several situations have two or more near-identical keys, because
 * the right advice depends on what is known or on who acts next. The map does no formatting
 * itself; named slots in braces are left for whoever displays the text to fill.
 */
import type { Catalog } from '../catalog';

/**
 * Slot names are part of the contract with the caller: {providers} takes several names, {provider}
 * one. In requestFailed, {reason} follows a full stop, so it must be a sentence of its own. In
 * four opencode texts \n puts {detail} on a new line. Backticks here are literal characters around
 * commands, not template strings. The minimum versions 0.156.0, 2.1.232 and 1.0.5 and the 1 GB of
 * free space are fixed text, unlike {min} and {max}. Keep paired keys distinct: cliTimedOut
 * promises an automatic retry, while cliTimedOutRefresh asks the user to refresh.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik kon de eigen tools niet aan Codex toevoegen. Controleer of de config.toml van Codex klopt en gewijzigd mag worden, en start Dovik opnieuw.',
  'error.provider.computerUseConfig':
    'Dovik kon computerbediening niet aan Codex toevoegen. Controleer of de config.toml van Codex klopt en gewijzigd mag worden, en start Dovik opnieuw. Wil je zonder verder, zet computerbediening dan uit in de instellingen van de agent.',
  'error.provider.codexUnresponsive':
    'Codex reageerde niet meer, dus heeft Dovik het afgesloten. Probeer het opnieuw.',
  'error.provider.acpUnresponsive':
    'Dovik heeft {provider} afgesloten: er kwam geen antwoord. Probeer het opnieuw.',
  'error.provider.acpMcpNotLoaded':
    'De tools van Dovik zijn niet geladen in {provider}. Deze agent kan ze daardoor niet gebruiken en zijn collega’s niet bereiken. Misschien blokkeert je team daar lokale MCP-servers. Vraag een beheerder van het team om ze toe te staan en probeer het opnieuw.',
  'error.provider.endpointsReadOnly':
    'De opgeslagen eigen providers zijn niet te lezen, of ze zijn opgeslagen door een nieuwere versie van Dovik. Werk Dovik bij om ze te wijzigen.',
  'error.provider.endpointNoSecureStorage':
    'Deze computer heeft geen veilige plek voor een API-sleutel of header. Haal ze weg, of gebruik een eigen provider die ze niet nodig heeft.',
  'error.provider.endpointDuplicate':
    'Er is al een eigen provider met deze provider-ID opgeslagen. Verwijder die eerst, of gebruik een andere ID.',
  'error.provider.endpointNotSaved':
    'Deze eigen provider is niet meer opgeslagen. Ververs de lijst en probeer het opnieuw.',
  'error.provider.endpointKeyForNewAddress':
    'Het adres heeft een nieuwe host of poort. Vul de API-sleutel en headers opnieuw in, zodat de opgeslagen gegevens niet naar het nieuwe adres gaan.',
  'error.provider.endpointSecretUnreadable':
    'Deze computer kan de opgeslagen API-sleutel en headers niet lezen. Vul ze opnieuw in.',
  'error.provider.discoveryTimeout':
    'Er kwam niet op tijd antwoord van {host}. Controleer of de server draait en probeer het opnieuw.',
  'error.provider.discoveryUnreachable':
    'Dovik kon geen verbinding maken met {host}. Controleer het adres en of de server draait.',
  'error.provider.discoveryRedirect':
    'De server op {host} verwijst naar een ander adres. Vul het uiteindelijke adres in.',
  'error.provider.discoveryRefused':
    'De server op {host} heeft het verzoek geweigerd. Controleer de API-sleutel en headers.',
  'error.provider.discoveryHttp':
    'De server op {host} antwoordde met HTTP {status}. Controleer het adres en probeer het opnieuw.',
  'error.provider.discoveryTooLarge':
    'De modellenlijst van {host} is te groot. Vul de modellen zelf in.',
  'error.provider.discoveryInvalid':
    'De server op {host} stuurde geen modellenlijst die werkt zoals die van OpenAI. Controleer het adres.',
  'error.provider.detectionSettingsReadOnly':
    'De instellingen voor het detecteren zijn niet te lezen, of ze zijn opgeslagen door een nieuwere versie van Dovik. Werk Dovik bij om ze te wijzigen.',
  'error.provider.detectionEntryInvalid':
    'Vul een adres met http:// of https:// zonder wachtwoord in, of het volledige pad van een map.',
  'error.provider.detectionEntriesTooMany':
    'Er zijn te veel adressen en mappen. Haal er een paar weg en sla opnieuw op.',
  'error.provider.credentialFileUnreadable':
    'Het inlogbestand van deze provider is niet te lezen. Log opnieuw in bij de provider.',
  'error.provider.credentialFileTooLarge':
    'Het inlogbestand van deze provider is te groot. Log opnieuw in bij de provider.',
  'error.provider.archiveSpecialFile':
    'De download bevat een link of speciaal bestand, dus heeft Dovik hem niet geïnstalleerd. Download hem opnieuw.',
  'error.provider.archiveUnsafePath':
    'De download bevat een bestand met een onveilig pad, dus heeft Dovik hem niet geïnstalleerd. Download hem opnieuw.',
  'error.provider.runtimeSpecialFile':
    'De geïnstalleerde runtime bevat een link of speciaal bestand. Verwijder de runtime en download hem opnieuw.',
  'error.provider.codexArchivePath':
    'De Codex-download bevat een onverwacht bestand. Download hem opnieuw.',
  'error.provider.codexVersionUnexpected':
    'De Codex-download heeft een onverwachte versie. Download hem opnieuw.',
  'error.provider.claudeArchivePath':
    'De Claude-download bevat een onverwacht bestand. Download hem opnieuw.',
  'error.provider.claudePackageMismatch':
    'De Claude-download is niet het verwachte pakket. Download hem opnieuw.',
  'error.provider.claudeChecksum': 'De Claude-download is beschadigd. Download hem opnieuw.',
  'error.provider.claudeLicenseChecksum':
    'Het licentiebestand van de Claude-download is beschadigd. Download hem opnieuw.',
  'error.provider.opencodeArchivePath':
    'De OpenCode-download bevat een onverwacht bestand. Download hem opnieuw.',
  'error.provider.opencodePackageMismatch':
    'De OpenCode-download is niet het verwachte pakket. Download hem opnieuw.',
  'error.provider.opencodeChecksum': 'De OpenCode-download is beschadigd. Download hem opnieuw.',
  'error.provider.opencodeLicenseChecksum':
    'Het licentiebestand van de OpenCode-download is beschadigd. Download hem opnieuw.',
  'error.provider.grokChecksum': 'De Grok-download is beschadigd. Download hem opnieuw.',
  'error.provider.grokLicenseChecksum':
    'Het licentiebestand van de Grok-download is beschadigd. Download hem opnieuw.',
  'error.provider.grokNoticesChecksum':
    'Het bestand met vermeldingen van de Grok-download is beschadigd. Download hem opnieuw.',
  'error.provider.bunArchivePath':
    'De Bun-download bevat een onverwacht bestand. Download hem opnieuw.',
  'error.provider.bunPackageMismatch':
    'De Bun-download is niet het verwachte pakket. Download hem opnieuw.',
  'error.provider.bunChecksum': 'De Bun-download is beschadigd. Download hem opnieuw.',
  'error.provider.bunLicenseChecksum':
    'Het licentiebestand van de Bun-download is beschadigd. Download hem opnieuw.',
  'error.provider.bunxDamaged':
    'De pakketstarter van Bun ontbreekt of is beschadigd. Download Bun opnieuw.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik kon niet zoeken naar nieuwe providerversies. Controleer de internetverbinding en probeer het opnieuw.',
  'error.provider.runtimesUnsupported':
    'Dovik kan op dit systeem geen runtimes van providers downloaden.',
  'error.provider.closing': 'Dovik wordt afgesloten. Open het opnieuw om door te gaan.',
  'error.provider.removeWhileOn': 'Zet deze provider eerst uit en verwijder dan de download.',
  'error.provider.removeWhileDownloading': 'Wacht tot de download klaar is en verwijder hem dan.',
  'error.provider.removeIncomplete':
    'Een ander programma gebruikt de bestanden van deze CLI. Sluit dat programma en probeer het opnieuw.',
  'error.provider.removeDownloadsFailed':
    'Deze gedownloade CLI’s konden niet worden verwijderd: {providers}. Sluit de programma’s die ze gebruiken en probeer het opnieuw.',
  'error.provider.cliOverride':
    'Er is handmatig een pad naar deze CLI ingesteld. Haal dat pad weg en werk dan bij in Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'Het bijwerken van de runtime is niet afgerond. Probeer het opnieuw.',
  'error.provider.downloadHttp':
    'Kan de runtime niet downloaden (HTTP {status}). Probeer het later nog eens.',
  'error.provider.downloadNoData': 'De download van de runtime was leeg. Probeer het opnieuw.',
  'error.provider.downloadSize':
    'De gedownloade runtime heeft een onverwachte grootte. Download hem opnieuw.',
  'error.provider.downloadIntegrity':
    'De gedownloade runtime kwam niet door de veiligheidscontrole. Download hem opnieuw.',
  'error.provider.runtimeReplacing':
    'Een ander exemplaar van Dovik installeert deze runtime nu. Wacht tot dat klaar is en probeer het opnieuw.',
  'error.provider.runtimeFilesInUse':
    'Een ander programma gebruikt de bestanden van deze runtime. Sluit dat programma en installeer opnieuw.',
  'error.provider.metadataHttp':
    'Kan de gegevens van de runtime niet laden (HTTP {status}). Probeer het later nog eens.',
  'error.provider.metadataIntegrity':
    'De gegevens van de runtime kwamen niet door de veiligheidscontrole. Probeer het opnieuw.',
  'error.provider.diskSpace':
    'Er is niet genoeg schijfruimte voor deze provider. Maak ruimte vrij en probeer het opnieuw.',
  'error.provider.unexpectedVersion':
    'De runtime meldt een onverwachte versie. Download hem opnieuw.',
  'error.provider.metadataNoData': 'De gegevens van de runtime waren leeg. Probeer het opnieuw.',
  'error.provider.metadataTooLarge':
    'De gegevens van de runtime zijn te groot. Probeer het later nog eens.',
  'error.provider.requestFailed': 'Dovik kon {url} niet laden. {reason}',
  'error.provider.installRecordMismatch':
    'De runtime komt niet overeen met wat er bij de installatie is vastgelegd. Download hem opnieuw.',
  'error.provider.runtimeChecksum':
    'De bestanden van deze providerruntime zijn beschadigd. Download hem opnieuw.',
  'error.provider.codexReleaseShape':
    'Dovik kan de lijst met Codex-versies niet lezen. Werk Dovik bij en probeer het opnieuw.',
  'error.provider.codexReleaseNoDownload':
    'Deze Codex-versie heeft voor deze computer geen download die Dovik kan controleren.',
  'error.provider.claudeReleaseShape':
    'Dovik kan de lijst met Claude-versies niet lezen. Werk Dovik bij en probeer het opnieuw.',
  'error.provider.grokReleaseVersion':
    'Dovik kan het versienummer van Grok niet lezen. Werk Dovik bij en probeer het opnieuw.',
  'error.provider.blockedListShape':
    'Dovik kan de lijst met geblokkeerde versies niet lezen. Werk Dovik bij en probeer het opnieuw.',
  'error.provider.releaseNoDownload':
    'Deze versie heeft geen download die Dovik kan controleren: {name}.',
  'error.provider.releaseSizeUnknown':
    'Er staat niet bij hoe groot de download van deze versie is. Probeer het later nog eens.',
  'error.provider.releaseMetadataNotObject':
    'De gegevens van deze versie zijn niet te lezen. Probeer het later nog eens.',
  'error.provider.releaseCheckHttp':
    'Dovik kon niet controleren of er een nieuwe versie is (HTTP {status}). Probeer het later nog eens.',
  'error.provider.releaseMetadataTooLarge':
    'De gegevens van deze versie zijn te groot. Probeer het later nog eens.',
  'error.provider.idInvalid':
    'Een provider-ID mag alleen kleine letters, cijfers, `-` en `_` bevatten.',
  'error.provider.baseUrlInvalid':
    'De basis-URL is geen webadres. Controleer hem en sla opnieuw op.',
  'error.provider.baseUrlProtocol': 'De basis-URL moet beginnen met http:// of https://.',
  'error.provider.baseUrlCredentials':
    'De basis-URL mag geen gebruikersnaam of wachtwoord bevatten. Zet die in een header.',
  'error.provider.modelsRequired': 'Voeg minstens één model toe.',
  'error.provider.modelsTooMany':
    'Er zijn te veel modellen. Haal er een paar weg en sla opnieuw op.',
  'error.provider.modelIdCharacter':
    'Een model-ID bevat een teken dat niet mag. Controleer de ID’s en sla opnieuw op.',
  'error.provider.modelIdDuplicate': 'Twee modellen hebben dezelfde ID. Wijzig er een.',
  'error.provider.contextWindowInvalid':
    'Het contextvenster van een model moet een heel aantal tokens van {min} tot {max} zijn.',
  'error.provider.headersTooMany':
    'Er zijn te veel headers. Haal er een paar weg en sla opnieuw op.',
  'error.provider.headerNameCharacter':
    'De naam van een header bevat een teken dat in HTTP niet mag. Controleer de namen en sla opnieuw op.',
  'error.provider.headerNameTooLong':
    'De naam van een header is te lang. Maak hem korter en sla opnieuw op.',
  'error.provider.headerNameDuplicate': 'Twee headers hebben dezelfde naam. Wijzig er een.',
  'error.provider.headerValueInvalid':
    'De waarde van een header ontbreekt of is te lang. Controleer de waarden en sla opnieuw op.',
  'error.provider.headerValueMissing': 'Vul de waarde van de header {name} in.',
  'error.provider.apiKeyTooLong':
    'De API-sleutel is te lang. Controleer of je alleen de sleutel hebt gekopieerd.',
  'error.provider.localOnly':
    'Providers kun je alleen wijzigen op de computer waarop de agents draaien.',
  'error.provider.keyRequired': 'Vul de sleutel van deze provider in.',
  'error.provider.keyTooLong':
    'Deze providersleutel is te lang. Controleer of je alleen de sleutel hebt gekopieerd.',
  'error.provider.keyInvalidCharacters':
    'In deze providersleutel staat een spatie of een ander teken dat in geen enkele sleutel voorkomt. Kopieer hem opnieuw.',
  'error.provider.noModel':
    'De gekozen provider heeft geen model dat je nu kunt gebruiken. Kies een andere provider.',
  'error.provider.noModelNamed':
    'Er is geen model van {provider} dat je nu kunt gebruiken. Kies een andere provider.',
  'error.provider.acpNoModels':
    'Deze CLI gaf geen modellen door, dus kan Dovik er geen kiezen. Controleer de CLI en ververs de providers.',
  'error.provider.endpointRemoveBusy':
    'Deze eigen provider is in gebruik. Wacht tot de huidige beurt en de wachtrij klaar zijn en verwijder hem dan.',
  'error.provider.codexOutdated':
    'Codex CLI {version} is te oud. Werk bij naar versie 0.156.0 of nieuwer.',
  'error.provider.codexNotStarted': 'Codex CLI is geïnstalleerd, maar start niet.',
  'error.provider.codexNotStartedHint':
    'Codex CLI is geïnstalleerd, maar start niet. Voer `codex --version` uit in een nieuwe terminal om te zien waarom.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT is gedownload, maar start niet. Download het opnieuw in Dovik.',
  'error.provider.codexMissing':
    'ChatGPT is nog niet gedownload. Download het in Dovik om door te gaan.',
  'error.provider.claudeOutdated':
    'Claude Code {version} is te oud. Werk bij naar versie 2.1.232 of nieuwer.',
  'error.provider.claudeNotStarted': 'Claude CLI is geïnstalleerd, maar start niet.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI is geïnstalleerd, maar start niet. Voer `claude --version` uit in een nieuwe terminal om te zien waarom.',
  'error.provider.claudeManagedNotStarted':
    'Claude is gedownload, maar start niet. Download het opnieuw in Dovik.',
  'error.provider.claudeMissing':
    'Claude is nog niet gedownload. Download het in Dovik om door te gaan.',
  'error.provider.grokOutdated':
    'Grok CLI {version} is te oud. Werk bij naar versie 1.0.5 of nieuwer.',
  'error.provider.grokNotStarted': 'Grok CLI is geïnstalleerd, maar start niet.',
  'error.provider.grokNotStartedHint':
    'Grok CLI is geïnstalleerd, maar start niet. Voer `grok --version` uit in een nieuwe terminal om te zien waarom.',
  'error.provider.grokMissing':
    'Grok is nog niet gedownload. Download het in Dovik om door te gaan.',
  'error.provider.opencodeNotStarted':
    'OpenCode start niet. Voer `opencode --version` uit in een terminal om te zien waarom.',
  'error.provider.opencodeMissing':
    'OpenCode is nog niet gedownload. Download het in Dovik om door te gaan.',
  'error.provider.codexVersionUnreadable':
    'De versie van Codex CLI is niet te lezen. Werk Codex CLI bij en probeer het opnieuw.',
  'error.provider.claudeVersionUnreadable':
    'De versie van Claude CLI is niet te lezen. Werk Claude CLI bij en probeer het opnieuw.',
  'error.provider.grokVersionUnreadable':
    'De versie van Grok CLI is niet te lezen. Werk Grok CLI bij en probeer het opnieuw.',
  'error.provider.opencodeVersionUnreadable':
    'De versie van OpenCode is niet te lezen. Werk OpenCode bij en probeer het opnieuw.',
  'error.provider.bunVersionUnreadable':
    'De versie van Bun is niet te lezen. Download Bun opnieuw.',
  'error.provider.connectBeforeProfile':
    'Verbind eerst de gekozen provider en maak dan het profiel aan.',
  'error.provider.cliNotReady':
    'De CLI van {provider} is niet klaar, of er is niemand ingelogd. Verbind hem in de instellingen voor providers.',
  'error.provider.cliTimedOut':
    'Er kwam niet op tijd antwoord van {provider}. Misschien is de computer druk bezig. Dovik probeert het vanzelf opnieuw.',
  'error.provider.cliTimedOutRefresh':
    'Er kwam niet op tijd antwoord van {provider}. Misschien is de computer druk bezig. Ververs de providers om het opnieuw te proberen.',
  'error.provider.acpStartTimedOut':
    'Het starten van {provider} duurde langer dan {seconds} seconden. Misschien is de computer druk bezig. Probeer het later nog eens.',
  'error.provider.acpModelsTimedOut':
    'De modellen van {provider} kwamen niet binnen {seconds} seconden. Misschien is de computer druk bezig. Probeer het later nog eens.',
  'error.provider.startStopped':
    'Dovik probeert {provider} niet meer te starten, omdat dat een paar keer achter elkaar mislukte. Ververs de providers om het opnieuw te proberen.',
  'error.provider.tempDiskSpace':
    'Om {provider} te starten heeft de computer minstens 1 GB vrije schijfruimte nodig. Maak ruimte vrij en ververs de providers.',
  'error.provider.noCodeSignIn':
    'Bij {provider} kun je niet inloggen met een code. Kies een andere manier.',
  'error.provider.codeLoginNoLink':
    'De provider gaf geen link om in te loggen. Probeer het opnieuw.',
  'error.provider.hostSignInEnded':
    'Het inloggen bij {provider} is niet afgerond. Probeer het opnieuw.',
  'error.provider.codeLoginNotWaiting':
    'Er loopt geen inlogpoging voor deze code. Begin opnieuw met inloggen.',
  'error.provider.codeLoginBadCode': 'Plak de code die op de inlogpagina staat.',
  'error.provider.codeLoginRefused':
    'De provider accepteerde de code niet. Begin opnieuw met inloggen.',
  'error.provider.codeLoginUnsupported':
    'Op deze server kun je geen code plakken. Log in op de computer van de server zelf, in de browser.',
  'error.provider.cliBusyRetry':
    'De CLI van {provider} is bezig met een beurt. Wacht tot die klaar is en probeer het opnieuw.',
  'error.provider.cliSigningIn':
    'De CLI van {provider} is aan het inloggen. Rond dat af of annuleer het, en ververs dan.',
  'error.provider.cliBusyUpdate':
    'De CLI van {provider} is bezig met een beurt. Wacht tot die klaar is en werk dan bij.',
  'error.provider.cliSelectFailed':
    'Dovik kon niet overschakelen naar de geïnstalleerde CLI. Download hem opnieuw.',
  'error.provider.noAuthenticatedAccount':
    'Het inloggen bij {provider} leverde geen account op. Log opnieuw in.',
  'error.provider.signInExpired':
    'Je bent niet meer ingelogd bij {provider}. Log opnieuw in om door te gaan.',
  'error.provider.cliActivateFailed':
    'Dovik kon de geïnstalleerde CLI niet aanzetten. Download hem opnieuw.',
  'error.provider.cliBusyReconnect':
    'De CLI van {provider} is bezig met een beurt. Wacht tot die klaar is en maak dan opnieuw verbinding.',
  'error.provider.cliBusySignOut':
    'De CLI van {provider} is bezig met een beurt. Wacht tot die klaar is en verbreek dan de verbinding.',
  'error.provider.opencodeCredentialsRejected':
    'De modelprovider accepteerde de API-sleutel niet. Verbeter de OpenCode-sleutel in de instellingen, of voer `opencode auth login` uit om de sleutel van de provider in te stellen. Probeer het dan opnieuw, of kies een ander model.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode is niet ingelogd bij {provider}. Kies een model met het label “Free”, plak een OpenCode Go-sleutel in de OpenCode-instellingen, of voer `opencode auth login` uit in een terminal. Probeer het dan opnieuw.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode is niet ingelogd bij de provider van dit model. Kies een model met het label “Free”, plak een OpenCode Go-sleutel in de OpenCode-instellingen, of voer `opencode auth login` uit in een terminal. Probeer het dan opnieuw.',
  'error.provider.customEndpointKeyRefused':
    'De eigen provider {provider} accepteerde de API-sleutel of headers niet. Vul ze opnieuw in bij “Serverinstellingen → AI-providers” en probeer het opnieuw.',
  'error.provider.customEndpointKeyMissing':
    'De eigen provider {provider} heeft een API-sleutel nodig. Voeg die toe bij “Serverinstellingen → AI-providers” en probeer het opnieuw.',
  'error.provider.opencodeKeyExpired':
    'De API-sleutel van OpenCode is verlopen. Maak een nieuwe sleutel aan in OpenCode Console, plak hem in de OpenCode-instellingen en probeer het opnieuw.',
  'error.provider.opencodeServiceFailure':
    'OpenCode kon deze beurt niet afmaken, omdat een dienst op de computer uitviel. Probeer het opnieuw. Gebeurt het nog eens, verbind OpenCode dan opnieuw in de instellingen.',
  'error.provider.opencodeRateLimited':
    'De modelprovider krijgt te veel verzoeken. Wacht een paar minuten of kies een ander model, en probeer het opnieuw.\n{detail}',
  'error.provider.opencodeBilling':
    'De modelprovider weigerde het verzoek vanwege de rekening van het account. Wachten helpt niet: voeg daar een betaalmethode of tegoed toe, of kies een ander model.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'De modelprovider van OpenCode kon een upload niet verwerken. Kies een ander model om door te gaan. Controleer je opgeslagen routines voordat je ze opnieuw aanmaakt.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Dit model kan een bestand of afbeelding in deze chat niet lezen. Kies een model dat bestanden leest en stuur het bericht opnieuw.',
};
