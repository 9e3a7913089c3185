import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { EmptyState, ErrorState, Note, Skeleton } from '#/ui';
import { useChannels } from '../model/use-channels';

/** In place of a channel that is still to come, or is gone. */
export function MissingChannel({ serverId, rows = 4 }: { serverId: string; rows?: number }) {
  const { t, errorMessage } = useText();
  const { listed, supported, error, store } = useChannels(serverId);
  const state = useMobileWorkspaceSelector(
    ({ servers }) => servers.find(({ id }) => id === serverId)?.state,
  );
  const knowsServers = useMobileWorkspaceSelector(
    ({ serverDirectoryState }) => serverDirectoryState === 'ready',
  );
  if (!state && knowsServers) return <EmptyState title={t('mobile.server.unavailable')} />;
  if (listed && supported) return <EmptyState title={t('mobile.channel.form.gone')} />;
  if (listed || state === 'offline' || state === 'error') {
    return <Note tone="warn">{t('mobile.channel.form.unavailable')}</Note>;
  }
  if (!error) return <Skeleton rows={rows} leading="icon" />;
  return (
    <ErrorState
      message={errorMessage(error.cause, t('mobile.channel.loadFailed'))}
      onRetry={() => void store.refresh(serverId)}
    />
  );
}
