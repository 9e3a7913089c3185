/*
 * Tests two functions that put back details which a decoded takeover event lacks, taking them from
 * the source event. Both get the plain event first and the source second, and return the event
 * with the secret or the reason restored. Small builders make single requests and snapshots, so a
 * case shows just what differs. What is restored is checked again, and bad metadata throws.
 */
import { expect, test } from 'vitest';
import { restoreBrowserSecretMetadata, restoreBrowserTakeoverReason } from './browser-secret-v1';

const secret = { method: 'otp', origin: 'https://example.com', digits: 6 };
/**
 * Without the second argument this is the plain request, as it looks before anything is restored.
 */
const takeover = (requestId: string, more: object = {}) => ({ requestId, tabId: 'tab-1', ...more });
const requested = (request: object) => ({ type: 'browser-takeover-requested', request });
/**
 * Takes unknown values, so that a list can also hold a null entry.
 */
const snapshot = (...pendingBrowserTakeovers: unknown[]) => ({
  type: 'runtime-snapshot',
  snapshot: { turns: [], pendingBrowserTakeovers },
});

// The unknown "value" in the first case must not come back with the secret. In the snapshot the
// source has another order, a null entry and no r3: r2 still gets its secret, because requests are
// matched by id and not by place, and r3 stays as it was. With another type of event the source is
// ignored.
test.each([
  [
    'an event gets its secret back, without what is not known',
    requested(takeover('r1')),
    requested(takeover('r1', { secret: { ...secret, value: 'hunter2' } })),
    requested(takeover('r1', { secret })),
  ],
  [
    'a page that must be reloaded',
    requested(takeover('r1')),
    requested(takeover('r1', { secret: { ...secret, requiresReload: true } })),
    requested(takeover('r1', { secret: { ...secret, requiresReload: true } })),
  ],
  [
    'a snapshot finds each request by its id',
    snapshot(takeover('r1'), takeover('r2'), takeover('r3')),
    snapshot(null, takeover('r2', { secret }), takeover('r1')),
    snapshot(takeover('r1'), takeover('r2', { secret }), takeover('r3')),
  ],
  ['another event stays', { type: 'status' }, requested({ secret }), { type: 'status' }],
])('%s', (_, event, source, restored) => {
  expect(restoreBrowserSecretMetadata(event, source)).toStrictEqual(restored);
});

// The reason is the one thing missing from the plain event, so restoring it must give the source
// exactly.
test('the reason comes back', () => {
  const source = requested(takeover('r1', { reason: 'sign-in-blocked' }));
  expect(restoreBrowserTakeoverReason(requested(takeover('r1')), source)).toStrictEqual(source);
});

// requiresReload may be true or absent, but false is refused. The origin must be a bare one: in
// the second case "example.com" stands before the @, so the real host is what follows it. A reason
// outside the known ones throws instead of being passed on.
test.each([
  [
    'a reload that is not needed is not named',
    restoreBrowserSecretMetadata,
    { secret: { ...secret, requiresReload: false } },
    'Invalid secure authentication metadata.',
  ],
  [
    'an address that could deceive',
    restoreBrowserSecretMetadata,
    { secret: { ...secret, origin: 'https://example.com@evil.example' } },
    'Invalid secure authentication metadata.',
  ],
  [
    'a new reason',
    restoreBrowserTakeoverReason,
    { reason: 'captcha' },
    'Invalid browser takeover reason.',
  ],
])('refused: %s', (_, restore, more, message) => {
  // The bad part is in the source alone; the event to be restored is valid.
  const source = requested(takeover('r1', more));
  expect(() => restore(requested(takeover('r1')), source)).toThrow(message);
});
