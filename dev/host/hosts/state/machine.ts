/*
 * Reports the state of a host's computer and keeps the settings for its alarms. The figures are
 * constants, except the processor load, which is 37 while the host works and 4 otherwise, and the
 * time of the check. New settings take the place of the old ones only after both checks pass.
 */
import { errorText } from '#/base/error-text';
import {
  DEFAULT_MACHINE_ALERT_SETTINGS,
  decodeMachineAlertSettings,
  type MachineAlertSettings,
  type MachineMetrics,
} from '#/contracts/hosts/machine-metrics';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { Refusal } from '../../refusal';

const GIB = 1024 ** 3;

/** The computer on which a host runs, and from when on it raises an alarm. */
export class Machine {
  alerts: MachineAlertSettings = DEFAULT_MACHINE_ALERT_SETTINGS;

  constructor(private readonly host: HostState) {}

  get metrics(): MachineMetrics {
    return {
      diskUsedBytes: 212 * GIB,
      diskFreeBytes: 44 * GIB,
      diskTotalBytes: 256 * GIB,
      memoryAvailableBytes: 5 * GIB,
      memoryTotalBytes: 16 * GIB,
      cpuPercent: this.host.isWorking ? 37 : 4,
      cpuMillicores: 8000,
      checkedAt: now(),
    };
  }

  setAlerts(settings: MachineAlertSettings): MachineAlertSettings {
    const { responsibleMemberId } = settings;
    // Settings that name nobody skip this check.
    if (responsibleMemberId && !this.host.people.some(({ id }) => id === responsibleMemberId)) {
      throw new Refusal(400, 'This person is no member of the host.');
    }
    // When decoding throws, nothing has been assigned yet, so the former settings stay in force.
    try {
      this.alerts = decodeMachineAlertSettings(settings);
    } catch (error) {
      throw new Refusal(400, errorText(error));
    }
    return this.alerts;
  }
}
