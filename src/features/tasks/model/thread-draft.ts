import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { AGENT_TASK_QUEUED_PREVIEW } from '#/contracts/agents/agent-tasks';
import { isBlank } from '#/contracts/values/value-guards';
import type { KeptComposer } from '#/features/composer/model/kept-composers';
import { deleteComposerFile } from '#/features/files/model/composer-files';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { outboxTargetKey } from '#/features/outbox/model/outbox-messages';
import type { OutboxStore } from '#/features/outbox/model/outbox-store';
import type {
  OutboxDraft,
  OutboxMessage,
  OutboxTarget,
} from '#/features/outbox/model/outbox-types';
import type { AnswerFate } from '#/features/requests/model/request-types';
import { joinLines } from '#/shared/lib/join-lines';

type Thread = Omit<Extract<OutboxTarget, { kind: 'thread' }>, 'kind' | 'timesSaid'>;
export type ThreadContent = Pick<OutboxDraft, 'text' | 'files'>;

/**
 * How often the user has said something in a thread, counting what waits there. Without its latest rows, nobody knows:
 * then nothing there is ever taken for the message.
 */
export function timesSaid(
  { text: written, files }: { text: string; files: readonly unknown[] },
  rows: readonly ChatRowItem[] | undefined,
  task: Pick<AgentTask, 'queuedMessages'> | undefined,
): number {
  if (!rows) return Number.MAX_SAFE_INTEGER;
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

/** The same where the user has chosen the same files once more. */
const filesKey = (files: ThreadContent['files']) =>
  JSON.stringify(files.map(({ sha256, uri }) => sha256 || uri));

/** An unsent message that stands in its composer again. The user may have changed it since. */
type Returned = {
  id: string;
  files: ThreadContent['files'];
  removeFiles(): void;
  /** Its text or its files could be seen there. */
  hasShown: boolean;
};

const returnedTo = new WeakMap<KeptComposer, Returned>();

/** What stands in the composer of a thread. Messages leave from here, and come back when they could not be sent. */
export function createThreadDraft(composer: KeptComposer, outbox: OutboxStore, thread: Thread) {
  const { draft, files } = composer;
  // New words of an unsent message are kept with it, unless its server may have the old ones.
  composer.ownText.current = (text) => {
    const returned = returnedTo.get(composer);
    return returned && (isBlank(text) || outbox.reword(returned.id, text)) ? '' : text;
  };
  const target = (said: number) => ({ kind: 'thread', ...thread, timesSaid: said }) as const;
  const key = outboxTargetKey(target(0));

  /** What its server does not have yet, as far as the phone knows. */
  const messages = (now = outbox.snapshot()) =>
    now.messages.filter((message) => outboxTargetKey(message.target) === key);
  const isEmpty = () => {
    const { items, preparing } = files.store.getState();
    return isBlank(draft.getState().text) && items.length === 0 && !preparing;
  };
  const takeReturned = () => {
    const returned = returnedTo.get(composer);
    returnedTo.delete(composer);
    return returned;
  };

  function bringBack(message: OutboxMessage): void {
    const { text, files: kept } = outbox.takeUp(message);
    const hasFiles = kept.length > 0;
    returnedTo.set(composer, {
      id: message.clientMessageId,
      files: kept,
      removeFiles: hasFiles ? files.store.getState().restore(kept) : () => {},
      hasShown: !hasFiles || !isBlank(text),
    });
    draft.setState({ text });
  }

  /** Gives its id. Nothing when it can't say this, or can't go again. */
  function sendAgain(returned: Returned, { text, files }: ThreadContent, said: number) {
    const { id } = returned;
    const saysIt = filesKey(returned.files) === filesKey(files) && outbox.reword(id, text);
    if (!saysIt || !outbox.retry(id, target(said))) return undefined;
    for (const { uri } of files) deleteComposerFile(uri);
    return id;
  }

  return {
    messages,

    /** Empties the composer, once the outbox has it all. An unsent message that can say it is the same one to its server. */
    send(content: ThreadContent, said: number): string {
      const returned = takeReturned();
      const message = { ...content, replyToMessageId: null };
      const id =
        (returned && sendAgain(returned, content, said)) ??
        outbox.add(target(said), message, returned ? [returned.id] : []).clientMessageId;
      draft.setState({ text: '' });
      files.store.getState().clear();
      return id;
    },

    /** Leaves the composer as it is: this was never written there. */
    sendBeside: (content: ThreadContent, said: number): string =>
      outbox.add(target(said), { ...content, replyToMessageId: null }).clientMessageId,

    /** Empties the composer while an answer is on its way. One that reaches nobody comes back. */
    answer(text: string, give: () => Promise<AnswerFate>): Promise<AnswerFate> {
      const returned = takeReturned();
      const answered = composer.keepDuring(text, async () => {
        const fate = await give();
        if (fate === 'refused') draft.setState((now) => ({ text: joinLines(text, now.text) }));
        if (fate === 'refused' && returned && !returnedTo.has(composer)) {
          returnedTo.set(composer, returned);
        } else if (returned) void outbox.cancel(returned.id);
        return fate;
      });
      draft.setState({ text: '' });
      return answered;
    },

    /** What could not be sent comes back, one after another, and never over what is being written. */
    refill(): void {
      const returned = returnedTo.get(composer);
      if (!isEmpty()) {
        if (returned) returned.hasShown = true;
        return;
      }
      takeReturned();
      // The user has cleared it away. One whose files could not be copied waits until the app starts again.
      if (returned?.hasShown) void outbox.cancel(returned.id);
      const { editing } = outbox.snapshot();
      const next = messages().find(
        ({ state, clientMessageId }) => state === 'failed' && !editing.has(clientMessageId),
      );
      if (next) bringBack(next);
    },

    /** Takes out the unsent messages that are there after all. While others are on their way, it may be those. */
    settle(timesSaidNow: (message: OutboxMessage) => number): void {
      const isThere = (message: OutboxMessage) =>
        message.target.kind === 'thread' &&
        message.firstAttemptAt !== null &&
        timesSaidNow(message) > message.target.timesSaid;
      for (;;) {
        const unsent = messages();
        const one = unsent.every(({ state }) => state === 'failed') && unsent.find(isThere);
        if (!one) return;
        const returned = returnedTo.get(composer);
        if (returned?.id === one.clientMessageId) {
          takeReturned();
          returned.removeFiles();
          if (draft.getState().text === one.text) draft.setState({ text: '' });
        }
        outbox.confirm(one.clientMessageId);
      }
    },
  };
}
