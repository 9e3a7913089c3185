import { BROWSER_TAKEOVER_REASONS, isBrowserSecretRequest } from '../../../agents/browser-takeover';
import { isDynamicRecord, isOneOf } from '../../../values/value-guards';

// Protocol versions drop what newer hosts say about a takeover of the browser. These functions put it
// back onto a converted event, from the event that it was converted from.

/** Gives the takeover request with what its source has more. */
type Restore = (request: unknown, source: unknown) => unknown;

function pendingTakeovers(event: unknown): unknown[] | null {
  const snapshot = isDynamicRecord(event) ? event.snapshot : undefined;
  const pending = isDynamicRecord(snapshot) ? snapshot.pendingBrowserTakeovers : undefined;
  return Array.isArray(pending) ? pending : null;
}

/** Restores every takeover request in an event. Those of a runtime snapshot are found by their id. */
export function mapBrowserTakeoverRequests(
  target: unknown,
  source: unknown,
  restore: Restore,
): unknown {
  if (!isDynamicRecord(target) || !isDynamicRecord(source)) return target;
  if (target.type === 'browser-takeover-requested' && target.request !== undefined) {
    return { ...target, request: restore(target.request, source.request) };
  }
  if (target.type !== 'runtime-snapshot') return target;
  const pending = pendingTakeovers(target);
  const sources = pendingTakeovers(source);
  if (pending === null || sources === null) return target;
  const pendingBrowserTakeovers = pending.map((request) =>
    isDynamicRecord(request)
      ? restore(
          request,
          sources.find((entry) => isDynamicRecord(entry) && entry.requestId === request.requestId),
        )
      : request,
  );
  return { ...target, snapshot: { ...(target.snapshot as object), pendingBrowserTakeovers } };
}

function withSecret(request: unknown, source: unknown): unknown {
  if (!isDynamicRecord(request) || !isDynamicRecord(source)) return request;
  const { secret } = source;
  if (secret === undefined) return request;
  if (!isBrowserSecretRequest(secret)) throw new Error('Invalid secure authentication metadata.');
  const { method, origin, digits, requiresReload } = secret;
  return {
    ...request,
    secret: { method, origin, digits, ...(requiresReload && { requiresReload }) },
  };
}

function withReason(request: unknown, source: unknown): unknown {
  if (!isDynamicRecord(request) || !isDynamicRecord(source)) return request;
  const { reason } = source;
  if (reason === undefined) return request;
  if (!isOneOf(BROWSER_TAKEOVER_REASONS, reason)) {
    throw new Error('Invalid browser takeover reason.');
  }
  return { ...request, reason };
}

/** Which secret the browser needs, and where; never the secret itself. */
export function restoreBrowserSecretMetadata(target: unknown, source: unknown): unknown {
  return mapBrowserTakeoverRequests(target, source, withSecret);
}

export function restoreBrowserTakeoverReason(target: unknown, source: unknown): unknown {
  return mapBrowserTakeoverRequests(target, source, withReason);
}
