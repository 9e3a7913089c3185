import type { MobileKey } from '#/i18n/mobile-translate';
import {
  type LiveChat,
  type ReplyNews,
  replyNews,
  type SpokenMessage,
  traceSpoken,
} from './live-reply';
import { type ReplyStream, streamReply } from './reply-speech';
import { REPLY_VOICE_FAILURE_TEXT } from './reply-voices';

/** An answer may come a little after the end of its turn. */
const LATE_ANSWER_MS = 5000;

/** What the user should know when it is their turn again. */
export type LiveNote = { error?: MobileKey | null; caption?: string };

export type LiveAnswer = {
  /** Begins to wait for the answer to what the user has said. */
  awaitAnswer(message: SpokenMessage, chat: LiveChat): void;
  /** Looks whether the chat knows more by now. */
  look(chat: LiveChat): void;
  /** Silent at once, and nothing is awaited any more. */
  stop(): void;
};

/** Reads an agent's answer aloud while it is being written. */
export function createLiveAnswer({
  onPart,
  onOver,
}: {
  onPart(text: string): void;
  onOver(note: LiveNote): void;
}): LiveAnswer {
  let spoken: SpokenMessage | null = null;
  let stream: ReplyStream | null = null;
  /** By the id of their message: an agent may answer in several. */
  const texts = new Map<string, string>();
  let lateTimer: ReturnType<typeof setTimeout> | undefined;

  function forgetLate(): void {
    clearTimeout(lateTimer);
    lateTimer = undefined;
  }

  function stop(): void {
    forgetLate();
    stream?.stop();
    stream = null;
    texts.clear();
    spoken = null;
  }

  function end(note: LiveNote = {}): void {
    stop();
    onOver(note);
  }

  function speak(
    { id, text, isFinal }: Extract<ReplyNews, { kind: 'answer' }>,
    { conversation }: LiveChat,
  ): void {
    stream ??= streamReply({
      onPart,
      onDone: () => end(),
      onError: (failure) => end({ error: REPLY_VOICE_FAILURE_TEXT[failure] }),
    });
    // The end of one message may come together with the next one.
    for (const message of conversation?.messages ?? []) {
      if (texts.has(message.id)) texts.set(message.id, message.text);
    }
    texts.set(id, text);
    stream.update([...texts.values()].join('\n\n'), isFinal);
    // The rest is up to the voice.
    if (isFinal) spoken = null;
  }

  function look(chat: LiveChat): void {
    if (spoken === null) return;
    spoken = traceSpoken(spoken, chat);
    const news = replyNews(spoken, chat);
    if (news.kind === 'silent') {
      lateTimer ??= setTimeout(() => end(), LATE_ANSWER_MS);
      return;
    }
    forgetLate();
    if (news.kind === 'answer') speak(news, chat);
    else if (news.kind === 'over') end();
    else if (news.kind === 'unsent') {
      end({ error: 'mobile.chat.liveVoice.notSent', caption: news.text });
    }
  }

  return {
    awaitAnswer(message, chat) {
      spoken = message;
      look(chat);
    },
    look,
    stop,
  };
}
