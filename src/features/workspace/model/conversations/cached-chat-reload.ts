import type { LinkStatus } from '#/team-client/links/link-types';

export const CHAT_RELOADS_IN_FLIGHT = 4;

type Reload = {
  isCached(agentId: string): boolean;
  isObserved(agentId: string): boolean;
  limit?: number;
  isCurrent(): boolean;
  load(agentId: string): Promise<unknown>;
};

/** What the server can do, or null while its link does not know. */
export function linkCapabilities({
  phase,
  protocolVersion,
  capabilities,
}: LinkStatus): readonly string[] | null {
  return phase === 'online' && protocolVersion !== null ? capabilities : null;
}

/** Reads the chats that the phone holds once more, those in view first and a few at a time. */
export async function reloadCachedChats(
  agentIds: readonly string[],
  { isCached, isObserved, limit = CHAT_RELOADS_IN_FLIGHT, isCurrent, load }: Reload,
): Promise<void> {
  const cached = agentIds.filter(isCached);
  const waiting = [
    ...cached.filter((agentId) => isObserved(agentId)),
    ...cached.filter((agentId) => !isObserved(agentId)),
  ];

  async function work(): Promise<void> {
    while (isCurrent()) {
      const agentId = waiting.shift();
      if (agentId === undefined) return;
      // What fails stays as it is, and is read again when somebody opens it.
      await load(agentId).catch(() => {});
    }
  }
  const workers = Math.max(1, Math.min(limit, waiting.length));
  await Promise.all(Array.from({ length: workers }, work));
}
