import { router } from 'expo-router';
import { create } from 'zustand';
import { pausePlayback, whenPlaybackBegins } from '#/features/message-content/model/audio-playback';
import { currentText } from '#/i18n/text-bundle';
import { speechNative } from '#/native/speech';
import type { SystemAlertButton } from '#/platform/system-alert';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { type ReplyStream, readReply } from './reply-speech';
import { REPLY_VOICE_FAILURE_TEXT, type ReplyFailure } from './reply-voices';

/** This phone can read messages aloud. */
export const canReadAloud = speechNative !== null;

/** The message that is being read. */
export const useReading = create<{ messageId: string | null }>()(() => ({ messageId: null }));

export const useReadingAloud = (messageId: string): boolean =>
  useReading((reading) => reading.messageId === messageId);

let stream: ReplyStream | null = null;

export function stopReadAloud(): void {
  stream?.stop();
  stream = null;
  useReading.setState({ messageId: null });
}

// One can listen to only one thing.
whenPlaybackBegins(stopReadAloud);

function readingFailed(failure: ReplyFailure): void {
  stopReadAloud();
  const { t } = currentText();
  const buttons: SystemAlertButton[] = [
    { text: t('common.cancel'), style: 'cancel' },
    {
      text: t('mobile.chat.dictation.openSettings'),
      onPress: () => router.push('/settings/voice?for=reading'),
    },
  ];
  showFailureAlert(
    null,
    'voice',
    t('mobile.chat.message.readAloudFailed'),
    t(REPLY_VOICE_FAILURE_TEXT[failure]),
    // The voice has yet to be set up, which is done in the settings.
    failure === 'not-ready' ? buttons : undefined,
  );
}

/** Reads an agent's message aloud, or stops it when it is the one being read. */
export function toggleReadAloud(messageId: string, text: string): void {
  const isReading = useReading.getState().messageId === messageId;
  stopReadAloud();
  if (isReading) return;
  pausePlayback();
  stream = readReply(text, { onPart() {}, onDone: stopReadAloud, onError: readingFailed });
  useReading.setState({ messageId });
}
