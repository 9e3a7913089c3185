/*
 * Chooses what stands where a channel can't be shown: an empty state when the server or the
 * channel isn't there, a note for another obstacle, and else an error with a retry or a skeleton.
 */
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useText } from '#/i18n/text-bundle';
import { EmptyState, ErrorState, Note, Skeleton } from '#/ui';
import { useChannelObstacle } from '../model/use-channel-obstacle';

type Props = { serverId: string; channelId: string; rows?: number };

/** In place of a channel that is still to come, or is gone. */
export function MissingChannel({ serverId, channelId, rows = 4 }: Props) {
  const { t, errorMessage } = useText();
  const { error, store } = useChannels(serverId);
  const obstacle = useChannelObstacle(serverId, channelId);
  if (obstacle === 'mobile.server.unavailable' || obstacle === 'mobile.channel.form.gone') {
    return <EmptyState title={t(obstacle)} />;
  }
  // An obstacle wins over a load error, so a retry is offered only when nothing else stands in the
  // way.
  if (obstacle) return <Note tone="warn">{t(obstacle)}</Note>;
  if (!error) return <Skeleton rows={rows} leading="icon" />;
  return (
    <ErrorState
      message={errorMessage(error.cause, t('mobile.channel.loadFailed'))}
      onRetry={() => void store.refresh(serverId, channelId)}
    />
  );
}
