import { createStore, type StoreApi } from 'zustand/vanilla';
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

type UnsentMessages = StoreApi<readonly UnsentMessage[]>;

/** By the thread. They outlive its screen: whoever comes back finds what was not sent. */
const unsentByThread = new Map<string, UnsentMessages>();

function unsentIn(thread: string): UnsentMessages {
  const unsent = unsentByThread.get(thread) ?? createStore<readonly UnsentMessage[]>(() => []);
  unsentByThread.set(thread, unsent);
  return unsent;
}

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

/** The text in the composer of a thread, and what could not be sent and comes back there. */
export function createThreadDraft(thread: string) {
  const unsent = unsentIn(thread);
  const store = createStore(() => ({ text: '' }));
  /** The unsent message that stands in the composer. The user may have changed it since. */
  let returned: UnsentMessage | undefined;

  const show = (message: UnsentMessage) => {
    returned = message;
    store.setState({ text: message.text });
  };
  const drop = (gone: readonly UnsentMessage[]) =>
    unsent.setState((messages) => messages.filter((message) => !gone.includes(message)), true);

  return {
    store,
    unsent,
    /** Gives the unsent message that stands in the composer, if any. It doesn't come back any more. */
    take(): UnsentMessage | undefined {
      const taken = returned;
      returned = undefined;
      if (taken) drop([taken]);
      return taken;
    },
    /** A message comes back at once, unless the user has written something else meanwhile. */
    giveBack(message: UnsentMessage): void {
      if (isBlank(store.getState().text)) show(message);
      unsent.setState((messages) => [...messages, message], true);
    },
    /** For an empty composer: the first of those that wait, if any. */
    showNext(): UnsentMessage | undefined {
      const next = unsent.getState().at(0);
      if (next) show(next);
      return next;
    },
    /** Takes out what is there after all, and gives it. */
    settle(isThere: (message: UnsentMessage) => boolean): readonly UnsentMessage[] {
      const arrived = unsent.getState().filter(isThere);
      if (arrived.length === 0) return arrived;
      if (returned && arrived.includes(returned)) {
        if (store.getState().text === returned.text) store.setState({ text: '' });
        returned = undefined;
      }
      drop(arrived);
      return arrived;
    },
  };
}
