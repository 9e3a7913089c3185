/*
 * Reports the machine's metrics and alert settings from the `Machine` state and replaces the alert
 * settings. Reading goes through properties, while the update hands its body on whole and answers
 * with the result of `setAlerts`.
 */
import type { MachineAlertSettings } from '#/contracts/hosts/machine-metrics';
import {
  MACHINE_RESOURCES_CAPABILITY,
  MACHINE_RESOURCES_ROUTES,
} from '#/contracts/team-protocol/features/hosts/machine-resources-v1';
import { type Call, feature } from '../../feature';
import { Machine } from '../state/machine';

export const machine = feature({
  capabilities: [MACHINE_RESOURCES_CAPABILITY],
  posts: {
    [MACHINE_RESOURCES_ROUTES.metrics]: ({ state }) => state.of(Machine).metrics,
    [MACHINE_RESOURCES_ROUTES.alerts]: ({ state }) => state.of(Machine).alerts,
    [MACHINE_RESOURCES_ROUTES.updateAlerts]: ({ state, body }: Call<MachineAlertSettings>) =>
      state.of(Machine).setAlerts(body),
  },
});
