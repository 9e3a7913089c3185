/*
 * Checks both ends of a plan-settings call: refused input never reaches the request function, and
 * a malformed answer becomes an error with a readable text.
 */
import { expect, test, vi } from 'vitest';
import { readSpendCap, updateQuietHours, updateSpendCap } from './host-plan-settings';

const night = { enabled: true, start: '22:00', end: '07:00', days: [5, 6] };
const cap = { capCents: 2000, warnAtPercent: 80, hardStop: false };

test('what the server would refuse is not sent, and only the settings are', async () => {
  const request = vi.fn();
  // Start and end are both 22:00 here, a span that the validation refuses.
  await expect(updateQuietHours(request, { ...night, end: '22:00' })).rejects.toThrow(/differ/);
  await expect(updateSpendCap(request, { ...cap, capCents: 0 })).rejects.toThrow(/spend cap/);
  expect(request).not.toHaveBeenCalled();

  // The cast gets spentCents past the types. Index 3 of the recorded call is the body, after
  // method, route and decoder.
  await updateSpendCap(request, { ...cap, spentCents: 5 } as typeof cap);
  expect(request.mock.calls[0]?.[3]).toEqual(cap);
});

test('an answer that makes no sense is a failure with a text for the user', async () => {
  const answer = readSpendCap(async (_method, _route, decode) => decode({ capCents: 'much' }));
  await expect(answer).rejects.toThrow('Could not read the server’s answer.');
});
