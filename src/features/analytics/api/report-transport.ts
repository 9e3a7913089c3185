/*
 * Turns a report into one POST request and its status into a yes or no. The headers are built once
 * per transport, the body for each report. A rejected fetch becomes a TelemetryFailure, while an
 * unexpected status gives false; the queue retries after both.
 */
import { fetch as appFetch, type HttpFetch } from '#/base/logged-fetch';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import type { ReportTransport } from './report-queue';
import { telemetryIO } from './telemetry-io';

export type ReportTransportOptions = {
  fetch?: HttpFetch;
  endpoint?: string;
  clientId: string;
  /**
   * When left out, its header is missing altogether and not sent empty; the same goes for origin.
   */
  clientSecret?: string;
  origin?: string;
};

/** Sends each report as one event of the analytics service. */
export function openPanelTransport({
  fetch = appFetch,
  endpoint = `${VOSEL_BRAND.accountOrigin}/api/track`,
  clientId,
  clientSecret,
  origin,
}: ReportTransportOptions): ReportTransport {
  const headers = {
    'content-type': 'application/json',
    'openpanel-client-id': clientId,
    ...(clientSecret !== undefined && { 'openpanel-client-secret': clientSecret }),
    ...(origin !== undefined && { origin }),
  };
  return (report, signal) =>
    telemetryIO(async () => {
      const { id, timestamp, profileId, name, surface, app_version, platform } = report;
      // The signal comes from the queue, which aborts it on a timeout, a close or a change of
      // consent.
      const response = await fetch(endpoint, {
        method: 'POST',
        signal,
        credentials: 'omit',
        referrerPolicy: 'no-referrer',
        headers,
        body: JSON.stringify({
          type: 'track',
          payload: {
            name,
            ...(profileId !== null && { profileId }),
            properties: {
              ...report.properties,
              report_id: id,
              __timestamp: timestamp,
              surface,
              environment: 'production',
              app_version,
              platform,
              event_schema_version: report.event_schema_version,
              __path: '',
              __referrer: '',
            },
          },
        }),
      });
      // The status says it all, and a body that can't be discarded changes nothing about it.
      response.body?.cancel().catch(() => {});
      // Other statuses, even 204, count as not delivered, so the report stays in the queue.
      return response.status === 200 || response.status === 202;
    });
}
