/*
 * Exercises the functions that make failure reports fit to send: properties are reworded or
 * refused, a whole report is copied or refused, and a failure code is mapped to its operation. The
 * shared `properties` and `report` are valid as they stand, so a row names just what differs and
 * the outcome can be put down to that.
 */
import { expect, test } from 'vitest';
import { operationForCode, safeProperties, safeReport } from './failure-report';

const properties = {
  operation: 'turn',
  source: 'action',
  cause_code: 'network',
  severity: 'error',
} as const;

const report = {
  id: '0b5f4f0e-6b0c-4b0e-9d3c-2f1d3c4b5a69',
  timestamp: '2026-01-02T03:04:05+02:00',
  profileId: 'user_1',
  name: 'client_operation_failed',
  surface: 'mobile',
  app_version: '1.4.0-beta.2',
  platform: 'ios',
  event_schema_version: 4,
  properties,
};

test.each([
  ['another failure code', { failure_code: 'disk_on_fire' }, { failure_code: 'unknown' }],
  ["a provider's failure code", { failure_code: 'codex_exited' }, { failure_code: 'codex_exited' }],
  ['a known model', { model: 'anthropic/claude-opus-4' }, { model: 'anthropic/claude-opus-4' }],
  ["a user's own model", { model: 'my-model' }, { model: 'custom' }],
  ["an own agent's model", { provider: 'acp', model: 'gpt-5' }, { provider: 'acp' }],
  ['anything else', { path: '/home/ada' }, {}],
])('%s is told safely', (_, given, told) => {
  // `toEqual` ignores members that are undefined, so a row does not tell an absent model from an
  // undefined one.
  expect(safeProperties({ ...properties, ...given })).toEqual({ ...properties, ...told });
});

// Unlisted failure codes and models are replaced; a wrong word in a listed field, such as severity
// 'info', costs the whole object.
test('one value that is not allowed makes the properties void', () => {
  expect(safeProperties({ ...properties, severity: 'info' })).toBeNull();
  expect(safeProperties({ ...properties, origin: 'ada' })).toBeNull();
});

test('a report is copied without its additions, its time in UTC', () => {
  // 03:04:05 at +02:00 is 01:04:05 in UTC. The extra `email` passes the check but is not copied.
  expect(safeReport({ ...report, email: 'ada@example.com' })).toEqual({
    ...report,
    timestamp: '2026-01-02T01:04:05.000Z',
  });
});

test.each([
  ['a generation that the surface does not write', { surface: 'web', event_schema_version: 3 }],
  ['generation 0', { event_schema_version: 0 }],
  ['half a version', { app_version: '1.4' }],
  ['an e-mail address as its profile', { profileId: 'ada@example.com' }],
  ['no real time', { timestamp: 'yesterday' }],
  ['an id in capitals', { id: report.id.toUpperCase() }],
  ['unsafe properties', { properties: { ...properties, severity: 'info' } }],
])('a report is refused for %s', (_, change) => {
  expect(safeReport({ ...report, ...change })).toBeNull();
});

// Codes with words of two operations show the order: 'routine_delivery_failed' meets 'routine'
// before 'delivery', and 'delivery_start_failed' meets 'start_failed' of the provider before
// 'delivery' of the turn.
test.each([
  ['routine_delivery_failed', 'routine'],
  ['delivery_start_failed', 'provider'],
  ['agent_event_failed', 'turn'],
  ['server_request_failed', 'other'],
])('%s belongs to the operation %s', (code, operation) => {
  expect(operationForCode(code)).toBe(operation);
});
