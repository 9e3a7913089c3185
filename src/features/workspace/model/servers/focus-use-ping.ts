import { FOCUS_USE_INTERVAL_MS } from '#/contracts/team-protocol/features/hosts/focus-use-v1';
import { ClockTimer, systemClock } from '#/team-client/clock';

export type FocusUsePing = ReturnType<typeof createFocusUsePing>;

/** A heartbeat that tells one server after another that somebody looks at it. */
export function createFocusUsePing(send: (serverId: string) => void) {
  const { now } = systemClock;
  /** By server, so that none is told sooner because the user went to another one and back. */
  const toldAt = new Map<string, number>();
  const timer = new ClockTimer();
  let target: string | null = null;

  function plan(serverId: string): void {
    const last = toldAt.get(serverId);
    const delay = last === undefined ? 0 : Math.max(0, last + FOCUS_USE_INTERVAL_MS - now());
    timer.start(delay, () => {
      toldAt.set(serverId, now());
      send(serverId);
      if (target !== null) plan(target);
    });
  }

  return {
    /** Null while the user looks at no server that wants to know. */
    setTarget(serverId: string | null): void {
      if (serverId === target) return;
      target = serverId;
      timer.stop();
      if (serverId !== null) plan(serverId);
    },
    dispose(): void {
      target = null;
      timer.stop();
    },
  };
}
