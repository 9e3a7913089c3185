import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { requestFate, WithheldRequestError } from '#/shared/lib/request-fate';
import { reachable } from './reachable';

type Entry = { id: string };

/** A list on a server in which whatever is saved takes the place of what has its id. */
export type EntryList<Input extends Entry, Saved extends Entry> = {
  read(): Promise<readonly Saved[]>;
  /** Both give the whole new list. */
  save(input: Input): Promise<Saved[]>;
  remove(id: string): Promise<Saved[]>;
  texts: { loadFailed: MobileKey; idTaken: MobileKey };
};

/** The ids that a form can't use, except the one under which it has sent its own entry. */
export const takenIds = (saved: readonly Entry[] | undefined, sent: Entry | null): string[] =>
  (saved ?? []).map(({ id }) => id).filter((id) => id !== sent?.id.trim());

/** Nothing is sent without it. */
export async function listBeforeSending<Input extends Entry, Saved extends Entry>(
  entries: EntryList<Input, Saved> | null,
): Promise<readonly Saved[]> {
  const { read, texts } = reachable(entries);
  return read().catch((cause) => {
    throw new WithheldRequestError(currentText().t(texts.loadFailed), { cause });
  });
}

/**
 * Adds one thing to such a list, and never in the place of another: others may have added theirs meanwhile, and
 * the list may not have been there yet when the id was typed.
 */
export function newEntry<Input extends Entry, Saved extends Entry>() {
  /** The ids under which it may be there: the answer may have got lost, and the user chosen another id since. */
  const sent = new Set<string>();
  return {
    async add(entries: EntryList<Input, Saved> | null, input: Input): Promise<Saved[]> {
      const list = reachable(entries);
      const { id } = input;
      const held = await listBeforeSending(list);
      if (!sent.has(id) && held.some((entry) => entry.id === id)) {
        throw new WithheldRequestError(currentText().t(list.texts.idTaken, { id }));
      }
      const isFirst = !sent.has(id);
      sent.add(id);
      let saved: Saved[];
      try {
        saved = await list.save(input);
      } catch (error) {
        if (isFirst && requestFate(error) !== 'unknown') sent.delete(id);
        throw error;
      }
      const former = saved.filter((entry) => entry.id !== id && sent.has(entry.id));
      for (const entry of former) saved = await list.remove(entry.id);
      return saved;
    },

    /** Whether it is there, alone and under this id. */
    async isAdded(entries: EntryList<Input, Saved> | null, { id }: Input): Promise<boolean> {
      const own = (await reachable(entries).read()).filter((entry) => sent.has(entry.id));
      return own.length === 1 && own[0]?.id === id;
    },
  };
}
