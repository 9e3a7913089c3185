/*
 * Checks three conditions of one server independently and shows a footnote for each that holds, so
 * there may be none or up to three at once.
 */
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useQuietHours } from '#/features/quiet-hours/model/use-quiet-hours';
import { useSpendCap } from '#/features/servers/model/use-server-plan';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { Footnote } from '#/ui/blocks/list';

type Props = { server: WorkspaceServer };

/** Why the agents of a server may not answer soon. */
export function ShareNotes({ server }: Props) {
  const { t } = useText();
  const awayText = useAwayText();
  const { id, name, role } = server;
  // Without data the optional chaining below leaves the note out. A cap that is reached but has no
  // hard stop gives no note either.
  const cap = useSpendCap(server).snapshot.data;
  // The second argument says whether the user's role may administer this server. A result without
  // active hours, or no result, shows nothing.
  const quietHours = useQuietHours(id, canAdministerServer(role));
  return (
    <>
      {!showsOnline(server) && (
        <Footnote>{awayText('mobile.share.waiting', { server: name })}</Footnote>
      )}
      {cap?.state === 'reached' && cap.hardStop && (
        <Footnote>{t('mobile.share.spendCapReached', { server: name })}</Footnote>
      )}
      {quietHours?.active && (
        <Footnote>{t('mobile.share.quietHours', { server: name, end: quietHours.end })}</Footnote>
      )}
    </>
  );
}
