/*
 * Takes server and channel from the route, narrows the loaded page down to the tasks that need
 * action and shows them with their commands. `useChannelObstacle` tells what stands in the way of
 * a change, and `useChannelTaskCommands` runs what the user picks and also serves as the form of
 * the page. Once the commands are stale, the cards are locked and a reload button comes up below
 * them.
 */
import { useLocalSearchParams } from 'expo-router';
import { useShallow } from 'zustand/react/shallow';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { ReadFirst } from '#/features/requests/components/read-first';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { CallToAction } from '#/ui/blocks/list';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { channelTasksNeedingAction } from '../model/channel-tasks';
import { useChannelObstacle } from '../model/use-channel-obstacle';
import { useChannelTaskCommands } from '../model/use-channel-task-commands';
import { ChannelTaskActions } from './channel-task-actions';

/** The tasks of a channel that have failed or were paused. */
export function ChannelActionsScreen() {
  const { t } = useText();
  const { serverId = '', channelId } = useLocalSearchParams<{
    serverId?: string;
    channelId: string;
  }>();
  const { channels, pages, canCancelTasks, error, store } = useChannels(serverId, channelId);
  const page = pages.get(channelId);
  const channel = channels.find(({ id }) => id === channelId);
  // `filter` builds a new array each time, so `useShallow` compares the agents in it instead.
  // Without that, unrelated changes in the workspace would render the screen again. An unknown
  // channel gives no members.
  const members = useMobileWorkspaceSelector(
    useShallow(({ agents }) =>
      agents.filter(
        (agent) =>
          agent.serverId === serverId &&
          channel?.members.some(({ agentId }) => agentId === agent.id),
      ),
    ),
  );
  const { obstacle, texts } = useChannelObstacle(serverId, channelId);
  // Counts only while there is no page. With a page at hand, an error does not hide the tasks that
  // were loaded.
  const missing = error ? 'failed' : 'loading';
  // A missing page also gives an empty list. The empty state below therefore asks for `page` as
  // well, or it would say that nothing is left to do before anything has loaded.
  const tasks = channelTasksNeedingAction(page?.tasks ?? []);
  const commands = useChannelTaskCommands({ serverId, channelId, tasks, store });
  // `isStale` locks the cards but not the reload button, which is the way out of that state.
  const { isBusy, isStale } = commands;
  return (
    <SettingsPage
      title={t('mobile.app.route.actionsNeeded')}
      obstacle={obstacle ?? (page ? null : missing)}
      texts={texts}
      form={commands}
      onRefresh={() => store.refresh(serverId, channelId)}
    >
      {/* A card may have come to stand where another one stood. */}
      <ReadFirst shown={JSON.stringify([commands.error, ...tasks.map(({ id }) => id)])}>
        <ChannelTaskActions
          tasks={tasks}
          members={members}
          serverId={serverId}
          disabled={!canChange(obstacle) || isBusy || isStale}
          canCancel={canCancelTasks}
          onCommand={commands.command}
        />
      </ReadFirst>
      {page && tasks.length === 0 && (
        <EmptyState glyph={GLYPHS.checkCircle1} title={t('mobile.channel.actions.none')} />
      )}
      {isStale && (
        <CallToAction>
          <Button
            wide
            label={t('mobile.channel.actions.refreshHistory')}
            loading={isBusy}
            disabled={!canChange(obstacle)}
            onPress={commands.reload}
          />
        </CallToAction>
      )}
    </SettingsPage>
  );
}
