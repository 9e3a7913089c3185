import { useEffect, useRef } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { random } from '#/platform/random';

/** Tells the server how far the user has read, once for each new end that was in view. */
export function useReadReceipts(
  serverId: string,
  channelId: string,
  throughSequence: number,
  isInView: boolean,
): void {
  const { channelStore } = useMobileWorkspaceActions();
  const lastRead = useRef(0);
  useEffect(() => {
    if (!isInView || throughSequence <= lastRead.current) return;
    lastRead.current = throughSequence;
    const read = { type: 'read', operationId: random.uuid(), channelId, throughSequence } as const;
    channelStore.command(serverId, read).catch(() => {
      // It goes again as soon as something changes: nobody has to know.
      lastRead.current = 0;
    });
  }, [channelStore, serverId, channelId, throughSequence, isInView]);
}
