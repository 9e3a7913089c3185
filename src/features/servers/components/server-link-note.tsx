import { useHasPlanEnded } from '#/features/hosted-servers/model/use-hosted-plans';
import {
  useLinkStatus,
  useServerLinkText,
} from '#/features/workspace/model/servers/use-link-status';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLasting } from '#/shared/lib/use-lasting';
import { Note } from '#/ui/blocks/cards';

type Props = {
  server: WorkspaceServer;
  /** The phone has saved nothing of the server that could be shown. */
  isEmpty?: boolean;
};

/** For a server that is not online: why, and that what is shown was saved. */
export function ServerLinkNote({ server, isEmpty = false }: Props) {
  const { t } = useText();
  // Most links are back before anybody has read why they were lost.
  const { phase, since } = useLinkStatus(server.id);
  const isLasting = useLasting(true, since);
  const hasPlanEnded = useHasPlanEnded(server, isLasting && phase !== 'offline');
  const linkText = useServerLinkText(server);
  const text = hasPlanEnded ? t('mobile.home.link.planEnded') : linkText;
  if (!isLasting) return null;
  // The sentence goes on after the status.
  const status = text.replace(/[.。]\s*$/, '');
  return (
    <Note tone="warn">
      {isEmpty ? text : t('mobile.home.chats.offlineSaved', { status, server: server.name })}
    </Note>
  );
}
