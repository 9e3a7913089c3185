import { isBlank } from '#/contracts/values/value-guards';
import { editMentionDraft } from '#/features/message-content/model/mention-draft';

/** A number of a list item that moved on; positions count in the text before the edit. */
type Renumbering = { start: number; end: number; text: string };

export type ListEdit = {
  text: string;
  caret: number;
  replacements?: Renumbering[];
};

const ITEM =
  /^(?<indentation>[ \t]*)(?:(?<bullet>[-*+])|(?<digits>\d{1,9})(?<delimiter>[.)]))(?<gap>[ \t]+)(?<box>\[[ xX]\][ \t]+)?/;
const THEMATIC_BREAK = /^[ \t]*([-*_])(?:[ \t]*\1){2,}[ \t]*$/;
const FENCE = /^(?<lead>[ \t]*(?:(?:[-*+]|\d{1,9}[.)])[ \t]+)?)(?<run>`{3,}|~{3,})(?<info>.*)$/s;

type Item = {
  /** All that stands before the content. */
  marker: string;
  indentation: string;
  bullet?: string;
  digits?: string;
  delimiter?: string;
  gap: string;
  box?: string;
};

function readItem(line: string): Item | null {
  const match = ITEM.exec(line);
  return match && ({ ...match.groups, marker: match[0] } as Item);
}

const indentationOf = (line: string) => line.length - line.trimStart().length;

type Fence = {
  run: string;
  /** Belongs to a list item whose content begins there: the item's end is its end. */
  itemIndentation: number;
};

/** Whether the text ends within code, where a list is no list. */
export function insideCodeFence(text: string): boolean {
  // Most texts hold no code at all.
  if (!text.includes('```') && !text.includes('~~~')) return false;
  let open: Fence | null = null;
  let contentIndentation: number | null = null;
  for (const line of text.split('\n')) {
    const indentation = indentationOf(line);
    if (open && open.itemIndentation > indentation && !isBlank(line)) open = null;
    if (!open) {
      const item = readItem(line);
      if (item) contentIndentation = item.marker.length - (item.box?.length ?? 0);
      else if (!isBlank(line) && indentation < (contentIndentation ?? 0)) contentIndentation = null;
    }
    const fence = FENCE.exec(line)?.groups as
      | { lead: string; run: string; info: string }
      | undefined;
    if (!fence) continue;
    const { lead, run, info } = fence;
    const isInItem = lead.length > indentation;
    if (open) {
      if (!isInItem && run.startsWith(open.run) && isBlank(info)) open = null;
    } else if (!run.startsWith('`') || !info.includes('`')) {
      const within = indentation >= (contentIndentation ?? 0) ? (contentIndentation ?? 0) : 0;
      open = { run, itemIndentation: isInItem ? lead.length : within };
    }
  }
  return open !== null;
}

/** Counts on those items of the same list that follow a line. */
export function renumberFollowingItems(
  text: string,
  lineEnd: number,
  indentation: string,
  number: number,
  delimiter: string,
): { text: string; replacements: Renumbering[] } {
  const replacements: Renumbering[] = [];
  let renumbered = text.slice(0, lineEnd);
  let copied = lineEnd;
  let expected = number + 1;
  let start = lineEnd + 1;
  for (const line of text.slice(start).split('\n')) {
    const lineStart = start;
    start += line.length + 1;
    if (isBlank(line) || indentationOf(line) > indentation.length) continue;
    const item = readItem(line);
    const isNext =
      item?.digits !== undefined &&
      item.indentation === indentation &&
      item.delimiter === delimiter &&
      Number(item.digits) === expected;
    if (!isNext) break;
    expected += 1;
    const place = lineStart + indentation.length;
    const end = place + (item.digits?.length ?? 0);
    replacements.push({ start: place, end, text: String(expected) });
    renumbered += text.slice(copied, place) + expected;
    copied = end;
  }
  return { text: renumbered + text.slice(copied), replacements };
}

/** What a line break at the caret does in a list; null where it is an ordinary one. */
export function markdownListLineBreak(text: string, caret: number): ListEdit | null {
  const lineStart = text.lastIndexOf('\n', caret - 1) + 1;
  const breakAfter = text.indexOf('\n', caret);
  const lineEnd = breakAfter < 0 ? text.length : breakAfter;
  const line = text.slice(lineStart, lineEnd);
  const item = readItem(line);
  if (!item || lineStart + item.marker.length > caret) return null;
  if (THEMATIC_BREAK.test(line) || insideCodeFence(text.slice(0, lineEnd))) return null;
  // An empty item ends the list.
  if (isBlank(line.slice(item.marker.length))) {
    return { text: text.slice(0, lineStart) + text.slice(lineEnd), caret: lineStart };
  }

  const { indentation, bullet, digits, delimiter = '', gap, box } = item;
  const number = Number(digits);
  const sign = bullet ?? `${number + 1}${delimiter}`;
  const marker = `\n${indentation}${sign}${gap}${box ? '[ ] ' : ''}`;
  const following = bullet
    ? { text, replacements: [] }
    : renumberFollowingItems(text, lineEnd, indentation, number, delimiter);
  return {
    text: following.text.slice(0, caret) + marker + following.text.slice(caret),
    caret: caret + marker.length,
    ...(following.replacements.length > 0 && { replacements: following.replacements }),
  };
}

/** The same for a line break that the input has put in already, with the caret where it stood before. */
export function markdownListReturn(previous: string, next: string, caret: number): ListEdit | null {
  const isLineBreak =
    caret >= 0 &&
    next.length === previous.length + 1 &&
    next.charAt(caret) === '\n' &&
    next.startsWith(previous.slice(0, caret)) &&
    next.endsWith(previous.slice(caret));
  return isLineBreak ? markdownListLineBreak(previous, caret) : null;
}

/** Does to the text that is sent what the edit does to the one that is shown. Mentions stay references. */
export function applyMarkdownListEdit(
  wireText: string,
  previous: string,
  caret: number,
  edit: ListEdit,
): string {
  if (edit.caret <= caret) return editMentionDraft(wireText, edit.text, edit.caret);
  let shown = previous;
  let wire = wireText;
  for (const { start, end, text } of [...(edit.replacements ?? [])].reverse()) {
    shown = shown.slice(0, start) + text + shown.slice(end);
    wire = editMentionDraft(wire, shown, start + text.length);
  }
  const marker = edit.text.slice(caret, edit.caret);
  return editMentionDraft(wire, shown.slice(0, caret) + marker + shown.slice(caret), edit.caret);
}
