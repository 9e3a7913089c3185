/*
 * Holds the German texts for the app lock, for the pages on quiet hours and the spending limit,
 * for quick actions and screen titles, and for update notices. It is data without logic: a lookup
 * by key gives either a finished string or a pair of forms to choose from by count. The import is
 * for the type alone and is gone at run time, so loading these texts pulls in nothing else. The
 * type lets the compiler check the entries against what a catalog may hold.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys and the names in braces are identifiers, so they stay as they are when a text changes; only
 * the words around them are German. Where a noun or verb depends on a number, the entry has two
 * forms: a count of 1 gives "1 Minute", 5 gives "5 Minuten". Texts such as "{method}: Das hat
 * nicht geklappt" put the inserted name before a colon, so it needs no article or case ending.
 * Limits such as 1.000.000 are typed into the sentences, not filled in, so a changed limit needs
 * new text. Numbers are written the German way, as in "12,50".
 */
export const messages: Catalog = {
  'mobile.appLock.title': 'App-Sperre',
  'mobile.appLock.methods.title': 'Entsperren mit',
  'mobile.appLock.method.pin': 'PIN',
  'mobile.appLock.method.faceId': 'Face ID',
  'mobile.appLock.method.touchId': 'Touch ID',
  'mobile.appLock.method.phone': 'Bildschirmsperre',
  'mobile.appLock.changePin': 'PIN ändern',
  'mobile.appLock.methods.footer':
    '{method} oder PIN: Beides schützt Dovik vor fremden Blicken. Ist beides eingeschaltet, reicht eines davon zum Öffnen.',
  'mobile.appLock.methods.footerPinOnly':
    'Eine PIN schützt Dovik vor fremden Blicken. Wenn du sie vergisst, musst du dich neu anmelden.',
  'mobile.appLock.lockAfter.title': 'Automatische Sperre',
  'mobile.appLock.lockAfter.immediately': 'Sofort',
  'mobile.appLock.lockAfter.minutes': { one: '{count} Minute', other: '{count} Minuten' },
  'mobile.appLock.lockAfter.hours': { one: '{count} Stunde', other: '{count} Stunden' },
  'mobile.appLock.lockWithPhone': 'Zusammen mit dem Smartphone sperren',
  'mobile.appLock.lockAfter.footer':
    'So lange bleibt Dovik offen, während du andere Apps nutzt. Nach einem Neustart ist es immer gesperrt.',
  'mobile.appLock.device.turnOnPrompt': 'Bestätige, dass du es bist',
  'mobile.appLock.device.unavailable':
    'Dieses Smartphone hat keine Bildschirmsperre. Richte eine in den Einstellungen des Smartphones ein.',
  'mobile.appLock.device.failed': '{method}: Das hat nicht geklappt. Versuche es erneut.',
  'mobile.appLock.pinSetup.title': 'Neue PIN',
  'mobile.appLock.pinSetup.enter': 'Wähle eine PIN',
  'mobile.appLock.pinSetup.confirm': 'Gib sie noch einmal ein',
  'mobile.appLock.pinSetup.mismatch': 'Die beiden PINs waren verschieden. Wähle erneut eine PIN.',
  'mobile.appLock.pinSetup.saveFailed':
    'Die PIN konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.appLock.lock.title': 'Dovik ist gesperrt',
  'mobile.appLock.lock.confirmTitle': 'Bestätige, dass du es bist',
  'mobile.appLock.lock.enterPin': 'Gib deine PIN ein',
  'mobile.appLock.lock.progress': {
    one: '{count} Ziffer eingegeben',
    other: '{count} Ziffern eingegeben',
  },
  'mobile.appLock.lock.delete': 'Ziffer löschen',
  'mobile.appLock.lock.wrongPin': 'Falsche PIN. Versuche es erneut.',
  'mobile.appLock.lock.attemptsLeft': {
    one: 'Falsche PIN. Noch {count} Versuch, dann wirst du abgemeldet.',
    other: 'Falsche PIN. Noch {count} Versuche, dann wirst du abgemeldet.',
  },
  'mobile.appLock.lock.waitSeconds': {
    one: 'Zu viele falsche PINs. Versuche es in {count} Sekunde erneut.',
    other: 'Zu viele falsche PINs. Versuche es in {count} Sekunden erneut.',
  },
  'mobile.appLock.lock.waitMinutes': {
    one: 'Zu viele falsche PINs. Versuche es in {count} Minute erneut.',
    other: 'Zu viele falsche PINs. Versuche es in {count} Minuten erneut.',
  },
  'mobile.appLock.lock.pinMissing':
    'Deine PIN ist auf diesem Smartphone nicht mehr vorhanden. Melde dich ab und dann wieder an.',
  'mobile.appLock.lock.checkFailed': 'Die PIN konnte nicht geprüft werden. Versuche es erneut.',
  'mobile.appLock.lock.loadFailed':
    'Die Einstellungen der App-Sperre konnten nicht gelesen werden. Versuche es erneut.',
  'mobile.appLock.lock.retry': 'Wiederholen',
  'mobile.appLock.lock.unlock': 'Entsperren',
  'mobile.appLock.lock.unlockPrompt': 'Dovik entsperren',
  'mobile.appLock.lock.useDevice': 'Mit {method} entsperren',
  'mobile.appLock.lock.forgotPin': 'PIN vergessen',
  'mobile.appLock.lock.signOut': 'Abmelden',
  'mobile.appLock.lock.signOutTitle': 'Abmelden?',
  'mobile.appLock.lock.signOutBody':
    'Damit wird die Sperre entfernt, und deine Chats werden auf diesem Smartphone gelöscht. Nach der nächsten Anmeldung sind sie wieder da.',
  'mobile.appLock.lock.signedOut': 'Nach zu vielen falschen PINs abgemeldet',
  'mobile.appPage.malformedAnswer':
    'Die Antwort des Servers konnte nicht gelesen werden. Versuche es erneut.',
  'mobile.appPage.offline': 'Dieser Server ist offline.',
  'mobile.appPage.quietHours.title': 'Ruhezeiten',
  'mobile.appPage.quietHours.invalid': 'Beginn und Ende müssen verschieden sein.',
  'mobile.appPage.quietHours.enabled': 'Ruhezeiten einhalten',
  'mobile.appPage.quietHours.enabledHint': 'In dieser Zeit antworten Agenten vielleicht später.',
  'mobile.appPage.quietHours.start': 'Von',
  'mobile.appPage.quietHours.end': 'Bis',
  'mobile.appPage.quietHours.timezone':
    'Die Uhrzeiten gelten in der Zeitzone des Servers: {timezone}.',
  'mobile.appPage.quietHours.nextDay': 'Die Ruhezeit endet am nächsten Tag.',
  'mobile.appPage.quietHours.days': 'Tage',
  'mobile.appPage.quietHours.noDays': 'Wähle mindestens einen Tag.',
  'mobile.appPage.quietHours.daysHint': 'An diesen Tagen beginnt die Ruhezeit.',
  'mobile.appPage.quietHours.footer': 'Ruhezeiten gelten für alle, die diesen Server nutzen.',
  'mobile.appPage.quietHours.activeNow': 'Ruhezeit bis {end}.',
  'mobile.appPage.quietHours.memberOnly':
    'Nur Inhaber und Admins dieses Servers können seine Ruhezeiten festlegen.',
  'mobile.appPage.quietHours.unsupported':
    'Aktualisiere Dovik auf diesem Server, um Ruhezeiten festzulegen.',
  'mobile.appPage.quietHours.loadFailed':
    'Die Ruhezeiten konnten nicht geladen werden. Versuche es erneut.',
  'mobile.appPage.quietHours.saveFailed':
    'Die Ruhezeiten konnten nicht gespeichert werden. Versuche es erneut.',
  'mobile.appPage.spendCap.title': 'Kostenlimit',
  'mobile.appPage.spendCap.invalid':
    'Gib ein Kostenlimit von höchstens 1.000.000 $ und eine Warnschwelle von 1 % bis 100 % ein.',
  'mobile.appPage.spendCap.loadFailed':
    'Die Ausgaben konnten nicht geladen werden. Versuche es erneut.',
  'mobile.appPage.spendCap.thisMonth': 'Ausgaben in diesem Monat',
  'mobile.appPage.spendCap.ofCap': 'von {cap}',
  'mobile.appPage.spendCap.noCap': 'ohne Limit',
  'mobile.appPage.spendCap.resets': 'Beginnt am {date} neu.',
  'mobile.appPage.spendCap.resetsHardStop':
    'Beginnt am {date} neu. Ist das Limit erreicht, arbeiten die Agenten nicht weiter.',
  'mobile.appPage.spendCap.resetsWarnOnly':
    'Beginnt am {date} neu. Das Limit warnt nur, die Agenten machen weiter.',
  'mobile.appPage.spendCap.reached':
    'Das Kostenlimit ist erreicht, deshalb arbeiten die Agenten nicht weiter.',
  'mobile.appPage.spendCap.reachedWarnOnly':
    'Das Kostenlimit ist erreicht. Die Agenten arbeiten weiter.',
  'mobile.appPage.spendCap.byAgent': 'Nach Agent',
  'mobile.appPage.spendCap.noSpend': 'In diesem Monat wurde nichts ausgegeben.',
  'mobile.appPage.spendCap.estimated':
    'Die Beträge sind geschätzt. Die Rechnung deines Anbieters kann abweichen.',
  'mobile.appPage.spendCap.warning':
    '{percent} des Kostenlimits sind verbraucht. Die Warnung ist auf {warn} eingestellt.',
  'mobile.appPage.spendCap.notCountedTitle': 'Nicht in dieser Summe',
  'mobile.appPage.spendCap.notCounted': 'Nicht mitgezählt',
  'mobile.appPage.spendCap.limit': 'Limit pro Monat',
  'mobile.appPage.spendCap.capEnabled': 'Ausgaben begrenzen',
  'mobile.appPage.spendCap.hardStop': 'Beim Limit stoppen',
  'mobile.appPage.spendCap.hardStopHint':
    'Sonst warnt das Limit nur, und die Agenten machen weiter.',
  'mobile.appPage.spendCap.capAmount': 'US-Dollar pro Monat',
  'mobile.appPage.spendCap.capPlaceholder': '50,00',
  'mobile.appPage.spendCap.capInvalid': 'Gib höchstens 1.000.000 Dollar ein, zum Beispiel 12,50.',
  'mobile.appPage.spendCap.warnAt': 'Warnen ab diesem Prozentsatz des Limits',
  'mobile.appPage.spendCap.warnInvalid': 'Gib eine ganze Zahl von 1 bis 99 ein.',
  'mobile.appPage.spendCap.warnHint': 'Eine ganze Zahl, zum Beispiel {percent}.',
  'mobile.appPage.spendCap.memberOnly':
    'Nur Inhaber und Admins dieses Servers können seine Ausgaben sehen.',
  'mobile.appPage.spendCap.unsupported':
    'Aktualisiere Dovik auf diesem Server, um seine Ausgaben zu begrenzen.',
  'mobile.appPage.spendCap.saveFailed':
    'Das Kostenlimit konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.app.quickAction.routines': 'Routinen',
  'mobile.app.quickAction.search': 'Suchen',
  'mobile.app.route.about': 'Über Dovik',
  'mobile.app.route.accountSessions': 'Deine Geräte',
  'mobile.app.route.actionsNeeded': 'Wartet auf dich',
  'mobile.app.route.addSharedAgent': 'Geteilter Agent',
  'mobile.app.route.createAgent': 'Neuer Agent',
  'mobile.app.route.cropPhoto': 'Bild zuschneiden',
  'mobile.app.route.deletedChannels': 'Gelöschte Kanäle',
  'mobile.app.route.editMessage': 'Nachricht bearbeiten',
  'mobile.app.route.hostedServerPlans': 'Cloud-Server',
  'mobile.app.route.hostedServerSetup': 'Neuer Cloud-Server',
  'mobile.app.route.members': 'Mitglieder',
  'mobile.app.route.newChannel': 'Neuer Kanal',
  'mobile.app.route.marketplace': 'Marktplatz',
  'mobile.app.route.messageOptions': 'Wartende Nachricht',
  'mobile.app.route.profile': 'Profil',
  'mobile.app.route.queuedMessages': 'Wartende Nachrichten',
  'mobile.app.route.routines': 'Routinen',
  'mobile.app.route.serverOptions': 'Servereinstellungen',
  'mobile.app.route.settings': 'Einstellungen',
  'mobile.app.route.share': 'Teilen',
  'mobile.app.route.support': 'Hilfe und Support',
  'mobile.app.route.thinking': 'Schritte',
  'mobile.app.route.threads': 'Threads',
  'mobile.app.route.usage': 'Nutzung',
  'mobile.app.route.workflow': 'Workflow',
  'mobile.app.route.workflowRun': 'Ausführung',
  'mobile.app.route.workflows': 'Workflows',
  'mobile.app.update.readyTitle': 'Ein Update ist bereit',
  'mobile.app.update.readyBody':
    'Starte Dovik neu, um das Update zu nutzen. Das dauert ein paar Sekunden.',
  'mobile.app.update.unsentTitle': 'Jetzt aktualisieren?',
  'mobile.app.update.unsentBody':
    'Du hast einer Nachricht Dateien hinzugefügt. Der Neustart entfernt sie.',
  'mobile.app.update.title': 'Dovik {version} ist da',
  'mobile.app.update.storeBody': 'Hol dir die neue Version aus dem Store auf deinem Smartphone.',
  'mobile.app.update.install': 'Aktualisieren',
  'mobile.app.update.later': 'Später',
  'mobile.app.update.whatsNew': 'Was ist neu?',
  'mobile.app.update.hideWhatsNew': 'Schließen',
  'mobile.app.update.fullChangelog': 'Alle Änderungen',
  'mobile.app.update.failedTitle': 'Update konnte nicht gestartet werden',
  'mobile.app.update.restartFailed':
    'Schließe Dovik und öffne es wieder. Das Update ist schon auf deinem Smartphone.',
  'mobile.app.update.storeFailed':
    'Öffne den Store auf deinem Smartphone und suche dort nach Dovik.',
  'mobile.app.update.notesFailed':
    'Die Neuigkeiten konnten nicht geladen werden. Versuche es gleich noch einmal.',
  'mobile.app.update.notesEmpty': 'Für diese Version gibt es noch keine Hinweise.',
  'mobile.app.update.releaseTitle': 'Version {version}',
  'mobile.app.update.group.notice': 'Gut zu wissen',
  'mobile.app.update.group.added': 'Neu',
  'mobile.app.update.group.changed': 'Geändert',
  'mobile.app.update.group.fixed': 'Behoben',
  'mobile.app.update.group.removed': 'Entfernt',
  'mobile.app.update.group.deprecated': 'Fällt bald weg',
  'mobile.app.update.group.security': 'Sicherheit',
};
