/*
 * Runs a dictation turn on sound that is captured natively and turned into text by a model. A run
 * asks for the microphone, prepares the engine, subscribes to the capture events and only then
 * starts the capture. Words reach the turn from the native text events or, where the engine opened
 * a session, from that session, which is fed the captured audio. A failure or the end of the
 * capture goes through one teardown, and the turn hears what went wrong before it hears that it is
 * over.
 */
import type { CaptureMode, SpeechNative } from '#/native/speech';
import type { SpeechRecognizer } from '#/platform/speech-recognizer';
import {
  CLOUD_DICTATION_NOTICES,
  type DictationNotice,
  dictationFailedNotice,
  microphoneOffNotice,
  modelLoadFailedNotice,
  speechFailure,
} from './dictation-notices';
import { applyDictationResult, emptyDictationTranscript, spokenText } from './dictation-text';
import type { DictationEngine, DictationTurn, EngineRun } from './dictation-turns';
import { ElevenLabsError } from './elevenlabs';
import type { ScribeFailure, ScribeRealtimeSession } from './scribe-realtime-session';

/** `startCapture` is missing in phones that leave all hearing to their own recogniser. */
export type CaptureNative = SpeechNative & Required<Pick<SpeechNative, 'startCapture'>>;

/** The model on the phone can't hear. */
export class ModelLoadError extends Error {}

type CloudSession = Pick<ScribeRealtimeSession, 'append' | 'finish' | 'cancel'>;

type SessionEvents = {
  signal: AbortSignal;
  onText(text: string, isSettled: boolean): void;
  onFailure(failure: ScribeFailure): void;
};

export type ModelEngine = {
  mode: CaptureMode;
  place: 'local' | 'cloud';
  patienceMs: number;
  /** Loads the model, or opens the session that the sound goes to. */
  prepare(events: SessionEvents): Promise<CloudSession | null>;
};

/** The app itself captures the sound. The phone's recogniser only asks for the microphone. */
export const modelDictation = (
  native: CaptureNative,
  recognizer: SpeechRecognizer,
  engine: ModelEngine,
): DictationEngine => ({
  patienceMs: engine.patienceMs,
  run: (turn) => runCapture(native, recognizer, engine, turn),
});

/**
 * Sorts what `begin` threw. A load error hands on its cause as the detail instead of itself. A
 * refused capture is known only by its code, and whatever matches nothing gets the general notice.
 */
function startFailure(error: unknown): { notice: DictationNotice; detail: unknown } {
  if (error instanceof ModelLoadError)
    return { notice: modelLoadFailedNotice, detail: error.cause };
  if (error instanceof ElevenLabsError) {
    return { notice: CLOUD_DICTATION_NOTICES[error.code], detail: speechFailure(error.code) };
  }
  const isRefused =
    error instanceof Error && 'code' in error && error.code === 'ERR_CAPTURE_PERMISSION';
  return { notice: isRefused ? microphoneOffNotice : dictationFailedNotice, detail: error };
}

function runCapture(
  native: CaptureNative,
  recognizer: SpeechRecognizer,
  engine: ModelEngine,
  turn: DictationTurn,
): EngineRun {
  const request = new AbortController();
  let session: CloudSession | null = null;
  let transcript = emptyDictationTranscript;
  /** False while the cloud still owes the last words. */
  let isSettled = true;
  let isCapturing = false;
  let subscriptions: { remove(): void }[] = [];

  // The subscriptions go before the capture is cancelled, so an end event that the cancel brings
  // about no longer reaches `captureEnded`. Aborting the request covers the time when `prepare` is
  // still running.
  function abort(): void {
    request.abort();
    for (const subscription of subscriptions) subscription.remove();
    if (isCapturing) native.cancelCapture();
    isCapturing = false;
    session?.cancel();
  }

  function end(): void {
    abort();
    turn.end();
  }

  function fail(notice: DictationNotice, detail: unknown): void {
    turn.fail('operation_failed', notice, detail);
    end();
  }

  async function captureEnded(error: string | undefined): Promise<void> {
    // The capture is over by itself, so the `abort` within `end` must not cancel it.
    isCapturing = false;
    if (error === 'interrupted') {
      turn.interrupt();
    } else if (error !== undefined && turn.phase() !== 'stopping') {
      const notice = error === 'permission' ? microphoneOffNotice : dictationFailedNotice;
      turn.fail('operation_failed', notice, speechFailure(error));
    } else {
      // An error while the turn is stopping lands here too, and what was heard still counts.
      // `isSettled` is read only after the wait, because the session may send text until then: if
      // "buy" came unsettled and nothing followed, the turn counts as interrupted. Without a
      // session it stays true.
      await session?.finish();
      if (!isSettled) turn.interrupt();
    }
    end();
  }

  function listen(): void {
    subscriptions = [
      native.addListener('onCaptureLevel', ({ speaking }) => {
        if (speaking) turn.speaking();
      }),
      native.addListener('onCaptureAudio', ({ pcm }) => session?.append(pcm)),
      native.addListener('onCaptureText', ({ text, final }) => {
        transcript = applyDictationResult(transcript, { text, isFinal: final });
        turn.heard(spokenText(transcript), transcript.interim === '');
      }),
      native.addListener('onCaptureEnd', ({ error }) => void captureEnded(error)),
    ];
  }

  async function begin(): Promise<void> {
    const isAllowed = await recognizer.requestMicrophone();
    if (turn.phase() !== 'starting') return;
    if (!isAllowed) {
      turn.fail('permission_denied', microphoneOffNotice);
      end();
      return;
    }
    session = await engine.prepare({
      signal: request.signal,
      onText(text, settled) {
        isSettled = settled;
        turn.heard(text, settled);
      },
      onFailure: (code) => fail(CLOUD_DICTATION_NOTICES[code], speechFailure(code)),
    });
    if (turn.phase() !== 'starting') {
      // An `abort` during `prepare` found `session` still null, so the session that arrives late
      // is cancelled here.
      session?.cancel();
      return;
    }
    listen();
    // Set before the wait, so that an `abort` while the capture is starting cancels it as well.
    isCapturing = true;
    await native.startCapture(engine.mode);
    turn.listening();
  }

  begin().catch((error) => {
    const { notice, detail } = startFailure(error);
    fail(notice, detail);
  });

  return { finish: () => native.finishCapture(), abort, place: () => engine.place };
}
