/*
 * Supplies the German wording for dictation and reading aloud. Each side offers a choice of
 * source: speech recognition can be built in, offline or from ElevenLabs, and voices can be
 * offline or from ElevenLabs. Around those choices sit the texts for entering and testing a key,
 * downloading or removing offline data, and playing voice samples. The keys begin with
 * mobile.settings.voice or mobile.settings.dictation although they are kept apart from
 * settings.ts, which holds the section title mobile.settings.voice.title.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The permission names „Text to Speech“, „Voices“ and „Speech to Text“ stay in English because the
 * user has to find them at ElevenLabs, and the two missing-permission messages quote the first
 * two, so the spellings must agree. Text in choiceDownloadFirst quotes „Stimme“, the title kept in
 * settings.ts; renaming that title means changing this sentence too. Values bring their own unit
 * or sign: {size} as "80 MB" gives "80 MB zum Herunterladen", and {percent} needs the percent sign
 * included. Keep downloadFailed apart from verifyFailed: the first points to the connection, the
 * second to data that arrived damaged.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'Was vorgelesen oder mitgeschrieben wird, geht an ElevenLabs und verbraucht Guthaben deines Kontos.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'Was du diktierst, geht an ElevenLabs und verbraucht Guthaben deines Kontos.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Stimme auswählen',
  'mobile.settings.voice.elevenLabs.noVoices': 'Dein Konto bei ElevenLabs hat keine Stimmen',
  'mobile.settings.voice.elevenLabs.voicesFailed':
    'Deine Stimmen konnten nicht geladen werden. Versuche es erneut.',
  'mobile.settings.voice.elevenLabs.key': 'Schlüssel für ElevenLabs',
  'mobile.settings.voice.elevenLabs.keySaved': 'Auf diesem Smartphone gespeichert',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Füge deinen Schlüssel ein',
  'mobile.settings.voice.elevenLabs.keyHint':
    'Er wird auf diesem Smartphone gespeichert und geht nur an ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Schlüssel wird getestet…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Speichern',
  'mobile.settings.voice.elevenLabs.getKey': 'Schlüssel bei ElevenLabs erstellen',
  'mobile.settings.voice.elevenLabs.removeKey': 'Schlüssel entfernen',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Schlüssel entfernen?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'Statt ElevenLabs springen dann die eingebaute Erkennung und die Offline-Stimmen ein.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Was der Schlüssel erlauben muss',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Zum Vorlesen',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Damit du deine Stimmen siehst',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Zum Diktieren',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Das wählst du bei ElevenLabs, wenn du den Schlüssel erstellst.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Dein Schlüssel darf deine Stimmen nicht anzeigen. Erlaube „Voices“ auf der Website von ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Dein Schlüssel darf nicht vorlesen. Erlaube „Text to Speech“ auf der Website von ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed':
    'Der Schlüssel konnte nicht getestet werden. Versuche es erneut.',
  'mobile.settings.voice.tab.listening': 'Diktieren',
  'mobile.settings.voice.tab.speaking': 'Vorlesen',
  'mobile.settings.voice.unavailable': 'Dovik kann hier weder zuhören noch sprechen.',
  'mobile.settings.voice.removeFailed': 'Das konnte nicht entfernt werden. Versuche es erneut.',
  'mobile.settings.voice.recognition.title': 'Diktieren mit',
  'mobile.settings.voice.recognition.system': 'Eingebaute Erkennung',
  'mobile.settings.voice.recognition.systemHint': 'Braucht keinen Download',
  'mobile.settings.voice.recognition.parakeet': 'Offline-Erkennung',
  'mobile.settings.voice.recognition.parakeetReady': 'Funktioniert ohne Internet',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Auf diesem Gerät nicht verfügbar',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'Mit deinem eigenen Konto',
  'mobile.settings.voice.recognition.footer': 'Damit wird aus dem, was du sagst, Text.',
  'mobile.settings.voice.recognition.model': 'Sprachmodell',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Es erkennt von selbst, welche Sprache du sprichst. Was du sagst, bleibt auf diesem Smartphone.',
  'mobile.settings.voice.recognition.removeTitle': 'Sprachmodell entfernen?',
  'mobile.settings.voice.recognition.removeBody':
    'Die Offline-Erkennung geht erst wieder, wenn du das Modell erneut heruntergeladen hast.',
  'mobile.settings.dictation.language': 'Sprache',
  'mobile.settings.dictation.automatic': 'Wie das Smartphone',
  'mobile.settings.dictation.footer': 'Die Sprache, die du beim Diktieren sprichst.',
  'mobile.settings.voice.engine.title': 'Vorlesen mit',
  'mobile.settings.voice.engine.supertonic': 'Offline-Stimmen',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, funktioniert ohne Internet',
  'mobile.settings.voice.engine.supertonicMissing': 'Braucht einen Download von {size}',
  'mobile.settings.voice.engine.elevenLabs': 'Stimmen von ElevenLabs',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Braucht einen Schlüssel deines eigenen Kontos',
  'mobile.settings.voice.engine.footer':
    'Für Antworten, wenn du mit einem Agenten sprichst, und für Nachrichten, die du dir vorlesen lässt.',
  'mobile.settings.voice.voice': 'Stimme',
  'mobile.settings.voice.listen': 'Probe abspielen',
  'mobile.settings.voice.stop': 'Probe stoppen',
  'mobile.settings.voice.sample': 'Hallo! So klinge ich, wenn ich dir etwas vorlese.',
  'mobile.settings.voice.playVoice': '{name} abspielen',
  'mobile.settings.voice.stopVoice': '{name} stoppen',
  'mobile.settings.voice.choiceFooter': 'Du kannst jede Stimme abspielen, bevor du eine wählst.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Um diese Stimmen zu hören, lade sie in den Einstellungen unter „Stimme“ herunter.',
  'mobile.settings.voice.supertonic.title': 'Offline-Stimmen',
  'mobile.settings.voice.supertonic.model': 'Alle Stimmen',
  'mobile.settings.voice.supertonic.female': 'Weibliche Stimme {number}',
  'mobile.settings.voice.supertonic.male': 'Männliche Stimme {number}',
  'mobile.settings.voice.supertonic.footer': 'Was sie vorlesen, bleibt auf diesem Smartphone.',
  'mobile.settings.voice.supertonic.removeTitle': 'Alle Stimmen entfernen?',
  'mobile.settings.voice.supertonic.removeBody':
    'Sie können erst wieder vorlesen, wenn du sie erneut heruntergeladen hast.',
  'mobile.settings.voice.supertonic.ready': '{size} auf diesem Smartphone',
  'mobile.settings.voice.supertonic.missing': '{size} zum Herunterladen',
  'mobile.settings.voice.supertonic.downloading': 'Wird heruntergeladen: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Der Download hat nicht geklappt. Prüfe deine Internetverbindung und versuche es erneut.',
  'mobile.settings.voice.supertonic.verifyFailed':
    'Der Download ist beschädigt angekommen. Lade ihn erneut herunter.',
  'mobile.settings.voice.supertonic.download': 'Herunterladen',
  'mobile.settings.voice.supertonic.remove': 'Entfernen',
};
