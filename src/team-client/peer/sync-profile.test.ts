/*
 * Checks that a route template drops ids and query values, and that the request meter reports each
 * request once with its sizes, outcome and number in flight.
 */
import * as Exit from 'effect/Exit';
import { afterEach, expect, test } from 'vitest';
import { RemotePeerError } from './remote-peer-error';
import {
  installRemoteSyncProfileSink,
  type RemoteRequestProfile,
  routeTemplate,
  startRemoteRequest,
} from './sync-profile';

afterEach(() => {
  // The sink belongs to the module, so one left installed would reach the tests that follow.
  installRemoteSyncProfileSink(null);
});

test.each([
  ['/v1/compatibility', '/v1/compatibility'],
  ['/v1/agents/a7/messages?limit=50&before=m1', '/v1/agents/:id/messages?limit&before'],
  ['/v1/agents/Mira%20B/queue/edit', '/v1/agents/:id/queue/edit'],
  ['/v1/search?q1=secret', '/v1/search'],
])('the path %s names nobody', (path, template) => {
  expect(routeTemplate(path)).toBe(template);
});

test('a request is measured once, and only while somebody watches', () => {
  expect(startRemoteRequest('GET', '/v1/agents', '')).toBeNull();
  const profiles: RemoteRequestProfile[] = [];
  installRemoteSyncProfileSink({ push: (profile) => profiles.push(profile) });
  // 'é' takes two bytes in UTF-8, hence requestBytes 2. This request is still open when the second
  // starts, which therefore counts 2 in flight.
  const first = startRemoteRequest('GET', '/v1/agents', 'é');
  const second = startRemoteRequest('POST', '/v1/agents', '');
  first?.responded('12345');
  first?.end(Exit.void);
  // Has no effect: a second count would add a profile and leave the number in flight one too low.
  first?.end(Exit.void);
  const reference = 'http/503';
  second?.end(Exit.fail(new RemotePeerError({ message: 'No.', reference })));
  startRemoteRequest('GET', '/v1/agents', '')?.end(Exit.interrupt());
  expect(profiles).toMatchObject([
    { inFlight: 1, requestBytes: 2, responseBytes: 5, outcome: 'ok' },
    { inFlight: 2, responseBytes: 0, respondedAt: null, outcome: 'error', failure: reference },
    { inFlight: 1, outcome: 'aborted' },
  ]);
});
