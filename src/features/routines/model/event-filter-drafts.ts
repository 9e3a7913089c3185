import {
  type EventFilter,
  isEventFilterPointer,
  isEventFilterValue,
} from '#/contracts/automation/event-routines';

/** One condition on an event's body, as the user types it. */
export type EventFilterDraft = {
  /** Tells the drafts of a list apart; never sent. */
  id: string;
  pointer: string;
  value: string;
};

/** Stands for a secret that the server no longer tells. */
export const MASKED_WEBHOOK_SECRET = `whsec_${'•'.repeat(12)}`;

let added = 0;

export function newEventFilterDraft(): EventFilterDraft {
  added += 1;
  return { id: `new-${added}`, pointer: '', value: '' };
}

/** What a text means as JSON, whatever blanks stand around it; undefined when it is no single value. */
function readScalar(text: string): EventFilter['value'] | undefined {
  try {
    const value: unknown = JSON.parse(text.trim());
    return isEventFilterValue(value) ? value : undefined;
  } catch {
    // Most values are plain words.
    return undefined;
  }
}

/** A text that looks like a number, true, false or null is shown in quotes, which tell it apart. */
export function eventFilterDraft({ pointer, value }: EventFilter): Omit<EventFilterDraft, 'id'> {
  const isPlainText = typeof value === 'string' && readScalar(value) === undefined;
  return { pointer, value: isPlainText ? value : JSON.stringify(value) };
}

/** A filter has the same id wherever it stands: others may add and remove some while the form is open. */
export function filterDrafts(filters: readonly EventFilter[]): EventFilterDraft[] {
  const texts = filters.map(({ pointer, value }) => JSON.stringify([pointer, value]));
  return filters.map((filter, index) => {
    const twins = texts.slice(0, index).filter((text) => text === texts[index]);
    return { id: `saved-${twins.length}-${texts[index]}`, ...eventFilterDraft(filter) };
  });
}

export const eventFiltersFromDrafts = (drafts: readonly EventFilterDraft[]): EventFilter[] =>
  drafts.map(({ pointer, value }) => {
    const scalar = readScalar(value);
    return { pointer: pointer.trim(), value: scalar === undefined ? value : scalar };
  });

export const eventFilterPointerValid = (pointer: string): boolean =>
  isEventFilterPointer(pointer.trim());

export const eventFilterDraftsValid = (drafts: readonly EventFilterDraft[]): boolean =>
  drafts.every(({ pointer }) => eventFilterPointerValid(pointer));
