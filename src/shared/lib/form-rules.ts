/** What a form shows. All of it is plain data, such as texts, flags and lists. */
export type FormState<Draft> = {
  /** What the record said last. */
  told: Draft;
  /** The same with what has been saved since, and not been told yet. */
  base: Draft;
  /** What the user has typed over it. */
  typed: Partial<Draft>;
};

/** A text in a form in which each blank counts, such as a password. */
export type ExactText = { exact: string };

/** Whether two values mean the same to a person, to whom blanks at the ends of a text mean nothing. */
export function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (typeof one === 'string' && typeof other === 'string') return one.trim() === other.trim();
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  if ('exact' in one && 'exact' in other) return one.exact === other.exact;
  const keys = new Set([...Object.keys(one), ...Object.keys(other)]);
  return (
    Array.isArray(one) === Array.isArray(other) &&
    [...keys].every((key) => isSame(one[key as keyof typeof one], other[key as keyof typeof other]))
  );
}

export const openForm = <Draft>(told: Draft, typed: Partial<Draft> = {}): FormState<Draft> => ({
  told,
  base: told,
  typed,
});

export const draftIn = <Draft>({ base, typed }: FormState<Draft>): Draft => ({ ...base, ...typed });

/** `compared` gives what counts, where that is not each field. */
export const isChanged = <Draft>(
  form: FormState<Draft>,
  compared: (draft: Draft) => unknown = (draft) => draft,
): boolean => !isSame(compared(draftIn(form)), compared(form.base));

/** The fields that the user has changed; what was typed and taken back is none. */
function changesIn<Draft>({ base, typed }: FormState<Draft>): Partial<Draft> {
  const changes: Partial<Draft> = {};
  for (const key in typed) if (!isSame(typed[key], base[key])) changes[key] = typed[key];
  return changes;
}

/** A list that two people have changed at a time, with what either has added, and without what either has taken out. */
function changedByBoth(before: unknown, mine: unknown, theirs: unknown): unknown {
  if (!Array.isArray(before) || !Array.isArray(mine) || !Array.isArray(theirs)) return mine;
  // What the user is typing in stays in its place.
  if (isSame(before, theirs)) return mine;
  const isIn = (list: unknown[], one: unknown) => list.some((other) => isSame(one, other));
  return [
    ...theirs.filter((one) => isIn(mine, one) || !isIn(before, one)),
    ...mine.filter((one) => !isIn(before, one) && !isIn(theirs, one)),
  ];
}

/**
 * What the user has not changed becomes what the record says now; in a field of `sets`, that goes for each member.
 * The same form while the record says the same.
 */
export function followRecord<Draft>(
  form: FormState<Draft>,
  told: Draft,
  sets: readonly (keyof Draft)[] = [],
): FormState<Draft> {
  if (isSame(told, form.told)) return form;
  const changes = changesIn(form);
  for (const key of sets) {
    if (!(key in changes)) continue;
    const both = changedByBoth(form.base[key], changes[key], told[key]);
    changes[key] = both as Draft[keyof Draft];
  }
  return openForm(told, changes);
}

/** The server has taken these fields. What it answers may say them in other words; null when it says nothing. */
export function afterSave<Draft>(
  { told, base, typed }: FormState<Draft>,
  saved: Partial<Draft>,
  answer: Draft | null = null,
): FormState<Draft> {
  const form = { told, base: { ...base, ...saved }, typed };
  const rest = changesIn(form);
  return answer ? openForm(answer, rest) : { ...form, typed: rest };
}
