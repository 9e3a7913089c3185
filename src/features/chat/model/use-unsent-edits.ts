import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import type { KeptComposer } from '#/features/composer/model/kept-composers';
import type { OutboxStore } from '#/features/outbox/model/outbox-store';
import type { OutboxDraft } from '#/features/outbox/model/outbox-types';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { joinLines } from '#/shared/lib/join-lines';
import { madeOnce } from '#/shared/lib/made-once';
import { partDraft, type TakenBack } from './taken-back';
import type { ChatOutbox } from './use-chat-outbox';

/** An unsent message in the composer. `undo` takes out again what came with its words. */
export type UnsentEdit = TakenBack & { undo(): void };

type Handlers = {
  /** Puts the message into the composer. */
  restore(draft: OutboxDraft): UnsentEdit['undo'];
  fail(error: unknown): void;
};

export type UnsentEdits = {
  /** Absent where the user can't write. */
  edit?: (clientMessageId: string) => Promise<void>;
  /** The messages in the composer, for whatever takes their place. */
  take(): readonly UnsentEdit[];
  /** Nothing has taken their place after all. */
  keep(edits: readonly UnsentEdit[]): void;
};

type Desk = { edits: readonly UnsentEdit[]; screens: number };

/** The same chat may be open twice, with one composer. */
const desks = madeOnce<Desk>();

function openDesk(composer: KeptComposer, store: OutboxStore): Desk {
  const desk: Desk = { edits: [], screens: 0 };
  composer.ownText.current = (text) => returnWords(text, store, desk.edits);
  return desk;
}

/** Saves what the user has changed in the unsent messages of a draft, and returns the rest of its text. */
function returnWords(draft: string, store: OutboxStore, edits: readonly UnsentEdit[]): string {
  const { words, own } = partDraft(draft, edits);
  const homeless = [...words].filter(([id, text]) => !store.reword(id, text.trim()));
  return joinLines(...homeless.map(([, text]) => text), own);
}

/** Back to the chat, each with its new words. The composer keeps what is its own. */
function giveBack({ draft }: KeptComposer, store: OutboxStore, edits: readonly UnsentEdit[]): void {
  if (edits.length === 0) return;
  draft.setState({ text: returnWords(draft.getState().text, store, edits) });
  for (const { undo } of edits) undo();
  store.stopEditing(edits.map(({ clientMessageId }) => clientMessageId));
}

/**
 * Takes unsent messages back into the composer. The outbox holds them until something took their place; if
 * the user leaves the chat before, they wait there.
 */
export function useUnsentEdits(
  composer: KeptComposer,
  { store, messages }: ChatOutbox,
  canWrite: boolean,
  handlers: Handlers,
): UnsentEdits {
  const [desk] = useState(() => desks(composer, () => openDesk(composer, store)));
  useEffect(() => {
    desk.screens += 1;
    return () => {
      desk.screens -= 1;
      if (desk.screens > 0) return;
      giveBack(composer, store, desk.edits);
      desk.edits = [];
    };
  }, [composer, desk, store]);

  function keep(edits: readonly UnsentEdit[]): void {
    if (desk.screens === 0) giveBack(composer, store, edits);
    else desk.edits = [...desk.edits, ...edits];
  }

  async function edit(clientMessageId: string): Promise<void> {
    let message: OutboxDraft | null;
    try {
      message = await store.edit(clientMessageId);
    } catch (error) {
      handlers.fail(error);
      return;
    }
    if (!message) return;
    if (desk.screens === 0) {
      store.stopEditing([clientMessageId]);
      return;
    }
    const below = composer.draft.getState().text;
    const undo = handlers.restore(message);
    keep([{ clientMessageId, text: message.text, below, undo }]);
  }

  // One whose upload the user has stopped comes back by itself, to where the user is: the same chat may lie
  // further down, too.
  const isFocused = useIsFocused();
  const editReturned = useLatestCallback(() => {
    for (const { returned, clientMessageId } of messages) {
      if (returned) void edit(clientMessageId);
    }
  });
  const hasReturned = canWrite && isFocused && messages.some(({ returned }) => returned);
  useEffect(() => {
    if (hasReturned) editReturned();
  }, [hasReturned]);

  return {
    edit: canWrite ? edit : undefined,
    take() {
      const { edits } = desk;
      desk.edits = [];
      return edits;
    },
    keep,
  };
}
