import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { EmptyState, ErrorState, Note, Skeleton } from '#/ui';
import { useChannels } from '../model/use-channels';

type Props = { serverId: string; channelId: string; rows?: number };

/** In place of a channel that is still to come, or is gone. */
export function MissingChannel({ serverId, channelId, rows = 4 }: Props) {
  const { t, errorMessage } = useText();
  const { channels, listed, supported, error, store } = useChannels(serverId);
  const state = useMobileWorkspaceSelector(
    ({ servers }) => servers.find(({ id }) => id === serverId)?.state,
  );
  const knowsServers = useMobileWorkspaceSelector(
    ({ serverDirectoryState }) => serverDirectoryState === 'ready',
  );
  if (!state && knowsServers) return <EmptyState title={t('mobile.server.unavailable')} />;
  if (listed && !supported) return <Note tone="warn">{t('mobile.channel.unsupported')}</Note>;
  if (listed && !channels.some(({ id }) => id === channelId)) {
    return <EmptyState title={t('mobile.channel.form.gone')} />;
  }
  if (state === 'offline' || state === 'error') {
    return <Note tone="warn">{t('mobile.channel.form.unavailable')}</Note>;
  }
  if (!error) return <Skeleton rows={rows} leading="icon" />;
  return (
    <ErrorState
      message={errorMessage(error.cause, t('mobile.channel.loadFailed'))}
      onRetry={() => void store.refresh(serverId, channelId)}
    />
  );
}
