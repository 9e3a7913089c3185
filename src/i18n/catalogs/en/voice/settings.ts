import { defineMessages } from '#/source-texts/translate';

/** What hears the user, what speaks for the agents, and the models on the phone that do either. */
export const messages = defineMessages('mobile.settings', {
  'mobile.settings.voice.tab.listening': 'Dictation',
  'mobile.settings.voice.tab.speaking': 'Reading aloud',
  'mobile.settings.voice.unavailable': 'Dovik can’t listen or speak here.',
  'mobile.settings.voice.removeFailed': 'Could not remove it. Try again.',

  'mobile.settings.voice.recognition.title': 'Dictate with',
  'mobile.settings.voice.recognition.system': 'Built-in recognition',
  'mobile.settings.voice.recognition.systemHint': 'Needs no download',
  'mobile.settings.voice.recognition.parakeet': 'Offline recognition',
  'mobile.settings.voice.recognition.parakeetReady': 'Works without the internet',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Not available on this device',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'With your own account',
  'mobile.settings.voice.recognition.footer': 'It turns what you say into text.',
  'mobile.settings.voice.recognition.model': 'Speech model',
  'mobile.settings.voice.recognition.parakeetFooter':
    'It detects your language automatically. What you say stays on this phone.',
  'mobile.settings.voice.recognition.removeTitle': 'Remove speech model?',
  'mobile.settings.voice.recognition.removeBody':
    'To use offline recognition again, you will have to download it again.',
  'mobile.settings.dictation.language': 'Language',
  'mobile.settings.dictation.automatic': 'Same as phone',
  'mobile.settings.dictation.footer': 'The language that you dictate in.',

  'mobile.settings.voice.engine.title': 'Read aloud with',
  'mobile.settings.voice.engine.supertonic': 'Offline voices',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, works without the internet',
  'mobile.settings.voice.engine.supertonicMissing': 'Needs a download of {size}',
  'mobile.settings.voice.engine.elevenLabs': 'ElevenLabs voices',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Needs a key from your own account',
  'mobile.settings.voice.engine.footer':
    'Used when you talk with an agent, and by “Read aloud” in a chat.',
  'mobile.settings.voice.voice': 'Voice',
  'mobile.settings.voice.listen': 'Play a sample',
  'mobile.settings.voice.stop': 'Stop the sample',
  'mobile.settings.voice.sample': 'Hello! This is how I sound when I read something to you.',
  'mobile.settings.voice.playVoice': 'Play {name}',
  'mobile.settings.voice.stopVoice': 'Stop {name}',
  'mobile.settings.voice.choiceFooter': 'You can play each voice before you choose one.',
  'mobile.settings.voice.choiceDownloadFirst':
    'To hear these voices, download them in the voice settings.',

  'mobile.settings.voice.supertonic.title': 'Offline voices',
  'mobile.settings.voice.supertonic.model': 'All voices',
  'mobile.settings.voice.supertonic.female': 'Female voice {number}',
  'mobile.settings.voice.supertonic.male': 'Male voice {number}',
  'mobile.settings.voice.supertonic.footer': 'What they read aloud stays on this phone.',
  'mobile.settings.voice.supertonic.removeTitle': 'Remove all voices?',
  'mobile.settings.voice.supertonic.removeBody':
    'To use these voices again, you will have to download them again.',
  'mobile.settings.voice.supertonic.ready': '{size} on this phone',
  'mobile.settings.voice.supertonic.missing': '{size} to download',
  'mobile.settings.voice.supertonic.downloading': 'Downloading: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Could not download it. Check your internet connection, then try again.',
  'mobile.settings.voice.supertonic.verifyFailed':
    'The download arrived damaged. Download it again.',
  'mobile.settings.voice.supertonic.download': 'Download',
  'mobile.settings.voice.supertonic.remove': 'Remove',
});
