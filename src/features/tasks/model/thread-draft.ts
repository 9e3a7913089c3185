import { createStore } from 'zustand/vanilla';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { AGENT_TASK_QUEUED_PREVIEW } from '#/contracts/agents/agent-tasks';
import { isBlank } from '#/contracts/values/value-guards';
import type { ChatRowItem } from '#/features/chat/model/chat-types';
import type { LocalAttachment } from '#/features/outbox/model/outbox-types';

/** A message whose sending has failed. The host may have it all the same. */
export type UnsentMessage = {
  /** As the user wrote it. */
  text: string;
  files: readonly LocalAttachment[];
  /** How often the user had said that in the thread before. */
  timesSaid: number;
};

/** By the thread. They outlive its screen: whoever comes back finds what was not sent. */
const unsentMessages = new Map<string, readonly UnsentMessage[]>();

/** How often the user has said something in a thread, counting what waits there. */
export function timesSaid(
  { text: written, files }: Pick<UnsentMessage, 'text' | 'files'>,
  rows: readonly ChatRowItem[],
  task: Pick<AgentTask, 'queuedMessages'> | undefined,
): number {
  const text = written.trim();
  const said = rows.filter(
    (row) =>
      row.kind === 'message' &&
      row.author === 'user' &&
      row.sender === undefined &&
      row.body.trim() === text &&
      (row.attachments?.length ?? 0) === files.length,
  );
  const preview = text.slice(0, AGENT_TASK_QUEUED_PREVIEW);
  const waiting = task?.queuedMessages.filter((message) => message.text.trim() === preview) ?? [];
  return said.length + waiting.length;
}

/**
 * What is written in the composer of a thread. A text that could not be sent comes back as soon as nothing
 * else stands there.
 */
export function createThreadDraft(thread: string) {
  const unsent = () => unsentMessages.get(thread) ?? [];
  const keep = (messages: readonly UnsentMessage[]) => {
    if (messages.length > 0) unsentMessages.set(thread, messages);
    else unsentMessages.delete(thread);
  };
  const next = () => unsent().at(0);

  /** The one that the user sees in the composer, and may have changed since. */
  let returned = next();
  const store = createStore(() => ({ text: returned?.text ?? '' }));
  const show = () => {
    returned = next();
    store.setState({ text: returned?.text ?? '' });
  };

  return {
    store,
    /** They came back with the text that stands there from the beginning. */
    files: returned?.files ?? [],
    /** Gives the unsent message that this takes out of the composer, if any. */
    setText(text: string): UnsentMessage | undefined {
      if (!isBlank(text)) {
        store.setState({ text });
        return undefined;
      }
      const taken = returned;
      keep(unsent().filter((message) => message !== taken));
      returned = next();
      store.setState({ text: returned?.text ?? text });
      return taken;
    },
    /** False for files alone: they stand in the composer anyway. */
    giveBack(message: UnsentMessage): boolean {
      if (isBlank(message.text)) return false;
      keep([...unsent(), message]);
      if (isBlank(store.getState().text)) show();
      return true;
    },
    /** Takes out what is there after all, and gives it. */
    settle(isThere: (message: UnsentMessage) => boolean): readonly UnsentMessage[] {
      const arrived = unsent().filter(isThere);
      if (arrived.length === 0) return arrived;
      keep(unsent().filter((message) => !arrived.includes(message)));
      if (returned && arrived.includes(returned)) {
        if (store.getState().text === returned.text) show();
        else returned = undefined;
      }
      return arrived;
    },
  };
}
