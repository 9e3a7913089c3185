import type { Thread } from '../host/conversation/state/thread';

/** A message of the user, whatever its words have been changed to. */
export type UserMessage = {
  /**
   * Each of them is used once. The host has the last one, or one of them while that is open. Where the
   * first one is empty, it may have none.
   */
  texts: string[];
  files: number;
  /** The app may have ended, or the answer got lost, before the change was certain. */
  isOpen: boolean;
};

type Arrived = { text: string; attachments?: readonly { name: string }[] };

/** What the host has of all that was written there, in its order. */
export function messagesAt({ conversation, queue }: Thread): readonly Arrived[] {
  const queued = queue.snapshot.deliveries.filter(({ status }) => status === 'queued');
  return [...conversation.messages, ...queued];
}

export function problemsOf(
  written: readonly UserMessage[],
  arrived: readonly Arrived[],
  unsent: readonly string[],
): string[] {
  const files = new Map(arrived.map(({ text, attachments }) => [text, attachments?.length ?? 0]));
  const there = ['', ...arrived.map(({ text }) => text), ...unsent];
  const countOf = (text: string) => there.filter((one) => one === text).length;
  return written.flatMap(({ texts, files: expected, isOpen }) => {
    const last = texts.at(-1) ?? '';
    const name = texts.filter(Boolean).join(' → ');
    const twice = texts.filter((text) => text && countOf(text) > 1);
    const isThere = isOpen ? texts.some((text) => countOf(text) > 0) : countOf(last) > 0;
    const replaced = isOpen
      ? []
      : texts.slice(0, -1).filter((text) => text && unsent.includes(text));
    const count = files.get(last) ?? expected;
    return [
      ...twice.map((text) => `${text} is there ${countOf(text)} times`),
      ...(isThere ? [] : [`${name} is lost`]),
      ...replaced.map((text) => `${text} is still unsent, although ${last} takes its place`),
      ...(count === expected ? [] : [`${last} has ${count} of its ${expected} files`]),
    ];
  });
}
