/*
 * Gives the French wording for the voice settings, covering both directions: dictation, which
 * turns speech into text, and reading aloud. Each direction can use ElevenLabs with the user's own
 * account or an offline model that is downloaded first, and dictation also offers built-in
 * recognition. Most texts explain what a choice needs, where the spoken or read content goes, and
 * what happens when a key or download is removed. The keys live under mobile.settings.voice and
 * mobile.settings.dictation, so the prefix doesn't follow the module's own name alone.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Several strings are promises about data: offline recognition and offline voices keep content on
 * the phone, ElevenLabs receives what it reads or transcribes, and the key is sent to ElevenLabs
 * alone. A change in that behaviour has to change these texts too. "Text to Speech", "Voices" and
 * "Speech to Text" stay in English because the user must find those permissions on the ElevenLabs
 * site, and the missing-permission messages quote the first two exactly. {size} and {percent} must
 * bring their own unit or sign: "40 %" gives "Téléchargement : 40 %", whereas a bare 40 would show
 * no sign. Feminine forms such as "Enregistrée" agree with "clé".
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'Ce qu’ElevenLabs lit à voix haute ou transcrit lui est envoyé et consomme des crédits de votre compte.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'Ce que vous dictez est envoyé à ElevenLabs et consomme des crédits de votre compte.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Choisir une voix',
  'mobile.settings.voice.elevenLabs.noVoices': 'Votre compte ElevenLabs n’a aucune voix',
  'mobile.settings.voice.elevenLabs.voicesFailed': 'Impossible de charger vos voix. Réessayez.',
  'mobile.settings.voice.elevenLabs.key': 'Clé ElevenLabs',
  'mobile.settings.voice.elevenLabs.keySaved': 'Enregistrée sur ce téléphone',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Collez votre clé',
  'mobile.settings.voice.elevenLabs.keyHint':
    'Elle est conservée sur ce téléphone et n’est envoyée qu’à ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Test de la clé…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Enregistrer',
  'mobile.settings.voice.elevenLabs.getKey': 'Créer une clé chez ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Retirer la clé',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Retirer la clé ?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'La reconnaissance intégrée et les voix hors ligne remplaceront alors ElevenLabs.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Ce que la clé doit autoriser',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Pour lire à voix haute',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Pour afficher les voix que vous avez',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Pour dicter',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Vous choisissez ces autorisations sur le site d’ElevenLabs, en créant la clé.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Votre clé ne permet pas d’afficher vos voix. Autorisez « Voices » sur le site d’ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Votre clé ne permet pas de lire à voix haute. Autorisez « Text to Speech » sur le site d’ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed': 'Impossible de tester la clé. Réessayez.',
  'mobile.settings.voice.tab.listening': 'Dictée',
  'mobile.settings.voice.tab.speaking': 'Lecture',
  'mobile.settings.voice.unavailable': 'Dovik ne peut ni écouter ni parler ici.',
  'mobile.settings.voice.removeFailed': 'Suppression impossible. Réessayez.',
  'mobile.settings.voice.recognition.title': 'Dicter avec',
  'mobile.settings.voice.recognition.system': 'Reconnaissance intégrée',
  'mobile.settings.voice.recognition.systemHint': 'Sans téléchargement',
  'mobile.settings.voice.recognition.parakeet': 'Reconnaissance hors ligne',
  'mobile.settings.voice.recognition.parakeetReady': 'Fonctionne sans Internet',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Indisponible sur cet appareil',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'Avec votre propre compte',
  'mobile.settings.voice.recognition.footer': 'La dictée transforme vos paroles en texte.',
  'mobile.settings.voice.recognition.model': 'Modèle vocal',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Il reconnaît de lui-même la langue que vous parlez. Vos paroles restent sur ce téléphone.',
  'mobile.settings.voice.recognition.removeTitle': 'Retirer le modèle vocal ?',
  'mobile.settings.voice.recognition.removeBody':
    'La reconnaissance hors ligne fonctionnera à nouveau après un nouveau téléchargement.',
  'mobile.settings.dictation.language': 'Langue',
  'mobile.settings.dictation.automatic': 'Comme le téléphone',
  'mobile.settings.dictation.footer': 'La langue que vous parlez quand vous dictez.',
  'mobile.settings.voice.engine.title': 'Lire à voix haute avec',
  'mobile.settings.voice.engine.supertonic': 'Voix hors ligne',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, fonctionne sans Internet',
  'mobile.settings.voice.engine.supertonicMissing': '{size} à télécharger',
  'mobile.settings.voice.engine.elevenLabs': 'Voix ElevenLabs',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Nécessite une clé de votre propre compte',
  'mobile.settings.voice.engine.footer':
    'Pour les réponses quand vous parlez avec un agent, et pour les messages que vous faites lire à voix haute.',
  'mobile.settings.voice.voice': 'Voix',
  'mobile.settings.voice.listen': 'Écouter un extrait',
  'mobile.settings.voice.stop': 'Arrêter l’extrait',
  'mobile.settings.voice.sample': 'Bonjour ! Voici ma voix quand je vous lis quelque chose.',
  'mobile.settings.voice.playVoice': 'Écouter {name}',
  'mobile.settings.voice.stopVoice': 'Arrêter {name}',
  'mobile.settings.voice.choiceFooter': 'Vous pouvez écouter chaque voix avant d’en choisir une.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Pour entendre ces voix, téléchargez-les dans les réglages de la voix.',
  'mobile.settings.voice.supertonic.title': 'Voix hors ligne',
  'mobile.settings.voice.supertonic.model': 'Toutes les voix',
  'mobile.settings.voice.supertonic.female': 'Voix féminine {number}',
  'mobile.settings.voice.supertonic.male': 'Voix masculine {number}',
  'mobile.settings.voice.supertonic.footer':
    'Ce qu’elles lisent à voix haute reste sur ce téléphone.',
  'mobile.settings.voice.supertonic.removeTitle': 'Retirer toutes les voix ?',
  'mobile.settings.voice.supertonic.removeBody':
    'Elles ne pourront plus rien lire à voix haute avant un nouveau téléchargement.',
  'mobile.settings.voice.supertonic.ready': '{size} sur ce téléphone',
  'mobile.settings.voice.supertonic.missing': '{size} à télécharger',
  'mobile.settings.voice.supertonic.downloading': 'Téléchargement : {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Téléchargement impossible. Vérifiez votre connexion Internet, puis réessayez.',
  'mobile.settings.voice.supertonic.verifyFailed':
    'Le téléchargement est arrivé endommagé. Recommencez-le.',
  'mobile.settings.voice.supertonic.download': 'Télécharger',
  'mobile.settings.voice.supertonic.remove': 'Retirer',
};
