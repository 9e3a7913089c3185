import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import type { OutboxDraft } from '#/features/outbox/model/outbox-types';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import type { ChatOutbox } from './use-chat-outbox';

type Handlers = {
  /** Puts the message into the composer. */
  restore(draft: OutboxDraft): void;
  fail(error: unknown): void;
};

export type UnsentEdits = {
  edit(clientMessageId: string): Promise<void>;
  /** The messages in the composer, for whatever takes their place. */
  take(): string[];
  /** Nothing has taken their place after all. */
  keep(ids: readonly string[]): void;
};

/**
 * Takes unsent messages back into the composer. The outbox holds them until something took their place; if
 * the user leaves the chat before, they wait there.
 */
export function useUnsentEdits({ store, messages }: ChatOutbox, handlers: Handlers): UnsentEdits {
  const [composer] = useState(() => ({ isOpen: false, ids: new Set<string>() }));
  useEffect(() => {
    composer.isOpen = true;
    return () => {
      composer.isOpen = false;
      store.stopEditing(composer.ids);
      composer.ids.clear();
    };
  }, [composer, store]);

  function keep(ids: readonly string[]): void {
    if (!composer.isOpen) store.stopEditing(ids);
    else for (const id of ids) composer.ids.add(id);
  }

  async function edit(clientMessageId: string): Promise<void> {
    let draft: OutboxDraft | null;
    try {
      draft = await store.edit(clientMessageId);
    } catch (error) {
      handlers.fail(error);
      return;
    }
    if (!draft) return;
    keep([clientMessageId]);
    if (composer.isOpen) handlers.restore(draft);
  }

  // One whose upload the user has stopped comes back by itself, to where the user is: the same chat may lie
  // further down, too.
  const isFocused = useIsFocused();
  const editReturned = useLatestCallback(() => {
    for (const { returned, clientMessageId } of messages) {
      if (returned) void edit(clientMessageId);
    }
  });
  const hasReturned = isFocused && messages.some(({ returned }) => returned);
  useEffect(() => {
    if (hasReturned) editReturned();
  }, [hasReturned]);

  return {
    edit,
    take() {
      const ids = [...composer.ids];
      composer.ids.clear();
      return ids;
    },
    keep,
  };
}
