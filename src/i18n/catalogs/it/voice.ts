/*
 * Supplies the Italian wording for the voice settings, where the user picks what turns speech into
 * text and what reads text aloud. Dictation offers built-in recognition, offline recognition or
 * ElevenLabs; reading aloud offers downloaded offline voices or ElevenLabs. The remaining text
 * covers what those choices need: entering, testing and removing an ElevenLabs key, and
 * downloading or removing the offline speech model and voices. The keys start with
 * "mobile.settings.voice" or "mobile.settings.dictation", not with the file's name, so search for
 * them by that prefix.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "Text to Speech", "Voices" and "Speech to Text" stay in English because the user has to find
 * those permissions on the ElevenLabs site; the missing-permission messages quote the first two,
 * so the spellings must agree. The footers also state where data goes: ElevenLabs receives speech
 * or text, the offline choices keep it on the phone. Keep that meaning when rewording. The percent
 * slot has no sign of its own, so the value must bring it: 40% gives "Download: 40%". A size of
 * 250 MB gives "Serve un download di 250 MB" before the download and "250 MB su questo telefono"
 * after it.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'Quello che legge ad alta voce o trascrive viene inviato a ElevenLabs e usa i crediti del tuo account.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'Quello che detti viene inviato a ElevenLabs e usa i crediti del tuo account.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Scegli una voce',
  'mobile.settings.voice.elevenLabs.noVoices': 'Il tuo account ElevenLabs non ha voci',
  'mobile.settings.voice.elevenLabs.voicesFailed': 'Impossibile caricare le tue voci. Riprova.',
  'mobile.settings.voice.elevenLabs.key': 'Chiave ElevenLabs',
  'mobile.settings.voice.elevenLabs.keySaved': 'Salvata su questo telefono',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Incolla la tua chiave',
  'mobile.settings.voice.elevenLabs.keyHint':
    'È conservata su questo telefono e viene inviata solo a ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Prova della chiave…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Salva',
  'mobile.settings.voice.elevenLabs.getKey': 'Crea una chiave su ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Rimuovi chiave',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Rimuovere la chiave?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'Dovik userà il riconoscimento integrato e le voci offline.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Cosa deve consentire la chiave',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Per leggere ad alta voce',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Per mostrare quali voci hai',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Per dettare',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Lo scegli su ElevenLabs quando crei la chiave.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'La tua chiave non può mostrare le tue voci. Consenti “Voices” sul sito di ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'La tua chiave non può leggere ad alta voce. Consenti “Text to Speech” sul sito di ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed': 'Impossibile provare la chiave. Riprova.',
  'mobile.settings.voice.tab.listening': 'Dettatura',
  'mobile.settings.voice.tab.speaking': 'Lettura',
  'mobile.settings.voice.unavailable': 'Qui Dovik non può ascoltare né parlare.',
  'mobile.settings.voice.removeFailed': 'Impossibile rimuovere. Riprova.',
  'mobile.settings.voice.recognition.title': 'Detta con',
  'mobile.settings.voice.recognition.system': 'Riconoscimento integrato',
  'mobile.settings.voice.recognition.systemHint': 'Non serve alcun download',
  'mobile.settings.voice.recognition.parakeet': 'Riconoscimento offline',
  'mobile.settings.voice.recognition.parakeetReady': 'Funziona senza Internet',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Non disponibile su questo dispositivo',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'Con il tuo account',
  'mobile.settings.voice.recognition.footer': 'Trasforma in testo ciò che dici.',
  'mobile.settings.voice.recognition.model': 'Modello vocale',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Capisce da solo in che lingua parli. Quello che dici resta su questo telefono.',
  'mobile.settings.voice.recognition.removeTitle': 'Rimuovere il modello vocale?',
  'mobile.settings.voice.recognition.removeBody':
    'Per usare di nuovo il riconoscimento offline dovrai riscaricarlo.',
  'mobile.settings.dictation.language': 'Lingua',
  'mobile.settings.dictation.automatic': 'Come il telefono',
  'mobile.settings.dictation.footer': 'La lingua che parli quando detti.',
  'mobile.settings.voice.engine.title': 'Leggi ad alta voce con',
  'mobile.settings.voice.engine.supertonic': 'Voci offline',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, funziona senza Internet',
  'mobile.settings.voice.engine.supertonicMissing': 'Serve un download di {size}',
  'mobile.settings.voice.engine.elevenLabs': 'Voci di ElevenLabs',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Serve una chiave del tuo account',
  'mobile.settings.voice.engine.footer':
    'Per le risposte mentre parli con un agente e per i messaggi che ti fai leggere.',
  'mobile.settings.voice.voice': 'Voce',
  'mobile.settings.voice.listen': 'Ascolta un esempio',
  'mobile.settings.voice.stop': 'Ferma l’esempio',
  'mobile.settings.voice.sample': 'Ciao! Questa è la mia voce quando ti leggo qualcosa.',
  'mobile.settings.voice.playVoice': 'Ascolta {name}',
  'mobile.settings.voice.stopVoice': 'Ferma {name}',
  'mobile.settings.voice.choiceFooter': 'Puoi ascoltare ogni voce prima di sceglierne una.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Per ascoltare queste voci, scaricale nelle impostazioni della voce.',
  'mobile.settings.voice.supertonic.title': 'Voci offline',
  'mobile.settings.voice.supertonic.model': 'Tutte le voci',
  'mobile.settings.voice.supertonic.female': 'Voce femminile {number}',
  'mobile.settings.voice.supertonic.male': 'Voce maschile {number}',
  'mobile.settings.voice.supertonic.footer':
    'Quello che leggono ad alta voce resta su questo telefono.',
  'mobile.settings.voice.supertonic.removeTitle': 'Rimuovere tutte le voci?',
  'mobile.settings.voice.supertonic.removeBody':
    'Per usare di nuovo queste voci dovrai riscaricarle.',
  'mobile.settings.voice.supertonic.ready': '{size} su questo telefono',
  'mobile.settings.voice.supertonic.missing': '{size} da scaricare',
  'mobile.settings.voice.supertonic.downloading': 'Download: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Download non riuscito. Controlla la tua connessione a Internet e riprova.',
  'mobile.settings.voice.supertonic.verifyFailed': 'Il download è arrivato danneggiato. Ripetilo.',
  'mobile.settings.voice.supertonic.download': 'Scarica',
  'mobile.settings.voice.supertonic.remove': 'Rimuovi',
};
