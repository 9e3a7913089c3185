import type { HostReleaseStatus } from '#/contracts/hosts/host-release';
import type { HostUpdateStatus, UpdateFailureCode } from '#/contracts/hosts/host-update';
import type { DevelopmentHost } from '../host/host';
import { HostUpdates } from '../host/hosts/state/host-updates';
import { Storage } from '../host/hosts/state/storage';

type OneHost = { hostId: string };

/** What people who look after a host meet now and then. */
export function administrationSwitches(running: (hostId: string) => DevelopmentHost) {
  const state = ({ hostId }: OneHost) => running(hostId).state;
  return {
    failNextUpdate({ code, ...where }: OneHost & { code: UpdateFailureCode }) {
      state(where).of(HostUpdates).nextFailure = code;
    },
    changeUpdates({
      update = {},
      release = {},
      ...where
    }: OneHost & { update?: Partial<HostUpdateStatus>; release?: Partial<HostReleaseStatus> }) {
      state(where).of(HostUpdates).change(update, release);
    },
    /** Whatever waits until no agent works may begin. */
    endAllWork: (where: OneHost) => state(where).endWork(),

    fillStorage({ count, ...where }: OneHost & { count: number }) {
      state(where).of(Storage).fill(count);
    },
  };
}
