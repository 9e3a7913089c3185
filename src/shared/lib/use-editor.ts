import { useEffect, useRef, useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { afterSave, draftIn, followRecord, isChanged, isSame, openForm } from './form-rules';
import { requestFate } from './request-fate';
import { type Change, useChange } from './use-change';
import { useDiscardGuard } from './use-discard-guard';
import { useLatestCallback } from './use-latest-callback';

export type EditorOptions<Item extends object, Draft extends object, Input> = {
  /** What is edited. Null: a new one. Undefined: not known yet, or gone. */
  record: Item | null | undefined;
  /** What the fields show: plain data. Null: there is no record yet. */
  draftOf: (record: Item | null) => Draft;
  /**
   * What is sent; null while something is missing or wrong. `sent` went out last, and may be there by now: a name
   * in it is not taken by somebody else.
   */
  inputOf: (draft: Draft, record: Item | null, sent: Draft | null) => Input | null;
  /** The server can be told now. */
  available: boolean;
  /** Makes a new one where the record is null. Gives what the server has now, or null where it does not say. */
  save: (input: Input, record: Item | null) => Promise<Item | null>;
  /**
   * Reads what `save` would give, or null when it is not there: for when an answer got lost, or the server has
   * refused. Throws when nobody can tell. What is slow by nature gets none.
   */
  find?: (input: Input, record: Item | null) => Promise<Item | null>;
  /** What the user is told where a failure has no better words of its own. */
  failed: MobileKey;
  /** Where the user goes once it is saved, such as `goBack`. Without it, the form stays. */
  next?: (saved: Item | null) => void;
  /** What counts as changed, where that is not each field. */
  compared?: (draft: Draft) => unknown;
  /** For sheets, which may have to come anew: what the route brings back of the draft, … */
  typed?: Partial<Draft>;
  /** … and the parameters in which it keeps it. */
  params?: (draft: Draft) => Readonly<Record<string, string>>;
};

export type Editor<Item extends object, Draft extends object> = {
  draft: Draft;
  /** Also clears the sentence of the last failure. */
  edit(change: Partial<Draft> | ((draft: Draft) => Partial<Draft>)): void;
  /** The last one known, also once it is gone; null for a new one. */
  record: Item | null;
  /** False until the server has told the record: the fields have nothing to show. */
  isKnown: boolean;
  /** What went out last and may be there by now. */
  sent: Draft | null;
  isChanged: boolean;
  isValid: boolean;
  canSave: boolean;
  /** Something is on its way to the server, or the page is going: no field can be changed. */
  isBusy: boolean;
  error: string | null;
  /** True once the server has it. Does nothing while it can't be saved. */
  save(): Promise<boolean>;
  /** Any other change on this page, such as a deletion. */
  run: Change['run'];
  /** Lets the page go; has to be called before it goes by itself. */
  leave(next?: () => void): void;
};

/**
 * A form over a record that others may change meanwhile. What was typed is there until the server has it, and
 * nothing is made twice, whichever answer gets lost.
 *
 * ```tsx
 * const form = useEditor({
 *   record: notes.data?.find(({ id }) => id === noteId),
 *   draftOf: (note) => ({ title: note?.title ?? '', text: note?.text ?? '' }),
 *   inputOf: ({ title, text }) => (title.trim() ? { title: title.trim(), text } : null),
 *   available: obstacle === null,
 *   save: (input) => saveNote(noteId, input),
 *   find: async () => (await readNotes()).find(({ id }) => id === noteId) ?? null,
 *   failed: 'mobile.notes.saveFailed',
 *   next: goBack,
 * });
 *
 * <SettingsPage title={t('mobile.notes.title')} obstacle={obstacle} form={form}>
 *   <Field
 *     label={t('mobile.notes.name')}
 *     value={form.draft.title}
 *     editable={!form.isBusy}
 *     onChangeText={(title) => form.edit({ title })}
 *   />
 * </SettingsPage>
 * ```
 */
export function useEditor<Item extends object, Draft extends object, Input>(
  options: EditorOptions<Item, Draft, Input>,
): Editor<Item, Draft> {
  const { record, draftOf, inputOf, available, find, failed, next, compared, params } = options;
  const { run, isBusy: isRunning, error, forgetError } = useChange();
  const [isLeaving, setLeaving] = useState(false);
  const isBusy = isRunning || isLeaving;

  const { known, latest, learn } = useKnownRecord(record);
  const [opened, setForm] = useState(() => openForm(draftOf(known), options.typed));
  const form = followRecord(opened, draftOf(known));
  if (form !== opened) setForm(form);
  const draft = draftIn(form);
  const hasChanges = isChanged(form, compared);

  const [sent, setSent] = useState<Draft | null>(null);
  const input = inputOf(draft, known, sent);
  const canSave = available && record !== undefined && hasChanges && input !== null && !isBusy;

  // The record has become what was typed: the answer alone had got lost.
  const forget = useLatestCallback(forgetError);
  useEffect(() => {
    if (!hasChanges) forget();
  }, [hasChanges]);

  const guard = useDiscardGuard(hasChanges, isBusy, params?.(draft));
  const leave = (step?: () => void) => {
    setLeaving(true);
    guard.leave(step);
  };

  const saveInput = async (input: Input): Promise<boolean> => {
    let answer: Item | null = null;
    const send = async () => {
      setSent(draft);
      try {
        answer = await options.save(input, latest.current);
      } catch (failure) {
        if (requestFate(failure) !== 'unknown') setSent(null);
        throw failure;
      }
      // Also for an answer that comes too late: the next press changes what this one has made.
      latest.current = answer ?? latest.current;
    };
    const rules = find && {
      async hasHappened() {
        const isNew = latest.current === null;
        const found = await find(input, latest.current);
        if (!found) return false;
        answer = found;
        latest.current = found;
        if (isNew) return true;
        learn(found);
        return !isChanged(followRecord(form, draftOf(found)), compared);
      },
      async amend() {
        answer = latest.current;
        if (!sent || isChanged(openForm(sent, draft), compared)) await send();
      },
      async reread() {
        const found = await find(input, latest.current);
        // A new one that was refused is not what the server has under its name.
        if (found && latest.current) learn(found);
      },
    };
    if (!(await run(send, { failed, ...rules }))) return false;
    if (next) {
      leave(() => next(answer));
      return true;
    }
    setSent(null);
    if (answer) learn(answer);
    setForm((current) => afterSave(current, form.typed, answer && draftOf(answer)));
    return true;
  };

  return {
    draft,
    edit(change) {
      if (isBusy) return;
      forgetError();
      setForm((current) => {
        const fields = typeof change === 'function' ? change(draftIn(current)) : change;
        return { ...current, typed: { ...current.typed, ...fields } };
      });
    },
    record: known,
    isKnown: record !== undefined || known !== null,
    sent,
    isChanged: hasChanges,
    isValid: input !== null,
    canSave,
    isBusy,
    error,
    save: async () => canSave && saveInput(input),
    run: async (send, rules) => !isLeaving && run(send, rules),
    leave,
  };
}

/** The record as it was known last, whoever told of it: what was typed over it outlives it. */
function useKnownRecord<Item extends object>(record: Item | null | undefined) {
  const [given, setGiven] = useState(record);
  const [known, setKnown] = useState(record ?? null);
  if (!isSame(given, record)) {
    setGiven(record);
    if (record) setKnown(record);
  }
  // For what waits for answers, while the state waits for the next drawing.
  const latest = useRef(known);
  useEffect(() => {
    latest.current = known;
  }, [known]);
  return {
    known,
    latest,
    learn(record: Item): void {
      latest.current = record;
      setKnown(record);
    },
  };
}
