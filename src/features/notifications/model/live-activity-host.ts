import { create } from 'zustand';

/** The server that sends updates to the live activity on the lock screen, and since when it is shown. */
export type LiveActivityHost = {
  serverId: string | null;
  /** In milliseconds. */
  startedAt: number | null;
};

/** Only the live activity writes it; the registration for notifications tells the server. */
export const useLiveActivityHost = create<LiveActivityHost>()(() => ({
  serverId: null,
  startedAt: null,
}));
