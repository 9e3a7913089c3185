import { useLocalSearchParams } from 'expo-router';
import { useShallow } from 'zustand/react/shallow';
import { useTimeToRead } from '#/features/requests/model/use-time-to-read';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useServerOnline } from '#/features/workspace/model/hosts/use-server';
import { useText } from '#/i18n/text-bundle';
import { Button, CallToAction, EmptyState, Header, Note, Screen } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { channelTasksNeedingAction } from '../model/channel-tasks';
import { useChannelObstacle } from '../model/use-channel-obstacle';
import { useChannelTaskCommands } from '../model/use-channel-task-commands';
import { ChannelTaskActions } from './channel-task-actions';
import { MissingChannel } from './missing-channel';

/** The tasks of a channel that have failed or were paused. */
export function ChannelActionsScreen() {
  const { t } = useText();
  const { serverId = '', channelId } = useLocalSearchParams<{
    serverId?: string;
    channelId: string;
  }>();
  const { channels, pages, canCancelTasks, store } = useChannels(serverId, channelId);
  const page = pages.get(channelId);
  const channel = channels.find(({ id }) => id === channelId);
  const online = useServerOnline(serverId);
  const obstacle = useChannelObstacle(serverId, channelId);
  const members = useMobileWorkspaceSelector(
    useShallow(({ agents }) =>
      agents.filter(
        (agent) =>
          agent.serverId === serverId &&
          channel?.members.some(({ agentId }) => agentId === agent.id),
      ),
    ),
  );
  const isOpen = online && channel?.archived === false;
  const tasks = channelTasksNeedingAction(page?.tasks ?? []);
  const commands = useChannelTaskCommands({ serverId, channelId, online, isOpen, tasks, store });
  const { busy, isStale } = commands;
  // A card may have come to stand where another one stood.
  const isInPlace = useTimeToRead(JSON.stringify([commands.error, ...tasks.map(({ id }) => id)]));
  const refresh = () => void store.refresh(serverId, channelId);

  const content = () => {
    if (tasks.length > 0) {
      return (
        <ChannelTaskActions
          tasks={tasks}
          members={members}
          serverId={serverId}
          disabled={!isOpen || busy || isStale || !isInPlace}
          canCancel={canCancelTasks}
          onCommand={commands.command}
        />
      );
    }
    if (page) {
      return <EmptyState glyph={GLYPHS.checkCircle1} title={t('mobile.channel.actions.none')} />;
    }
    return <MissingChannel serverId={serverId} channelId={channelId} rows={2} />;
  };
  return (
    <Screen
      header={
        <>
          <Header title={t('mobile.app.route.actionsNeeded')} back />
          {/* In sight also from the last of many tasks. */}
          {obstacle && tasks.length > 0 && <Note tone="warn">{t(obstacle)}</Note>}
          {commands.error && <Note tone="bad">{commands.error}</Note>}
        </>
      }
      onRefresh={refresh}
    >
      {content()}
      {isStale && (
        <CallToAction>
          <Button
            wide
            label={t('mobile.channel.actions.refreshHistory')}
            loading={busy}
            disabled={!online}
            onPress={commands.reload}
          />
        </CallToAction>
      )}
    </Screen>
  );
}
