import { useRef } from 'react';
import type { MemoryEntry } from '#/contracts/agents/agent-memory';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { goBack } from '#/shared/lib/go-back';
import { useEditor } from '#/shared/lib/use-editor';

/** The memories of an agent, or of a channel. */
export type MemoryBook<Memory extends MemoryEntry> = {
  /** Absent until the server has told them. */
  held: readonly Memory[] | undefined;
  /** Throws when the server can't tell. */
  readAll(): Promise<readonly Memory[]>;
  /** Makes a new one where no id is given. */
  save(text: string, memoryId?: string): Promise<Memory>;
  remove(memoryId: string): Promise<unknown>;
  /** Takes out of the list what is no longer there. */
  forget(memoryId: string): void;
};

const failed = 'mobile.agent.record.saveFailed';

/** The form of one memory. Without an id, it makes a new one. */
export function useMemoryForm<Memory extends MemoryEntry>(
  memoryId: string | null,
  book: MemoryBook<Memory>,
  available: boolean,
) {
  const { t } = useText();
  const isIt = ({ id }: MemoryEntry): boolean => id === memoryId;
  /** What was there before this form sent anything; null until then. */
  const others = useRef<ReadonlySet<string>>(null);
  const form = useEditor<Memory, { text: string }, string>({
    record: memoryId ? book.held?.find(isIt) : null,
    draftOf: (memory) => ({ text: memory?.text ?? '' }),
    inputOf: ({ text }) => text.trim() || null,
    available,
    async save(text, memory) {
      if (!memory) {
        others.current ??= new Set((book.held ?? (await book.readAll())).map(({ id }) => id));
      }
      return book.save(text, memory?.id);
    },
    async find(text, memory) {
      const isNew = (id: string) => others.current !== null && !others.current.has(id);
      const isSaved = (other: MemoryEntry) =>
        memory ? other.id === memory.id : isNew(other.id) && other.text === text;
      return (await book.readAll()).find(isSaved) ?? null;
    },
    failed,
    next: memoryId ? undefined : goBack,
  });

  return {
    ...form,
    async remove(): Promise<void> {
      if (!memoryId) return;
      const isSure = await askFirst({
        title: t('mobile.agent.record.deleteMemoryTitle'),
        body: t('mobile.agent.record.deleteMemoryBody'),
        yes: t('common.delete'),
      });
      const isGone =
        isSure &&
        (await form.run(() => book.remove(memoryId), {
          failed: 'mobile.agent.menu.actionFailed',
          isGone: async () => !(await book.readAll()).some(isIt),
        }));
      if (!isGone) return;
      form.leave(() => {
        goBack();
        // Not before: the page would say that its memory is gone.
        book.forget(memoryId);
      });
    },
  };
}

export type MemoryForm = ReturnType<typeof useMemoryForm>;
