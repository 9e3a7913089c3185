import { referenceFrom } from '#/base/error-reference';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import type { RecognitionErrorCode } from '#/platform/speech-recognizer';
import type { SystemAlertButton } from '#/platform/system-alert';
import { systemSettings } from '#/platform/system-settings';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';

export type DictationNotice = {
  title: MobileKey;
  message: MobileKey;
  /** Offers the app's page in the phone's settings. */
  openSettings?: true;
};

const stopped = (message: MobileKey): DictationNotice => ({
  title: 'mobile.chat.dictation.stopped',
  message,
});

const unavailable = (message: MobileKey): DictationNotice => ({
  title: 'mobile.chat.dictation.unavailable',
  message,
});

export const microphoneOffNotice: DictationNotice = {
  title: 'mobile.chat.dictation.microphoneOffTitle',
  message: 'mobile.chat.dictation.microphoneOffMessage',
  openSettings: true,
};
export const dictationFailedNotice = stopped('mobile.chat.dictation.tryAgain');
export const modelLoadFailedNotice = unavailable('mobile.chat.dictation.modelLoadFailed');

/** Null where a turn ends without a word: the user stopped it, or said nothing. */
const RECOGNIZER_NOTICES = new Map<RecognitionErrorCode, DictationNotice | null>([
  ['aborted', null],
  ['interrupted', null],
  ['no-speech', null],
  ['speech-timeout', null],
  ['not-allowed', microphoneOffNotice],
  ['language-not-supported', unavailable('mobile.chat.dictation.languageUnsupported')],
  ['service-not-allowed', unavailable('mobile.chat.dictation.serviceUnavailable')],
  ['network', stopped('mobile.chat.dictation.networkNeeded')],
  ['busy', stopped('mobile.chat.dictation.busy')],
  ['audio-capture', stopped('mobile.chat.dictation.failed')],
]);

export function dictationNotice(code: RecognitionErrorCode): DictationNotice | null {
  const notice = RECOGNIZER_NOTICES.get(code);
  return notice === undefined ? dictationFailedNotice : notice;
}

const RETRIED: ReadonlySet<RecognitionErrorCode> = new Set([
  'audio-capture',
  'service-not-allowed',
  'client',
  'unknown',
]);

/** What failed on the phone itself may work over the network. */
export const retriesWithSystemService = (code: RecognitionErrorCode): boolean => RETRIED.has(code);

/** By what went wrong with the user's account of the cloud speech service. */
export const CLOUD_DICTATION_NOTICES = {
  network: stopped('mobile.chat.liveVoice.networkNeeded'),
  'invalid-key': stopped('mobile.chat.liveVoice.elevenLabsKeyInvalid'),
  'missing-transcription-permission': stopped('mobile.chat.dictation.elevenLabsPermission'),
  'missing-voices-permission': stopped('mobile.chat.liveVoice.elevenLabsPermission'),
  'missing-speech-permission': stopped('mobile.chat.liveVoice.elevenLabsPermission'),
  quota: stopped('mobile.chat.dictation.elevenLabsQuota'),
  'rate-limited': stopped('mobile.chat.dictation.elevenLabsBusy'),
  terms: stopped('mobile.chat.dictation.elevenLabsTerms'),
  failed: dictationFailedNotice,
} as const satisfies Record<string, DictationNotice>;

/** What support needs to know of a failure that has only a code. */
export const speechFailure = (code: string) => ({ reference: referenceFrom('speech', code) });

/** `detail` is the error, or a record with its reference. */
export function showNotice(
  { title, message, openSettings }: DictationNotice,
  detail?: unknown,
): void {
  const { t } = currentText();
  void haptics.notification('error');
  const buttons: SystemAlertButton[] = [
    { text: t('common.cancel'), style: 'cancel' },
    {
      text: t('mobile.chat.dictation.openSettings'),
      // Where the phone opens no settings, the alert has said what to look for.
      onPress: () => void systemSettings.openApp().catch(() => {}),
    },
  ];
  showFailureAlert(detail, 'voice', t(title), t(message), openSettings && buttons);
}
