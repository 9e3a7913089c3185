import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useMobileWorkspaceSelector } from '../model/use-mobile-workspace';

/** Stands in a page that is about one server while there is none, or none is chosen. */
export function ChooseServer({ glyph }: { glyph: IconGlyph }) {
  const { t } = useText();
  const isLoading = useMobileWorkspaceSelector(
    ({ servers, serverDirectoryState }) =>
      servers.length === 0 && serverDirectoryState === 'loading',
  );
  const hasNone = useMobileWorkspaceSelector(
    ({ servers, serverDirectoryState }) => servers.length === 0 && serverDirectoryState === 'ready',
  );
  if (isLoading) return <Skeleton rows={3} />;
  return (
    <EmptyState
      glyph={glyph}
      title={t(hasNone ? 'mobile.agent.home.noServers' : 'mobile.personal.noServer')}
      action={t('mobile.agent.home.openServers')}
      onAction={() => openPage('/servers')}
    />
  );
}
