import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui';
import { useServerLinkText } from '../model/use-link-status';

/** For a host that is not online: why, and that what is shown was saved. */
export function ServerLinkNote({ server }: { server: WorkspaceServer }) {
  const { t } = useText();
  // The text goes on after the status.
  const status = useServerLinkText(server).replace(/[.。]\s*$/, '');
  return (
    <Note tone="warn">{t('mobile.home.chats.offlineSaved', { status, server: server.name })}</Note>
  );
}
