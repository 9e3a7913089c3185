/*
 * Holds the Russian texts of the voice settings, where the user chooses what recognizes dictation
 * and what reads aloud. Both choices offer an offline model on the phone or the user's ElevenLabs
 * account, and recognition can also use the built-in system. The footers tell the user where
 * speech and text go: offline they stay on the phone, with ElevenLabs they are sent to that
 * service and use up credits. Although index.ts re-exports the catalog as voice, its keys begin
 * with "mobile.settings", and the dictation language has a branch of its own there.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The permission names "Text to Speech", "Voices" and "Speech to Text" stay in English because the
 * user has to find them on the ElevenLabs site; two of them are quoted again in the
 * missing-permission texts and must match. {size} and {percent} must arrive with their unit or
 * sign: "300 МБ" gives "Нужно скачать 300 МБ". That sentence stands under two keys, for the engine
 * list and for the voices themselves. The sample is spoken by female and male voices alike, so its
 * present tense avoids gendered forms. A failed download points to the connection, while a failed
 * check means damaged files that have to be downloaded again.
 */
export const messages: Catalog = {
  'mobile.settings.voice.elevenLabs.title': 'ElevenLabs',
  'mobile.settings.voice.elevenLabs.footer':
    'Всё, что сервис читает вслух или распознаёт, отправляется в ElevenLabs и расходует кредиты вашего аккаунта.',
  'mobile.settings.voice.elevenLabs.recognitionFooter':
    'Всё, что вы диктуете, отправляется в ElevenLabs и расходует кредиты вашего аккаунта.',
  'mobile.settings.voice.elevenLabs.chooseVoice': 'Выберите голос',
  'mobile.settings.voice.elevenLabs.noVoices': 'В вашем аккаунте ElevenLabs нет голосов',
  'mobile.settings.voice.elevenLabs.voicesFailed':
    'Не удалось загрузить ваши голоса. Повторите попытку.',
  'mobile.settings.voice.elevenLabs.key': 'Ключ ElevenLabs',
  'mobile.settings.voice.elevenLabs.keySaved': 'Сохранён на этом телефоне',
  'mobile.settings.voice.elevenLabs.keyPlaceholder': 'Вставьте ключ',
  'mobile.settings.voice.elevenLabs.keyHint':
    'Он хранится на этом телефоне и отправляется только в ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testing': 'Проверка ключа…',
  'mobile.settings.voice.elevenLabs.saveKey': 'Сохранить',
  'mobile.settings.voice.elevenLabs.getKey': 'Создать ключ в ElevenLabs',
  'mobile.settings.voice.elevenLabs.removeKey': 'Убрать ключ',
  'mobile.settings.voice.elevenLabs.removeTitle': 'Убрать ключ?',
  'mobile.settings.voice.elevenLabs.removeBody':
    'Тогда вместо ElevenLabs будут работать встроенное распознавание и офлайн-голоса.',
  'mobile.settings.voice.elevenLabs.permissionsTitle': 'Что должен разрешать ключ',
  'mobile.settings.voice.elevenLabs.permissionSpeech': 'Text to Speech',
  'mobile.settings.voice.elevenLabs.permissionSpeechHint': 'Чтобы читать вслух',
  'mobile.settings.voice.elevenLabs.permissionVoices': 'Voices',
  'mobile.settings.voice.elevenLabs.permissionVoicesHint': 'Чтобы показывать ваши голоса',
  'mobile.settings.voice.elevenLabs.permissionTranscription': 'Speech to Text',
  'mobile.settings.voice.elevenLabs.permissionTranscriptionHint': 'Чтобы диктовать',
  'mobile.settings.voice.elevenLabs.permissionsFooter':
    'Это выбирается в ElevenLabs при создании ключа.',
  'mobile.settings.voice.elevenLabs.missingVoicesPermission':
    'Ваш ключ не позволяет показывать голоса. Разрешите «Voices» на сайте ElevenLabs.',
  'mobile.settings.voice.elevenLabs.missingSpeechPermission':
    'Ваш ключ не позволяет читать вслух. Разрешите «Text to Speech» на сайте ElevenLabs.',
  'mobile.settings.voice.elevenLabs.testFailed': 'Не удалось проверить ключ. Повторите попытку.',
  'mobile.settings.voice.tab.listening': 'Диктовка',
  'mobile.settings.voice.tab.speaking': 'Чтение вслух',
  'mobile.settings.voice.unavailable': 'Здесь Dovik не может слушать и говорить.',
  'mobile.settings.voice.removeFailed': 'Не удалось убрать. Повторите попытку.',
  'mobile.settings.voice.recognition.title': 'Чем распознавать речь',
  'mobile.settings.voice.recognition.system': 'Встроенное распознавание',
  'mobile.settings.voice.recognition.systemHint': 'Не нужно ничего скачивать',
  'mobile.settings.voice.recognition.parakeet': 'Офлайн-распознавание',
  'mobile.settings.voice.recognition.parakeetReady': 'Работает без интернета',
  'mobile.settings.voice.recognition.parakeetUnsupported': 'Недоступно на этом устройстве',
  'mobile.settings.voice.recognition.elevenLabs': 'ElevenLabs',
  'mobile.settings.voice.recognition.elevenLabsHint': 'С вашим аккаунтом',
  'mobile.settings.voice.recognition.footer': 'Превращает вашу речь в текст.',
  'mobile.settings.voice.recognition.model': 'Модель распознавания речи',
  'mobile.settings.voice.recognition.parakeetFooter':
    'Язык определяется сам. Всё, что вы говорите, остаётся на этом телефоне.',
  'mobile.settings.voice.recognition.removeTitle': 'Убрать модель распознавания речи?',
  'mobile.settings.voice.recognition.removeBody':
    'Офлайн-распознавание снова заработает, когда вы скачаете модель заново.',
  'mobile.settings.dictation.language': 'Язык',
  'mobile.settings.dictation.automatic': 'Как на телефоне',
  'mobile.settings.dictation.footer': 'Язык, на котором вы диктуете.',
  'mobile.settings.voice.engine.title': 'Чем читать вслух',
  'mobile.settings.voice.engine.supertonic': 'Офлайн-голоса',
  'mobile.settings.voice.engine.supertonicReady': '{voice}, работает без интернета',
  'mobile.settings.voice.engine.supertonicMissing': 'Нужно скачать {size}',
  'mobile.settings.voice.engine.elevenLabs': 'Голоса ElevenLabs',
  'mobile.settings.voice.engine.elevenLabsNoKey': 'Нужен ключ вашего аккаунта',
  'mobile.settings.voice.engine.footer':
    'Для ответов, когда вы говорите с агентом, и для сообщений, которые вам читают вслух.',
  'mobile.settings.voice.voice': 'Голос',
  'mobile.settings.voice.listen': 'Прослушать пример',
  'mobile.settings.voice.stop': 'Остановить пример',
  'mobile.settings.voice.sample': 'Здравствуйте! Вот так я звучу, когда читаю вам вслух.',
  'mobile.settings.voice.playVoice': 'Прослушать: {name}',
  'mobile.settings.voice.stopVoice': 'Остановить: {name}',
  'mobile.settings.voice.choiceFooter': 'Прежде чем выбрать голос, его можно прослушать.',
  'mobile.settings.voice.choiceDownloadFirst':
    'Чтобы услышать эти голоса, скачайте их в настройках голоса.',
  'mobile.settings.voice.supertonic.title': 'Офлайн-голоса',
  'mobile.settings.voice.supertonic.model': 'Все голоса',
  'mobile.settings.voice.supertonic.female': 'Женский голос {number}',
  'mobile.settings.voice.supertonic.male': 'Мужской голос {number}',
  'mobile.settings.voice.supertonic.footer':
    'Всё, что они читают вслух, остаётся на этом телефоне.',
  'mobile.settings.voice.supertonic.removeTitle': 'Убрать все голоса?',
  'mobile.settings.voice.supertonic.removeBody':
    'Ими ничего нельзя будет прочитать вслух, пока вы не скачаете их заново.',
  'mobile.settings.voice.supertonic.ready': '{size} на этом телефоне',
  'mobile.settings.voice.supertonic.missing': 'Нужно скачать {size}',
  'mobile.settings.voice.supertonic.downloading': 'Скачивание: {percent}',
  'mobile.settings.voice.supertonic.downloadFailed':
    'Не удалось скачать. Проверьте подключение к интернету и повторите попытку.',
  'mobile.settings.voice.supertonic.verifyFailed':
    'Файлы пришли повреждёнными. Скачайте их ещё раз.',
  'mobile.settings.voice.supertonic.download': 'Скачать',
  'mobile.settings.voice.supertonic.remove': 'Убрать',
};
