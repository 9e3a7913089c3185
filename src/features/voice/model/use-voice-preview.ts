import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { currentText, useText } from '#/i18n/text-bundle';
import { type ReplyStream, readReply } from './reply-speech';
import { REPLY_VOICE_FAILURE_TEXT, type ReplyFailure, type ReplyVoiceChoice } from './reply-voices';

type PreviewState = {
  /** The id that was given for what speaks now. */
  playing: string | null;
  failure: ReplyFailure | null;
  newsAt: number;
};

export function createVoicePreview() {
  const state = createStore<PreviewState>()(() => ({
    playing: null,
    failure: null,
    newsAt: 0,
  }));
  let reading: ReplyStream | null = null;

  function stop(): void {
    reading?.stop();
    reading = null;
    state.setState({ playing: null });
  }

  function toggle(id: string, voice: ReplyVoiceChoice): void {
    const { playing } = state.getState();
    stop();
    if (playing === id) return;
    state.setState({ playing: id, failure: null, newsAt: Date.now() });
    const sample = currentText().t('mobile.settings.voice.sample');
    const callbacks = {
      onPart() {},
      onDone: () => state.setState({ playing: null }),
      onError: (failure: ReplyFailure) =>
        state.setState({ playing: null, failure, newsAt: Date.now() }),
    };
    reading = readReply(sample, callbacks, voice);
  }

  return { state, toggle, stop };
}

export type VoicePreview = {
  playing: string | null;
  /** Why the last one could not be heard. */
  error: string | null;
  /** When the last one was asked for, or failed. */
  newsAt: number;
  /** Plays a sample, or stops the one that plays under this id. */
  toggle(id: string, voice: ReplyVoiceChoice): void;
  stop(): void;
};

/** Lets the user hear a voice without choosing it. It falls silent when the page goes. */
export function useVoicePreview(): VoicePreview {
  const { t } = useText();
  const [{ state, toggle, stop }] = useState(createVoicePreview);
  const { playing, failure, newsAt } = useStore(state);
  useEffect(() => stop, [stop]);
  const error = failure && t(REPLY_VOICE_FAILURE_TEXT[failure]);
  return { playing, error, newsAt, toggle, stop };
}
