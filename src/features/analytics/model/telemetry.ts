/**
 * What a build that sends analytics needs to set up its client and its queue of failure reports.
 * This app sends none, so nothing here is loaded.
 */
export { REPORT_BYTES, REPORT_LIMIT, REPORT_TTL } from '../api/report-list';
export { ReportQueue } from '../api/report-queue';
export { openPanelTransport } from '../api/report-transport';
export { TelemetryFailure, telemetryIO } from '../api/telemetry-io';
export { classifyFailure } from './classify-failure';
export {
  ANALYTICS_GENERATIONS,
  isCauseCode,
  operationForCode,
  safeProperties,
  safeReport,
} from './failure-report';

/** The consent of a user who has not chosen yet. */
export const analyticsOnByDefault = true;
