/*
 * Turns a caught value of any shape into one cause code from a fixed list. `classifyFailure`
 * starts a recursive walk that asks the error's codes first, then the error nested in it, and the
 * message last. The code lookup answers undefined for "no opinion", which lets the walk go on,
 * while 'unknown' from it is an answer that ends the walk. Keep the two apart when changing a
 * helper.
 */
import { type DynamicRecord, isDynamicRecord } from '#/contracts/values/value-guards';
import { type CauseCode, isCauseCode } from './failure-report';

/**
 * The keys are typed unknown so that a raw `code` of any type can be looked up without a check; a
 * miss gives undefined. An entry of 'unknown', as for contextWindowExceeded, is no miss: it stops
 * the message from being read, so words like 'timed out' cannot mislead.
 */
const FAILURE_CODE_CAUSES: ReadonlyMap<unknown, CauseCode> = new Map([
  ['invalid_upload_request', 'invalid_upload_request'],
  ['usageLimitExceeded', 'usage_limit'],
  ['contextWindowExceeded', 'unknown'],
  ['unauthorized', 'authentication'],
  ['authentication_error', 'authentication'],
  ['rate_limit_exceeded', 'rate_limit'],
  ['rate_limit_error', 'rate_limit'],
  ['rateLimitExceeded', 'rate_limit'],
  ['serverOverloaded', 'provider_unavailable'],
  ['internalServerError', 'provider_unavailable'],
  ['flexUnavailable', 'provider_unavailable'],
  ['insufficient_quota', 'billing'],
  ['ECONNREFUSED', 'network'],
  ['ECONNRESET', 'network'],
  ['ENOTFOUND', 'network'],
  ['ETIMEDOUT', 'timeout'],
  ['ENOSPC', 'storage'],
  ['EACCES', 'permission'],
  ['ABORT_ERR', 'cancelled'],
]);

/** The first pattern that fits a message tells its cause. */
const MESSAGE_CAUSES: readonly (readonly [CauseCode, RegExp])[] = [
  ['invalid_upload_request', /\binvalid upload request\b/iu],
  [
    'authentication',
    /\b(?:401 unauthorized|invalid_api_key|not authenticated|authentication failed|authentication_error)\b/iu,
  ],
  ['rate_limit', /\b(?:rate[ _-]?limit(?:_error|_exceeded)?|too many requests)\b/iu],
  ['billing', /\b(?:insufficient (?:funds|balance|quota)|payment required|credits? exhausted)\b/iu],
  ['usage_limit', /\b(?:usage limit|hit your (?:weekly |session )?limit)\b/iu],
  [
    'timeout',
    /\b(?:timed? out|ETIMEDOUT|gateway time-?out|deadline exceeded|DEADLINE_EXCEEDED)\b/iu,
  ],
  [
    'network',
    /\b(?:fetch failed|failed to fetch|network request failed|connection error|socket hang up|stream disconnected|error sending request|ECONNRESET|ECONNREFUSED|ECONNABORTED|ENOTFOUND|EAI_AGAIN)\b/iu,
  ],
  ['storage', /\b(?:ENOSPC|SQLITE_FULL|disk full)\b/iu],
  ['permission', /\b(?:EACCES|permission denied|403 forbidden)\b/iu],
  [
    'provider_unavailable',
    /\b(?:service unavailable|bad gateway|internal server error|overloaded(?:_error)?|server_error|api_error|server had an error|high demand|temporarily unavailable|upstream connect error)\b/iu,
  ],
  // Only in capitals: a status name, where the plain word says little.
  ['provider_unavailable', /\bUNAVAILABLE\b/u],
  ['provider_unavailable', /\b(?:API Error|status(?: code)?|HTTP(?:\/[\d.]+)?)\W{0,4}5\d\d\b/iu],
];

/** What made an operation fail, read from the error's codes, then from its words. */
export function classifyFailure(error: unknown): CauseCode {
  return classify(error, new Set());
}

/** `seen` ends the walk through errors that lead back to themselves. */
function classify(error: unknown, seen: Set<unknown>): CauseCode {
  if (!isDynamicRecord(error)) return causeOfMessage(error);
  // Marked before the descent; otherwise an error that holds itself would recurse without end.
  seen.add(error);
  const coded = causeOfCode(error.codexErrorInfo) ?? causeOfCode(error.code);
  if (coded !== undefined) return coded;
  if (isDynamicRecord(error.error) && !seen.has(error.error)) {
    const inner = classify(error.error, seen);
    // An inner 'unknown' is set aside, so { error: {}, message: 'disk full' } still gives
    // 'storage'.
    if (inner !== 'unknown') return inner;
  }
  return causeOfMessage(error.message);
}

function causeOfCode(code: unknown): CauseCode | undefined {
  // A code that is already one of the listed causes, such as 'not_found', needs no table entry.
  if (isCauseCode(code)) return code;
  return isDynamicRecord(code) ? codexFailureCause(code) : FAILURE_CODE_CAUSES.get(code);
}

/** How the runtime of the coding agents tells that a connection to its provider failed. */
function codexFailureCause(info: DynamicRecord): CauseCode | undefined {
  const failure = [
    info.httpConnectionFailed,
    info.responseStreamConnectionFailed,
    info.responseStreamDisconnected,
    info.responseTooManyFailedAttempts,
  ].find(isDynamicRecord);
  if (failure === undefined) return undefined;
  const status = failure.httpStatusCode;
  if (typeof status !== 'number') return 'network';
  if (status === 429) return 'rate_limit';
  if (status === 401) return 'authentication';
  if (status === 408) return 'timeout';
  // 503 gives 'provider_unavailable'; 404 gives undefined, so `classify` goes on to `code`, the
  // inner error and the words.
  return status >= 500 ? 'provider_unavailable' : undefined;
}

function causeOfMessage(message: unknown): CauseCode {
  if (typeof message !== 'string') return 'unknown';
  // The order of the table decides where several patterns fit: 'fetch failed: not authenticated'
  // fits network too, but authentication stands earlier. No pattern has the g flag, so test()
  // keeps no position between calls.
  return MESSAGE_CAUSES.find(([, pattern]) => pattern.test(message))?.[0] ?? 'unknown';
}
