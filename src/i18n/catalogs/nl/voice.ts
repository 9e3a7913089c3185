/*
 * Contains the Dutch texts for the speech settings, which have two sides: dictating, which turns
 * speech into text, and reading aloud. Dictation offers built-in recognition, an offline model or
 * ElevenLabs; reading aloud offers offline voices or ElevenLabs. Both ElevenLabs choices rest on
 * the reader's own key, so one group of texts covers adding, testing and removing it. The footers
 * tell the reader where speech and text go: the offline choices keep them on the phone, while
 * ElevenLabs receives them and uses credit from the account. Those promises must change along with
 * the behaviour they describe.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * “Text to Speech” and “Voices” stay in English because the messages about a missing permission
 * send the reader to the ElevenLabs website to find those names. Slots for amounts have no unit
 * beside them, so the value must bring it: {percent} given as "40%" yields "Downloaden: 40%",
 * whereas a bare 40 would lose the sign. The same holds for {size}. DownloadFailed points to the
 * internet connection, while verifyFailed means the data arrived damaged and has to be fetched
 * again. Removing the key falls back to the built-in recognition and offline voices, but removing
 * a downloaded model ends its use until the next download.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'Wat er wordt voorgelezen of opgeschreven, gaat naar ElevenLabs en kost tegoed van je account.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'Wat je dicteert, gaat naar ElevenLabs en kost tegoed van je account.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Kies een stem',
  'mobile.settings.voice.elevenLabs.noVoices': 'Je ElevenLabs-account heeft geen stemmen',
  'mobile.settings.voice.elevenLabs.voicesFailed':
    'Je stemmen konden niet worden geladen. Probeer het opnieuw.',
  'mobile.settings.voice.elevenLabs.key': 'ElevenLabs-sleutel',
  'mobile.settings.voice.elevenLabs.keySaved': 'Opgeslagen op deze telefoon',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Plak je sleutel',
  'mobile.settings.voice.elevenLabs.keyHint':
    'Hij wordt op deze telefoon bewaard en gaat alleen naar ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Sleutel testen…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Opslaan',
  'mobile.settings.voice.elevenLabs.getKey': 'Sleutel aanmaken bij ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Sleutel verwijderen',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Sleutel verwijderen?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'De ingebouwde herkenning en de offline stemmen nemen het dan over van ElevenLabs.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Wat de sleutel moet toestaan',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Om voor te lezen',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Om te tonen welke stemmen je hebt',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Om te dicteren',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Je kiest dit bij ElevenLabs als je de sleutel aanmaakt.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Je sleutel mag je stemmen niet tonen. Sta “Voices” toe op de website van ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Je sleutel mag niet voorlezen. Sta “Text to Speech” toe op de website van ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed': 'Kan de sleutel niet testen. Probeer het opnieuw.',
  'mobile.settings.voice.tab.listening': 'Dicteren',
  'mobile.settings.voice.tab.speaking': 'Voorlezen',
  'mobile.settings.voice.unavailable': 'Dovik kan hier niet luisteren of spreken.',
  'mobile.settings.voice.removeFailed': 'Kan dit niet verwijderen. Probeer het opnieuw.',
  'mobile.settings.voice.recognition.title': 'Dicteren met',
  'mobile.settings.voice.recognition.system': 'Ingebouwde herkenning',
  'mobile.settings.voice.recognition.systemHint': 'Geen download nodig',
  'mobile.settings.voice.recognition.parakeet': 'Offline herkenning',
  'mobile.settings.voice.recognition.parakeetReady': 'Werkt zonder internet',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Niet beschikbaar op dit apparaat',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'Met je eigen account',
  'mobile.settings.voice.recognition.footer': 'Maakt tekst van wat je zegt.',
  'mobile.settings.voice.recognition.model': 'Spraakmodel',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Het merkt zelf welke taal je spreekt. Wat je zegt, blijft op deze telefoon.',
  'mobile.settings.voice.recognition.removeTitle': 'Spraakmodel verwijderen?',
  'mobile.settings.voice.recognition.removeBody':
    'Offline herkenning werkt pas weer als je het opnieuw hebt gedownload.',
  'mobile.settings.dictation.language': 'Taal',
  'mobile.settings.dictation.automatic': 'Net als de telefoon',
  'mobile.settings.dictation.footer': 'De taal die je spreekt terwijl je dicteert.',
  'mobile.settings.voice.engine.title': 'Voorlezen met',
  'mobile.settings.voice.engine.supertonic': 'Offline stemmen',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, werkt zonder internet',
  'mobile.settings.voice.engine.supertonicMissing': 'Download van {size} nodig',
  'mobile.settings.voice.engine.elevenLabs': 'ElevenLabs-stemmen',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Sleutel van je eigen account nodig',
  'mobile.settings.voice.engine.footer':
    'Voor antwoorden terwijl je met een agent praat, en voor berichten die je laat voorlezen.',
  'mobile.settings.voice.voice': 'Stem',
  'mobile.settings.voice.listen': 'Voorbeeld afspelen',
  'mobile.settings.voice.stop': 'Voorbeeld stoppen',
  'mobile.settings.voice.sample': 'Hallo! Zo klink ik als ik je iets voorlees.',
  'mobile.settings.voice.playVoice': '{name} afspelen',
  'mobile.settings.voice.stopVoice': '{name} stoppen',
  'mobile.settings.voice.choiceFooter': 'Je kunt elke stem beluisteren voordat je kiest.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Download deze stemmen in de steminstellingen om ze te horen.',
  'mobile.settings.voice.supertonic.title': 'Offline stemmen',
  'mobile.settings.voice.supertonic.model': 'Alle stemmen',
  'mobile.settings.voice.supertonic.female': 'Vrouwenstem {number}',
  'mobile.settings.voice.supertonic.male': 'Mannenstem {number}',
  'mobile.settings.voice.supertonic.footer': 'Wat ze voorlezen, blijft op deze telefoon.',
  'mobile.settings.voice.supertonic.removeTitle': 'Alle stemmen verwijderen?',
  'mobile.settings.voice.supertonic.removeBody':
    'Je kunt er pas weer mee laten voorlezen als je ze opnieuw hebt gedownload.',
  'mobile.settings.voice.supertonic.ready': '{size} op deze telefoon',
  'mobile.settings.voice.supertonic.missing': '{size} te downloaden',
  'mobile.settings.voice.supertonic.downloading': 'Downloaden: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Kan dit niet downloaden. Controleer je internetverbinding en probeer het opnieuw.',
  'mobile.settings.voice.supertonic.verifyFailed':
    'De download is beschadigd aangekomen. Download hem opnieuw.',
  'mobile.settings.voice.supertonic.download': 'Downloaden',
  'mobile.settings.voice.supertonic.remove': 'Verwijderen',
};
