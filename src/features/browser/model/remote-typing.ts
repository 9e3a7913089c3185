import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { namedKeyInputs, textChangeInputs } from '#/team-client/browser-view/live-view-keys';

/** The field starts anew after so much: comparing long texts takes time. */
const MOST_HELD = 256;
/** The event of a key press and that of the change in the field come within this time, in either order. */
const TOGETHER_MS = 10;

/** Where what is typed goes. */
export type TypingTarget = {
  /** False when nobody takes it at the moment. */
  send(inputs: readonly LiveViewInput[]): boolean;
  emptyField(): void;
};

/** Turns what the phone's keyboard does to a hidden field into keys for the page. */
export function createRemoteTyping({ send, emptyField }: TypingTarget) {
  let held = '';
  /** What the field held when it was full. Letters typed meanwhile still come behind it. */
  let full: string | null = null;
  /** When Backspace was last pressed in a field with text, and when one emptied the field before it was told. */
  let pressedAt = 0;
  let erasedAt = 0;

  /** Emptying is a change of its own, which types nothing. */
  function forget(): void {
    if (held === '') return;
    held = '';
    emptyField();
  }

  return {
    /** What comes next is typed elsewhere: the keyboard may not correct what stands here. */
    forget,
    changed(text: string): void {
      // The same text once more is put in anew.
      const behind = full !== null && text !== full && text.startsWith(full) ? full : null;
      const before = behind ?? held;
      if (text !== '') full = behind;
      held = text;
      if (text === before) return;
      if (text === '' && Date.now() - pressedAt > TOGETHER_MS) erasedAt = Date.now();
      const isTaken = send(textChangeInputs(before, text));
      if (text.length > MOST_HELD) full = text;
      if (!isTaken || text.length > MOST_HELD) forget();
    },
    /** In an empty field there is nothing to delete, but in the page there may be. */
    keyPressed(key: string): void {
      if (key !== 'Backspace') return;
      if (held !== '') pressedAt = Date.now();
      // Android tells of a letter that is still being composed only after it has gone.
      else if (Date.now() - erasedAt > TOGETHER_MS) send(namedKeyInputs('Backspace'));
    },
  };
}
