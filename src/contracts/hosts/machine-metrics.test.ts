/*
 * Tests the metrics and alert settings of a host's computer, from the route's answer through the
 * decoders to the derived ratios and levels. Each case starts from one valid fixture and overrides
 * a member or two, so a failure points at the rule for that member.
 */
import { expect, test } from 'vitest';
import {
  MACHINE_RESOURCES_CODECS,
  MACHINE_RESOURCES_ROUTES,
  machineAlertEvent,
} from '../team-protocol/features/hosts/machine-resources-v1';
import {
  decodeMachineAlertSettings,
  decodeMachineMetrics,
  machineAlertLevel,
  machineMetricRatio,
} from './machine-metrics';

/**
 * Used and free disk space add up to 40, far from the total of 500, which shows which of the two
 * the ratio divides by.
 */
const metrics = {
  diskUsedBytes: 30,
  diskFreeBytes: 10,
  diskTotalBytes: 500,
  memoryAvailableBytes: 4,
  memoryTotalBytes: 16,
  cpuPercent: 12,
  cpuMillicores: 480,
  checkedAt: '2026-03-01T08:00:00.000Z',
};
const settings = { diskPercent: 50, memoryPercent: 99, cpuPercent: 95, responsibleMemberId: 'kim' };

test('the answers pass the route and the decoder alike', () => {
  // An unknown path yields undefined, which the decoders refuse, so a route without a codec fails
  // the test too.
  const answer = (path: string, body: unknown) =>
    MACHINE_RESOURCES_CODECS.get(path)?.response(200, body);
  const wireMetrics = answer(MACHINE_RESOURCES_ROUTES.metrics, { ...metrics, gpu: 1 });
  expect(decodeMachineMetrics(wireMetrics)).toStrictEqual(metrics);
  const wireSettings = answer(MACHINE_RESOURCES_ROUTES.updateAlerts, settings);
  expect(decodeMachineAlertSettings(wireSettings)).toStrictEqual(settings);
});

// The refused values lie just past a limit: 101 over 100 percent, and 65 characters over 64. Null
// is allowed for cpuPercent but not for cpuMillicores.
test.each([
  [{ cpuPercent: 101 }, false],
  [{ cpuPercent: null }, true],
  [{ cpuMillicores: null }, false],
  [{ checkedAt: 'x'.repeat(65) }, false],
])('metrics with %o', (change, accepted) => {
  const decode = () => decodeMachineMetrics({ ...metrics, ...change });
  if (accepted) expect(decode).not.toThrow();
  else expect(decode).toThrow('Invalid machine metrics.');
});

// The levels 49 and 100 lie one step outside the accepted range of 50 to 99.
test.each([{ diskPercent: 49 }, { memoryPercent: 100 }, { responsibleMemberId: '' }])(
  'alert settings with %o are refused',
  (change) => {
    expect(() => decodeMachineAlertSettings({ ...settings, ...change })).toThrow(
      'Invalid machine alert settings.',
    );
  },
);

test('an alert is told from other events, and refused when it breaks a rule', () => {
  const event = { type: 'machine-alert', alertId: 'a', metric: 'cpu', percent: 97, level: 95 };
  expect(machineAlertEvent({ ...event, host: 'x' })).toStrictEqual(event);
  // An event of another type gives null, whereas a machine alert with a bad member throws.
  expect(machineAlertEvent({ ...event, type: 'vault-changed' })).toBeNull();
  expect(() => machineAlertEvent({ ...event, metric: 'network' })).toThrow(
    'Invalid machine alert event.',
  );
});

// Disk gives 30 / (30 + 10) = 0.75, and with both at 0 there is nothing to divide by, hence null.
// Memory gives (16 - 4) / 16 = 0.75; with 20 available the share would be negative and is raised
// to 0.
test.each([
  ['disk', {}, 0.75],
  ['disk', { diskUsedBytes: 0, diskFreeBytes: 0 }, null],
  ['memory', {}, 0.75],
  ['memory', { memoryAvailableBytes: 20 }, 0],
  ['memory', { memoryTotalBytes: null }, null],
  ['cpu', {}, 0.12],
] as const)('the used part of the %s with %o is %s', (metric, change, ratio) => {
  expect(machineMetricRatio({ ...metrics, ...change }, metric)).toBe(ratio);
});

test('each metric has its own level', () => {
  const levels = (['disk', 'memory', 'cpu'] as const).map((m) => machineAlertLevel(settings, m));
  expect(levels).toStrictEqual([50, 99, 95]);
});
