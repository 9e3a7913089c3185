import { useServer } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';

/** For what the account service answers by itself: it works all the same, but nobody tells what changes. */
export function ServerAwayNote({ serverId }: { serverId: string }) {
  const { t } = useText();
  const server = useServer(serverId);
  if (!server || server.state === 'online' || server.initialConnectionPending) return null;
  return <Note tone="warn">{t('mobile.computer.settings.offline')}</Note>;
}
