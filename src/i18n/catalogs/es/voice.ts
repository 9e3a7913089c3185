/*
 * Supplies the Spanish wording for voice settings: dictation on one side and reading aloud on the
 * other. Each side offers a choice between processing on the phone and ElevenLabs, and dictation
 * also has the built-in recognizer. Further groups cover entering, testing and removing the
 * ElevenLabs key, downloading and removing offline voices, and playing samples. The keys sit under
 * two prefixes, mobile.settings.voice and mobile.settings.dictation, the latter holding just the
 * language choice. Slots in braces such as {voice}, {size}, {number} and {percent} must survive
 * any rewording.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Several entries depend on each other. The permission names "Text to Speech", "Voices" and
 * "Speech to Text" stay in English, and the missing-permission messages quote two of them, so
 * label and quote must change together. The footers state where speech goes: ElevenLabs texts say
 * it is sent there and spends credits, offline texts say it stays on the phone, so they must
 * follow any change in that behaviour. The download text adds no percent sign, so {percent} has to
 * bring its own: "45 %" gives "Descargando: 45 %". Likewise {size} must include its unit.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'Lo que lee en voz alta o pone por escrito se envía a ElevenLabs y gasta créditos de tu cuenta.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'Lo que dictas se envía a ElevenLabs y gasta créditos de tu cuenta.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Elige una voz',
  'mobile.settings.voice.elevenLabs.noVoices': 'Tu cuenta de ElevenLabs no tiene voces',
  'mobile.settings.voice.elevenLabs.voicesFailed':
    'No se pudieron cargar tus voces. Inténtalo de nuevo.',
  'mobile.settings.voice.elevenLabs.key': 'Clave de ElevenLabs',
  'mobile.settings.voice.elevenLabs.keySaved': 'Guardada en este teléfono',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Pega tu clave',
  'mobile.settings.voice.elevenLabs.keyHint':
    'Se guarda en este teléfono y solo se envía a ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Probando la clave…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Guardar',
  'mobile.settings.voice.elevenLabs.getKey': 'Crear una clave en ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Quitar clave',
  'mobile.settings.voice.elevenLabs.removeTitle': '¿Quitar la clave?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'El reconocimiento integrado y las voces sin conexión ocuparán el lugar de ElevenLabs.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Permisos que necesita la clave',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Para leer en voz alta',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Para mostrar qué voces tienes',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Para dictar',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Los eliges en ElevenLabs al crear la clave.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Tu clave no tiene permiso para mostrar tus voces. Permite “Voices” en el sitio web de ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Tu clave no tiene permiso para leer en voz alta. Permite “Text to Speech” en el sitio web de ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed': 'No se pudo probar la clave. Inténtalo de nuevo.',
  'mobile.settings.voice.tab.listening': 'Dictado',
  'mobile.settings.voice.tab.speaking': 'Lectura en voz alta',
  'mobile.settings.voice.unavailable': 'Aquí Dovik no puede escuchar ni hablar.',
  'mobile.settings.voice.removeFailed': 'No se pudo quitar. Inténtalo de nuevo.',
  'mobile.settings.voice.recognition.title': 'Dictar con',
  'mobile.settings.voice.recognition.system': 'Reconocimiento integrado',
  'mobile.settings.voice.recognition.systemHint': 'No necesita descarga',
  'mobile.settings.voice.recognition.parakeet': 'Reconocimiento sin conexión',
  'mobile.settings.voice.recognition.parakeetReady': 'Funciona sin internet',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'No disponible en este dispositivo',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'Con tu propia cuenta',
  'mobile.settings.voice.recognition.footer': 'Convierte en texto lo que dices.',
  'mobile.settings.voice.recognition.model': 'Modelo de voz',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Reconoce por su cuenta el idioma que hablas. Lo que dices se queda en este teléfono.',
  'mobile.settings.voice.recognition.removeTitle': '¿Quitar el modelo de voz?',
  'mobile.settings.voice.recognition.removeBody':
    'El reconocimiento sin conexión volverá a funcionar cuando lo descargues de nuevo.',
  'mobile.settings.dictation.language': 'Idioma',
  'mobile.settings.dictation.automatic': 'Igual que el teléfono',
  'mobile.settings.dictation.footer': 'El idioma que hablas al dictar.',
  'mobile.settings.voice.engine.title': 'Leer en voz alta con',
  'mobile.settings.voice.engine.supertonic': 'Voces sin conexión',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, funciona sin internet',
  'mobile.settings.voice.engine.supertonicMissing': 'Necesita una descarga de {size}',
  'mobile.settings.voice.engine.elevenLabs': 'Voces de ElevenLabs',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Necesita una clave de tu propia cuenta',
  'mobile.settings.voice.engine.footer':
    'Para las respuestas mientras hablas con un agente y para los mensajes que pides leer en voz alta.',
  'mobile.settings.voice.voice': 'Voz',
  'mobile.settings.voice.listen': 'Escuchar una muestra',
  'mobile.settings.voice.stop': 'Detener la muestra',
  'mobile.settings.voice.sample': '¡Hola! Así sueno cuando te leo algo.',
  'mobile.settings.voice.playVoice': 'Reproducir {name}',
  'mobile.settings.voice.stopVoice': 'Detener {name}',
  'mobile.settings.voice.choiceFooter': 'Puedes escuchar cada voz antes de elegir una.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Para escuchar estas voces, descárgalas en los ajustes de voz.',
  'mobile.settings.voice.supertonic.title': 'Voces sin conexión',
  'mobile.settings.voice.supertonic.model': 'Todas las voces',
  'mobile.settings.voice.supertonic.female': 'Voz femenina {number}',
  'mobile.settings.voice.supertonic.male': 'Voz masculina {number}',
  'mobile.settings.voice.supertonic.footer': 'Lo que leen en voz alta se queda en este teléfono.',
  'mobile.settings.voice.supertonic.removeTitle': '¿Quitar todas las voces?',
  'mobile.settings.voice.supertonic.removeBody':
    'No podrán leer nada en voz alta hasta que las descargues de nuevo.',
  'mobile.settings.voice.supertonic.ready': '{size} en este teléfono',
  'mobile.settings.voice.supertonic.missing': '{size} por descargar',
  'mobile.settings.voice.supertonic.downloading': 'Descargando: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'No se pudo descargar. Revisa tu conexión a internet e inténtalo de nuevo.',
  'mobile.settings.voice.supertonic.verifyFailed': 'La descarga llegó dañada. Descárgala de nuevo.',
  'mobile.settings.voice.supertonic.download': 'Descargar',
  'mobile.settings.voice.supertonic.remove': 'Quitar',
};
