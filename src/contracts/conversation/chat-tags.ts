import { isDynamicRecord } from '../values/runtime-values';

/** A reference inside a message's text, written `@[name](kind:id)`. */
export type ChatTagReference = {
  /** "agent", "skill", "mcp" or "quote"; a newer host may send others. */
  kind: string;
  id: string;
  /** The display name; for a quote, the quoted text. */
  name: string;
  /** Where the reference stands in the text, the end exclusive. */
  start: number;
  end: number;
};

const QUOTE_LENGTH = 4000;

// References to attachments look alike, but are none of these, nor is a link behind an "@", as in
// "by @[octocat](https://github.com/octocat)". No part may hold a "[", so that the search never looks at
// a place twice.
const REFERENCE =
  /@\[([^[\]\r\n]*)\]\((?!(?:attachment|https?|mailto):)([a-z][a-z0-9-]*):([^)[\r\n]*)\)/g;

/** A name can hold, or complete, a reference of its own. Only a hostile text goes on like that. */
const EXPANSION_ROUNDS = 10;

/** What would end a name or an id, or the line that the reference stands on. */
const RESERVED = /[%[\]()\r\n]/g;
const ESCAPED = /%(?:25|5B|5D|28|29|0D|0A)/g;

function escapeReserved(text: string): string {
  return text.replace(RESERVED, (character) => {
    const code = character.charCodeAt(0).toString(16).toUpperCase();
    return `%${code.padStart(2, '0')}`;
  });
}

function unescapeReserved(text: string): string {
  return text.replace(ESCAPED, (code) => String.fromCharCode(Number.parseInt(code.slice(1), 16)));
}

/** The references in the order in which they stand; they never overlap. */
export function chatTagReferences(text: string): ChatTagReference[] {
  if (!text.includes('@[')) return [];
  return Array.from(text.matchAll(REFERENCE), ({ 0: tag, 1: name, 2: kind, 3: id, index }) => ({
    kind: kind as string,
    id: unescapeReserved(id as string),
    name: unescapeReserved(name as string),
    start: index,
    end: index + tag.length,
  }));
}

export function serializeChatTagReference(kind: string, name: string, id: string): string {
  return `@[${escapeReserved(name)}](${kind}:${escapeReserved(id)})`;
}

/** The text as a person reads it: agents and skills as "@name", quotes between quotation marks. */
export function expandChatTagReferences(text: string): string {
  let plain = text;
  for (let round = 0; round < EXPANSION_ROUNDS && plain.includes('@['); round++) {
    const expanded = plain.replace(REFERENCE, (_tag, name: string, kind: string) => {
      const readable = unescapeReserved(name);
      return kind === 'quote' ? `“${readable}”` : `@${readable}`;
    });
    if (expanded === plain) break;
    plain = expanded;
  }
  return plain;
}

/** The text cut to what a quote may carry, between two characters. */
export function limitedQuoteText(text: string): string {
  if (text.length <= QUOTE_LENGTH) return text;
  const endsInsideCharacter = /[\uD800-\uDBFF]/.test(text.charAt(QUOTE_LENGTH - 1));
  return text.slice(0, endsInsideCharacter ? QUOTE_LENGTH - 1 : QUOTE_LENGTH);
}

/** For hosts that know no references: every member `text` and `preview` has them written out. */
export function downconvertCurrentTags(value: unknown, holder = ''): unknown {
  if (typeof value === 'string') {
    return holder === 'text' || holder === 'preview' ? expandChatTagReferences(value) : value;
  }
  if (Array.isArray(value)) return value.map((entry) => downconvertCurrentTags(entry));
  if (!isDynamicRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, downconvertCurrentTags(member, key)]),
  );
}
