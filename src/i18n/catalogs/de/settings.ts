/*
 * Supplies the German wording for the settings screens, from profile, signed-in devices and
 * appearance to notifications, support log and app information. The module holds data and no
 * logic: one flat object maps a full message key to its text, and tokens in braces mark where a
 * value is filled in. The key prefix does not settle which module owns a text. The title for the
 * voice settings sits here, while the other texts under mobile.settings.voice and those under
 * mobile.settings.dictation are in voice.ts, so look in both before adding or renaming a key.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys are whole strings, not paths: notifications.mute and notifications.sound have texts of
 * their own and also begin longer keys such as notifications.mute.off, so nesting the object would
 * make them collide. Tokens must keep their spelling; with max as 40, nameLength reads "Gib 1 bis
 * 40 Zeichen ein." The support.events entry holds plural forms instead of a string: in German 1
 * takes one ("1 Eintrag"), while 0 and 5 take other ("5 Einträge"). Text in levelsFooter quotes
 * levelShort.needsMe, „Wenn nötig“, so change both together. Where denied and sound.default name
 * the iPhone, their Android twins say Smartphone.
 */
export const messages: Catalog = {
  'mobile.settings.profile.photo': 'Dein Bild',
  'mobile.settings.profile.addPhoto': 'Bild hinzufügen',
  'mobile.settings.profile.editPhoto': 'Bild bearbeiten',
  'mobile.settings.profile.changePhoto': 'Bild ändern',
  'mobile.settings.profile.removePhoto': 'Bild entfernen',
  'mobile.settings.profile.name': 'Name',
  'mobile.settings.profile.namePlaceholder': 'So nennen dich andere',
  'mobile.settings.profile.nameLength': 'Gib 1 bis {max} Zeichen ein.',
  'mobile.settings.profile.nameUnsafe':
    'Dieser Name enthält unsichtbare Zeichen. Gib ihn noch einmal ohne sie ein.',
  'mobile.settings.profile.email': 'E-Mail',
  'mobile.settings.profile.security': 'Sicherheit',
  'mobile.settings.profile.saveFailed':
    'Dein Profil konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.settings.profile.signOut': 'Abmelden',
  'mobile.settings.profile.signOutTitle': 'Abmelden?',
  'mobile.settings.profile.signOutBody':
    'Deine Chats werden auf diesem Smartphone gelöscht. Nach der nächsten Anmeldung sind sie wieder da. Deine Agenten arbeiten weiter.',
  'mobile.settings.sessions.title': 'Bei deinem Konto angemeldet',
  'mobile.settings.sessions.kindMobile': 'Smartphone',
  'mobile.settings.sessions.kindDesktop': 'Computer',
  'mobile.settings.sessions.kindHostedServer': 'Cloud-Server',
  'mobile.settings.sessions.rowCurrent': 'Dieses Smartphone',
  'mobile.settings.sessions.row': '{kind} · Zuletzt aktiv: {date}',
  'mobile.settings.sessions.rowRevocable': '{kind} · Zuletzt aktiv: {date}',
  'mobile.settings.sessions.disconnect': 'Abmelden',
  'mobile.settings.sessions.disconnectTitle': '{name} abmelden?',
  'mobile.settings.sessions.disconnectBody':
    'Um Dovik dort wieder zu nutzen, musst du dich neu anmelden.',
  'mobile.settings.sessions.empty': 'Keine Geräte',
  'mobile.settings.sessions.updateFailed':
    'Etwas ist schiefgegangen. Prüfe deine Internetverbindung und versuche es erneut.',
  'mobile.settings.appearance.theme': 'Design',
  'mobile.settings.appearance.saveFailed':
    'Das Design konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.settings.appearance.footer': 'Hell, dunkel oder passend zum Smartphone.',
  'mobile.settings.appearance.agentColorMessages': 'Nachrichten in Agentenfarben',
  'mobile.settings.appearance.agentColorMessagesFooter':
    'Was du einem Agenten schreibst, bekommt seine Farbe.',
  'mobile.settings.animations.all': 'Alle Animationen',
  'mobile.settings.animations.footer':
    'Ist das aus, werden Seiten überblendet statt verschoben, und in Dovik bewegt sich so wenig wie möglich.',
  'mobile.settings.animations.chatZoom': 'In Chats hineinzoomen',
  'mobile.settings.animations.chatZoomFooter': 'Beim Öffnen eines Chats aus der Liste.',
  'mobile.settings.animations.agentFaces': 'Bewegte Agentengesichter',
  'mobile.settings.animations.agentFacesFooter':
    'Agenten blinzeln und sehen sich um, und Ringe drehen sich, während sie arbeiten.',
  'mobile.settings.animations.composerResize': 'Wachsendes Nachrichtenfeld',
  'mobile.settings.animations.composerResizeFooter':
    'Das Feld, in das du schreibst, wächst fließend mit deinem Text.',
  'mobile.settings.animations.textReveal': 'Antworten sanft einblenden',
  'mobile.settings.animations.textRevealFooter':
    'Die ersten Worte eines Agenten erscheinen nach und nach.',
  'mobile.settings.animations.searchTransitions': 'Übergänge bei der Suche',
  'mobile.settings.animations.searchTransitionsFooter': 'Beim Öffnen und Schließen der Suche.',
  'mobile.settings.feedback.footer':
    'Kurze Vibrationen, wenn du etwas antippst, auswählst oder abschließt.',
  'mobile.settings.feedback.retry': 'Wiederholen',
  'mobile.settings.liveActivities.toggle': 'Auf dem Sperrbildschirm anzeigen',
  'mobile.settings.liveActivities.footer':
    'Der Sperrbildschirm zeigt, was deine Agenten tun, mit dem Text ihrer Fragen und Antworten.',
  'mobile.settings.liveActivities.retry': 'Wiederholen',
  'mobile.settings.language.row': 'Sprache der App',
  'mobile.settings.language.system': 'Wie das Smartphone',
  'mobile.settings.language.footer':
    'Für Texte, Datumsangaben und Zahlen in Dovik. Was deine Agenten schreiben, bleibt, wie es ist.',
  'mobile.settings.language.loadFailed':
    'Diese Sprache konnte nicht geladen werden. Prüfe deine Internetverbindung und versuche es erneut.',
  'mobile.settings.privacy.analytics': 'Nutzungsdaten teilen',
  'mobile.settings.privacy.retry': 'Wiederholen',
  'mobile.settings.privacy.footer':
    'So erfahren wir, welche Teile von Dovik genutzt werden und was nicht klappt, aber nie, was du oder deine Agenten schreiben.',
  'mobile.settings.notifications.title': 'Benachrichtigungen',
  'mobile.settings.liveActivities.title': 'Live-Aktivitäten',
  'mobile.settings.appearance.title': 'Darstellung',
  'mobile.settings.appearance.system': 'Wie das Smartphone',
  'mobile.settings.appearance.light': 'Hell',
  'mobile.settings.appearance.dark': 'Dunkel',
  'mobile.settings.language.title': 'Sprache',
  'mobile.settings.voice.title': 'Stimme',
  'mobile.settings.feedback.haptics': 'Haptik',
  'mobile.settings.animations.title': 'Animationen',
  'mobile.settings.privacy.title': 'Datenschutz',
  'mobile.settings.conversations.hiddenChats': 'Ausgeblendete Chats',
  'mobile.settings.profile.accountSessions': 'Deine Geräte',
  'mobile.settings.saveFailed': 'Die Änderung konnte nicht gespeichert werden. Versuche es erneut.',
  'mobile.settings.home.support': 'Hilfe und Support',
  'mobile.settings.home.supportHint': 'Hol dir Hilfe oder sag uns, was nicht geklappt hat',
  'mobile.settings.home.about': 'Über Dovik',
  'mobile.settings.notifications.whatYouHear': 'Benachrichtigen über',
  'mobile.settings.notifications.wholeServer': 'Ganzer Server',
  'mobile.settings.notifications.thisPhoneOnly': 'Nur für dieses Smartphone',
  'mobile.settings.notifications.level.all': 'Alles',
  'mobile.settings.notifications.level.needsMe': 'Nur wenn ich gebraucht werde',
  'mobile.settings.notifications.level.nothing': 'Nichts',
  'mobile.settings.notifications.levelShort.all': 'Alles',
  'mobile.settings.notifications.levelShort.needsMe': 'Wenn nötig',
  'mobile.settings.notifications.levelShort.nothing': 'Nichts',
  'mobile.settings.notifications.levelsFooter':
    '„Wenn nötig“ steht für Fragen, Freigaben und Fehler. Agenten ohne eigene Auswahl richten sich nach dem Server.',
  'mobile.settings.notifications.chooseAgent': 'Agent auswählen',
  'mobile.settings.notifications.chooseAnotherAgent': 'Weiteren Agenten auswählen',
  'mobile.settings.notifications.offForEveryone': 'Für alle ausgeschaltet',
  'mobile.settings.notifications.turnOn': 'Einschalten',
  'mobile.settings.notifications.turnOnFor': 'Benachrichtigungen von {name} einschalten',
  'mobile.settings.notifications.agentsUnsupported':
    'Aktualisiere Dovik auf diesem Server, um Benachrichtigungen für jeden Agenten zu wählen.',
  'mobile.settings.notifications.agentsOffline':
    'Verbinde dich mit dem Server, um Benachrichtigungen für jeden Agenten zu wählen.',
  'mobile.settings.notifications.serverAway':
    'Dieser Server ist nicht verbunden. Du kannst weitermachen, sobald er wieder da ist.',
  'mobile.settings.notifications.mute': 'Diesen Server stummschalten',
  'mobile.settings.notifications.mute.off': 'Aus',
  'mobile.settings.notifications.mute.until': 'Bis {time}',
  'mobile.settings.notifications.mute.for15Minutes': '15 Minuten lang',
  'mobile.settings.notifications.mute.for1Hour': '1 Stunde lang',
  'mobile.settings.notifications.mute.for3Hours': '3 Stunden lang',
  'mobile.settings.notifications.mute.for8Hours': '8 Stunden lang',
  'mobile.settings.notifications.mute.for24Hours': '24 Stunden lang',
  'mobile.settings.notifications.mute.untilTurnedOn': 'Bis ich es ausschalte',
  'mobile.settings.notifications.scopeFooter':
    'Damit schaltest du nur dieses Smartphone stumm. Die Auswahl oben gilt auf all deinen Smartphones.',
  'mobile.settings.notifications.serverFooter': 'Damit schaltest du nur dieses Smartphone stumm.',
  'mobile.settings.notifications.serverUnsupported':
    'Aktualisiere Dovik auf diesem Server, um seine Benachrichtigungen auf diesem Smartphone zu bekommen.',
  'mobile.settings.notifications.thisPhone': 'Dieses Smartphone',
  'mobile.settings.notifications.toggle': 'Benachrichtigungen',
  'mobile.settings.notifications.footer':
    'Deine Agenten können dich erreichen, auch wenn du nicht in der App bist.',
  'mobile.settings.notifications.footerAndroid':
    'Deine Agenten können dich erreichen, auch wenn du nicht in der App bist.',
  'mobile.settings.notifications.denied':
    'Auf diesem iPhone darf Dovik dich nicht benachrichtigen. Erlaube es in den Einstellungen.',
  'mobile.settings.notifications.deniedAndroid':
    'Auf diesem Smartphone darf Dovik dich nicht benachrichtigen. Erlaube es in den Einstellungen des Smartphones.',
  'mobile.settings.notifications.openSettings': 'Einstellungen öffnen',
  'mobile.settings.notifications.openSettingsAndroid': 'Einstellungen des Smartphones öffnen',
  'mobile.settings.notifications.inBrowser':
    'Benachrichtigungen kommen auf dein Smartphone, nicht in einen Browser. Hier wählst du, was auf all deinen Smartphones gilt.',
  'mobile.settings.notifications.preview': 'Text der Nachrichten anzeigen',
  'mobile.settings.notifications.previewFooter':
    'Ohne Text steht in Benachrichtigungen nur, wer geschrieben hat.',
  'mobile.settings.notifications.previewFooterAndroid':
    'Ohne Text steht in Benachrichtigungen nur, wer geschrieben hat.',
  'mobile.settings.notifications.playSound': 'Ton abspielen',
  'mobile.settings.notifications.sound': 'Ton',
  'mobile.settings.notifications.soundFooter': 'Live-Aktivitäten nutzen ihn auch.',
  'mobile.settings.notifications.soundFooterAndroid':
    'Lautstärke und Vibration richten sich nach den Einstellungen des Smartphones.',
  'mobile.settings.notifications.channel': 'Nachrichten mit dem Ton „{sound}“',
  'mobile.settings.notifications.channelSilent': 'Nachrichten ohne Ton',
  'mobile.settings.notifications.sound.vosel-bot': 'Dovik',
  'mobile.settings.notifications.sound.warm': 'Warm',
  'mobile.settings.notifications.sound.mech': 'Mechanisch',
  'mobile.settings.notifications.sound.bubble': 'Blubb',
  'mobile.settings.notifications.sound.press': 'Tastendruck',
  'mobile.settings.notifications.sound.default': 'Ton des iPhones',
  'mobile.settings.notifications.sound.defaultAndroid': 'Ton des Smartphones',
  'mobile.settings.support.help': 'Hilfe holen',
  'mobile.settings.support.issues': 'Ein Problem lösen',
  'mobile.settings.support.message': 'Schreib uns',
  'mobile.settings.support.helpFooter': 'Sag uns, was du getan hast und was dann passiert ist.',
  'mobile.settings.support.log': 'Supportprotokoll',
  'mobile.settings.support.save': 'Protokoll teilen',
  'mobile.settings.support.events': { one: '{count} Eintrag', other: '{count} Einträge' },
  'mobile.settings.support.clear': 'Protokoll leeren',
  'mobile.settings.support.clearTitle': 'Protokoll leeren?',
  'mobile.settings.support.clearBody':
    'Wenn zuletzt etwas schiefgegangen ist, lässt sich der Grund danach nicht mehr finden.',
  'mobile.settings.support.logFooter':
    'Was Dovik auf diesem Smartphone getan hat und was nicht geklappt hat, ohne deine Passwörter. Niemand bekommt es, außer du teilst es.',
  'mobile.settings.support.recent': 'Neueste Einträge',
  'mobile.settings.support.empty': 'Keine Einträge',
  'mobile.settings.support.recentFooter': 'Der neueste steht oben.',
  'mobile.settings.support.saveFailed':
    'Das Protokoll konnte nicht geteilt werden. Versuche es erneut.',
  'mobile.settings.support.sharingUnavailable': 'Dieses Smartphone kann keine Dateien teilen.',
  'mobile.settings.about.development': 'Entwicklungsversion',
  'mobile.settings.about.resources': 'Im Web',
  'mobile.settings.about.website': 'Website',
  'mobile.settings.about.privacy': 'Datenschutzerklärung',
  'mobile.settings.about.openFailed': 'Die Seite konnte nicht geöffnet werden. Versuche es erneut.',
};
