/*
 * Supplies the Japanese text for the voice settings, covering speech recognition (voice input) and
 * reading aloud as two separate choices. Each choice offers an offline option and an ElevenLabs
 * option, and recognition also has the phone's standard one. The texts make privacy statements
 * that depend on the option: the offline footers say that content stays on the phone, while the
 * ElevenLabs footers say that it is sent there and uses account credits. A change in where speech
 * or text is processed therefore has to be reflected here. The dictation keys sit here too,
 * although their prefix differs from the voice keys.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Permission names stay in English so users can find them on the ElevenLabs site, and the
 * missing-permission errors quote the same names, so label and error must change together. Size
 * and percent texts add no unit: {percent} must arrive as "42%" to give "ダウンロード中: 42%". Voice
 * names are numbered, so {number} = 2 gives "女性の声2". downloadFailed points to the connection,
 * while verifyFailed says the data is damaged and must be downloaded again. Offline voices are
 * removed as one set and need a new download afterwards; removing the ElevenLabs key instead falls
 * back to standard recognition and offline voices.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    '読み上げる内容と文字にする内容は ElevenLabs に送られ、アカウントのクレジットを使います。',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    '音声入力の内容は ElevenLabs に送られ、アカウントのクレジットを使います。',
  'mobile.settings.voice.elevenLabs.chooseVoice': '声を選択',
  'mobile.settings.voice.elevenLabs.noVoices': 'ElevenLabs アカウントに声がありません',
  'mobile.settings.voice.elevenLabs.voicesFailed':
    '声を読み込めませんでした。もう一度お試しください。',
  'mobile.settings.voice.elevenLabs.key': 'ElevenLabs のキー',
  'mobile.settings.voice.elevenLabs.keySaved': 'このスマホに保存済み',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'キーを貼り付け',
  'mobile.settings.voice.elevenLabs.keyHint':
    'このスマホに保存され、ElevenLabs 以外には送られません。',
  'mobile.settings.voice.elevenLabs.testing': 'キーをテスト中…',
  'mobile.settings.voice.elevenLabs.saveKey': '保存',
  'mobile.settings.voice.elevenLabs.getKey': 'ElevenLabs でキーを作成',
  'mobile.settings.voice.elevenLabs.removeKey': 'キーを削除',
  'mobile.settings.voice.elevenLabs.removeTitle': 'キーを削除しますか？',
  'mobile.settings.voice.elevenLabs.removeBody':
    'ElevenLabs の代わりに、標準の音声認識とオフライン音声を使います。',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'キーに必要な権限',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': '読み上げに使います',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': '使える声を表示します',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': '音声入力に使います',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'ElevenLabs でキーを作成するときに選びます。',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'このキーには、声を表示する権限がありません。ElevenLabs の Web サイトで「Voices」を許可してください。',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'このキーには、読み上げの権限がありません。ElevenLabs の Web サイトで「Text to Speech」を許可してください。',
  'mobile.settings.voice.elevenLabs.testFailed':
    'キーをテストできませんでした。もう一度お試しください。',
  'mobile.settings.voice.tab.listening': '音声入力',
  'mobile.settings.voice.tab.speaking': '読み上げ',
  'mobile.settings.voice.unavailable': 'ここでは音声入力と読み上げを使えません。',
  'mobile.settings.voice.removeFailed': '削除できませんでした。もう一度お試しください。',
  'mobile.settings.voice.recognition.title': '音声入力の方法',
  'mobile.settings.voice.recognition.system': '標準の音声認識',
  'mobile.settings.voice.recognition.systemHint': 'ダウンロード不要',
  'mobile.settings.voice.recognition.parakeet': 'オフラインの音声認識',
  'mobile.settings.voice.recognition.parakeetReady': 'インターネットなしで使えます',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'このデバイスでは利用できません',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': '自分のアカウントで使えます',
  'mobile.settings.voice.recognition.footer': '話した内容を文字にします。',
  'mobile.settings.voice.recognition.model': '音声モデル',
  'mobile.settings.voice.recognition.parakeetFooter':
    '話している言語は自動で判別されます。話した内容はこのスマホの外に出ません。',
  'mobile.settings.voice.recognition.removeTitle': '音声モデルを削除しますか？',
  'mobile.settings.voice.recognition.removeBody':
    'オフラインの音声認識をまた使うには、もう一度ダウンロードが必要です。',
  'mobile.settings.dictation.language': '言語',
  'mobile.settings.dictation.automatic': 'スマホと同じ',
  'mobile.settings.dictation.footer': '音声入力で話す言語です。',
  'mobile.settings.voice.engine.title': '読み上げの方法',
  'mobile.settings.voice.engine.supertonic': 'オフライン音声',
  'mobile.settings.voice.engine.supertonicReady': '{voice}、インターネットなしで使えます',
  'mobile.settings.voice.engine.supertonicMissing': '{size} のダウンロードが必要',
  'mobile.settings.voice.engine.elevenLabs': 'ElevenLabs の声',
  'mobile.settings.voice.engine.elevenLabsNoKey': '自分のアカウントのキーが必要',
  'mobile.settings.voice.engine.footer':
    'エージェントと話すときの返事と、メッセージの読み上げに使います。',
  'mobile.settings.voice.voice': '声',
  'mobile.settings.voice.listen': 'サンプルを再生',
  'mobile.settings.voice.stop': 'サンプルを停止',
  'mobile.settings.voice.sample': 'こんにちは！こんな声で読み上げます。',
  'mobile.settings.voice.playVoice': '{name}を再生',
  'mobile.settings.voice.stopVoice': '{name}を停止',
  'mobile.settings.voice.choiceFooter': '選ぶ前に、それぞれの声を聞けます。',
  'mobile.settings.voice.choiceDownloadFirst':
    'これらの声を聞くには、音声の設定でダウンロードしてください。',
  'mobile.settings.voice.supertonic.title': 'オフライン音声',
  'mobile.settings.voice.supertonic.model': 'すべての声',
  'mobile.settings.voice.supertonic.female': '女性の声{number}',
  'mobile.settings.voice.supertonic.male': '男性の声{number}',
  'mobile.settings.voice.supertonic.footer': '読み上げる内容はこのスマホの外に出ません。',
  'mobile.settings.voice.supertonic.removeTitle': 'すべての声を削除しますか？',
  'mobile.settings.voice.supertonic.removeBody':
    'これらの声でまた読み上げるには、もう一度ダウンロードが必要です。',
  'mobile.settings.voice.supertonic.ready': 'このスマホに保存済み（{size}）',
  'mobile.settings.voice.supertonic.missing': 'ダウンロードサイズ: {size}',
  'mobile.settings.voice.supertonic.downloading': 'ダウンロード中: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'ダウンロードできませんでした。インターネット接続を確認してから、もう一度お試しください。',
  'mobile.settings.voice.supertonic.verifyFailed':
    'ダウンロードしたデータが壊れています。もう一度ダウンロードしてください。',
  'mobile.settings.voice.supertonic.download': 'ダウンロード',
  'mobile.settings.voice.supertonic.remove': '削除',
};
