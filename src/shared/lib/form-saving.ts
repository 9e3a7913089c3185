import type { ChangeRules } from './change-runner';
import { draftIn, type FormState, followRecord, isChanged, openForm } from './form-rules';
import { requestFate, WithheldRequestError } from './request-fate';

export type FormServer<Item extends object, Draft extends object, Input> = {
  /** What the fields show: plain data. Null: there is no record yet. */
  draftOf: (record: Item | null) => Draft;
  /**
   * What is sent; null while something is missing or wrong. `sent` went out last, and may be there by now: a name
   * in it is not taken by somebody else.
   */
  inputOf: (draft: Draft, record: Item | null, sent: Draft | null) => Input | null;
  /** Makes a new one where the record is null. Gives what the server has now, or null where it does not say. */
  save: (input: Input, record: Item | null) => Promise<Item | null>;
  /**
   * Reads what `save` would give, or null when it is not there: for when an answer got lost, or the server has
   * refused. Throws when nobody can tell. Of new ones, it finds none but that of this very `save`. What is slow by
   * nature gets none.
   */
  find?: (input: Input, record: Item | null) => Promise<Item | null>;
  /**
   * The fields that are lists without an order of their own, such as the members of a group. Two people who change one
   * at a time both get what they want.
   */
  sets?: readonly (keyof Draft)[];
  /** `find` has to read the record before each save: nobody tells the phone when others change it. */
  readsFirst?: boolean;
  /** As in `ChangeRules`, where it depends on what is sent. */
  answerMs?: (input: Input) => number | undefined;
  /** What counts as changed, where that is not each field. */
  compared?: (draft: Draft) => unknown;
};

export type FormPress<Item extends object, Draft extends object, Input> = {
  form: FormState<Draft>;
  input: Input;
  /** What went out last, and may be there by now. */
  sent: Draft | null;
  onSent: (draft: Draft | null) => void;
  /** The record as it is known at each moment, also from a late answer. The form may show an older one. */
  latest: { current: Item | null };
};

/**
 * How one press saves a form: what it sends, and how it finds out what became of that. `answer` gives what the
 * server has told of the record, once it is saved.
 */
export function formSaving<Item extends object, Draft extends object, Input>(
  server: FormServer<Item, Draft, Input>,
  { form, input, sent, onSent, latest }: FormPress<Item, Draft, Input>,
) {
  const { draftOf, inputOf, save, find, compared, sets, readsFirst, answerMs } = server;
  let answer: Item | null = null;
  let going = { form, input };

  const sendChanges = async (changes: FormState<Draft>): Promise<void> => {
    if (readsFirst) latest.current = (await find?.(input, latest.current)) ?? latest.current;
    const record = latest.current;
    // What others have changed meanwhile stays as they have it.
    const current = record ? followRecord(changes, draftOf(record), sets) : changes;
    const draft = draftIn(current);
    const whole = inputOf(draft, record, sent);
    // Both changes may be right, and not go together. The page shows what is wrong with them.
    if (whole === null) throw new WithheldRequestError();
    going = { form: current, input: whole };
    onSent(draft);
    try {
      answer = await save(going.input, record);
    } catch (error) {
      if (requestFate(error) !== 'unknown') onSent(null);
      throw error;
    }
    latest.current = answer ?? latest.current;
  };

  const rules: ChangeRules = find
    ? {
        answerMs: answerMs?.(input),
        async hasHappened() {
          const record = latest.current;
          const found = await find(going.input, record);
          if (!found) return false;
          answer = found;
          latest.current = found;
          return (
            record === null || !isChanged(followRecord(going.form, draftOf(found), sets), compared)
          );
        },
        async amend() {
          const draft = draftIn(form);
          const sinceThen = openForm(sent ?? draft, draft);
          if (isChanged(sinceThen, compared)) await sendChanges(sinceThen);
          else answer = latest.current;
        },
        async reread() {
          const found = await find(going.input, latest.current);
          // Where a new one was refused, nothing on the server is it.
          if (found && latest.current) latest.current = found;
        },
      }
    : {};
  return { send: () => sendChanges(form), rules, answer: () => answer };
}
