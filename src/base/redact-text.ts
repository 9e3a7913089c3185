export const REDACTION_MARK = '[redacted]';

/** Up to the end of the text where a cut has taken the last line of the key. */
const PEM_KEY = /-----BEGIN [\s\S]*?(?:-----END [A-Z ]*(?:-----)?|$)/g;

const ADDRESS = /\b([a-z][a-z0-9+.-]{0,30}:\/\/)([^\s"'<>`]+)/gi;

/** The query of a path without a host. */
const QUERY = /\?[\w.~%[\]-]{1,64}=[^\s"'<>`]*/g;

const AUTHORIZATION =
  /(authorization\\?["']?\s?[:=]\s?\\?["']?(?:(?:bearer|basic|token)\s+)?)[^\s"',;}]+/gi;
const BEARER_TOKEN = /\b(Bearer\s+)(?=[\w.~+/=-]*\d)[\w.~+/=-]+/g;

/**
 * A secret with its name: as JSON, also inside a JSON text, in a form body, in a printed object.
 * Between quotes, it may hold escaped ones.
 */
const NAMED_SECRET =
  /((?:token|secret|passw(?:or)?d|passphrase|ticket|credentials?|(?:access|api|private)[ _-]?key)\\?["']?\s?[:=]\s?)(?:(\\?["'])(?:(?!\2)\\?.)*(\2?)|[^\s"'&,;)}]+)/gis;

/** What a command is given as "--token abc", or "-u ada:abc" as curl takes it. */
const OPTION_SECRET =
  /(?<![\w-])(--?[\w-]{0,40}?(?:token|secret|passw(?:or)?d|passphrase|api-?key)[ \t]{1,4}|(?:-u|--user)[ \t]{1,4}["']?[\w.@+-]{1,100}:(?!\d+\b))(?!-)(?:"[^"\n]*"|'[^'\n]*'|[^\s"']+)/gi;

/** Digits, or eight letters and digits as in the codes of the sign-in. */
const ONE_TIME_CODE =
  /\b((?:code|otp|pin)\\?["']?\s?[:=]\s?\\?["']?)(?:\d{6,8}|(?=[a-z]*\d)[a-z\d]{8})\b/gi;

/** Keys that their makers begin with a mark of their own. */
const MARKED_KEY =
  /\b(?:(?:sk|pk|rk|xi|gh[oprsu]|github_pat|glpat|xox[a-z])[-_]|AIza|AKIA|eyJ)[\w.-]{12,}/g;

const LONG_WORD = /[\w-]{32,}/g;

/**
 * Hides what nobody may read in the support log or in an error sentence: access tokens, pairing
 * codes, keys, and the queries of addresses. Any other text stays as it is.
 */
export function redactText(text: string): string {
  return text
    .replace(PEM_KEY, REDACTION_MARK)
    .replace(ADDRESS, (_, scheme: string, rest: string) => scheme + redactAddress(rest))
    .replace(QUERY, `?${REDACTION_MARK}`)
    .replace(AUTHORIZATION, `$1${REDACTION_MARK}`)
    .replace(BEARER_TOKEN, `$1${REDACTION_MARK}`)
    .replace(NAMED_SECRET, `$1$2${REDACTION_MARK}$3`)
    .replace(OPTION_SECRET, `$1${REDACTION_MARK}`)
    .replace(ONE_TIME_CODE, `$1${REDACTION_MARK}`)
    .replace(MARKED_KEY, REDACTION_MARK)
    .replace(LONG_WORD, (word) => (looksRandom(word) ? REDACTION_MARK : word));
}

function redactAddress(address: string): string {
  const pathEnd = address.search(/[?#]/);
  const path = pathEnd === -1 ? address : address.slice(0, pathEnd);
  const host = path.split('/', 1)[0] ?? '';
  const userEnd = host.lastIndexOf('@');
  const shown = userEnd === -1 ? path : REDACTION_MARK + path.slice(userEnd);
  return pathEnd === -1 || pathEnd === address.length - 1
    ? shown + address.slice(path.length)
    : shown + address.charAt(pathEnd) + REDACTION_MARK;
}

/**
 * Readable stay words without digits, the app's ids, which have hyphens and one letter case, and names
 * of files, such as "Screenshot_2026-01-05_Chrome".
 */
function looksRandom(word: string): boolean {
  if (!/\d/.test(word)) return false;
  const isMixed = /[a-z]/.test(word) && /[A-Z]/.test(word);
  return isMixed ? word.split(/[-_]/).some(isJumbled) : !/[-_]/.test(word);
}

/** Whether it is made of more than two words and numbers. */
function isJumbled(part: string): boolean {
  return (part.match(/\d+|[A-Z]*[a-z]+|[A-Z]+/g) ?? []).length > 2;
}
