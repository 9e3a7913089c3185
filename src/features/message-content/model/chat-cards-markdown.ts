/*
 * Writes decoded cards as a Markdown list, and puts such lists in the place of the fenced blocks
 * in a message. replaceChatCardBlocks finds the blocks and has decodeChatCards read them;
 * cardsToMarkdown then joins an optional heading and the lines that itemLines builds for the kind.
 * Times are written as the block gives them, not reworded for the reader.
 */
import { type ChatCard, type ChatCards, decodeChatCards } from './chat-cards';

/**
 * Look-alikes for signs that could open a link, code or emphasis: "S [x]" becomes "S (x)".
 */
const REPLACEMENTS = new Map([
  ['[', '('],
  [']', ')'],
  ['`', "'"],
  ['*', '∗'],
]);

function escapeMarkdown(text: string): string {
  // Runs of blanks are folded after the signs are replaced, since that step makes new ones: "A |
  // B" has three blanks for a moment and ends as "A B".
  return text
    .replace(/[[\]`*]/g, (sign) => REPLACEMENTS.get(sign) ?? sign)
    .replace(/[\\<>|]/g, ' ')
    .replace(/ {2,}/g, ' ')
    .trim();
}

/**
 * Passes undefined on, so that details can leave the fact out.
 */
const escaped = (text: string | undefined) => text && escapeMarkdown(text);

const DESTINATION = new Map([
  ['(', '%28'],
  [')', '%29'],
  [' ', '%20'],
]);

function linked(text: string, link: string | undefined): string {
  if (!link) return escapeMarkdown(text);
  // A parenthesis or a blank could end the destination early, so "a(b)" is written as "a%28b%29".
  const destination = link.replace(/[() ]/g, (sign) => DESTINATION.get(sign) ?? sign);
  return `[${escapeMarkdown(text)}](${destination})`;
}

const details = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' · ');

const snippetLine = (snippet: string | undefined) =>
  snippet ? `\n  ${escapeMarkdown(snippet)}` : '';

function timeSpan({ start, end, allDay }: ChatCard<'event'>): string {
  return allDay ? `${start ?? ''} (all day)` : [start, end].filter(Boolean).join(' – ');
}

function itemLines(cards: ChatCards): string[] {
  switch (cards.kind) {
    case 'email':
      return cards.items.map((email) => {
        const files = email.attachments > 0 ? `${email.attachments} 📎` : undefined;
        const facts = details(escaped(email.from), email.time, files);
        const mark = email.unread ? '● ' : '';
        return `- ${mark}${linked(email.subject, email.link)} — ${facts}${snippetLine(email.snippet)}`;
      });
    case 'event':
      return cards.items.map((event) => {
        const meeting = event.meetLink && linked('Meet', event.meetLink);
        const facts = details(timeSpan(event), escaped(event.location), meeting);
        return `- ${linked(event.title, event.link)} — ${facts}`;
      });
    case 'file':
      return cards.items.map(
        (file) =>
          `- ${linked(file.name, file.link)} — ${details(file.type, escaped(file.owner), file.modified)}`,
      );
    case 'task':
      return cards.items.map(
        (task) =>
          `- [${task.done ? 'x' : ' '}] ${linked(task.title, task.link)} — ${details(task.due)}`,
      );
    case 'contact':
      return cards.items.map((contact) => {
        const { organization, email, phone } = contact;
        const facts = details(escaped(organization), escaped(email), escaped(phone));
        return `- ${linked(contact.name, contact.link)} — ${facts}`;
      });
    case 'tender':
      return cards.items.map((tender) => {
        const facts = details(
          escaped(tender.entity),
          escaped(tender.reference),
          tender.closing && `closes ${tender.closing}`,
          escaped(tender.value),
          escaped(tender.status),
        );
        return `- ${linked(tender.title, tender.link)} — ${facts}`;
      });
    case 'result':
      return cards.items.map((result) => {
        const facts = details(
          escaped(result.site),
          escaped(result.price),
          result.rating === undefined ? undefined : `${result.rating}/5`,
          escaped(result.location),
          result.date,
          escaped(result.badge),
        );
        return `- ${linked(result.title, result.link)} — ${facts}${snippetLine(result.snippet)}`;
      });
  }
}

/** The cards as a list that reads well where cards can't be drawn. */
export function cardsToMarkdown(cards: ChatCards): string {
  const heading = cards.title ? [`**${escapeMarkdown(cards.title)}**`, ''] : [];
  // An item without facts ends in " — ", which is cut at the end of its line: "- F — " becomes "-
  // F".
  return [...heading, ...itemLines(cards)].join('\n').replace(/ — $/gm, '');
}

/** The text with every block of cards as such a list; blocks that hold no cards stay. */
export function replaceChatCardBlocks(markdown: string): string {
  if (!markdown.includes('vosel-cards')) return markdown;
  // Fences whose closing was sought in vain. That search ran to the end of the text, so a later
  // opening with the same fence can't find one either; without the set, many open fences would
  // each cost a full scan.
  const unclosed = new Set<string>();
  const opening = /^(`{3,}|~{3,})[ \t]*vosel-cards\b.*\r?\n/gm;
  let replaced = '';
  let position = 0;
  for (let found = opening.exec(markdown); found; found = opening.exec(markdown)) {
    const { 0: line, 1: fence = '', index } = found;
    if (unclosed.has(fence)) continue;
    const closing = new RegExp(`^${fence}[ \\t]*$`, 'gm');
    closing.lastIndex = index + line.length;
    const end = closing.exec(markdown);
    if (!end) {
      unclosed.add(fence);
      continue;
    }
    // The body ends before the line feed in front of the closing fence. A carriage return may
    // remain, which JSON takes for white space.
    const cards = decodeChatCards(markdown.slice(index + line.length, end.index - 1));
    if (cards) {
      // Joined by hand, since a name like "$&" would be read as a pattern in the replacement text
      // of replace.
      replaced += markdown.slice(position, index) + cardsToMarkdown(cards);
      position = closing.lastIndex;
    }
    // The search goes on behind the block even when it held no cards, so that an opening line
    // inside it isn't taken for a block of its own. As position stays put then, the block is
    // copied unchanged later.
    opening.lastIndex = closing.lastIndex;
  }
  return replaced + markdown.slice(position);
}
