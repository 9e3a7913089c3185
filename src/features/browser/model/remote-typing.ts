import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { namedKeyInputs, textChangeInputs } from '#/team-client/browser-view/live-view-keys';

/** The field starts anew after so much: comparing long texts takes time. */
const MOST_HELD = 256;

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
      const before = full !== null && text.startsWith(full) ? full : held;
      held = text;
      if (text === before) return;
      const isTaken = send(textChangeInputs(before, text));
      if (text.length > MOST_HELD) full = text;
      if (!isTaken || text.length > MOST_HELD) forget();
    },
    /** In an empty field there is nothing to delete, but in the page there may be. */
    keyPressed(key: string): void {
      if (key === 'Backspace' && held === '') send(namedKeyInputs('Backspace'));
    },
  };
}
