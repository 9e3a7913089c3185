import { errorReference } from '#/base/error-reference';
import { redactText } from '#/base/redact-text';
import type { SourceKey } from '#/source-texts/en';
import { localizeSourceText, sourceTranslateFor } from '#/source-texts/source-text';

export type UserErrorKind =
  | 'network'
  | 'timeout'
  | 'storage'
  | 'file-permission'
  | 'not-found'
  | 'read-only'
  | 'conflict'
  | 'auth'
  | 'permission'
  | 'rate-limit'
  | 'service'
  | 'unknown';

export type UserErrorDetails = { message: string; reference: string | null };

const KIND_KEYS: Record<Exclude<UserErrorKind, 'unknown'>, SourceKey> = {
  network: 'error.kind.network',
  timeout: 'error.kind.timeout',
  storage: 'error.kind.storage',
  'file-permission': 'error.kind.filePermission',
  'not-found': 'error.kind.notFound',
  'read-only': 'error.kind.readOnly',
  conflict: 'error.kind.conflict',
  auth: 'error.kind.auth',
  permission: 'error.kind.permission',
  'rate-limit': 'error.kind.rateLimit',
  service: 'error.kind.service',
};

/**
 * How phones and browsers word a connection that could not be made or was cut. The shorter wordings
 * must be the whole message: servers use the same words for other things that failed.
 */
export const NETWORK_MESSAGE = new RegExp(
  [
    '(?:^|: )(?:network request failed|failed to fetch|fetch failed|load failed)(?:$|\\.$| \\()',
    // On phones the system's own words follow, in the language of the phone.
    '^fetch failed: ',
    'networkerror when attempting',
    'internet connection appears to be offline',
    'network connection was lost',
    'could not connect to the server\\.$',
    'server with the specified hostname could not be found',
    'unable to resolve host',
    'failed to connect to \\S+:\\d',
    'network is unreachable',
    'connection (?:refused|reset by peer|abort)',
    'socket hang up',
  ].join('|'),
  'i',
);

const SYSTEM_CODES = new Map<string, UserErrorKind>([
  ['ECONNREFUSED', 'network'],
  ['ECONNRESET', 'network'],
  ['ENOTFOUND', 'network'],
  ['EAI_AGAIN', 'network'],
  ['ERR_NETWORK', 'network'],
  ['ERR_INTERNET_DISCONNECTED', 'network'],
  ['ETIMEDOUT', 'timeout'],
  ['ERR_CONNECTION_TIMED_OUT', 'timeout'],
  ['ENOSPC', 'storage'],
  ['EACCES', 'file-permission'],
  ['EPERM', 'file-permission'],
  ['ENOENT', 'not-found'],
  ['EROFS', 'read-only'],
  ['EEXIST', 'conflict'],
]);

const RATE_LIMIT_MESSAGE =
  /\b429\s+too many requests\b|\blast status:\s*429\b|"status"\s*:\s*429\b/i;

const AUTH_MESSAGE =
  /\b401\s+unauthorized\b|\bunauthorized\s*\(\s*401\s*\)|\bhttp\s*401\b|"status"\s*:\s*401\b|\bunauthorized_unknown\b|could not parse your authentication token|please try signing in again|please log out and sign in again|\binvalid_api_key\b|\bnot authenticated\b/i;

const MAX_SHOWN_LENGTH = 400;

/** Words that tell a developer something and a user nothing. */
const TECHNICAL_MESSAGES = [
  /^(?:Type|Syntax|Reference|Range)Error:/,
  /\b(?:SQLITE_|ERR_)\w/,
  /^E[A-Z_]+:/,
  /^(?:Command failed|spawn )/,
  /[\r\n]\s*at /,
  /\[object Object\]/,
  /^\s*[<{[]/,
  /\/(?:Users|home|tmp|private|var|etc|usr)\//,
  /[A-Za-z]:\\/,
  // The folders of an app on Android.
  /\/(?:data\/(?:user|data|app)|storage\/emulated)\//,
  // A request or an answer that breaks the rules between phone and server, as the decoders say it.
  /^Invalid [^.!?]+\.?$/,
  /^(?:The [a-z ]+|Signal) returned (?:an )?invalid [\w ]+\.$/,
  /^(?:Provide a|A) valid [\w ,]+\.$/,
  /^\w+ response does not match the request\.$/,
  /^The (?:redeemed Mobile Connect code|mobile session host) /,
  // How the phone's own modules fail.
  /\bCaused by: /,
  // Engines and browsers on faults of a program, once their errors were wrapped in others.
  /^Failed to execute '/,
  /^Cannot (?:read|set) propert(?:y|ies) of /,
  /^\S+ is not (?:a function|an object|iterable|a constructor)\b/,
];

/** Whatever these say was written for developers, by the engine or the browser. */
const TECHNICAL_ERRORS = [TypeError, SyntaxError, ReferenceError, RangeError, DOMException];

/** Any failure as one sentence that a user can read; `fallback` where its own words do not serve. */
export function userErrorMessage(error: unknown, fallback: string, locale = 'en'): string {
  const kind = classifyUserError(error);
  if (kind !== 'unknown') return sourceTranslateFor(locale)(KIND_KEYS[kind]);
  const message = normalizeMessage(error);
  return message !== '' && isFitToShow(error, message)
    ? redactText(localizeSourceText(message, locale))
    : fallback;
}

export function userErrorDetails(
  error: unknown,
  fallback: string,
  locale = 'en',
): UserErrorDetails {
  return {
    message: userErrorMessage(error, fallback, locale),
    reference: errorReference(error),
  };
}

export function classifyUserError(error: unknown): UserErrorKind {
  const message = normalizeMessage(error);
  if (NETWORK_MESSAGE.test(message)) return 'network';
  const codeKind = SYSTEM_CODES.get(errnoCode(message) ?? '');
  if (codeKind === 'network') return 'network';
  if (codeKind === 'timeout' || (error instanceof Error && error.name === 'TimeoutError')) {
    return 'timeout';
  }
  return codeKind ?? kindOfStatus(message) ?? kindOfPhrase(message);
}

/** Only a status at the very start of a message is one: "5030 items" is not. */
function kindOfStatus(message: string): UserErrorKind | undefined {
  const status = Number(/^(?:HTTP )?(\d{3})(?!\w)/.exec(message)?.[1]);
  if (status === 401) return 'auth';
  if (status === 403) return 'permission';
  if (status === 429) return 'rate-limit';
  return status >= 500 && status <= 599 ? 'service' : undefined;
}

function kindOfPhrase(message: string): UserErrorKind {
  if (RATE_LIMIT_MESSAGE.test(message)) return 'rate-limit';
  return AUTH_MESSAGE.test(message) ? 'auth' : 'unknown';
}

/** The message of an error, of a record in its place, or the text itself. */
export function normalizeMessage(error: unknown): string {
  const message =
    typeof error === 'object' && error !== null && 'message' in error ? error.message : error;
  return typeof message === 'string' ? message.trim() : '';
}

/** The system error code that a message names, such as "ECONNREFUSED". */
export function errnoCode(message: string): string | null {
  for (const [word] of message.matchAll(/\bE[A-Z]+(?:_[A-Z]+)*\b/g)) {
    if (SYSTEM_CODES.has(word)) return word;
  }
  return null;
}

function isFitToShow(error: unknown, message: string): boolean {
  return (
    message.length <= MAX_SHOWN_LENGTH &&
    !TECHNICAL_ERRORS.some((kind) => error instanceof kind) &&
    !TECHNICAL_MESSAGES.some((pattern) => pattern.test(message))
  );
}
