/*
 * Narrows the shared outbox to the messages written to one agent and adds what its chat needs to
 * draw them. The snapshot is filtered by the key of the target, then the message that is being
 * sent is picked out and timed, so that the chat can tell when its answer is late. Picture sizes
 * go into the cache in a layout effect, before the screen is painted.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import {
  knownImageDimensions,
  rememberImageDimensions,
} from '#/features/files/model/image-size-cache';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { outboxChatKey, outboxTargetKey } from '#/features/outbox/model/outbox-messages';
import type { OutboxStore } from '#/features/outbox/model/outbox-store';
import type { OutboxMessage, OutboxSnapshot } from '#/features/outbox/model/outbox-types';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { madeOnce } from '#/shared/lib/made-once';
import { outboxChatMessage } from './outbox-row';

/** After this time, an answer is taken for lost. */
const PATIENCE_MS = 3000;

export type ChatOutbox = Pick<OutboxSnapshot, 'storing' | 'uploads' | 'storageFailed'> & {
  store: OutboxStore;
  /** Those of this chat, without those in the composer. */
  messages: readonly OutboxMessage[];
  /** The server has one chat's messages one after another. */
  sending: OutboxMessage | undefined;
  isAnswerLate: boolean;
  rowOf(message: OutboxMessage): ChatMessageRow;
};

/**
 * Made outside the hook, so it outlives the chat that is open.
 */
const rows = madeOnce<ChatMessageRow>();

/** So that pictures have their frames from the first moment. */
function useFrames(serverId: string, messages: readonly OutboxMessage[]): void {
  useLayoutEffect(() => {
    for (const { id, dimensions } of messages.flatMap(({ files }) => files)) {
      // Files without dimensions are passed over, and a size that is known already is not
      // overwritten.
      if (!dimensions || knownImageDimensions(serverId, id)) continue;
      rememberImageDimensions(serverId, id, dimensions);
    }
  }, [serverId, messages]);
}

/** What the user has written to an agent, until its server has it. */
export function useChatOutbox({
  id,
  serverId,
}: Pick<WorkspaceAgent, 'id' | 'serverId'>): ChatOutbox {
  const { store, snapshot } = useOutbox();
  const { editing, storing, uploads, storageFailed } = snapshot;
  const key = outboxChatKey({ kind: 'agent', serverId, id });
  const messages = snapshot.messages.filter(
    ({ target, clientMessageId }) =>
      outboxTargetKey(target) === key && !editing.has(clientMessageId),
  );
  useFrames(serverId, messages);
  const sending = messages.find(({ state }) => state === 'sending');
  // Only a message that is both 'sending' and in `storing` is timed. Null stops the timer.
  const storingId =
    sending && storing.has(sending.clientMessageId) ? sending.clientMessageId : null;
  return {
    store,
    messages,
    storing,
    uploads,
    storageFailed,
    sending,
    isAnswerLate: useIsLate(storingId),
    rowOf: (message) =>
      rows(message, () => outboxChatMessage(message, (file) => store.previewUri(message, file))),
  };
}

function useIsLate(storingId: string | null): boolean {
  const [lateId, setLateId] = useState<string | null>(null);
  // The id is remembered, not a flag, so nothing has to be reset: if message A was late and B
  // follows, `lateId` is still A and B counts as on time until its own 3000 ms are over.
  useEffect(() => {
    if (storingId === null) return;
    const timer = setTimeout(() => setLateId(storingId), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [storingId]);
  return storingId !== null && storingId === lateId;
}
