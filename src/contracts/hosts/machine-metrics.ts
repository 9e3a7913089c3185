import { copyDecoder, nullable } from '../values/decoder-helpers';
import {
  integerFrom,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';

export const MACHINE_METRICS = ['disk', 'memory', 'cpu'] as const;
export type MachineMetric = (typeof MACHINE_METRICS)[number];

/** The lowest and the highest level, in percent, at which an alert can be set. */
export const MACHINE_ALERT_LEVEL_MIN = 50;
export const MACHINE_ALERT_LEVEL_MAX = 99;

/** How full a host's computer is. Null where the host has no figure. */
export type MachineMetrics = {
  diskUsedBytes: number | null;
  diskFreeBytes: number | null;
  diskTotalBytes: number | null;
  memoryAvailableBytes: number | null;
  memoryTotalBytes: number | null;
  cpuPercent: number | null;
  /** In thousandths of a core. */
  cpuMillicores: number;
  checkedAt: string;
};

/** The levels, in percent, above which the host raises an alert. */
export type MachineAlertSettings = {
  diskPercent: number;
  memoryPercent: number;
  cpuPercent: number;
  responsibleMemberId: string | null;
};

export const DEFAULT_MACHINE_ALERT_SETTINGS: MachineAlertSettings = {
  diskPercent: 90,
  memoryPercent: 90,
  cpuPercent: 95,
  responsibleMemberId: null,
};

const isNullableCount = nullableOf(integerFrom(0));
const isAlertLevel = integerFrom(MACHINE_ALERT_LEVEL_MIN, MACHINE_ALERT_LEVEL_MAX);

export const decodeMachineMetrics = copyDecoder(
  recordGuard<MachineMetrics>({
    diskUsedBytes: isNullableCount,
    diskFreeBytes: isNullableCount,
    diskTotalBytes: isNullableCount,
    memoryAvailableBytes: isNullableCount,
    memoryTotalBytes: isNullableCount,
    cpuPercent: nullableOf(integerFrom(0, 100)),
    cpuMillicores: integerFrom(0),
    checkedAt: textUpTo(64),
  }),
  'Invalid machine metrics.',
);

export const decodeOptionalMachineMetrics = nullable(decodeMachineMetrics);

export const decodeMachineAlertSettings = copyDecoder(
  recordGuard<MachineAlertSettings>({
    diskPercent: isAlertLevel,
    memoryPercent: isAlertLevel,
    cpuPercent: isAlertLevel,
    responsibleMemberId: nullableOf(nonEmptyTextUpTo(128)),
  }),
  'Invalid machine alert settings.',
);

export function machineAlertLevel(settings: MachineAlertSettings, metric: MachineMetric): number {
  if (metric === 'disk') return settings.diskPercent;
  return metric === 'memory' ? settings.memoryPercent : settings.cpuPercent;
}

function usedShare(used: number, total: number): number | null {
  return total > 0 ? Math.min(1, Math.max(0, used / total)) : null;
}

/** The used part from 0 to 1, or null when the host has no figure for it. */
export function machineMetricRatio(metrics: MachineMetrics, metric: MachineMetric): number | null {
  if (metric === 'cpu') return metrics.cpuPercent === null ? null : metrics.cpuPercent / 100;
  if (metric === 'disk') {
    const { diskUsedBytes: used, diskFreeBytes: free } = metrics;
    return used === null || free === null ? null : usedShare(used, used + free);
  }
  const { memoryTotalBytes: total, memoryAvailableBytes: available } = metrics;
  return total === null || available === null ? null : usedShare(total - available, total);
}
