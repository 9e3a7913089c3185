import {
  type ChatTagReference,
  chatTagReferences,
  serializeChatTagReference,
} from '#/contracts/conversation/chat-tags';
import { madeOnce } from '#/shared/lib/made-once';
import { commonEnd, commonStart } from '#/shared/lib/text-difference';

/** A mention or quote as the writer sees it. Positions count in the displayed text. */
type DraftMention = {
  start: number;
  end: number;
  reference: ChatTagReference;
  /** What it stands for in the text that is sent. */
  wire: string;
};

export type MentionDraft = { text: string; mentions: DraftMention[] };

export type MentionQuery = {
  /** Where the "@" stands, in the displayed text. */
  start: number;
  /** The caret. */
  end: number;
  query: string;
};

export type MentionPart<Agent> = { text: string; agent?: Agent };

function displayForm({ kind, name }: ChatTagReference): string | null {
  if (kind === 'agent' || kind === 'skill' || kind === 'mcp') return `@${name}`;
  return kind === 'quote' ? `“${name}”` : null;
}

/** The text as it is written and read: people don't see the references in it. */
export function mentionDraft(wireText: string): MentionDraft {
  const mentions: DraftMention[] = [];
  let text = '';
  let position = 0;
  for (const reference of chatTagReferences(wireText)) {
    const shown = displayForm(reference);
    if (shown === null) continue;
    text += wireText.slice(position, reference.start);
    mentions.push({
      start: text.length,
      end: text.length + shown.length,
      reference,
      wire: wireText.slice(reference.start, reference.end),
    });
    text += shown;
    position = reference.end;
  }
  return { text: text + wireText.slice(position), mentions };
}

/** What an edit replaced: the old text from `start` to `oldEnd` by the new one from `start` to `newEnd`. */
function editedRange(oldText: string, newText: string, caret?: number) {
  let oldEnd = oldText.length;
  let newEnd = newText.length;
  // Where the same words stand next to each other, only the caret tells which of them went.
  if (caret !== undefined && caret >= 0 && caret <= newText.length) {
    const kept = newText.slice(caret);
    if (oldText.endsWith(kept)) {
      oldEnd -= kept.length;
      newEnd = caret;
    }
  }
  const start = commonStart(oldText, newText, Math.min(oldEnd, newEnd));
  const same = commonEnd(
    oldText.slice(start, oldEnd),
    newText.slice(start, newEnd),
    Math.min(oldEnd, newEnd) - start,
  );
  return { start, oldEnd: oldEnd - same, newEnd: newEnd - same };
}

/**
 * The text to send after the displayed text was edited to `newText`, with `caret` where the edit left it.
 * A mention that was changed becomes plain text, all others stay references.
 */
export function editMentionDraft(wireText: string, newText: string, caret?: number): string {
  const { text, mentions } = mentionDraft(wireText);
  if (mentions.length === 0) return newText;
  const edit = editedRange(text, newText, caret);
  let edited = '';
  let position = 0;
  for (const { start, end, wire } of mentions) {
    const isBefore = end <= edit.start;
    if (!isBefore && start < edit.oldEnd) continue;
    const shift = isBefore ? 0 : edit.newEnd - edit.oldEnd;
    edited += newText.slice(position, start + shift) + wire;
    position = end + shift;
  }
  return edited + newText.slice(position);
}

/** What the user is looking for who has typed "@" and maybe the beginning of a name. */
export function mentionQuery(wireText: string, caret: number): MentionQuery | null {
  if (caret < 0) return null;
  const { text, mentions } = mentionDraft(wireText);
  const written = text.slice(0, caret);
  const start = written.lastIndexOf('@');
  if (start < 0 || (start > 0 && /\S/.test(written.charAt(start - 1)))) return null;
  const query = written.slice(start + 1);
  if (query.includes('\n')) return null;
  if (mentions.some((mention) => start >= mention.start && start < mention.end)) return null;
  return { start, end: written.length, query: query.toLocaleLowerCase() };
}

/** Puts a reference in the place of what was typed to find it, and a blank behind it. */
export function insertMention(
  wireText: string,
  range: Pick<MentionQuery, 'start' | 'end'>,
  target: { name: string; id: string },
  kind: 'agent' | 'skill' | 'mcp' = 'agent',
): string {
  const { mentions } = mentionDraft(wireText);
  const wirePosition = (position: number) =>
    mentions.reduce(
      (sum, { start, end, wire }) => (end <= position ? sum + wire.length - (end - start) : sum),
      position,
    );
  const reference = serializeChatTagReference(kind, target.name, target.id);
  return `${wireText.slice(0, wirePosition(range.start))}${reference} ${wireText.slice(wirePosition(range.end))}`;
}

type Matcher<Agent> = { pattern: RegExp; agents: Map<string, Agent> };

const matchers = madeOnce<Matcher<unknown> | null>();

const escapePattern = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&');

function createMatcher<Agent extends { name: string }>(
  agents: readonly Agent[],
): Matcher<Agent> | null {
  const named = agents
    .filter(({ name }) => name !== '')
    // "Anna" before "Ann", which it begins with.
    .sort((first, second) => second.name.length - first.name.length);
  if (named.length === 0) return null;
  const names = named.map(({ name }) => escapePattern(name)).join('|');
  return {
    pattern: new RegExp(`@(?:${names})(?=$|[\\s.,!?;:()[\\]{}])`, 'giu'),
    agents: new Map(named.map((agent) => [agent.name.toLowerCase(), agent])),
  };
}

/** Cuts a text at each "@" that a known agent's name follows. Keeps what it learns of a list. */
export function plainMentionParts<Agent extends { name: string }>(
  text: string,
  agents: readonly Agent[],
): MentionPart<Agent>[] {
  const matcher = matchers(agents, () => createMatcher(agents)) as Matcher<Agent> | null;
  if (matcher === null) return [{ text }];
  const parts: MentionPart<Agent>[] = [];
  let position = 0;
  for (const { 0: mention, index } of text.matchAll(matcher.pattern)) {
    // An e-mail address, for instance.
    if (/[\p{L}\p{N}_@]$/u.test(text.slice(Math.max(0, index - 2), index))) continue;
    if (index > position) parts.push({ text: text.slice(position, index) });
    parts.push({ text: mention, agent: matcher.agents.get(mention.slice(1).toLowerCase()) });
    position = index + mention.length;
  }
  if (position < text.length) parts.push({ text: text.slice(position) });
  return parts;
}
