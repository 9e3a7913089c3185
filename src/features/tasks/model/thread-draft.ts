import { createStore } from 'zustand/vanilla';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { AGENT_TASK_QUEUED_PREVIEW } from '#/contracts/agents/agent-tasks';
import { isBlank } from '#/contracts/values/value-guards';
import type { ComposerDraft } from '#/features/composer/model/composer-types';
import type { KeptComposer } from '#/features/composer/model/kept-composers';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import type { ThreadMessage, ThreadMessages } from './thread-outbox';

type Content = Pick<ThreadMessage, 'text' | 'files'>;

/** How often the user has said something in a thread, counting what waits there. */
export function timesSaid(
  { text: written, files }: Content,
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

/** Also where the user has chosen the same file once more. */
const contentKey = ({ text, files }: Content) =>
  JSON.stringify([text.trim(), ...files.map(({ sha256, uri }) => sha256 || uri)]);

/** The text in the composer of a thread. Messages leave from here, and come back when they could not be sent. */
export function createThreadDraft(
  messages: ThreadMessages,
  store: ComposerDraft = createStore(() => ({ text: '' })),
) {
  /** The unsent message that stands in the composer. The user may have changed it since. */
  let returned: ThreadMessage | undefined;

  const show = (message: ThreadMessage) => {
    returned = message;
    store.setState({ text: message.text });
  };
  const drop = ({ clientMessageId: id }: ThreadMessage) => {
    if (returned?.clientMessageId === id) returned = undefined;
    messages.setState((all) => all.filter(({ clientMessageId }) => clientMessageId !== id), true);
  };
  /** What says the same is another message, and the thread now holds one more before it. */
  const end = (message: ThreadMessage) => {
    const key = contentKey(message);
    drop(message);
    messages.setState(
      (all) =>
        all.map((one) =>
          contentKey(one) === key ? { ...one, timesSaid: one.timesSaid + 1 } : one,
        ),
      true,
    );
  };

  return {
    store,
    /** Empties the composer. An unsent message that still says the same is the same one to its server. */
    begin(content: Content & Pick<ThreadMessage, 'timesSaid'>, newId: string): ThreadMessage {
      const isSame = returned && contentKey(returned) === contentKey(content);
      const clientMessageId = (isSame && returned?.clientMessageId) || newId;
      const message = { ...content, clientMessageId, isOnItsWay: true };
      const isOther = (one: ThreadMessage) => one.clientMessageId !== returned?.clientMessageId;
      messages.setState((all) => [...all.filter(isOther), message], true);
      returned = undefined;
      store.setState({ text: '' });
      return message;
    },
    /** The server has it. */
    end,
    /** It could not be sent. It comes back at once, unless the user has written something else meanwhile. */
    giveBack(message: ThreadMessage): void {
      if (isBlank(store.getState().text)) show(message);
      messages.setState(
        (all) =>
          all.map((one) =>
            one.clientMessageId === message.clientMessageId ? { ...one, isOnItsWay: false } : one,
          ),
        true,
      );
    },
    /** For an empty composer: what stood there is given up, and the next unsent message comes back. */
    showNext(): ThreadMessage | undefined {
      if (returned) drop(returned);
      const next = messages.getState().find(({ isOnItsWay }) => !isOnItsWay);
      if (next) show(next);
      return next;
    },
    /** Takes out the unsent messages that are there after all, and gives them. */
    settle(isThere: (message: ThreadMessage) => boolean): readonly ThreadMessage[] {
      const arrived: ThreadMessage[] = [];
      const findOne = () => messages.getState().find((one) => !one.isOnItsWay && isThere(one));
      for (let one = findOne(); one; one = findOne()) {
        const isReturned = one.clientMessageId === returned?.clientMessageId;
        if (isReturned && store.getState().text === one.text) store.setState({ text: '' });
        end(one);
        arrived.push(one);
      }
      return arrived;
    },
  };
}

type ThreadDraft = ReturnType<typeof createThreadDraft>;

const drafts = new WeakMap<KeptComposer, ThreadDraft>();

/** What stands in a composer that outlives its screen, with the unsent message that it came from. */
export function threadDraftIn(composer: KeptComposer, messages: ThreadMessages): ThreadDraft {
  const draft = drafts.get(composer) ?? createThreadDraft(messages, composer.draft);
  drafts.set(composer, draft);
  return draft;
}
