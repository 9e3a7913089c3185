import { isDynamicRecord } from '#/contracts/values/value-guards';
import { supportLog, supportLogValue } from './support-log';

export type HttpFetch = (target: RequestInfo | URL, options?: RequestInit) => Promise<Response>;

/** Each call leaves one line in the support log; its answer or failure passes through unchanged. */
export function withRequestLog(request: HttpFetch): HttpFetch {
  return async (target, options) => {
    const method = options?.method ?? (target instanceof Request ? target.method : 'GET');
    const address = target instanceof Request ? target.url : String(target);
    const call = `${method.toUpperCase()} ${supportLogUrl(address)}`;
    const start = Date.now();
    // Its address may name a server of somebody who has signed out by then.
    const note = supportLog.addUntilCleared();
    const elapsed = () => `(${Math.round(Date.now() - start)} ms)`;
    try {
      const answer = await request(target, options);
      const level = answer.status >= 200 && answer.status <= 299 ? 'info' : 'warn';
      note(level, 'network', `${call} -> ${answer.status} ${elapsed()}`);
      return answer;
    } catch (failure) {
      // A phone's request function has no name of its own for the failure.
      const isAborted = isDynamicRecord(failure) && failure.name === 'AbortError';
      if (isAborted || options?.signal?.aborted) {
        note('info', 'network', `${call} -> canceled ${elapsed()}`);
      } else {
        const reason = supportLogValue(failure);
        note('warn', 'network', `${call} -> failed: ${reason} ${elapsed()}`);
      }
      throw failure;
    }
  };
}

// Kept from the moment when this module loads: the global function is replaced by a logging one later,
// and a call would leave two lines.
const platformFetch = globalThis.fetch;

/**
 * For requests to the account service. They name their session themselves: a cookie would stay on the
 * phone when the user signs out, and go along with the requests of the next one.
 */
export const fetch: HttpFetch = withRequestLog((target, options) =>
  platformFetch(target, { credentials: 'omit', ...options }),
);

/** An address without its query, fragment, user name and password. */
export function supportLogUrl(address: string): string {
  const path = address.replace(/[?#][\s\S]*$/, '');
  // A password may hold an "@": the last one before the path ends it.
  return path.replace(/^([a-z][a-z0-9+.-]*:\/\/)[^/]*@/i, '$1');
}
