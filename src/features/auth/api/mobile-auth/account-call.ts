import { fetch } from '#/base/logged-fetch';
import { type DynamicRecord, isDynamicRecord } from '#/contracts/values/value-guards';
import type { MobileCredential } from './session-records';

const REQUEST_TIMEOUT_MS = 10_000;
/** Longer messages are no texts for people. */
const SHOWN_MESSAGE_LENGTH = 240;

export type AccountCallOptions = {
  /** A path of the account service. */
  path: string;
  apiUrl: string;
  method?: string;
  headers?: Record<string, string>;
  body?: BodyInit;
  /** Of the caller; the time limit holds in any case. */
  signal?: AbortSignal;
  timeoutMs?: number;
};

export type AccountAnswer = { response: Response; body: DynamicRecord | null };

/** Ends whatever runs under the signal when the time is over or the caller gives up. */
export async function withMobileAuthRequestTimeout<Result>(
  run: (signal: AbortSignal) => Promise<Result>,
  signal?: AbortSignal,
  timeoutMs = REQUEST_TIMEOUT_MS,
): Promise<Result> {
  const controller = new AbortController();
  const abort = () => controller.abort();
  if (signal?.aborted) abort();
  signal?.addEventListener('abort', abort);
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    abort();
  }, timeoutMs);
  try {
    return await run(controller.signal);
  } catch (error) {
    // Each platform has its own words for an aborted request, and none are for people.
    throw isLate ? Object.assign(new Error('Timed out.'), { name: 'TimeoutError' }) : error;
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
}

const aborted = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(new Error('Aborted.')), { once: true });
  });

/** The JSON object that was answered; null for anything else. */
export async function readResponseBody(
  response: Response,
  signal: AbortSignal,
): Promise<DynamicRecord | null> {
  try {
    // On iOS the body of an answer that breaks off neither arrives nor fails.
    const body: unknown = await Promise.race([response.json(), aborted(signal)]);
    return isDynamicRecord(body) ? body : null;
  } catch (error) {
    if (signal.aborted) throw error;
    return null;
  }
}

/** Fails only when no whole answer comes. */
export function callAccountService(options: AccountCallOptions): Promise<AccountAnswer> {
  const { path, apiUrl, signal, timeoutMs, ...request } = options;
  return withMobileAuthRequestTimeout(
    async (limit) => {
      const response = await fetch(new URL(path, apiUrl), { ...request, signal: limit });
      return { response, body: await readResponseBody(response, limit) };
    },
    signal,
    timeoutMs,
  );
}

export const bearer = ({ sessionToken }: MobileCredential) => ({
  Authorization: `Bearer ${sessionToken}`,
});

/** What the account service says about its refusal, if a person can read it. */
export function apiErrorMessage(body: unknown): string | null {
  const error = isDynamicRecord(body) ? body.error : null;
  const message = isDynamicRecord(error) ? error.message : null;
  return typeof message === 'string' && message.length <= SHOWN_MESSAGE_LENGTH ? message : null;
}
