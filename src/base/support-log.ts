import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord, isNumber, isOneOf, isString } from '#/contracts/values/value-guards';
import { createListenerSet } from './listener-set';
import { redactText } from './redact-text';

const LEVELS = ['info', 'warn', 'error'] as const;
const SOURCES = ['app', 'network', 'connection', 'console'] as const;

export type SupportLogLevel = (typeof LEVELS)[number];
export type SupportLogSource = (typeof SOURCES)[number];

export type SupportLogEntry = {
  /** Grows with every entry of the process, and never starts again. */
  id: number;
  /** Milliseconds since 1970. */
  time: number;
  level: SupportLogLevel;
  source: SupportLogSource;
  /** One line without secrets. */
  message: string;
};

/** An entry as the log's file keeps it. */
export type StoredLogEntry = Omit<SupportLogEntry, 'id'>;

export type SupportLog = {
  add(level: SupportLogLevel, source: SupportLogSource, text: string): void;
  /** The `add` of something that begins now. It is silent once the log has been cleared. */
  addUntilCleared(): SupportLog['add'];
  /** The latest entries, oldest first: the same list until the log changes. */
  entries(): readonly SupportLogEntry[];
  /** Calls the listener once after each burst of changes; gives the function that ends it. */
  subscribe(listener: () => void): () => void;
  /** Puts entries of an earlier run before the present ones. */
  restore(entries: readonly StoredLogEntry[]): void;
  clear(): void;
};

const MAX_RAW_LENGTH = 4800;
const MAX_MESSAGE_LENGTH = 600;
const KEPT_ENTRIES = 1000;
/** Trimming the list on every addition would copy it each time. */
const TRIM_ABOVE = 1250;

export function createSupportLog(
  now: () => number = Date.now,
  defer: (run: () => void) => void = (run) => {
    setTimeout(run, 0);
  },
): SupportLog {
  const changes = createListenerSet<void>();
  let list: SupportLogEntry[] = [];
  let snapshot: readonly SupportLogEntry[] | null = null;
  let nextId = 0;
  let notifying = false;
  let clearings = 0;

  function changed(): void {
    snapshot = null;
    if (notifying) return;
    notifying = true;
    defer(() => {
      notifying = false;
      changes.tell();
    });
  }

  const add: SupportLog['add'] = (level, source, text) => {
    list.push({ id: nextId++, time: now(), level, source, message: cleanMessage(text) });
    if (list.length > TRIM_ABOVE) list = list.slice(-KEPT_ENTRIES);
    changed();
  };

  return {
    add,
    addUntilCleared() {
      const begun = clearings;
      return (...entry) => {
        if (clearings === begun) add(...entry);
      };
    },
    entries() {
      snapshot ??= list.slice(-KEPT_ENTRIES);
      return snapshot;
    },
    subscribe: changes.add,
    restore(entries) {
      const restored = entries.map((entry) => ({ ...entry, id: nextId++ }));
      list = [...restored, ...list].slice(-KEPT_ENTRIES);
      changed();
    },
    clear() {
      clearings += 1;
      list = [];
      changed();
    },
  };
}

/** The app's one log: what a user can read, clear and send to support. */
export const supportLog = createSupportLog();

/** Secrets go first: a cut through one of them could hide it from the redaction. */
function cleanMessage(text: string): string {
  const line = redactText(text.slice(0, MAX_RAW_LENGTH))
    .replace(/[\r\n]\s*/g, ' | ')
    .replace(/[\u0000-\u001f\u007f-\u009f]/g, ' ');
  return line.length > MAX_MESSAGE_LENGTH ? `${line.slice(0, MAX_MESSAGE_LENGTH)}…` : line;
}

export function formatSupportLogEntry(entry: SupportLogEntry): string {
  const level = entry.level.toUpperCase().padEnd(5);
  return `${timestamp(entry.time)} ${level} ${entry.source.padEnd(10)} ${entry.message}`;
}

function timestamp(time: number): string {
  const date = new Date(time);
  // A damaged file can hold a time that no date has.
  return Number.isNaN(date.getTime()) ? 'unknown time' : date.toISOString();
}

/** Reads what the log's file holds, as far as it can be read. */
export function parseSupportLog(text: string): StoredLogEntry[] {
  const stored = parseJson(text);
  if (!Array.isArray(stored)) return [];
  return stored.flatMap((entry: unknown) =>
    isStoredEntry(entry)
      ? {
          time: entry.time,
          level: entry.level,
          source: entry.source,
          message: cleanMessage(entry.message),
        }
      : [],
  );
}

function isStoredEntry(value: unknown): value is StoredLogEntry {
  return (
    isDynamicRecord(value) &&
    isNumber(value.time) &&
    isOneOf(LEVELS, value.level) &&
    isOneOf(SOURCES, value.source) &&
    isString(value.message)
  );
}

/** Any value as the text of a log line. */
export function supportLogValue(value: unknown): string {
  if (typeof value === 'string') return value;
  if (value instanceof Error) return `${value.name}: ${value.message}`;
  try {
    return JSON.stringify(value) ?? typeof value;
  } catch {
    return '[unserializable]';
  }
}
