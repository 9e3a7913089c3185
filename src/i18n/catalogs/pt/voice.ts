/*
 * Collects the Portuguese texts for voice settings, covering dictation and reading aloud. Both can
 * run on the device or through ElevenLabs with the user's own key, and the texts guide the user
 * through choosing an engine, saving a key, downloading voices and removing them. Keys start with
 * "mobile.settings.voice" or "mobile.settings.dictation", not with a prefix taken from the file
 * name, so a search by file name alone will not find them. Several sentences state where speech
 * and keys go, so they have to stay true to what the app does.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Offline texts say speech stays on the phone, while the ElevenLabs ones say it is sent and uses
 * credits; exchanging them would misinform users about their data. “Voices” and “Text to Speech”
 * stay in English because users are told to allow them by those names on the ElevenLabs site, and
 * they match the permission labels here. {percent} and {size} need their sign or unit in the
 * value: "40%" gives "Baixando: 40%", but a bare 40 gives "Baixando: 40". {number} is a plain
 * counter, so 2 gives "Voz feminina 2". downloadFailed points to the connection, verifyFailed to a
 * damaged file.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'O que ela lê em voz alta ou transcreve é enviado à ElevenLabs e usa créditos da sua conta.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'O que você dita é enviado à ElevenLabs e usa créditos da sua conta.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Escolha uma voz',
  'mobile.settings.voice.elevenLabs.noVoices': 'Sua conta da ElevenLabs não tem vozes',
  'mobile.settings.voice.elevenLabs.voicesFailed':
    'Não foi possível carregar suas vozes. Tente novamente.',
  'mobile.settings.voice.elevenLabs.key': 'Chave da ElevenLabs',
  'mobile.settings.voice.elevenLabs.keySaved': 'Salva neste celular',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Cole sua chave',
  'mobile.settings.voice.elevenLabs.keyHint':
    'Ela fica neste celular e é enviada só para a ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Testando a chave…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Salvar',
  'mobile.settings.voice.elevenLabs.getKey': 'Criar uma chave na ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Remover chave',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Remover chave?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'O reconhecimento do celular e as vozes offline vão ficar no lugar da ElevenLabs.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Permissões de que a chave precisa',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Para ler em voz alta',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Para mostrar quais vozes você tem',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Para ditar',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Você escolhe isto na ElevenLabs ao criar a chave.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Sua chave não pode mostrar suas vozes. Permita “Voices” no site da ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Sua chave não pode ler em voz alta. Permita “Text to Speech” no site da ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed':
    'Não foi possível testar a chave. Tente novamente.',
  'mobile.settings.voice.tab.listening': 'Ditado',
  'mobile.settings.voice.tab.speaking': 'Leitura em voz alta',
  'mobile.settings.voice.unavailable': 'O Dovik não consegue ouvir nem falar aqui.',
  'mobile.settings.voice.removeFailed': 'Não foi possível remover. Tente novamente.',
  'mobile.settings.voice.recognition.title': 'Ditar com',
  'mobile.settings.voice.recognition.system': 'Reconhecimento do celular',
  'mobile.settings.voice.recognition.systemHint': 'Não precisa baixar nada',
  'mobile.settings.voice.recognition.parakeet': 'Reconhecimento offline',
  'mobile.settings.voice.recognition.parakeetReady': 'Funciona sem internet',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Indisponível neste dispositivo',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'Com sua própria conta',
  'mobile.settings.voice.recognition.footer': 'Transforma em texto o que você diz.',
  'mobile.settings.voice.recognition.model': 'Modelo de voz',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Ele descobre sozinho o idioma que você fala. O que você diz fica neste celular.',
  'mobile.settings.voice.recognition.removeTitle': 'Remover modelo de voz?',
  'mobile.settings.voice.recognition.removeBody':
    'O reconhecimento offline volta a funcionar quando você baixar o modelo de novo.',
  'mobile.settings.dictation.language': 'Idioma',
  'mobile.settings.dictation.automatic': 'Igual ao celular',
  'mobile.settings.dictation.footer': 'O idioma que você fala ao ditar.',
  'mobile.settings.voice.engine.title': 'Ler em voz alta com',
  'mobile.settings.voice.engine.supertonic': 'Vozes offline',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, funciona sem internet',
  'mobile.settings.voice.engine.supertonicMissing': 'Precisa baixar {size}',
  'mobile.settings.voice.engine.elevenLabs': 'Vozes da ElevenLabs',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Precisa de uma chave da sua própria conta',
  'mobile.settings.voice.engine.footer':
    'Para quando você fala com um agente e para “Ler em voz alta” em uma conversa.',
  'mobile.settings.voice.voice': 'Voz',
  'mobile.settings.voice.listen': 'Ouvir uma amostra',
  'mobile.settings.voice.stop': 'Parar a amostra',
  'mobile.settings.voice.sample': 'Oi! É assim que eu falo quando leio algo para você.',
  'mobile.settings.voice.playVoice': 'Ouvir {name}',
  'mobile.settings.voice.stopVoice': 'Parar {name}',
  'mobile.settings.voice.choiceFooter': 'Você pode ouvir cada voz antes de escolher uma.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Para ouvir estas vozes, baixe-as nas configurações de voz.',
  'mobile.settings.voice.supertonic.title': 'Vozes offline',
  'mobile.settings.voice.supertonic.model': 'Todas as vozes',
  'mobile.settings.voice.supertonic.female': 'Voz feminina {number}',
  'mobile.settings.voice.supertonic.male': 'Voz masculina {number}',
  'mobile.settings.voice.supertonic.footer': 'O que elas leem em voz alta fica neste celular.',
  'mobile.settings.voice.supertonic.removeTitle': 'Remover todas as vozes?',
  'mobile.settings.voice.supertonic.removeBody':
    'Para usar estas vozes de novo, você vai precisar baixá-las outra vez.',
  'mobile.settings.voice.supertonic.ready': '{size} neste celular',
  'mobile.settings.voice.supertonic.missing': '{size} para baixar',
  'mobile.settings.voice.supertonic.downloading': 'Baixando: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Não foi possível baixar. Confira sua conexão com a internet e tente novamente.',
  'mobile.settings.voice.supertonic.verifyFailed': 'O download chegou danificado. Baixe de novo.',
  'mobile.settings.voice.supertonic.download': 'Baixar',
  'mobile.settings.voice.supertonic.remove': 'Remover',
};
