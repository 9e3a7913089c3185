const COMBINING_MARKS = /[\u0300-\u036f]/g;

/** An id for something of this name: `others` matches what its ids can't hold. Empty where nothing is left. */
export const suggestedId = (name: string, others: RegExp, longest: number): string =>
  name
    .normalize('NFKD')
    .replace(COMBINING_MARKS, '')
    .toLowerCase()
    .replace(others, '-')
    .replace(/^[-_]+/, '')
    .slice(0, longest)
    .replace(/[-_]+$/, '');

/** What a form holds of something whose id follows its name, until the user types an id of their own. */
export type NamedDraft = { name: string; id: string; idEdited: boolean };

/** A row of two fields that such a form repeats. */
export type Pair = { key: string; value: string };

export const withName = (
  { idEdited }: NamedDraft,
  name: string,
  suggest: (name: string) => string,
): Partial<NamedDraft> => (idEdited ? { name } : { name, id: suggest(name) });

/** An id that was cleared follows the name again. */
export const withId = (id: string): Partial<NamedDraft> => ({ id, idEdited: id !== '' });
