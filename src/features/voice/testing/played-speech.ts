import { createListenerSet } from '#/base/listener-set';
import type { SpeechEvents, SpeechNative } from '#/native/speech';

type PlayerEvent = 'onSpeechStart' | 'onSpeechDone' | 'onSpeechError';

const player: Record<PlayerEvent, ReturnType<typeof createListenerSet<{ id: string }>>> = {
  onSpeechStart: createListenerSet(),
  onSpeechDone: createListenerSet(),
  onSpeechError: createListenerSet(),
};
const isPlayerEvent = (event: keyof SpeechEvents): event is PlayerEvent => event in player;

type Part = { id: string; text: string; language: string };
const queue: Part[] = [];

const native: SpeechNative = {
  modelRoot: 'file:///models/',
  finishCapture() {},
  cancelCapture() {},
  load: async () => {},
  unload: async () => {},
  speak: (id, text, language) => void queue.push({ id, text, language }),
  playPcm: (id, pcm) =>
    void queue.push({ id, text: new TextDecoder().decode(pcm), language: 'cloud' }),
  stop: () => void queue.splice(0),
  addListener: (event, listener) => ({
    remove: isPlayerEvent(event)
      ? player[event].add(listener as (event: { id: string }) => void)
      : () => {},
  }),
};

/** For tests, in place of the phone's own: keeps what it is given to say, and says it when it is told to. */
export const playedSpeech = {
  native,
  /** What waits to be heard. */
  queue,
  tell: (event: PlayerEvent, id: string) => player[event].tell({ id }),
  /** Says one part from its start to its end. */
  sayNext(): void {
    const part = queue[0];
    if (!part) throw new Error('There is nothing to say.');
    player.onSpeechStart.tell(part);
    queue.shift();
    player.onSpeechDone.tell(part);
  },
};
