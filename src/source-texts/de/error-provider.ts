/*
 * German error texts for the AI providers: their configuration, custom endpoints, downloads and
 * integrity checks, command line tools, sign-in and failures during a run. Everything is a plain
 * string under a flat key, with no plural forms, so messageForms gives exactly one text for each.
 * Many texts hold names in braces for values known only when the error occurs, such as {provider},
 * {host} or {status}. Several failures have two or more variants, which differ in what is known or
 * in what the user has to do next.
 */
import type { Catalog } from '../catalog';

/**
 * Names in braces, commands in backticks and file names stay untranslated; {detail} follows a line
 * break so that it starts on a line of its own. The lowest accepted versions, such as 0.156.0, and
 * the 1 GB of free space are written into the texts, while {version} is the one that was found.
 * Variants are not interchangeable: cliTimedOut promises another attempt without the user,
 * cliTimedOutRefresh asks for a reload, and the Hint variants add a command that shows the reason.
 * Where two catalogs share a key, mergeCatalogs keeps the later text.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik konnte Codex seine Tools nicht hinzufügen. Prüfe, ob die config.toml von Codex gültig ist und sich ändern lässt, und starte Dovik neu.',
  'error.provider.computerUseConfig':
    'Dovik konnte Codex die Computersteuerung nicht hinzufügen. Prüfe, ob die config.toml von Codex gültig ist und sich ändern lässt, und starte Dovik neu. Wenn du ohne sie weitermachen möchtest, schalte die Computersteuerung in den Einstellungen des Agenten aus.',
  'error.provider.codexUnresponsive':
    'Codex hat nicht mehr reagiert, deshalb hat Dovik es beendet. Versuche es erneut.',
  'error.provider.acpUnresponsive':
    'Dovik hat {provider} beendet, weil keine Antwort kam. Versuche es erneut.',
  'error.provider.acpMcpNotLoaded':
    'Die Tools von Dovik wurden in {provider} nicht geladen. Dieser Agent kann sie deshalb nicht nutzen und seine Kollegen nicht erreichen. Vielleicht sperrt dein Team dort lokale MCP-Server. Bitte einen Admin des Teams, sie zu erlauben, und versuche es erneut.',
  'error.provider.endpointsReadOnly':
    'Die gespeicherten eigenen Anbieter sind nicht lesbar oder stammen aus einer neueren Version von Dovik. Aktualisiere Dovik, um sie zu ändern.',
  'error.provider.endpointNoSecureStorage':
    'Dieser Computer hat keinen sicheren Ort für API-Schlüssel oder Header. Entferne sie oder verwende einen eigenen Anbieter, der keine braucht.',
  'error.provider.endpointDuplicate':
    'Ein eigener Anbieter mit dieser ID ist schon gespeichert. Entferne ihn zuerst oder verwende eine andere ID.',
  'error.provider.endpointNotSaved':
    'Dieser eigene Anbieter ist nicht mehr gespeichert. Lade die Liste neu und versuche es erneut.',
  'error.provider.endpointKeyForNewAddress':
    'Die Adresse hat einen neuen Host oder Port. Gib API-Schlüssel und Header neu ein, damit die gespeicherten nicht an die neue Adresse gehen.',
  'error.provider.endpointSecretUnreadable':
    'Dieser Computer kann den gespeicherten API-Schlüssel und die Header nicht lesen. Gib sie neu ein.',
  'error.provider.discoveryTimeout':
    'Von {host} kam keine Antwort. Prüfe, ob der Server läuft, und versuche es erneut.',
  'error.provider.discoveryUnreachable':
    'Dovik konnte keine Verbindung zu {host} herstellen. Prüfe die Adresse und ob der Server läuft.',
  'error.provider.discoveryRedirect':
    'Der Server unter {host} verweist auf eine andere Adresse. Gib die endgültige Adresse ein.',
  'error.provider.discoveryRefused':
    'Der Server unter {host} hat die Anfrage abgelehnt. Prüfe den API-Schlüssel und die Header.',
  'error.provider.discoveryHttp':
    'Der Server unter {host} hat mit HTTP {status} geantwortet. Prüfe die Adresse und versuche es erneut.',
  'error.provider.discoveryTooLarge':
    'Die Modellliste von {host} ist zu groß. Gib die Modelle selbst ein.',
  'error.provider.discoveryInvalid':
    'Der Server unter {host} hat keine Modellliste im Format von OpenAI gesendet. Prüfe die Adresse.',
  'error.provider.detectionSettingsReadOnly':
    'Die Einstellungen der Erkennung sind nicht lesbar oder stammen aus einer neueren Version von Dovik. Aktualisiere Dovik, um sie zu ändern.',
  'error.provider.detectionEntryInvalid':
    'Gib eine Adresse mit http:// oder https:// ohne Passwort ein oder den vollständigen Pfad eines Ordners.',
  'error.provider.detectionEntriesTooMany':
    'Das sind zu viele Adressen und Ordner. Entferne einige und speichere erneut.',
  'error.provider.credentialFileUnreadable':
    'Die Anmeldedatei dieses Anbieters ist nicht lesbar. Melde dich beim Anbieter erneut an.',
  'error.provider.credentialFileTooLarge':
    'Die Anmeldedatei dieses Anbieters ist zu groß. Melde dich beim Anbieter erneut an.',
  'error.provider.archiveSpecialFile':
    'Der Download enthält eine Verknüpfung oder eine Spezialdatei, deshalb hat Dovik ihn nicht installiert. Lade ihn erneut herunter.',
  'error.provider.archiveUnsafePath':
    'Der Download enthält eine Datei mit einem unsicheren Pfad, deshalb hat Dovik nichts installiert. Lade den Download erneut herunter.',
  'error.provider.runtimeSpecialFile':
    'Die installierte Laufzeitumgebung enthält eine Verknüpfung oder eine Spezialdatei. Entferne die Laufzeitumgebung und lade sie erneut herunter.',
  'error.provider.codexArchivePath':
    'Der Codex-Download enthält eine unerwartete Datei. Lade ihn erneut herunter.',
  'error.provider.codexVersionUnexpected':
    'Der Codex-Download hat eine unerwartete Version. Lade ihn erneut herunter.',
  'error.provider.claudeArchivePath':
    'Der Claude-Download enthält eine unerwartete Datei. Lade ihn erneut herunter.',
  'error.provider.claudePackageMismatch':
    'Der Claude-Download ist nicht das erwartete Paket. Lade ihn erneut herunter.',
  'error.provider.claudeChecksum': 'Der Claude-Download ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.claudeLicenseChecksum':
    'Die Lizenzdatei des Claude-Downloads ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.opencodeArchivePath':
    'Der OpenCode-Download enthält eine unerwartete Datei. Lade ihn erneut herunter.',
  'error.provider.opencodePackageMismatch':
    'Der OpenCode-Download ist nicht das erwartete Paket. Lade ihn erneut herunter.',
  'error.provider.opencodeChecksum':
    'Der OpenCode-Download ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.opencodeLicenseChecksum':
    'Die Lizenzdatei des OpenCode-Downloads ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.grokChecksum': 'Der Grok-Download ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.grokLicenseChecksum':
    'Die Lizenzdatei des Grok-Downloads ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.grokNoticesChecksum':
    'Die Hinweisdatei des Grok-Downloads ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.bunArchivePath':
    'Der Bun-Download enthält eine unerwartete Datei. Lade ihn erneut herunter.',
  'error.provider.bunPackageMismatch':
    'Der Bun-Download ist nicht das erwartete Paket. Lade ihn erneut herunter.',
  'error.provider.bunChecksum': 'Der Bun-Download ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.bunLicenseChecksum':
    'Die Lizenzdatei des Bun-Downloads ist beschädigt. Lade ihn erneut herunter.',
  'error.provider.bunxDamaged':
    'Das Startprogramm für Pakete von Bun fehlt oder ist beschädigt. Lade Bun erneut herunter.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik konnte nicht nach neuen Versionen der Anbieter suchen. Prüfe die Internetverbindung und versuche es erneut.',
  'error.provider.runtimesUnsupported':
    'Auf diesem System kann Dovik keine Laufzeitumgebungen herunterladen.',
  'error.provider.closing': 'Dovik wird gerade beendet. Öffne es erneut, um weiterzumachen.',
  'error.provider.removeWhileOn':
    'Schalte diesen Anbieter zuerst aus und entferne dann seinen Download.',
  'error.provider.removeWhileDownloading':
    'Warte, bis der Download fertig ist, und entferne ihn dann.',
  'error.provider.removeIncomplete':
    'Ein anderes Programm verwendet die Dateien dieser CLI. Schließe es und versuche es erneut.',
  'error.provider.removeDownloadsFailed':
    'Diese heruntergeladenen CLIs konnten nicht entfernt werden: {providers}. Schließe die Programme, die sie verwenden, und versuche es erneut.',
  'error.provider.cliOverride':
    'Der Pfad zu dieser CLI ist von Hand festgelegt. Entferne ihn und aktualisiere dann in Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'Das Update der Laufzeitumgebung wurde nicht fertig. Versuche es erneut.',
  'error.provider.downloadHttp':
    'Die Laufzeitumgebung konnte nicht heruntergeladen werden (HTTP {status}). Versuche es später erneut.',
  'error.provider.downloadNoData':
    'Der Download der Laufzeitumgebung war leer. Versuche es erneut.',
  'error.provider.downloadSize':
    'Die heruntergeladene Laufzeitumgebung hat eine unerwartete Größe. Lade sie erneut herunter.',
  'error.provider.downloadIntegrity':
    'Die heruntergeladene Laufzeitumgebung hat die Sicherheitsprüfung nicht bestanden. Lade sie erneut herunter.',
  'error.provider.runtimeReplacing':
    'Ein anderes Dovik installiert diese Laufzeitumgebung gerade. Warte, bis es fertig ist, und versuche es erneut.',
  'error.provider.runtimeFilesInUse':
    'Ein anderes Programm verwendet die Dateien dieser Laufzeitumgebung. Schließe es und installiere sie erneut.',
  'error.provider.metadataHttp':
    'Die Angaben zur Laufzeitumgebung konnten nicht geladen werden (HTTP {status}). Versuche es später erneut.',
  'error.provider.metadataIntegrity':
    'Die Angaben zur Laufzeitumgebung haben die Sicherheitsprüfung nicht bestanden. Versuche es erneut.',
  'error.provider.diskSpace':
    'Für diesen Anbieter ist nicht genug Speicherplatz frei. Schaffe Platz und versuche es erneut.',
  'error.provider.unexpectedVersion':
    'Die Laufzeitumgebung meldet eine unerwartete Version. Lade sie erneut herunter.',
  'error.provider.metadataNoData':
    'Die Angaben zur Laufzeitumgebung waren leer. Versuche es erneut.',
  'error.provider.metadataTooLarge':
    'Die Angaben zur Laufzeitumgebung sind zu groß. Versuche es später erneut.',
  'error.provider.requestFailed': 'Dovik konnte {url} nicht laden. {reason}',
  'error.provider.installRecordMismatch':
    'Die Laufzeitumgebung passt nicht zum Protokoll ihrer Installation. Lade sie erneut herunter.',
  'error.provider.runtimeChecksum':
    'Die Dateien dieser Laufzeitumgebung sind beschädigt. Lade sie erneut herunter.',
  'error.provider.codexReleaseShape':
    'Dovik kann die Liste der Codex-Versionen nicht lesen. Aktualisiere Dovik und versuche es erneut.',
  'error.provider.codexReleaseNoDownload':
    'Diese Codex-Version hat für diesen Computer keinen Download, den Dovik prüfen kann.',
  'error.provider.claudeReleaseShape':
    'Dovik kann die Liste der Claude-Versionen nicht lesen. Aktualisiere Dovik und versuche es erneut.',
  'error.provider.grokReleaseVersion':
    'Dovik kann die Nummer der Grok-Version nicht lesen. Aktualisiere Dovik und versuche es erneut.',
  'error.provider.blockedListShape':
    'Dovik kann die Liste der gesperrten Versionen nicht lesen. Aktualisiere Dovik und versuche es erneut.',
  'error.provider.releaseNoDownload': 'Für {name} gibt es keinen Download, den Dovik prüfen kann.',
  'error.provider.releaseSizeUnknown':
    'Bei dieser Version ist nicht angegeben, wie groß der Download ist. Versuche es später erneut.',
  'error.provider.releaseMetadataNotObject':
    'Die Angaben zu dieser Version sind nicht lesbar. Versuche es später erneut.',
  'error.provider.releaseCheckHttp':
    'Dovik konnte nicht nach einer neuen Version suchen (HTTP {status}). Versuche es später erneut.',
  'error.provider.releaseMetadataTooLarge':
    'Die Angaben zu dieser Version sind zu groß. Versuche es später erneut.',
  'error.provider.idInvalid':
    'Die ID eines Anbieters darf nur Kleinbuchstaben, Ziffern, `-` und `_` enthalten.',
  'error.provider.baseUrlInvalid':
    'Die Basis-URL ist keine Webadresse. Prüfe sie und speichere erneut.',
  'error.provider.baseUrlProtocol': 'Die Basis-URL muss mit http:// oder https:// beginnen.',
  'error.provider.baseUrlCredentials':
    'Die Basis-URL darf weder Benutzernamen noch Passwort enthalten. Schreibe sie stattdessen in einen Header.',
  'error.provider.modelsRequired': 'Füge mindestens ein Modell hinzu.',
  'error.provider.modelsTooMany':
    'Das sind zu viele Modelle. Entferne einige und speichere erneut.',
  'error.provider.modelIdCharacter':
    'Die ID eines Modells enthält ein Zeichen, das nicht erlaubt ist. Prüfe die IDs und speichere erneut.',
  'error.provider.modelIdDuplicate': 'Zwei Modelle haben dieselbe ID. Ändere eine davon.',
  'error.provider.contextWindowInvalid':
    'Das Kontextfenster eines Modells muss eine ganze Zahl von {min} bis {max} Token sein.',
  'error.provider.headersTooMany':
    'Das sind zu viele Header. Entferne einige und speichere erneut.',
  'error.provider.headerNameCharacter':
    'Der Name eines Headers enthält ein Zeichen, das HTTP nicht erlaubt. Prüfe die Namen und speichere erneut.',
  'error.provider.headerNameTooLong':
    'Der Name eines Headers ist zu lang. Kürze ihn und speichere erneut.',
  'error.provider.headerNameDuplicate': 'Zwei Header haben denselben Namen. Ändere einen davon.',
  'error.provider.headerValueInvalid':
    'Der Wert eines Headers fehlt oder ist zu lang. Prüfe die Werte und speichere erneut.',
  'error.provider.headerValueMissing': 'Gib den Wert für den Header {name} ein.',
  'error.provider.apiKeyTooLong':
    'Der API-Schlüssel ist zu lang. Prüfe, ob du nur den Schlüssel kopiert hast.',
  'error.provider.localOnly':
    'Anbieter lassen sich nur auf dem Computer ändern, auf dem die Agenten laufen.',
  'error.provider.keyRequired': 'Gib den Schlüssel dieses Anbieters ein.',
  'error.provider.keyTooLong':
    'Dieser Schlüssel ist zu lang. Prüfe, ob du nur den Schlüssel kopiert hast.',
  'error.provider.keyInvalidCharacters':
    'Dieser Schlüssel enthält ein Leerzeichen oder ein anderes Zeichen, das in keinem Schlüssel steht. Kopiere ihn erneut.',
  'error.provider.noModel':
    'Der gewählte Anbieter hat kein Modell, das du gerade nutzen kannst. Wähle einen anderen Anbieter.',
  'error.provider.noModelNamed':
    'Von {provider} gibt es kein Modell, das du gerade nutzen kannst. Wähle einen anderen Anbieter.',
  'error.provider.acpNoModels':
    'Diese CLI hat keine Modelle genannt, deshalb hat Dovik keine zur Auswahl. Prüfe die CLI und lade die Anbieter neu.',
  'error.provider.endpointRemoveBusy':
    'Dieser eigene Anbieter wird gerade verwendet. Warte, bis der aktuelle Durchlauf und die wartenden Nachrichten fertig sind, und entferne ihn dann.',
  'error.provider.codexOutdated':
    'Codex CLI {version} ist zu alt. Aktualisiere auf Version 0.156.0 oder neuer.',
  'error.provider.codexNotStarted': 'Codex CLI ist installiert, startet aber nicht.',
  'error.provider.codexNotStartedHint':
    'Codex CLI ist installiert, startet aber nicht. Führe `codex --version` in einem neuen Terminal aus, um den Grund zu sehen.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT ist heruntergeladen, startet aber nicht. Lade es in Dovik erneut herunter.',
  'error.provider.codexMissing':
    'ChatGPT ist noch nicht heruntergeladen. Lade es in Dovik herunter, um weiterzumachen.',
  'error.provider.claudeOutdated':
    'Claude Code {version} ist zu alt. Aktualisiere auf Version 2.1.232 oder neuer.',
  'error.provider.claudeNotStarted': 'Claude CLI ist installiert, startet aber nicht.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI ist installiert, startet aber nicht. Führe `claude --version` in einem neuen Terminal aus, um den Grund zu sehen.',
  'error.provider.claudeManagedNotStarted':
    'Claude ist heruntergeladen, startet aber nicht. Lade es in Dovik erneut herunter.',
  'error.provider.claudeMissing':
    'Claude ist noch nicht heruntergeladen. Lade es in Dovik herunter, um weiterzumachen.',
  'error.provider.grokOutdated':
    'Grok CLI {version} ist zu alt. Aktualisiere auf Version 1.0.5 oder neuer.',
  'error.provider.grokNotStarted': 'Grok CLI ist installiert, startet aber nicht.',
  'error.provider.grokNotStartedHint':
    'Grok CLI ist installiert, startet aber nicht. Führe `grok --version` in einem neuen Terminal aus, um den Grund zu sehen.',
  'error.provider.grokMissing':
    'Grok ist noch nicht heruntergeladen. Lade es in Dovik herunter, um weiterzumachen.',
  'error.provider.opencodeNotStarted':
    'OpenCode startet nicht. Führe `opencode --version` in einem Terminal aus, um den Grund zu sehen.',
  'error.provider.opencodeMissing':
    'OpenCode ist noch nicht heruntergeladen. Lade es in Dovik herunter, um weiterzumachen.',
  'error.provider.codexVersionUnreadable':
    'Die Version von Codex CLI konnte nicht gelesen werden. Aktualisiere Codex CLI und versuche es erneut.',
  'error.provider.claudeVersionUnreadable':
    'Die Version von Claude CLI konnte nicht gelesen werden. Aktualisiere Claude CLI und versuche es erneut.',
  'error.provider.grokVersionUnreadable':
    'Die Version von Grok CLI konnte nicht gelesen werden. Aktualisiere Grok CLI und versuche es erneut.',
  'error.provider.opencodeVersionUnreadable':
    'Die Version von OpenCode konnte nicht gelesen werden. Aktualisiere OpenCode und versuche es erneut.',
  'error.provider.bunVersionUnreadable':
    'Die Version von Bun konnte nicht gelesen werden. Lade Bun erneut herunter.',
  'error.provider.connectBeforeProfile':
    'Verbinde zuerst den gewählten Anbieter und erstelle dann das Profil.',
  'error.provider.cliNotReady':
    'Die CLI von {provider} ist nicht bereit, oder niemand ist angemeldet. Verbinde sie in den Einstellungen der Anbieter.',
  'error.provider.cliTimedOut':
    'Von {provider} kam keine Antwort. Vielleicht ist der Computer gerade ausgelastet. Dovik versucht es von selbst erneut.',
  'error.provider.cliTimedOutRefresh':
    'Von {provider} kam keine Antwort. Vielleicht ist der Computer gerade ausgelastet. Lade die Anbieter neu, um es erneut zu versuchen.',
  'error.provider.acpStartTimedOut':
    'Der Start von {provider} hat länger als {seconds} Sekunden gedauert. Vielleicht ist der Computer gerade ausgelastet. Versuche es später erneut.',
  'error.provider.acpModelsTimedOut':
    'Die Modelle von {provider} sind nicht innerhalb von {seconds} Sekunden angekommen. Vielleicht ist der Computer gerade ausgelastet. Versuche es später erneut.',
  'error.provider.startStopped':
    'Dovik startet {provider} nicht mehr, weil es mehrmals hintereinander fehlgeschlagen ist. Lade die Anbieter neu, um es erneut zu versuchen.',
  'error.provider.tempDiskSpace':
    'Zum Start von {provider} braucht der Computer mindestens 1 GB freien Speicherplatz. Schaffe Platz und lade die Anbieter neu.',
  'error.provider.noCodeSignIn':
    'Bei {provider} kannst du dich nicht mit einem Code anmelden. Wähle einen anderen Weg.',
  'error.provider.codeLoginNoLink':
    'Der Anbieter hat keinen Link für die Anmeldung geliefert. Versuche es erneut.',
  'error.provider.hostSignInEnded':
    'Die Anmeldung bei {provider} wurde nicht abgeschlossen. Versuche es erneut.',
  'error.provider.codeLoginNotWaiting':
    'Keine Anmeldung wartet auf diesen Code. Starte die Anmeldung neu.',
  'error.provider.codeLoginBadCode': 'Füge den Code ein, den die Anmeldeseite anzeigt.',
  'error.provider.codeLoginRefused':
    'Der Anbieter hat den Code nicht angenommen. Starte die Anmeldung neu.',
  'error.provider.codeLoginUnsupported':
    'Dieser Server kann keinen eingefügten Code annehmen. Melde dich direkt am Computer des Servers im Browser an.',
  'error.provider.cliBusyRetry':
    'Die CLI von {provider} arbeitet noch an einem Durchlauf. Warte, bis er fertig ist, und versuche es erneut.',
  'error.provider.cliSigningIn':
    'Die CLI von {provider} meldet sich gerade an. Schließe die Anmeldung ab oder brich sie ab und lade dann neu.',
  'error.provider.cliBusyUpdate':
    'Die CLI von {provider} arbeitet noch an einem Durchlauf. Warte, bis er fertig ist, und aktualisiere dann.',
  'error.provider.cliSelectFailed':
    'Dovik konnte nicht zur installierten CLI wechseln. Lade sie erneut herunter.',
  'error.provider.noAuthenticatedAccount':
    'Die Anmeldung bei {provider} hat kein Konto ergeben. Melde dich erneut an.',
  'error.provider.signInExpired':
    'Die Anmeldung bei {provider} ist abgelaufen. Melde dich erneut an, um weiterzumachen.',
  'error.provider.cliActivateFailed':
    'Dovik konnte die installierte CLI nicht einschalten. Lade sie erneut herunter.',
  'error.provider.cliBusyReconnect':
    'Die CLI von {provider} arbeitet noch an einem Durchlauf. Warte, bis er fertig ist, und verbinde sie dann erneut.',
  'error.provider.cliBusySignOut':
    'Die CLI von {provider} arbeitet noch an einem Durchlauf. Warte, bis er fertig ist, und trenne dann die Verbindung.',
  'error.provider.opencodeCredentialsRejected':
    'Der Modellanbieter hat den API-Schlüssel nicht angenommen. Korrigiere den OpenCode-Schlüssel in den Einstellungen oder lege den Schlüssel des Anbieters mit `opencode auth login` fest. Versuche es dann erneut oder wähle ein anderes Modell.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode ist nicht bei {provider} angemeldet. Wähle ein Modell mit der Angabe „Free“, füge in den OpenCode-Einstellungen einen Schlüssel für OpenCode Go ein oder führe `opencode auth login` in einem Terminal aus. Versuche es dann erneut.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode ist beim Anbieter dieses Modells nicht angemeldet. Wähle ein Modell mit der Angabe „Free“, füge in den OpenCode-Einstellungen einen Schlüssel für OpenCode Go ein oder führe `opencode auth login` in einem Terminal aus. Versuche es dann erneut.',
  'error.provider.customEndpointKeyRefused':
    'Der eigene Anbieter {provider} hat den API-Schlüssel oder die Header nicht angenommen. Gib sie unter „Servereinstellungen → KI-Anbieter“ neu ein und versuche es erneut.',
  'error.provider.customEndpointKeyMissing':
    'Der eigene Anbieter {provider} braucht einen API-Schlüssel. Füge ihn unter „Servereinstellungen → KI-Anbieter“ hinzu und versuche es erneut.',
  'error.provider.opencodeKeyExpired':
    'Der API-Schlüssel für OpenCode ist abgelaufen. Erstelle in der OpenCode Console einen neuen, füge ihn in den OpenCode-Einstellungen ein und versuche es erneut.',
  'error.provider.opencodeServiceFailure':
    'OpenCode konnte diesen Durchlauf nicht beenden, weil ein Dienst auf seinem Computer ausgefallen ist. Versuche es erneut. Wenn es wieder passiert, verbinde OpenCode in den Einstellungen neu.',
  'error.provider.opencodeRateLimited':
    'Der Modellanbieter bekommt zu viele Anfragen. Warte ein paar Minuten oder wähle ein anderes Modell und versuche es erneut.\n{detail}',
  'error.provider.opencodeBilling':
    'Der Modellanbieter hat die Anfrage wegen der Abrechnung des Kontos abgelehnt. Warten hilft nicht: Hinterlege dort eine Zahlungsart, lade Guthaben auf oder wähle ein anderes Modell.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'Der Modellanbieter von OpenCode konnte eine hochgeladene Datei nicht annehmen. Wähle ein anderes Modell, um weiterzumachen. Sieh nach, welche Routinen schon gespeichert sind, bevor du sie neu erstellst.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Dieses Modell kann eine Datei oder ein Bild in diesem Chat nicht lesen. Wähle ein Modell, das Dateien liest, und sende die Nachricht erneut.',
};
