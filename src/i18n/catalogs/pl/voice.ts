/*
 * Provides the Polish texts of the voice settings, which cover two directions: dictation turns
 * speech into text, and reading aloud turns text into speech. Both offer an offline choice, which
 * has to be downloaded, and ElevenLabs, which needs the user's own key; dictation also has the
 * recognition built into the phone. The footers tell the user where speech and text go: to
 * ElevenLabs at the cost of the account, or nowhere beyond this phone. They are promises about
 * data, so a change in what is sent must change them too. The dictation language sits under
 * "mobile.settings.dictation", outside the voice prefix.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "Text to Speech", "Voices" and "Speech to Text" stay in English because the user has to find
 * these permissions on the ElevenLabs site; the missing-permission texts quote the first two, so
 * the spellings must agree. The words parakeet and supertonic appear in keys alone, while users
 * read "offline". {percent} has no sign after it, so the value must bring its own: 45% gives
 * "Pobieranie: 45%". The sample uses the present tense, which suits female and male voices alike.
 * "verifyFailed" reports damaged files and, unlike "downloadFailed", does not send the user to
 * check the connection.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'To, co ElevenLabs czyta na głos lub zapisuje, jest tam wysyłane i zużywa środki z Twojego konta.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'To, co dyktujesz, trafia do ElevenLabs i zużywa środki z Twojego konta.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Wybierz głos',
  'mobile.settings.voice.elevenLabs.noVoices': 'Na Twoim koncie ElevenLabs nie ma głosów',
  'mobile.settings.voice.elevenLabs.voicesFailed':
    'Nie udało się wczytać Twoich głosów. Spróbuj ponownie.',
  'mobile.settings.voice.elevenLabs.key': 'Klucz ElevenLabs',
  'mobile.settings.voice.elevenLabs.keySaved': 'Zapisany na tym telefonie',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Wklej swój klucz',
  'mobile.settings.voice.elevenLabs.keyHint':
    'Jest przechowywany na tym telefonie i wysyłany tylko do ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Sprawdzanie klucza…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Zapisz',
  'mobile.settings.voice.elevenLabs.getKey': 'Utwórz klucz w ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Usuń klucz',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Usunąć klucz?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'Zamiast ElevenLabs będą wtedy działać wbudowane rozpoznawanie i głosy offline.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Na co musi pozwalać klucz',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Do czytania na głos',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Do pokazania Twoich głosów',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Do dyktowania',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Wybierasz to w ElevenLabs, gdy tworzysz klucz.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Twój klucz nie pozwala pokazać Twoich głosów. Włącz „Voices” na stronie ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Twój klucz nie pozwala czytać na głos. Włącz „Text to Speech” na stronie ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed':
    'Nie udało się sprawdzić klucza. Spróbuj ponownie.',
  'mobile.settings.voice.tab.listening': 'Dyktowanie',
  'mobile.settings.voice.tab.speaking': 'Czytanie na głos',
  'mobile.settings.voice.unavailable': 'Dovik nie może tu słuchać ani mówić.',
  'mobile.settings.voice.removeFailed': 'Nie udało się tego usunąć. Spróbuj ponownie.',
  'mobile.settings.voice.recognition.title': 'Rozpoznawanie mowy',
  'mobile.settings.voice.recognition.system': 'Wbudowane rozpoznawanie',
  'mobile.settings.voice.recognition.systemHint': 'Nie wymaga pobierania',
  'mobile.settings.voice.recognition.parakeet': 'Rozpoznawanie offline',
  'mobile.settings.voice.recognition.parakeetReady': 'Działa bez internetu',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Niedostępne na tym urządzeniu',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'Z własnym kontem',
  'mobile.settings.voice.recognition.footer': 'Zamienia to, co mówisz, w tekst.',
  'mobile.settings.voice.recognition.model': 'Model mowy',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Sam rozpoznaje, w jakim języku mówisz. To, co mówisz, zostaje na tym telefonie.',
  'mobile.settings.voice.recognition.removeTitle': 'Usunąć model mowy?',
  'mobile.settings.voice.recognition.removeBody':
    'Rozpoznawanie offline zadziała znowu, gdy pobierzesz je jeszcze raz.',
  'mobile.settings.dictation.language': 'Język',
  'mobile.settings.dictation.automatic': 'Jak w telefonie',
  'mobile.settings.dictation.footer': 'Język, w którym dyktujesz.',
  'mobile.settings.voice.engine.title': 'Głosy do czytania',
  'mobile.settings.voice.engine.supertonic': 'Głosy offline',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, działa bez internetu',
  'mobile.settings.voice.engine.supertonicMissing': 'Do pobrania: {size}',
  'mobile.settings.voice.engine.elevenLabs': 'Głosy ElevenLabs',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Wymaga klucza do własnego konta',
  'mobile.settings.voice.engine.footer':
    'Do odpowiedzi podczas rozmowy z agentem i do wiadomości czytanych na głos.',
  'mobile.settings.voice.voice': 'Głos',
  'mobile.settings.voice.listen': 'Odtwórz próbkę',
  'mobile.settings.voice.stop': 'Zatrzymaj próbkę',
  'mobile.settings.voice.sample': 'Cześć! Tak brzmię, gdy coś Ci czytam.',
  'mobile.settings.voice.playVoice': 'Odtwórz: {name}',
  'mobile.settings.voice.stopVoice': 'Zatrzymaj: {name}',
  'mobile.settings.voice.choiceFooter': 'Przed wyborem możesz odsłuchać każdy głos.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Aby usłyszeć te głosy, pobierz je w ustawieniach głosu.',
  'mobile.settings.voice.supertonic.title': 'Głosy offline',
  'mobile.settings.voice.supertonic.model': 'Wszystkie głosy',
  'mobile.settings.voice.supertonic.female': 'Głos żeński {number}',
  'mobile.settings.voice.supertonic.male': 'Głos męski {number}',
  'mobile.settings.voice.supertonic.footer': 'To, co czytają na głos, zostaje na tym telefonie.',
  'mobile.settings.voice.supertonic.removeTitle': 'Usunąć wszystkie głosy?',
  'mobile.settings.voice.supertonic.removeBody':
    'Nie będą mogły niczego czytać na głos, dopóki nie pobierzesz ich jeszcze raz.',
  'mobile.settings.voice.supertonic.ready': '{size} na tym telefonie',
  'mobile.settings.voice.supertonic.missing': '{size} do pobrania',
  'mobile.settings.voice.supertonic.downloading': 'Pobieranie: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Nie udało się tego pobrać. Sprawdź połączenie z internetem i spróbuj ponownie.',
  'mobile.settings.voice.supertonic.verifyFailed':
    'Pobrane pliki dotarły uszkodzone. Pobierz je ponownie.',
  'mobile.settings.voice.supertonic.download': 'Pobierz',
  'mobile.settings.voice.supertonic.remove': 'Usuń',
};
