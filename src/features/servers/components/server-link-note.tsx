import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLasting } from '#/shared/lib/use-lasting';
import { Note } from '#/ui';
import { useLinkStatus, useServerLinkText } from '../model/use-link-status';

/** For a host that is not online: why, and that what is shown was saved. */
export function ServerLinkNote({ server }: { server: WorkspaceServer }) {
  const { t } = useText();
  // Most links are back before anybody has read why they were lost.
  const isLasting = useLasting(true, useLinkStatus(server.id).since);
  // The text goes on after the status.
  const status = useServerLinkText(server).replace(/[.。]\s*$/, '');
  if (!isLasting) return null;
  return (
    <Note tone="warn">{t('mobile.home.chats.offlineSaved', { status, server: server.name })}</Note>
  );
}
