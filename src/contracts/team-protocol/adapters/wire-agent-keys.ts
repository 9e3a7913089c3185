import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';

// The app speaks of agents; the wire, older than the word, speaks of bots.

const AGENT_KEYS = [
  ['agent', 'bot'],
  ['agentId', 'botId'],
  ['agents', 'bots'],
  ['ownerAgentId', 'ownerBotId'],
  ['recipientAgentId', 'recipientBotId'],
  ['recipientAgentIds', 'recipientBotIds'],
  ['senderAgentId', 'senderBotId'],
  ['typingAgentId', 'typingBotId'],
] as const;

type WireKeys = { [Pair in (typeof AGENT_KEYS)[number] as Pair[0]]: Pair[1] };

/** The name that a member of a record has on the wire. */
export type WireKey<Key> = Key extends keyof WireKeys ? WireKeys[Key] : Key;

/** Replaces the agent keys inside a marketplace source, where the wire's `agentId` is a listing. */
const MARKETPLACE_KEYS = [['listingId', 'agentId']] as const;

/** Members whose texts are words of the protocol, not free text. */
const TEXT_WORDS = [
  ['kind', 'agent', 'bot'],
  ['origin', 'agent', 'bot'],
  ['type', 'agents-changed', 'bots-changed'],
] as const;

/** Members that are maps: their keys are ids and stay as they are. */
const MAP_MEMBERS: ReadonlySet<string> = new Set(['responses', 'references', 'answers']);

type Vocabulary = {
  keys: ReadonlyMap<string, string>;
  marketplaceKeys: ReadonlyMap<string, string>;
  texts: ReadonlyMap<string, { from: string; to: string }>;
};

const WIRE: Vocabulary = {
  keys: new Map(AGENT_KEYS),
  marketplaceKeys: new Map(MARKETPLACE_KEYS),
  texts: new Map(TEXT_WORDS.map(([member, from, to]) => [member, { from, to }])),
};

const CURRENT: Vocabulary = {
  keys: new Map(AGENT_KEYS.map(([current, wire]) => [wire, current])),
  marketplaceKeys: new Map(MARKETPLACE_KEYS.map(([current, wire]) => [wire, current])),
  texts: new Map(TEXT_WORDS.map(([member, to, from]) => [member, { from, to }])),
};

/** The holder is the member that holds the value, directly or in a list; none at the top. */
function convertValue(value: unknown, vocabulary: Vocabulary, holder?: string): unknown {
  if (typeof value === 'string') {
    const word = holder === undefined ? undefined : vocabulary.texts.get(holder);
    return word?.from === value ? word.to : value;
  }
  if (Array.isArray(value)) return value.map((item) => convertValue(item, vocabulary, holder));
  return isDynamicRecord(value) ? convertRecord(value, vocabulary, holder) : value;
}

function convertRecord(
  record: DynamicRecord,
  vocabulary: Vocabulary,
  holder?: string,
): DynamicRecord {
  const isMap = holder !== undefined && MAP_MEMBERS.has(holder);
  const keys = holder === 'marketplaceSource' ? vocabulary.marketplaceKeys : vocabulary.keys;
  const converted: DynamicRecord = {};
  for (const key of Object.keys(record)) {
    const member = record[key];
    // JSON has no such members.
    if (member === undefined) continue;
    if (isMap) {
      setMember(converted, key, convertValue(member, vocabulary));
    } else {
      const isKeptWhole = key === 'layout';
      const value = isKeptWhole ? member : convertValue(member, vocabulary, key);
      setMember(converted, keys.get(key) ?? key, value);
    }
  }
  return converted;
}

function setMember(record: DynamicRecord, key: string, value: unknown): void {
  if (key === '__proto__') {
    // An assignment would set the prototype and lose the member.
    const member = { value, enumerable: true, configurable: true, writable: true };
    Object.defineProperty(record, key, member);
  } else {
    record[key] = value;
  }
}

/** Some bodies always kept their own words: the sidebar layout's, and read states by agent id. */
function keepsItsWords(path: string): boolean {
  const pathname = requestPath(path);
  return pathname.startsWith('/v1/sidebar-layout') || pathname === '/v1/agents/conversation-reads';
}

export function toWireAgentKeys(value: unknown): unknown {
  return convertValue(value, WIRE);
}

export function toCurrentAgentKeys(value: unknown): unknown {
  return convertValue(value, CURRENT);
}

/** For the body of a request or an answer: gives the body itself where the path keeps its words. */
export function toWireAgentKeysObjectForPath(path: string, body: DynamicRecord): DynamicRecord {
  return keepsItsWords(path) ? body : convertRecord(body, WIRE);
}

export function toCurrentAgentKeysObjectForPath(path: string, body: DynamicRecord): DynamicRecord {
  return keepsItsWords(path) ? body : convertRecord(body, CURRENT);
}
