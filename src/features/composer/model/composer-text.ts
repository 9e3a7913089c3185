import { editMentionDraft, mentionDraft } from '#/features/message-content/model/mention-draft';
import { type LargePaste, largePastedText } from './large-paste';
import { applyMarkdownListEdit, markdownListReturn } from './markdown-list-edit';

export type TextSelection = { start: number; end: number };

/** For so long after a change by the app, the input may still tell where the caret was before. */
const SETTLING_MS = 250;
/** An input that is to take the keyboard gets it within this time. Later, the user has chosen a place in it. */
const FOCUS_MS = 1000;

const caretAt = (position: number): TextSelection => ({ start: position, end: position });

/**
 * The text of a composer as it is now, which may be ahead of what the screen shows. Phones tell of selections
 * and of edits in different orders, and of some edits only after the message has left.
 */
export class ComposerText {
  /** In the wire form. */
  latest: string;
  #selection: TextSelection;
  #earlierSelection: TextSelection;
  /** What the input has reported last. */
  #reported: string | null = null;
  /** What the input showed before the app changed the text. */
  #replaced: string | null = null;
  /** Where the caret belongs as soon as the input shows the latest text. */
  #caretToPlace: number | null = null;
  /** When the app has changed the text; never, once the user has gone on. */
  #changedAt = Number.NEGATIVE_INFINITY;
  #isClosed = false;

  constructor(draft: string) {
    this.latest = draft;
    this.#selection = caretAt(this.shown.length);
    this.#earlierSelection = this.#selection;
  }

  /** As people write and read it. */
  get shown(): string {
    return mentionDraft(this.latest).text;
  }

  /** -1 while a range is selected. */
  get caret(): number {
    const { start, end } = this.#selection;
    return start === end ? end : -1;
  }

  /** Takes a text that the input did not write. Without a caret, it stays as far from the end. */
  replace(draft: string, caret?: number): boolean {
    if (draft === this.latest) return false;
    // Of several changes at once, the input has only seen what was there before the first.
    if (!this.#isSettling()) this.#replaced = this.shown;
    const fromEnd = this.shown.length - this.#selection.end;
    this.latest = draft;
    const { length } = this.shown;
    const place = Math.max(0, Math.min(caret ?? length - fromEnd, length));
    this.#selection = caretAt(place);
    this.#caretToPlace = place;
    this.#changedAt = performance.now();
    return true;
  }

  #isSettling(): boolean {
    return performance.now() < this.#changedAt + SETTLING_MS;
  }

  select(selection: TextSelection): void {
    if (this.#isSettling()) return;
    this.#earlierSelection = this.#selection;
    this.#selection = selection;
  }

  /** The long text that an edit brings in. Ask before the edit is taken. */
  pasteIn(text: string, caret: number): LargePaste | null {
    const previous = this.shown;
    // The input may have told already where the caret is now: then the selection before that was replaced.
    const replacedTo = previous.length - (text.length - caret);
    const replaced = [this.#selection, this.#earlierSelection].find(
      ({ end }) => end === replacedTo,
    );
    return largePastedText(previous, text, replaced?.start ?? replacedTo, caret);
  }

  /** Takes what the user has typed, with the caret behind it. False for what comes after the message has left. */
  edit(text: string, caret: number): boolean {
    if (this.#isClosed) return false;
    const previous = this.shown;
    const list = markdownListReturn(previous, text, caret - 1);
    this.#reported = text;
    this.#replaced = null;
    if (list) {
      this.replace(applyMarkdownListEdit(this.latest, previous, caret - 1, list), list.caret);
      return true;
    }
    this.latest = editMentionDraft(this.latest, text, caret);
    this.#selection = caretAt(caret);
    this.#caretToPlace = null;
    this.#changedAt = Number.NEGATIVE_INFINITY;
    return true;
  }

  /** Takes the last word, which some keyboards hand over only when they leave. False when there is none. */
  finish(text: string): boolean {
    // The input may not show yet what the app has changed since the last edit.
    const isKnown = [this.#reported, this.#replaced, this.shown].includes(text);
    if (this.#isClosed || isKnown) return false;
    this.#reported = text;
    this.latest = editMentionDraft(this.latest, text);
    return true;
  }

  /** The message has left: until the user comes back, the input has nothing new. */
  close(): void {
    this.#isClosed = true;
  }

  open(): void {
    this.#isClosed = false;
  }

  /** Where the input, which has the keyboard and shows that text, is to put its caret; null to leave it. */
  takeCaret(draft: string): number | null {
    if (draft !== this.latest) return null;
    const caret = this.#caretToPlace;
    this.#caretToPlace = null;
    return performance.now() < this.#changedAt + FOCUS_MS ? caret : null;
  }
}
