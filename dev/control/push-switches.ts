import type { PushService } from '../push-service';

/** What happens between the hosts and a phone that sleeps. */
export const pushSwitches = (service: PushService) => ({
  stopPushService({ on }: { on: boolean }) {
    service.isDown = on;
  },
  doublePushes({ on }: { on: boolean }) {
    service.doublesMessages = on;
  },
});
