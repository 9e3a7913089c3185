/*
 * Checks the transport against a stubbed fetch: which statuses count as delivered, what exactly is
 * sent, and how a failed request comes out. The transport returns an effect, so a request starts
 * when the test runs it.
 */
import * as Effect from 'effect/Effect';
import { expect, test, vi } from 'vitest';
import type { Report } from '../model/failure-report';
import { openPanelTransport } from './report-transport';
import { TelemetryFailure } from './telemetry-io';

/**
 * The profile is null and there are no optional properties, so the body can be compared in full.
 */
const report: Report = {
  id: '0b5f4f0e-6b0c-4b0e-9d3c-2f1d3c4b5a69',
  timestamp: '2026-01-02T03:04:05.000Z',
  profileId: null,
  name: 'client_operation_failed',
  surface: 'mobile',
  app_version: '1.0.0',
  platform: 'ios',
  event_schema_version: 4,
  properties: { operation: 'turn', source: 'action', cause_code: 'network', severity: 'error' },
};

// 204 is a success in HTTP terms but not a delivery here, so checking for any 2xx status would
// fail this table.
test.each([
  [200, true],
  [202, true],
  [204, false],
  [500, false],
])('status %i: delivered is %s', async (status, isDelivered) => {
  // The body is null because a Response with status 204 must not have one.
  const fetch = vi.fn(async () => new Response(null, { status }));
  const send = openPanelTransport({ fetch, clientId: 'phone', endpoint: 'https://a.example/t' });
  const { signal } = new AbortController();
  await expect(Effect.runPromise(send(report, signal))).resolves.toBe(isDelivered);
});

test('a report travels as one event, without the secret and the profile that are not there', async () => {
  const fetch = vi.fn(async (_target: unknown, _options?: RequestInit) => new Response());
  const send = openPanelTransport({ fetch, clientId: 'phone', endpoint: 'https://a.example/t' });
  await Effect.runPromise(send(report, new AbortController().signal));
  const [target, options] = fetch.mock.calls[0] ?? [];
  expect(target).toBe('https://a.example/t');
  expect(options).toMatchObject({ method: 'POST', credentials: 'omit' });
  expect(options?.headers).toEqual({
    'content-type': 'application/json',
    'openpanel-client-id': 'phone',
  });
  // A profileId of null would survive the JSON and fail this comparison, so the key has to be left
  // out.
  expect(JSON.parse(String(options?.body))).toEqual({
    type: 'track',
    payload: {
      name: 'client_operation_failed',
      properties: {
        ...report.properties,
        report_id: report.id,
        __timestamp: report.timestamp,
        surface: 'mobile',
        environment: 'production',
        app_version: '1.0.0',
        platform: 'ios',
        event_schema_version: 4,
        __path: '',
        __referrer: '',
      },
    },
  });
});

test('a request that fails is a failure of the transport', async () => {
  const send = openPanelTransport({
    fetch: () => Promise.reject(new Error('Offline.')),
    clientId: 'phone',
  });
  // Flipping turns the failure into the value, so the promise resolves with the error; a
  // successful send would make it reject.
  const sent = Effect.flip(send(report, new AbortController().signal));
  await expect(Effect.runPromise(sent)).resolves.toBeInstanceOf(TelemetryFailure);
});
