import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '../model/use-mobile-workspace';

/** Stands in a page that is about one server while there is none, or none is chosen. */
export function ChooseServer({ glyph }: { glyph: IconGlyph }) {
  const { t } = useText();
  const hasNone = useMobileWorkspaceSelector(({ servers }) => servers.length === 0);
  const directory = useMobileWorkspaceSelector((workspace) => workspace.serverDirectoryState);
  if (hasNone && directory === 'loading') return <Skeleton rows={3} />;
  if (hasNone && directory === 'error') return <ServersFailed />;
  return (
    <EmptyState
      glyph={glyph}
      title={t(hasNone ? 'mobile.agent.home.noServers' : 'mobile.personal.noServer')}
      action={t('mobile.agent.home.openServers')}
      onAction={() => openPage('/servers')}
    />
  );
}

/** The account could not tell its servers, and none is known from before. */
export function ServersFailed() {
  const { t } = useText();
  const { refresh } = useRefreshing(useMobileWorkspaceActions().refreshServers);
  const error = useMobileWorkspaceSelector((workspace) => workspace.serverDirectoryError);
  return (
    <ErrorState message={error ?? t('mobile.agent.home.serversFailedBody')} onRetry={refresh} />
  );
}
