/*
 * Reads the JSON text of a block into typed cards, and tells which app a card's link opens.
 * decodeChatCards checks the size and the kind, then decodeItem runs the items through the readers
 * that FIELDS holds for that kind; NEEDED names the field without which an item is dropped. The
 * card types are derived from the same two tables, so types and values change together. An
 * unusable optional field doesn't cost the card: its reader gives undefined or a default.
 */
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord } from '#/contracts/values/runtime-values';
import { parseHttpAddress, parseWebAddress } from '#/contracts/values/web-address';

/** What stands behind the opening fence of a block of cards. */
export const CHAT_CARDS_LANGUAGE = 'vosel-cards';

/**
 * The union of kinds is derived from this list. A new kind also needs its entries in FIELDS and
 * NEEDED, or their satisfies clauses don't compile.
 */
export const CHAT_CARD_KINDS = [
  'email',
  'event',
  'file',
  'task',
  'contact',
  'tender',
  'result',
] as const;
export type ChatCardKind = (typeof CHAT_CARD_KINDS)[number];

/** The first four count what a block holds, the others characters of a text. */
export const CHAT_CARD_LIMITS = {
  json: 64_000,
  items: 50,
  labels: 6,
  url: 2048,
  title: 200,
  text: 300,
  snippet: 400,
  label: 40,
  time: 40,
} as const;

type TextLimit = 'title' | 'text' | 'snippet' | 'label' | 'time';

/** Line ends, other control characters, and marks that turn the direction of all that follows. */
const UNPRINTABLE = /[\p{Cc}\p{Zl}\p{Zp}\u200e\u200f\u202a-\u202e\u2066-\u2069]+/gu;

function cleanText(value: unknown, limit: TextLimit): string | undefined {
  if (typeof value !== 'string') return undefined;
  // A whole run becomes one blank, so a line end beside a direction mark doesn't leave two. A text
  // of nothing but blanks ends up empty and counts as missing.
  const text = value.replace(UNPRINTABLE, ' ').replace(/\s+/g, ' ').trim();
  const most = CHAT_CARD_LIMITS[limit];
  if (text.length <= most) return text || undefined;
  // Characters are code points here, of at most two units each. So 2 * most + 2 units hold at
  // least most + 1 characters, enough to see that a text is too long without splitting all of it:
  // 402 units for a title of 200.
  const characters = Array.from(text.slice(0, 2 * most + 2));
  return characters.length <= most ? text : `${characters.slice(0, most - 1).join('')}…`;
}

const textUpTo = (limit: TextLimit) => (value: unknown) => cleanText(value, limit);

/**
 * Fractions, negative numbers and numbers written as texts give undefined, while a count that is
 * too large is lowered to the cap: 250 attachments become 99.
 */
const countUpTo = (most: number) => (value: unknown) =>
  Number.isInteger(value) && Number(value) >= 0 ? Math.min(Number(value), most) : undefined;

const isTrue = (value: unknown) => value === true;

function labels(value: unknown): string[] {
  if (!Array.isArray(value)) return [];
  // Unusable labels go before the cut, so that they don't use up places.
  return value
    .flatMap((label) => cleanText(label, 'label') ?? [])
    .slice(0, CHAT_CARD_LIMITS.labels);
}

function rating(value: unknown): number | undefined {
  const isRating = typeof value === 'number' && value >= 0 && value <= 5;
  // Rounds to one decimal: 4.45 becomes 44.5, then 45, then 4.5. A rating out of range is dropped,
  // not moved to the nearest end.
  return isRating ? Math.round(value * 10) / 10 : undefined;
}

/** The address as browsers write it, when it is one of the web without a name and a password in it. */
export function chatCardLink(value: unknown): string | undefined {
  if (typeof value !== 'string' || value.length > CHAT_CARD_LIMITS.url) return undefined;
  const url = parseHttpAddress(value.trim());
  return url && !url.username && !url.password ? url.href : undefined;
}

/**
 * decodeItem copies just the fields listed here, so others in the JSON are lost. The satisfies
 * clause checks the shape but keeps the return type of each reader, which ChatCard is built from.
 */
const FIELDS = {
  email: {
    from: textUpTo('text'),
    subject: (value: unknown) => cleanText(value, 'title') ?? '(no subject)',
    snippet: textUpTo('snippet'),
    time: textUpTo('time'),
    unread: isTrue,
    important: isTrue,
    labels,
    attachments: (value: unknown) => countUpTo(99)(value) ?? 0,
    link: chatCardLink,
  },
  event: {
    title: textUpTo('title'),
    start: textUpTo('time'),
    end: textUpTo('time'),
    allDay: isTrue,
    location: textUpTo('text'),
    attendees: countUpTo(9999),
    meetLink: chatCardLink,
    link: chatCardLink,
  },
  file: {
    name: textUpTo('title'),
    type: textUpTo('label'),
    owner: textUpTo('text'),
    modified: textUpTo('time'),
    link: chatCardLink,
  },
  task: {
    title: textUpTo('title'),
    due: textUpTo('time'),
    done: isTrue,
    notes: textUpTo('snippet'),
    link: chatCardLink,
  },
  contact: {
    name: textUpTo('title'),
    email: textUpTo('text'),
    phone: textUpTo('label'),
    organization: textUpTo('text'),
    link: chatCardLink,
  },
  tender: {
    title: textUpTo('title'),
    entity: textUpTo('text'),
    reference: textUpTo('label'),
    category: textUpTo('label'),
    location: textUpTo('label'),
    value: textUpTo('label'),
    status: textUpTo('label'),
    source: textUpTo('label'),
    closing: textUpTo('time'),
    link: chatCardLink,
  },
  result: {
    title: textUpTo('title'),
    site: textUpTo('label'),
    price: textUpTo('label'),
    badge: textUpTo('label'),
    snippet: textUpTo('snippet'),
    rating,
    reviews: countUpTo(9_999_999),
    location: textUpTo('text'),
    date: textUpTo('time'),
    link: chatCardLink,
  },
} as const satisfies Record<ChatCardKind, Record<string, (value: unknown) => unknown>>;

/** An item without this field is no card. */
const NEEDED = {
  email: 'from',
  event: 'title',
  file: 'name',
  task: 'title',
  contact: 'name',
  tender: 'title',
  result: 'title',
} as const satisfies { [Kind in ChatCardKind]: keyof (typeof FIELDS)[Kind] };

type Fields<Kind extends ChatCardKind> = (typeof FIELDS)[Kind];

/**
 * The type of a field is what its reader returns. The needed field loses undefined, which holds
 * only because decodeItem turns down items without it.
 */
export type ChatCard<Kind extends ChatCardKind> = {
  [Field in keyof Fields<Kind>]: Fields<Kind>[Field] extends (value: unknown) => infer Value
    ? Field extends (typeof NEEDED)[Kind]
      ? NonNullable<Value>
      : Value
    : never;
};

/** The cards of one block: at least one, all of one kind. */
export type ChatCards = {
  /**
   * Makes a union with one member for each kind, so that a switch on the kind also narrows the
   * items.
   */
  [Kind in ChatCardKind]: { kind: Kind; title?: string; items: ChatCard<Kind>[] };
}[ChatCardKind];

const firstWord = (text: string) => text.trim().split(/\s/, 1)[0];

export function isChatCardsLanguage(info: string | null | undefined): boolean {
  return firstWord(info ?? '')?.toLowerCase() === CHAT_CARDS_LANGUAGE;
}

function decodeItem(kind: ChatCardKind, value: unknown): object | null {
  if (!isDynamicRecord(value)) return null;
  const item = Object.fromEntries(
    Object.entries(FIELDS[kind]).map(([field, read]) => [field, read(value[field])]),
  );
  return item[NEEDED[kind]] === undefined ? null : item;
}

/** The cards of a block's text; null when it holds none that can be shown. */
export function decodeChatCards(body: string): ChatCards | null {
  // Checked before parsing, so that an oversized text isn't parsed at all.
  if (body.length > CHAT_CARD_LIMITS.json) return null;
  const block = parseJson(body);
  if (!isDynamicRecord(block)) return null;
  // Compared with the list and not looked up in an object, where an inherited name such as
  // "constructor" would be found.
  const kind = CHAT_CARD_KINDS.find((known) => known === block.kind);
  if (kind === undefined || !Array.isArray(block.items)) return null;
  // Cut before decoding, which bounds the work; later items don't make up for dropped ones.
  const items = block.items
    .slice(0, CHAT_CARD_LIMITS.items)
    .flatMap((item) => decodeItem(kind, item) ?? []);
  if (items.length === 0) return null;
  // The fields of each kind were read by its own table.
  return { kind, title: cleanText(block.title, 'title'), items } as ChatCards;
}

/** Cards that are shown side by side. */
export function isChatCardsGrid(kind: ChatCardKind): boolean {
  return kind === 'tender' || kind === 'result';
}

const APP_NAMES = {
  gmail: 'Gmail',
  calendar: 'Google Calendar',
  meet: 'Google Meet',
  contacts: 'Google Contacts',
  tasks: 'Google Tasks',
  drive: 'Google Drive',
  sheets: 'Google Sheets',
  slides: 'Google Slides',
  forms: 'Google Forms',
  docs: 'Google Docs',
  web: 'the browser',
} as const;
export type ChatCardApp = keyof typeof APP_NAMES;

/** The first that fits, by host and the beginning of the path. */
const APP_ADDRESSES: readonly (readonly [host: string, path: string, app: ChatCardApp])[] = [
  ['mail.google.com', '/', 'gmail'],
  ['calendar.google.com', '/', 'calendar'],
  ['www.google.com', '/calendar', 'calendar'],
  ['meet.google.com', '/', 'meet'],
  ['contacts.google.com', '/', 'contacts'],
  ['tasks.google.com', '/', 'tasks'],
  ['drive.google.com', '/', 'drive'],
  ['docs.google.com', '/spreadsheets', 'sheets'],
  ['docs.google.com', '/presentation', 'slides'],
  ['docs.google.com', '/forms', 'forms'],
  ['docs.google.com', '/', 'docs'],
];

/** What a card's link opens. */
export function chatCardApp(link: string | null | undefined): ChatCardApp {
  const url = parseWebAddress(link ?? '');
  if (!url) return 'web';
  const path = url.pathname.toLowerCase();
  // The order of the table matters: for docs.google.com the path "/" fits everything, so
  // "/spreadsheets" and its like have to come first.
  const address = APP_ADDRESSES.find(
    ([host, start]) => url.hostname.toLowerCase() === host && path.startsWith(start),
  );
  return address?.[2] ?? 'web';
}

export function chatCardAppName(app: ChatCardApp): string {
  return APP_NAMES[app];
}
