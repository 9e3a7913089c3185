import { useEffect, useRef, useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { afterSave, draftIn, followRecord, isChanged, isSame, openForm } from './form-rules';
import { type FormServer, formSaving } from './form-saving';
import { type Change, useChange } from './use-change';
import { useDiscardGuard } from './use-discard-guard';

export type EditorOptions<Item extends object, Draft extends object, Input> = FormServer<
  Item,
  Draft,
  Input
> & {
  /** What is edited. Null: a new one. Undefined: not known yet, or gone. */
  record: Item | null | undefined;
  /** The server can be told now. */
  available: boolean;
  /** Part of the draft is still on its way, such as a photo: until then, it can be neither saved nor left. */
  isPending?: boolean;
  /** What the user is told where a failure has no better words of its own. */
  failed: MobileKey;
  /** Where the user goes for good once it is saved, such as `goBack`. Without it, the form stays. */
  next?: () => void;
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
  /** Somebody has deleted the record. What was typed can still be copied. */
  isGone: boolean;
  /** What went out last and may be there by now. */
  sent: Draft | null;
  isChanged: boolean;
  isValid: boolean;
  canSave: boolean;
  /** Something is on its way to the server, or the page is going: no field can be changed. */
  isBusy: boolean;
  error: string | null;
  /** When the user last typed, or a change was asked for or failed. */
  newsAt: number;
  /** True once the server has it. Does nothing while it can't be saved. */
  save(): Promise<boolean>;
  /** Any other change on this page, such as a deletion. */
  run: Change['run'];
  /** Lets the page go, and then runs a step. Without it, the page can't go by itself. */
  leave(next?: () => void): void;
};

/**
 * A form over a record that others may change meanwhile. What was typed is there until the server has it, and
 * nothing is made twice, whichever answer gets lost.
 *
 * ```tsx
 * const isIt = ({ id }: Note) => id === noteId;
 * const form = useEditor({
 *   record: notes.data?.find(isIt),
 *   draftOf: (note) => ({ title: note?.title ?? '', text: note?.text ?? '' }),
 *   inputOf: ({ title, text }) => (title.trim() ? { title: title.trim(), text } : null),
 *   available: canChange(obstacle),
 *   save: (input) => saveNote(noteId, input),
 *   find: async () => (await notes.refetch({ throwOnError: true })).data?.find(isIt) ?? null,
 *   failed: 'mobile.notes.saveFailed',
 *   next: goBack,
 * });
 * const remove = async () => {
 *   if (!(await askFirst({ title: t('mobile.notes.deleteTitle'), yes: t('common.delete') }))) return;
 *   if (!(await form.run(() => deleteNote(noteId), { failed: 'mobile.notes.deleteFailed' }))) return;
 *   form.leave(() => {
 *     goBack();
 *     // Not before: the page would say that its note is gone.
 *     void putAnswer<Note[]>(notesKey, (held) => held?.filter((note) => !isIt(note)));
 *   });
 * };
 *
 * <SettingsPage title={t('mobile.notes.title')} obstacle={obstacle} form={form}>
 *   <Field
 *     label={t('mobile.notes.name')}
 *     value={form.draft.title}
 *     onChangeText={(title) => form.edit({ title })}
 *   />
 * </SettingsPage>
 * ```
 */
export function useEditor<Item extends object, Draft extends object, Input>(
  options: EditorOptions<Item, Draft, Input>,
): Editor<Item, Draft> {
  const { record, draftOf, inputOf, available, isPending = false } = options;
  const { failed, next, compared, params } = options;
  const { run, isBusy: isRunning, error, forgetError, newsAt } = useChange();
  const [editedAt, setEditedAt] = useState(0);
  const [isLeaving, setLeaving] = useState(false);
  const isBusy = isRunning || isLeaving;

  const { known, setKnown, latest } = useKnownRecord(record);
  const [opened, setForm] = useState(() => openForm(draftOf(known), options.typed));
  const form = followRecord(opened, draftOf(known), options.sets);
  if (form !== opened) setForm(form);
  const draft = draftIn(form);
  const hasChanges = isChanged(form, compared);

  const [sent, setSent] = useState<Draft | null>(null);
  const input = inputOf(draft, known, sent);
  const isHeld = isBusy || isPending;
  const canSave = available && record !== undefined && hasChanges && input !== null && !isHeld;

  // The record has become what was typed: the answer alone had got lost.
  const forget = useLatestCallback(forgetError);
  useEffect(() => {
    if (!hasChanges) forget();
  }, [hasChanges]);

  const guard = useDiscardGuard(hasChanges, isHeld, params?.(draft));
  const leave = (step?: () => void) => {
    setLeaving(true);
    guard.leave(step);
  };

  const saveInput = async (input: Input): Promise<boolean> => {
    const saving = formSaving(options, { form, input, sent, onSent: setSent, latest });
    if (!(await run(saving.send, { failed, ...saving.rules }))) return false;
    if (next) {
      leave(next);
      return true;
    }
    const answer = saving.answer();
    setSent(null);
    if (answer) setKnown(answer);
    setForm((current) => afterSave(current, form.typed, answer && draftOf(answer)));
    return true;
  };

  return {
    draft,
    edit(change) {
      if (isBusy) return;
      forgetError();
      setEditedAt(Date.now());
      setForm((current) => {
        const fields = typeof change === 'function' ? change(draftIn(current)) : change;
        return { ...current, typed: { ...current.typed, ...fields } };
      });
    },
    record: known,
    isKnown: record !== undefined || known !== null,
    isGone: record === undefined && known !== null,
    sent,
    isChanged: hasChanges,
    isValid: input !== null,
    canSave,
    isBusy,
    error,
    newsAt: Math.max(newsAt, editedAt),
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
  return { known, setKnown, latest };
}
