import { useServer } from '#/features/workspace/model/servers/use-server';
import { useAwayText } from '#/shared/lib/away-text';
import { Note } from '#/ui/blocks/cards';

/** For what the account service answers by itself: it works all the same, but nobody tells what changes. */
export function ServerAwayNote({ serverId }: { serverId: string }) {
  const awayText = useAwayText();
  const server = useServer(serverId);
  if (!server || server.state === 'online' || server.initialConnectionPending) return null;
  return <Note tone="warn">{awayText('mobile.computer.settings.offline')}</Note>;
}
