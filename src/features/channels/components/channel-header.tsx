/*
 * Shows the channel's title and number of members, with buttons that depend on the state of the
 * chat. The chat model supplies the tasks, members and takeovers; from them the header decides
 * whether to show the bell and where the browser button leads. The buttons go through `open`,
 * while going back is left to useLeaveChat.
 */
import { router } from 'expo-router';
import { useBrowserView } from '#/features/browser/model/use-browser-feature';
import { useLeaveChat } from '#/features/chat/model/use-leave-chat';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Header, IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { channelBrowserTarget } from '../model/channel-rows';
import { channelTasksNeedingAction } from '../model/channel-tasks';
import type { ChannelChatModel } from '../model/use-channel-chat';

type Props = { serverId: string; channelId: string; title: string; chat: ChannelChatModel };

/** Names the channel, and leads to its tasks, its browsers and its page. */
export function ChannelHeader({ serverId, channelId, title, chat }: Props) {
  const { t } = useText();
  const leave = useLeaveChat();
  const hasBrowsers = useBrowserView(serverId);
  const { channel, page, members, takeovers, isOnline, isWritable } = chat;
  const agentIds = members.map(({ id }) => id);
  // The channel must be loaded and writable, and its server online with a browser view. Even then
  // there may be no target, and the button is left out.
  const browser =
    channel && isWritable && hasBrowsers && isOnline
      ? channelBrowserTarget({ channel, agentIds, takeovers })
      : null;
  // Before the page has loaded, the task list counts as empty and no bell appears.
  const needsAction = isWritable && channelTasksNeedingAction(page?.tasks ?? []).length > 0;
  // Takes the same arguments as router.push, so the destinations are still checked by type, and
  // adds the haptic tap in one place.
  const open = (...destination: Parameters<typeof router.push>) => {
    haptics.impact('soft');
    router.push(...destination);
  };
  const params = { channelId, serverId };
  // The subtitle waits for the channel, or it would give a count of members that are not known
  // yet. With the members a and b, the browser route also gets agentIds 'a,b'; with one member
  // that parameter is left out.
  return (
    <Header
      back
      onBack={leave}
      title={title}
      subtitle={channel && t('mobile.chat.exchange.agentCount', { count: members.length })}
      right={
        <>
          {needsAction && (
            <IconButton
              glyph={GLYPHS.bell1}
              tone="warn"
              label={t('mobile.chat.header.actionsNeeded')}
              onPress={() => open({ pathname: '/channel-actions/[channelId]', params })}
            />
          )}
          {browser && (
            <IconButton
              glyph={GLYPHS.globe}
              label={t('mobile.browser.open')}
              onPress={() =>
                open({
                  pathname: '/browser/[agentId]',
                  params: {
                    ...browser,
                    serverId,
                    ...(agentIds.length > 1 && { agentIds: agentIds.join(',') }),
                  },
                })
              }
            />
          )}
          <IconButton
            glyph={GLYPHS.gear}
            label={t('mobile.chat.header.info', { name: title })}
            onPress={() => open({ pathname: '/channel-info/[channelId]', params })}
          />
        </>
      }
    />
  );
}
