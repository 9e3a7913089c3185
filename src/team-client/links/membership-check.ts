import { sourceText } from '#/source-texts/source-text';
import type { Clock } from '../clock';
import type { PeerConnectionUpdate } from '../peer/remote-peer-types';

/** A host that stays wrong need not be looked up at every attempt. */
const OUTDATED_AGAIN_MS = 60_000;

export type MembershipCheck = {
  /** A lost connection may show that something has changed at the account. */
  wentOffline(update: PeerConnectionUpdate): void;
  /** Asks, if there is a reason to. */
  run(): void;
};

/**
 * Tells when the phone has to ask the account again which hosts it has. A phone without a signal server
 * hears of such changes only by the failures that follow.
 */
export function createMembershipCheck(clock: Clock, ask: () => void): MembershipCheck {
  let isDue = false;
  let outdatedAt = Number.NEGATIVE_INFINITY;

  return {
    wentOffline(update) {
      if (isTurnedAway(update)) isDue = true;
      if (isHostOutdated(update) && clock.now() - outdatedAt >= OUTDATED_AGAIN_MS) {
        outdatedAt = clock.now();
        isDue = true;
      }
    },
    run() {
      if (!isDue) return;
      isDue = false;
      ask();
    },
  };
}

/** Whether the account may have left the host, or be signed out. The link ends with it. */
function isTurnedAway({ code, reference }: PeerConnectionUpdate): boolean {
  return code === 'session_revoked' || /^http\/40[13]\b/.test(reference ?? '');
}

/** Whether the host may be gone, or have another key. */
function isHostOutdated({ message, reference }: PeerConnectionUpdate): boolean {
  return (
    message === sourceText('error.remote.desktopIdentityNotVerified') ||
    /^http\/404\b/.test(reference ?? '')
  );
}
