/*
 * Carries the German texts for managing what a server runs: agents from the ACP registry, custom
 * agents, custom model providers, MCP servers, plan limits and the built-in provider screens. The
 * second-level key segment separates these areas, and similar forms repeat their wording per area
 * instead of sharing entries, so a change to one hint doesn't reach its twin. Values are either
 * plain strings, often with named placeholders, or objects with 'one' and 'other' forms for
 * counted nouns. Many sentences state input rules or consequences of an action, so they have to
 * stay in step with the behaviour they describe.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Placeholder names in braces must survive translation unchanged, though word order may move;
 * '{position}' filled with 2 gives 'Argument 2 entfernen'. Counted entries choose a form by
 * '{count}': 1 gives '1 Modell', 3 gives '3 Modelle'. Empty fields mean different things: a stored
 * agent variable keeps its value, a new one must have a value, and an empty MCP working directory
 * means the usual folder. The ID texts allow 'my-agent' but not '_agent', since the first
 * character must be a letter or digit, and they warn that an ID is permanent. A saved provider key
 * can be replaced but not shown again.
 */
export const messages: Catalog = {
  'mobile.server.acpRegistry.rowDescription': 'Weitere Agenten finden und installieren',
  'mobile.server.acpRegistry.description':
    'Diese Agenten sprechen das Agent Client Protocol (ACP). Sie laufen auf dem Server.',
  'mobile.server.acpRegistry.search': 'Verzeichnis durchsuchen',
  'mobile.server.acpRegistry.searchPlaceholder': 'Agenten suchen',
  'mobile.server.acpRegistry.searchFailed': 'Verzeichnis konnte nicht geladen werden',
  'mobile.server.acpRegistry.statusFailed':
    'Wie weit die Installation ist, lässt sich gerade nicht feststellen. Ziehe nach unten, um es erneut zu versuchen.',
  'mobile.server.acpRegistry.agents': 'Verfügbar',
  'mobile.server.acpRegistry.installedTitle': 'Installiert',
  'mobile.server.acpRegistry.empty': 'Keine Agenten gefunden',
  'mobile.server.acpRegistry.emptyOthers': 'Keine weiteren Agenten gefunden',
  'mobile.server.acpRegistry.rowLabel': '{name}, {status}',
  'mobile.server.acpRegistry.versions': '{installed} installiert, {latest} verfügbar',
  'mobile.server.acpRegistry.notAvailable': 'Nicht verfügbar',
  'mobile.server.acpRegistry.install': 'Installieren',
  'mobile.server.acpRegistry.installing': 'Wird installiert…',
  'mobile.server.acpRegistry.installed': 'Installiert',
  'mobile.server.acpRegistry.update': 'Aktualisieren',
  'mobile.server.acpRegistry.installTitle': '{name} installieren?',
  'mobile.server.acpRegistry.installBody':
    'Der Server lädt diesen Agenten herunter und führt ihn als „{id}“ aus. Installiere nur Agenten, denen du vertraust.',
  'mobile.server.acpRegistry.installFailed':
    'Der Agent konnte nicht installiert werden. Versuche es erneut.',
  'mobile.server.acpRegistry.updateFailed':
    'Der Agent konnte nicht aktualisiert werden. Versuche es erneut.',
  'mobile.server.acpRegistry.cancelTitle': 'Installation von {name} stoppen?',
  'mobile.server.acpRegistry.cancelInstall': 'Stoppen',
  'mobile.server.acpRegistry.keepInstalling': 'Weiter installieren',
  'mobile.server.acpRegistry.cancelFailed':
    'Die Installation konnte nicht gestoppt werden. Versuche es erneut.',
  'mobile.server.acpRegistry.remove': 'Entfernen',
  'mobile.server.acpRegistry.removeBody':
    'Agenten, die ihn als Anbieter nutzen, brauchen dann einen anderen.',
  'mobile.server.acpRegistry.removeFailed':
    'Der Agent konnte nicht entfernt werden. Versuche es erneut.',
  'mobile.server.acpRegistry.unsupported':
    'Aktualisiere Dovik auf diesem Server, um Agenten aus dem Verzeichnis zu installieren.',
  'mobile.server.customAgents.addTitle': 'Eigenen Agenten hinzufügen',
  'mobile.server.customAgents.loading': 'Eigene Agenten werden geladen…',
  'mobile.server.customAgents.loadFailed': 'Eigene Agenten konnten nicht geladen werden',
  'mobile.server.customAgents.unsupported':
    'Aktualisiere Dovik auf diesem Server, um eigene Agenten zu nutzen.',
  'mobile.server.customAgents.gone': 'Diesen eigenen Agenten gibt es nicht mehr.',
  'mobile.server.customAgents.trust':
    'Der Server führt diesen Befehl mit allen Rechten seines Benutzerkontos aus. Füge nur Agenten hinzu, denen du vertraust.',
  'mobile.server.customAgents.preset': 'Vorlage',
  'mobile.server.customAgents.presetHint':
    'Wähle einen Agenten, um das Formular auszufüllen, oder gib einen eigenen ein.',
  'mobile.server.customAgents.presetOther': 'Anderer',
  'mobile.server.customAgents.name': 'Name',
  'mobile.server.customAgents.namePlaceholder': 'Mein Agent',
  'mobile.server.customAgents.id': 'ID',
  'mobile.server.customAgents.idHint':
    'Dovik verwendet diese ID für den Agenten. Sie lässt sich später nicht ändern.',
  'mobile.server.customAgents.idPattern':
    'Verwende Kleinbuchstaben, Ziffern, „-“ und „_“. Das erste Zeichen ist ein Buchstabe oder eine Ziffer.',
  'mobile.server.customAgents.idBuiltIn':
    '„{id}“ gehört zu einem Agenten, der in Dovik enthalten ist. Wähle eine andere ID.',
  'mobile.server.customAgents.idTaken': '„{id}“ wird schon verwendet. Wähle eine andere ID.',
  'mobile.server.customAgents.command': 'Befehl',
  'mobile.server.customAgents.commandHint': 'Gib das Programm ein, das der Server startet.',
  'mobile.server.customAgents.arguments': 'Argumente',
  'mobile.server.customAgents.argumentsHint': 'Gib jedes Argument in eine eigene Zeile ein.',
  'mobile.server.customAgents.addArgument': 'Argument hinzufügen',
  'mobile.server.customAgents.argument': 'Argument {position}',
  'mobile.server.customAgents.removeArgument': 'Argument {position} entfernen',
  'mobile.server.customAgents.env': 'Umgebungsvariablen',
  'mobile.server.customAgents.envHint': 'Der Server gibt sie an den Befehl weiter.',
  'mobile.server.customAgents.envKeptHint':
    'Gespeicherte Werte werden nicht angezeigt. Lass einen Wert leer, um ihn zu behalten.',
  'mobile.server.customAgents.envValue': 'Wert',
  'mobile.server.customAgents.addVariable': 'Variable hinzufügen',
  'mobile.server.customAgents.variableName': 'Name der Variable {position}',
  'mobile.server.customAgents.variableValue': 'Wert der Variable {position}',
  'mobile.server.customAgents.removeVariable': 'Variable {position} entfernen',
  'mobile.server.customAgents.envNameInvalid':
    'Verwende im Namen einer Variable nur Buchstaben, Ziffern und „_“. Das erste Zeichen ist keine Ziffer.',
  'mobile.server.customAgents.envDuplicate':
    '„{name}“ steht zweimal in der Liste. Entferne einen der Einträge.',
  'mobile.server.customAgents.envValueRequired': 'Gib für jede neue Variable einen Wert ein.',
  'mobile.server.customAgents.usagePrompt': 'Frage nach der Nutzung',
  'mobile.server.customAgents.usagePromptHint':
    'Damit fragt Dovik diesen Agenten nach seiner Nutzung. Lass das Feld leer, wenn er sie nicht nennen kann.',
  'mobile.server.customAgents.usagePromptInvalid':
    'Schreib die Frage nach der Nutzung kurz und in eine Zeile.',
  'mobile.server.customAgents.addConfirm': 'Hinzufügen',
  'mobile.server.customAgents.saveFailed':
    'Der eigene Agent konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.server.customAgents.remove': 'Agent entfernen',
  'mobile.server.customAgents.removeTitle': '{name} entfernen?',
  'mobile.server.customAgents.removeBody':
    'Agenten, die ihn als Anbieter nutzen, brauchen dann einen anderen.',
  'mobile.server.customAgents.removeFailed':
    'Der eigene Agent konnte nicht entfernt werden. Versuche es erneut.',
  'mobile.server.customProviders.title': 'Eigene Anbieter',
  'mobile.server.customProviders.description':
    'Nutze Modelle von deinem eigenen Modellserver oder von einem anderen Dienst.',
  'mobile.server.customProviders.loading': 'Eigene Anbieter werden geladen…',
  'mobile.server.customProviders.loadFailed': 'Eigene Anbieter konnten nicht geladen werden',
  'mobile.server.customProviders.modelCount': { one: '{count} Modell', other: '{count} Modelle' },
  'mobile.server.customProviders.add': 'Anbieter hinzufügen',
  'mobile.server.customProviders.presetHint': 'Wähle, wo die Modelle laufen.',
  'mobile.server.customProviders.preset.ollama': 'Ollama',
  'mobile.server.customProviders.preset.ollamaDescription': 'Modelle, die in Ollama laufen',
  'mobile.server.customProviders.preset.lmstudio': 'LM Studio',
  'mobile.server.customProviders.preset.lmstudioDescription': 'Modelle, die in LM Studio laufen',
  'mobile.server.customProviders.preset.openaiCompatible': 'OpenAI-kompatibel',
  'mobile.server.customProviders.preset.openaiCompatibleDescription':
    'Jeder Dienst mit einer OpenAI-kompatiblen API',
  'mobile.server.customProviders.preset.acp': 'ACP-Agent',
  'mobile.server.customProviders.preset.acpDescription':
    'Ein Agent, der als Befehl auf dem Server läuft',
  'mobile.server.customProviders.agents': 'Agenten',
  'mobile.server.customProviders.agentsHint':
    'Füge eigene Agenten in Dovik auf dem Computer des Servers hinzu.',
  'mobile.server.customProviders.agentsCustomHint':
    'Nutze jeden Agenten, der das Agent Client Protocol (ACP) spricht.',
  'mobile.server.customProviders.agentsRegistryHint': 'Installiere Agenten aus dem Verzeichnis.',
  'mobile.server.customProviders.desktopOnly': 'Nur am Computer',
  'mobile.server.customProviders.name': 'Name',
  'mobile.server.customProviders.namePlaceholder': 'Mein Anbieter',
  'mobile.server.customProviders.id': 'ID',
  'mobile.server.customProviders.idHint':
    'Dovik verwendet diese ID für den Anbieter. Sie lässt sich später nicht ändern.',
  'mobile.server.customProviders.idPattern':
    'Verwende Kleinbuchstaben, Ziffern, „-“ und „_“. Das erste Zeichen ist ein Buchstabe oder eine Ziffer.',
  'mobile.server.customProviders.idBuiltIn':
    '„{id}“ gehört zu einem Anbieter, der in Dovik enthalten ist. Wähle eine andere ID.',
  'mobile.server.customProviders.idTaken': '„{id}“ wird schon verwendet. Wähle eine andere ID.',
  'mobile.server.customProviders.baseUrl': 'Basis-URL',
  'mobile.server.customProviders.baseUrlHint':
    'Gib die Adresse ein, unter der der Server den Dienst erreicht.',
  'mobile.server.customProviders.baseUrlInvalid':
    'Gib eine vollständige Adresse ein, zum Beispiel {example}.',
  'mobile.server.customProviders.baseUrlProtocol':
    'Die Adresse muss mit http:// oder https:// beginnen.',
  'mobile.server.customProviders.baseUrlCredential':
    'Lass Benutzernamen und Passwort aus der Adresse weg. Verwende stattdessen den API-Schlüssel.',
  'mobile.server.customProviders.apiKey': 'API-Schlüssel',
  'mobile.server.customProviders.apiKeyPlaceholder': 'Optional',
  'mobile.server.customProviders.apiKeyHint':
    'Lass das Feld leer, wenn der Dienst keinen Schlüssel braucht.',
  'mobile.server.customProviders.models': 'Modelle',
  'mobile.server.customProviders.modelsHint':
    'Füge die ID jedes Modells hinzu, das Agenten nutzen dürfen.',
  'mobile.server.customProviders.addModel': 'Modell hinzufügen',
  'mobile.server.customProviders.modelName': 'Name (optional)',
  'mobile.server.customProviders.modelIdLabel': 'ID von Modell {position}',
  'mobile.server.customProviders.modelNameLabel': 'Name von Modell {position}',
  'mobile.server.customProviders.removeModel': 'Modell {position} entfernen',
  'mobile.server.customProviders.modelIdRequired': 'Gib für jedes Modell eine ID ein.',
  'mobile.server.customProviders.modelIdInvalid':
    'Diese Modell-ID ist zu lang oder enthält Zeichen, die nicht erlaubt sind. Korrigiere sie.',
  'mobile.server.customProviders.modelIdDuplicate':
    '„{id}“ steht zweimal in der Liste. Entferne einen der Einträge.',
  'mobile.server.customProviders.headers': 'HTTP-Header',
  'mobile.server.customProviders.headersHint':
    'Füge Header nur hinzu, wenn der Dienst sie verlangt.',
  'mobile.server.customProviders.addHeader': 'Header hinzufügen',
  'mobile.server.customProviders.headerValue': 'Wert',
  'mobile.server.customProviders.headerNameLabel': 'Name von Header {position}',
  'mobile.server.customProviders.headerValueLabel': 'Wert von Header {position}',
  'mobile.server.customProviders.removeHeader': 'Header {position} entfernen',
  'mobile.server.customProviders.headerNameRequired': 'Gib für jeden Header einen Namen ein.',
  'mobile.server.customProviders.headerNameInvalid':
    'Verwende im Namen eines Headers nur Buchstaben, Ziffern und Bindestriche.',
  'mobile.server.customProviders.headerDuplicate':
    '„{name}“ steht zweimal in der Liste. Entferne einen der Einträge.',
  'mobile.server.customProviders.headerValueRequired': 'Gib für jeden Header einen Wert ein.',
  'mobile.server.customProviders.addConfirm': 'Hinzufügen',
  'mobile.server.customProviders.saveFailed':
    'Der Anbieter konnte nicht hinzugefügt werden. Versuche es erneut.',
  'mobile.server.customProviders.editHint':
    'Um diesen Anbieter zu ändern, entferne ihn und füge ihn neu hinzu.',
  'mobile.server.customProviders.runsOn': 'Läuft auf',
  'mobile.server.customProviders.gone': 'Diesen Anbieter gibt es nicht mehr.',
  'mobile.server.customProviders.remove': 'Anbieter entfernen',
  'mobile.server.customProviders.removeTitle': '{name} entfernen?',
  'mobile.server.customProviders.removeBody':
    'Agenten, die seine Modelle nutzen, brauchen dann einen anderen Anbieter.',
  'mobile.server.customProviders.removeFailed':
    'Der Anbieter konnte nicht entfernt werden. Versuche es erneut.',
  'mobile.server.mcp.description': 'MCP-Server geben deinen Agenten mehr Tools.',
  'mobile.server.mcp.empty': 'Noch keine MCP-Server',
  'mobile.server.mcp.add': 'MCP-Server hinzufügen',
  'mobile.server.mcp.loadFailed': 'MCP-Server konnten nicht geladen werden',
  'mobile.server.mcp.rowLabel': '{name}, {status}',
  'mobile.server.mcp.enabled': 'Ein',
  'mobile.server.mcp.disabled': 'Aus',
  'mobile.server.mcp.signedIn': 'Angemeldet',
  'mobile.server.mcp.unavailable':
    'Verbinde dich als Inhaber oder Admin mit diesem Server, um MCP-Server zu verwalten.',
  'mobile.server.mcp.unsupported':
    'Aktualisiere Dovik auf diesem Server, um MCP-Server hier zu verwalten.',
  'mobile.server.mcp.gone': 'Diesen MCP-Server gibt es nicht mehr.',
  'mobile.server.mcp.addTitle': 'Neuer MCP-Server',
  'mobile.server.mcp.addConfirm': 'Hinzufügen',
  'mobile.server.mcp.name': 'Name',
  'mobile.server.mcp.namePlaceholder': 'meine-tools',
  'mobile.server.mcp.nameReserved':
    'Den Namen „{name}“ verwendet Dovik selbst. Wähle einen anderen.',
  'mobile.server.mcp.transport': 'Verbindung',
  'mobile.server.mcp.stdio': 'Befehl',
  'mobile.server.mcp.stdioDescription': 'Der Server startet diesen Befehl und spricht mit ihm.',
  'mobile.server.mcp.providerLimit': 'Nicht jeder Anbieter kann ein Arbeitsverzeichnis nutzen.',
  'mobile.server.mcp.http': 'Webadresse',
  'mobile.server.mcp.httpDescription': 'Der Server verbindet sich mit dieser Adresse.',
  'mobile.server.mcp.command': 'Befehl',
  'mobile.server.mcp.commandHint': 'Gib das Programm ein, das der Server startet.',
  'mobile.server.mcp.arguments': 'Argumente',
  'mobile.server.mcp.argumentsHint': 'Gib jedes Argument in eine eigene Zeile ein.',
  'mobile.server.mcp.addArgument': 'Argument hinzufügen',
  'mobile.server.mcp.argument': 'Argument {position}',
  'mobile.server.mcp.removeArgument': 'Argument {position} entfernen',
  'mobile.server.mcp.environment': 'Umgebungsvariablen',
  'mobile.server.mcp.environmentHint': 'Der Server gibt sie an den Befehl weiter.',
  'mobile.server.mcp.key': 'Name',
  'mobile.server.mcp.value': 'Wert',
  'mobile.server.mcp.addVariable': 'Variable hinzufügen',
  'mobile.server.mcp.variableKey': 'Name der Variable {position}',
  'mobile.server.mcp.variableValue': 'Wert der Variable {position}',
  'mobile.server.mcp.removeVariable': 'Variable {position} entfernen',
  'mobile.server.mcp.passthrough': 'Variablen des Computers',
  'mobile.server.mcp.passthroughHint':
    'Der Befehl bekommt auch diese Umgebungsvariablen des Computers, auf dem {server} läuft.',
  'mobile.server.mcp.addPassthrough': 'Namen hinzufügen',
  'mobile.server.mcp.passthroughVariable': 'Name {position}',
  'mobile.server.mcp.removePassthrough': 'Namen {position} entfernen',
  'mobile.server.mcp.workingDirectory': 'Arbeitsverzeichnis',
  'mobile.server.mcp.workingDirectoryHint':
    'Der Ordner, in dem der Befehl startet. Lass das Feld leer, um den üblichen zu nehmen.',
  'mobile.server.mcp.url': 'Adresse',
  'mobile.server.mcp.urlInvalid':
    'Gib eine vollständige Adresse ein, die mit http:// oder https:// beginnt.',
  'mobile.server.mcp.headers': 'HTTP-Header',
  'mobile.server.mcp.headersHint': 'Füge Header nur hinzu, wenn der MCP-Server sie verlangt.',
  'mobile.server.mcp.addHeader': 'Header hinzufügen',
  'mobile.server.mcp.headerName': 'Name von Header {position}',
  'mobile.server.mcp.headerValue': 'Wert von Header {position}',
  'mobile.server.mcp.removeHeader': 'Header {position} entfernen',
  'mobile.server.mcp.enabledLabel': 'Diesen MCP-Server nutzen',
  'mobile.server.mcp.enabledDescription':
    'Agenten sehen seine Tools nur, solange das eingeschaltet ist.',
  'mobile.server.mcp.test': 'Verbindung testen',
  'mobile.server.mcp.testing': 'Wird getestet…',
  'mobile.server.mcp.testDescription':
    'Prüfe vor dem Speichern, ob der Server sich verbinden kann.',
  'mobile.server.mcp.connected': {
    one: 'Verbunden. Es gibt {count} Tool.',
    other: 'Verbunden. Es gibt {count} Tools.',
  },
  'mobile.server.mcp.testFailed':
    'Die Verbindung hat nicht geklappt. Prüfe die Einstellungen und versuche es erneut.',
  'mobile.server.mcp.signInOnComputer':
    'Bei diesem MCP-Server musst du dich anmelden. Das geht in Dovik auf dem Computer des Servers.',
  'mobile.server.mcp.signedInDescription': '{server} ist bei diesem MCP-Server angemeldet.',
  'mobile.server.mcp.signOut': 'Abmelden',
  'mobile.server.mcp.saveFailed':
    'Der MCP-Server konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.server.mcp.remove': 'MCP-Server entfernen',
  'mobile.server.mcp.removeTitle': '{name} entfernen?',
  'mobile.server.mcp.removeBody': 'Agenten können seine Tools dann nicht mehr nutzen.',
  'mobile.server.planLimits.title': 'Tariflimits',
  'mobile.server.planLimits.empty': 'Keine Tariflimits',
  'mobile.server.planLimits.window.fiveHour': '5 Stunden',
  'mobile.server.planLimits.window.daily': 'Täglich',
  'mobile.server.planLimits.window.weekly': 'Wöchentlich',
  'mobile.server.planLimits.window.monthly': 'Monatlich',
  'mobile.server.planLimits.window.hours': { one: '{count} Stunde', other: '{count} Stunden' },
  'mobile.server.planLimits.window.minutes': '{minutes} Minuten',
  'mobile.server.planLimits.window.limit': 'Limit',
  'mobile.server.planLimits.left': 'Noch {percent} %',
  'mobile.server.planLimits.windowLeft': '{window}: noch {percent} %',
  'mobile.server.planLimits.resetsAt': 'Neu ab {time}',
  'mobile.server.providers.description':
    'Anbieter laufen auf dem Server. Von ihnen kommen die Modelle, die seine Agenten nutzen.',
  'mobile.server.providers.connectedTitle': 'Verbunden',
  'mobile.server.providers.otherTitle': 'Andere Anbieter',
  'mobile.server.providers.defaultProvider': 'Standard',
  'mobile.server.providers.defaultProviderHint': 'Neue Agenten starten mit diesem Anbieter.',
  'mobile.server.providers.checkUpdates': 'Nach Updates suchen',
  'mobile.server.providers.checking': 'Updates werden gesucht…',
  'mobile.server.providers.checkFailed':
    'Die Suche nach Updates hat nicht geklappt. Versuche es erneut.',
  'mobile.server.providers.allUpToDate': 'Alle Anbieter sind auf dem neuesten Stand.',
  'mobile.server.providers.updatesFound': 'Es gibt Updates für {names}.',
  'mobile.server.providers.retry': 'Wiederholen',
  'mobile.server.providers.loadFailed': 'Anbieter konnten nicht geladen werden',
  'mobile.server.providers.runtimesFailed':
    'Die Versionen der Anbieter konnten nicht geladen werden. Ziehe nach unten, um es erneut zu versuchen.',
  'mobile.server.providers.unavailable':
    'Verbinde dich als Inhaber oder Admin mit diesem Server, um Anbieter zu verwalten.',
  'mobile.server.providers.unsupported':
    'Aktualisiere Dovik auf diesem Server, um Anbieter hier zu verwalten.',
  'mobile.server.providers.actionFailed':
    'Auf dem Server hat das nicht geklappt. Versuche es erneut.',
  'mobile.server.providers.statusLabel': 'Status',
  'mobile.server.providers.status.checking': 'Wird geprüft',
  'mobile.server.providers.status.connected': 'Verbunden',
  'mobile.server.providers.status.connecting': 'Wird verbunden',
  'mobile.server.providers.status.notConnected': 'Nicht verbunden',
  'mobile.server.providers.status.notDownloaded': 'Nicht heruntergeladen',
  'mobile.server.providers.status.notInstalled': 'Nicht installiert',
  'mobile.server.providers.status.ready': 'Bereit',
  'mobile.server.providers.status.settingUp': 'Wird eingerichtet',
  'mobile.server.providers.status.setupFailed': 'Einrichtung fehlgeschlagen',
  'mobile.server.providers.status.unavailable': 'Nicht verfügbar',
  'mobile.server.providers.status.updateAvailable': 'Update verfügbar',
  'mobile.server.providers.status.updateFailed': 'Update fehlgeschlagen',
  'mobile.server.providers.status.updateRequired': 'Update nötig',
  'mobile.server.providers.status.updateWaiting': 'Update wartet',
  'mobile.server.providers.account': 'Konto',
  'mobile.server.providers.version': 'Version',
  'mobile.server.providers.onHost': 'Dieser Anbieter läuft auf dem Server.',
  'mobile.server.providers.signIn': 'Anmeldung',
  'mobile.server.providers.connect': 'Verbinden',
  'mobile.server.providers.reconnect': 'Neu verbinden',
  'mobile.server.providers.connectHint': 'Du meldest dich auf der Seite des Anbieters an.',
  'mobile.server.providers.relayHint':
    'Die Anmeldeseite des Anbieters öffnet sich in deinem Browser.',
  'mobile.server.providers.connectOnComputer':
    'Verbinde diesen Anbieter in Dovik auf dem Computer des Servers.',
  'mobile.server.providers.signInUnsupported':
    'Melde dich in Dovik auf dem Computer des Servers bei diesem Anbieter an.',
  'mobile.server.providers.starting': 'Anmeldung wird gestartet…',
  'mobile.server.providers.relayWaiting': 'Warten auf die Anmeldeseite…',
  'mobile.server.providers.openPage': 'Anmeldeseite öffnen',
  'mobile.server.providers.openFailed':
    'Die Seite konnte nicht geöffnet werden. Versuche es erneut.',
  'mobile.server.providers.copy': 'Kopieren',
  'mobile.server.providers.copyCode': 'Kopiert den Anmeldecode',
  'mobile.server.providers.copyFailed': 'Der Code konnte nicht kopiert werden. Versuche es erneut.',
  'mobile.server.providers.codeHint': 'Gib diesen Code auf der Anmeldeseite ein.',
  'mobile.server.providers.pasteHint':
    'Melde dich auf der Seite an. Füge dann den Code ein, den sie dir zeigt.',
  'mobile.server.providers.linkHint': 'Schließe die Anmeldung auf der Seite ab.',
  'mobile.server.providers.relayPasteHint':
    'Melde dich auf der Seite an. Kopiere dann die Adresse der Seite, auf der du landest, und füge sie hier ein.',
  'mobile.server.providers.code': 'Code',
  'mobile.server.providers.address': 'Adresse',
  'mobile.server.providers.finish': 'Anmeldung abschließen',
  'mobile.server.providers.finishing': 'Wird abgeschlossen…',
  'mobile.server.providers.relayAddressInvalid':
    'Das ist nicht die Adresse der Seite, auf der die Anmeldung geendet hat. Kopiere sie noch einmal.',
  'mobile.server.providers.relayNotWebPage':
    'Diese Anmeldeseite lässt sich auf deinem Smartphone nicht öffnen. Melde dich am Computer des Servers an.',
  'mobile.server.providers.relayNoState':
    'Diese Anmeldung lässt sich auf deinem Smartphone nicht abschließen. Melde dich am Computer des Servers an.',
  'mobile.server.providers.download': 'Herunterladen',
  'mobile.server.providers.cancelDownload': 'Download abbrechen',
  'mobile.server.providers.update': 'Aktualisieren',
  'mobile.server.providers.updateHint': 'Version {version} ist verfügbar.',
  'mobile.server.providers.upToDate': '{name} ist auf dem neuesten Stand.',
  'mobile.server.providers.apiKey': 'API-Schlüssel',
  'mobile.server.providers.keyHint':
    'Der Server bewahrt den Schlüssel auf. Du kannst ihn ersetzen, aber nicht noch einmal ansehen.',
  'mobile.server.providers.keyState': 'Schlüssel',
  'mobile.server.providers.keySaved': 'Gespeichert',
  'mobile.server.providers.keyMissing': 'Fehlt',
  'mobile.server.providers.keyUnreadable':
    'Der Server kann seinen Schlüssel nicht lesen. Gib ihn noch einmal ein.',
  'mobile.server.providers.keyLoadFailed':
    'Ob ein Schlüssel gespeichert ist, lässt sich gerade nicht feststellen. Öffne diese Seite erneut.',
  'mobile.server.providers.newKey': 'Neuer Schlüssel',
  'mobile.server.providers.replaceKey': 'Schlüssel ersetzen',
  'mobile.server.providers.keyPlaceholder': 'Schlüssel einfügen',
  'mobile.server.providers.saveKey': 'Schlüssel speichern',
  'mobile.server.providers.keyFailed':
    'Der Schlüssel konnte nicht geändert werden. Versuche es erneut.',
  'mobile.server.providers.removeKey': 'Schlüssel entfernen',
  'mobile.server.providers.removeKeyTitle': 'API-Schlüssel entfernen?',
  'mobile.server.providers.accounts': 'Konten',
  'mobile.server.providers.accountsHint': 'Jeder Agent kann ein eigenes Konto nutzen.',
  'mobile.server.providers.accountsOnComputer':
    'Weitere Konten fügst du in Dovik auf dem Computer des Servers hinzu.',
  'mobile.server.providers.addAccount': 'Konto hinzufügen',
  'mobile.server.providers.accountName': 'Name',
  'mobile.server.providers.accountNameHint':
    'Mit einem Namen kannst du deine Konten unterscheiden.',
  'mobile.server.providers.accountSignInAgain': 'Erneut anmelden',
  'mobile.server.providers.accountFailed':
    'Dieses Konto konnte nicht geändert werden. Versuche es erneut.',
  'mobile.server.providers.accountGone': 'Dieses Konto gibt es nicht mehr.',
  'mobile.server.providers.removeAccount': 'Konto entfernen',
  'mobile.server.providers.removeAccountTitle': '{name} entfernen?',
  'mobile.server.providers.removeAccountBody':
    'Der Server meldet sich von diesem Konto ab. Agenten, die es nutzen, brauchen ein anderes.',
};
