/*
 * Defines how a host's disk, memory and CPU readings are fetched, how the alert levels are read
 * and changed, and how a host reports that a level was passed. Readings and settings go through
 * request and response codecs, while the alert arrives as an event with a decoder of its own.
 */
import {
  MACHINE_METRICS,
  type MachineMetric,
  type MachineMetrics,
} from '../../../hosts/machine-metrics';
import { copyDecoder } from '../../../values/decoder-helpers';
import { anyOf, integerFrom, nonEmptyTextUpTo, recordGuard } from '../../../values/record-guard';
import { eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  type CodecsOf,
  count,
  empty,
  fields,
  identifier,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const MACHINE_RESOURCES_CAPABILITY = 'machine-resources-v1';

export const MACHINE_RESOURCES_ROUTES = {
  metrics: '/v1/admin/host/machine/metrics',
  alerts: '/v1/admin/host/machine/alerts',
  updateAlerts: '/v1/admin/host/machine/alerts/update',
} as const;

/**
 * One codec serves reading, updating and the answer to an update, so an update must send all four
 * members, even those that stay the same. A null member id is accepted.
 */
const alertSettings = fields({
  diskPercent: count,
  memoryPercent: count,
  cpuPercent: count,
  responsibleMemberId: nullable(identifier),
});

/**
 * Most readings may be null, but `cpuMillicores` and `checkedAt` must be present in every answer.
 */
export const MACHINE_RESOURCES_CODECS: RouteCodecs = new Map([
  [
    MACHINE_RESOURCES_ROUTES.metrics,
    adminRoute(
      empty,
      fields({
        diskUsedBytes: nullable(count),
        diskFreeBytes: nullable(count),
        diskTotalBytes: nullable(count),
        memoryAvailableBytes: nullable(count),
        memoryTotalBytes: nullable(count),
        cpuPercent: nullable(count),
        cpuMillicores: count,
        checkedAt: string(64),
      } satisfies CodecsOf<MachineMetrics>),
    ),
  ],
  [MACHINE_RESOURCES_ROUTES.alerts, adminRoute(empty, alertSettings)],
  [MACHINE_RESOURCES_ROUTES.updateAlerts, adminRoute(alertSettings, alertSettings)],
]);

export const MACHINE_ALERT_EVENT = 'machine-alert';

/** A host tells that a metric has passed its level. Both numbers are percent. */
export type MachineAlertEvent = {
  type: typeof MACHINE_ALERT_EVENT;
  alertId: string;
  metric: MachineMetric;
  percent: number;
  level: number;
};

/**
 * The guard covers the members beside `type`, which the event decoder matches itself. A percent of
 * 91 with a level of 90 passes; 90.5 or 101 is refused.
 */
export const machineAlertEvent = eventDecoder(
  MACHINE_ALERT_EVENT,
  copyDecoder(
    recordGuard<Omit<MachineAlertEvent, 'type'>>({
      alertId: nonEmptyTextUpTo(128),
      metric: anyOf(MACHINE_METRICS),
      percent: integerFrom(0, 100),
      level: integerFrom(0, 100),
    }),
    'Invalid machine alert event.',
  ),
);
