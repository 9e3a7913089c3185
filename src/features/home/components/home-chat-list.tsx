/*
 * Shows one server's chats as a filtered list below a strip of stories, or a scrollable state when
 * there are none. The chats are read once at the top, and the same result feeds the rows, the
 * strip and the notes about errors. A tap opens a chat directly; a long press puts it into the row
 * menu, whose target then decides the title and the actions of the sheet. The filter narrows the
 * rows alone, so the strip above them stays as it is.
 */
import { useNavigation } from 'expo-router';
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation';
import { useState } from 'react';
import { ServerLinkNote } from '#/features/servers/components/server-link-note';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useRowMenu } from '#/shared/lib/use-row-menu';
import { Segmented } from '#/ui/blocks/controls';
import { PulledList } from '#/ui/blocks/pulled-list';
import { ActionSheet } from '#/ui/blocks/sheet';
import { filterHomeChats, type HomeChatFilter, homeChatKey } from '../model/home-chats';
import { openChat } from '../model/open-chat';
import { useChatActions } from '../model/use-chat-actions';
import { type HomeChats, useHomeChats } from '../model/use-home-chats';
import { HomeChatCell, type HomeChatHandlers } from './home-chat-rows';
import { ListErrors, NoChats, NoRows } from './home-chat-states';
import { StateScroller } from './state-scroller';
import { StoryStrip } from './story-strip';

const ESTIMATED_ROW = 64;
/**
 * The order here is the order of the segments. Each key is also the end of a text key, so a new
 * filter needs its own label.
 */
const FILTERS = ['all', 'agents', 'channels', 'unread'] as const satisfies HomeChatFilter[];

type Props = { server: WorkspaceServer; refreshing: boolean; onRefresh: () => void };

/** The chats of one server, with what can be done with each. */
export function HomeChatList({ server, ...refreshing }: Props) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const home = useHomeChats(server);
  const menu = useRowMenu(home.chats, homeChatKey);
  const { target } = menu;
  const { actions, run, sectionSheet } = useChatActions(target, home.unreadAgentIds);
  // Made once by the state initialiser, so that the memoised rows don't render again because of
  // new functions. It keeps the navigation and menu of the first render, so nothing that changes
  // between renders, such as home.chats, may be read in here.
  const [handlers] = useState<HomeChatHandlers>(() => ({
    onOpen: (chat) => openChat(navigation, chat),
    onActions(chat) {
      haptics.longPress();
      menu.open(chat);
    },
  }));
  return (
    <>
      {home.chats.length > 0 ? (
        <Chats server={server} home={home} handlers={handlers} {...refreshing} />
      ) : (
        <StateScroller {...refreshing}>
          <NoChats server={server} home={home} onRetry={refreshing.onRefresh} />
        </StateScroller>
      )}
      <ActionSheet
        visible={menu.isOpen}
        onClose={menu.close}
        title={target?.kind === 'agent' ? target.agent.name : target?.channel.name}
        actions={actions}
        onSelect={(key) => target && run(target, key)}
      />
      <ActionSheet {...sectionSheet} />
    </>
  );
}

type ChatsProps = Props & { home: HomeChats; handlers: HomeChatHandlers };

function Chats({ server, home, handlers, refreshing, onRefresh }: ChatsProps) {
  const { t } = useText();
  // Lives as long as this component: when the last chat goes, the list is unmounted and the filter
  // starts at 'all' again.
  const [filter, setFilter] = useState<HomeChatFilter>('all');
  // Can be empty although home.chats is not, for example under 'unread' when everything is read.
  // NoRows covers that case, while the header with its filter stays usable.
  const rows = filterHomeChats(home.chats, filter, home.unreadAgentIds);
  // With five rows this is 4. A sixth makes it 5, and the change in extraData lets the row at 4
  // drop its look as the last one. With no rows it is -1, which matches no index.
  const lastIndex = rows.length - 1;
  const choose = (chosen: HomeChatFilter) => {
    // Pressing the filter that is already chosen gives no haptic.
    if (chosen === filter) return;
    haptics.selection();
    setFilter(chosen);
  };
  return (
    <PulledList
      refreshing={refreshing}
      onRefresh={onRefresh}
      data={rows}
      keyExtractor={homeChatKey}
      getItemType={({ kind }) => kind}
      // Rows that stay have to learn that they are no longer the first or the last.
      extraData={lastIndex}
      renderItem={({ item, index }) => (
        <HomeChatCell
          chat={item}
          first={index === 0}
          last={index === lastIndex}
          handlers={handlers}
        />
      )}
      recycleItems
      estimatedItemSize={ESTIMATED_ROW}
      header={
        <>
          <StoryStrip home={home} serverId={server.id} handlers={handlers} />
          <Segmented
            items={FILTERS.map((key) => ({ key, label: t(`mobile.home.chats.filter.${key}`) }))}
            value={filter}
            onChange={choose}
          />
          {!showsOnline(server) && !server.initialConnectionPending && (
            <ServerLinkNote server={server} />
          )}
          <ListErrors home={home} onRetry={onRefresh} />
        </>
      }
      ListEmptyComponent={<NoRows server={server} home={home} filter={filter} />}
    />
  );
}
