import { LegendList } from '@legendapp/list/react-native';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ServerLinkNote } from '#/features/servers/components/server-link-note';
import { showsOnline } from '#/features/workspace/model/hosts/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { ActionSheet, Button, EmptyState, Note, Segmented, Skeleton } from '#/ui';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { PulledList } from '#/ui/blocks/pulled-list';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SPACE } from '#/ui/tokens';
import { filterHomeChats, type HomeChatFilter, homeChatKey } from '../model/home-chats';
import type { HomeChat } from '../model/home-types';
import { openChat } from '../model/open-chat';
import { useChatActions } from '../model/use-chat-actions';
import { type HomeChats, useHomeChats } from '../model/use-home-chats';
import { HomeChatCell, type HomeChatHandlers } from './home-chat-rows';
import { StateScroller } from './state-scroller';
import { StoryStrip } from './story-strip';

const ESTIMATED_ROW = 64;
const FILTERS = ['all', 'agents', 'channels', 'unread'] as const satisfies HomeChatFilter[];

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: SPACE.xxxl },
});

type Props = { server: WorkspaceServer; refreshing: boolean; onRefresh: () => void };

/** The chats of one host, with what can be done with each. */
export function HomeChatList({ server, ...refreshing }: Props) {
  const home = useHomeChats(server);
  // The sheet keeps its chat while it slides out.
  const [target, setTarget] = useState<HomeChat | null>(null);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { actions, run, sectionSheet } = useChatActions(target, home.unreadAgentIds);
  const [handlers] = useState<HomeChatHandlers>(() => ({
    onOpen: openChat,
    onActions(chat) {
      haptics.longPress();
      setTarget(chat);
      setSheetOpen(true);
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
        visible={isSheetOpen}
        onClose={() => setSheetOpen(false)}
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
  const [filter, setFilter] = useState<HomeChatFilter>('all');
  const rows = filterHomeChats(home.chats, filter, home.unreadAgentIds);
  const lastIndex = rows.length - 1;
  const choose = (chosen: HomeChatFilter) => {
    if (chosen === filter) return;
    haptics.selection();
    setFilter(chosen);
  };
  return (
    <PulledList refreshing={refreshing} onRefresh={onRefresh}>
      {(refreshControl) => (
        <LegendList
          style={styles.list}
          contentContainerStyle={styles.content}
          data={rows}
          keyExtractor={homeChatKey}
          getItemType={({ kind }) => kind}
          // Rows that stay have to learn that they are no longer the first or the last.
          extraData={lastIndex}
          renderItem={({ item, index }: { item: HomeChat; index: number }) => (
            <HomeChatCell
              chat={item}
              first={index === 0}
              last={index === lastIndex}
              handlers={handlers}
            />
          )}
          recycleItems
          estimatedItemSize={ESTIMATED_ROW}
          refreshControl={refreshControl}
          ListHeaderComponent={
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
      )}
    </PulledList>
  );
}

type NoRowsProps = { server: WorkspaceServer; home: HomeChats; filter: HomeChatFilter };

/** The filter leaves nothing of what is known, which is only the agents while the host is away. */
function NoRows({ server, home, filter }: NoRowsProps) {
  const { t } = useText();
  if (home.isComplete) {
    const title =
      filter === 'unread' ? 'mobile.home.chats.emptyUnread' : 'mobile.home.chats.emptyFilter';
    return <EmptyState glyph={GLYPHS.message2} title={t(title)} />;
  }
  // The note above says that they could not be read.
  if (home.retryChannels) return null;
  const isOnItsWay = showsOnline(server) || server.initialConnectionPending;
  return isOnItsWay ? <Skeleton rows={3} /> : <WaitingForHost />;
}

function WaitingForHost() {
  const { t } = useText();
  return (
    <EmptyState
      glyph={GLYPHS.message2}
      title={t('mobile.agent.home.waiting')}
      body={t('mobile.agent.home.waitingBody')}
    />
  );
}

type NoChatsProps = { server: WorkspaceServer; home: HomeChats; onRetry: () => void };

function NoChats({ server, home, onRetry }: NoChatsProps) {
  const { t } = useText();
  if (home.isLoading) return <Skeleton rows={6} />;
  if (!showsOnline(server)) {
    return (
      <>
        <ServerLinkNote server={server} />
        <WaitingForHost />
      </>
    );
  }
  return (
    <>
      <ListErrors home={home} onRetry={onRetry} />
      <EmptyState
        glyph={GLYPHS.message2}
        title={t('mobile.agent.home.noAgents')}
        body={t('mobile.agent.home.noAgentsBody')}
        action={t('mobile.agent.home.addAgent')}
        onAction={() => router.push('/add-agent')}
      />
    </>
  );
}

/** What is missing from the list, or may be out of date. */
function ListErrors({ home, onRetry }: { home: HomeChats; onRetry: () => void }) {
  const { t } = useText();
  return (
    <>
      <SidebarError message={home.sidebarError} onRetry={onRetry} />
      {home.retryChannels && (
        <LoadFailedNote text={t('mobile.channel.list.loadFailed')} onRetry={home.retryChannels} />
      )}
    </>
  );
}

/** Says why the host's sections could not be read; the last ones known stay in use. */
export function SidebarError({
  message,
  onRetry,
}: {
  message: string | null;
  onRetry: () => void;
}) {
  const { t } = useText();
  if (message === null) return null;
  return (
    <View>
      <Note tone="bad">{message}</Note>
      <View style={{ marginHorizontal: SPACE.gutter, marginBottom: SPACE.l }}>
        <Button label={t('mobile.agent.home.retrySections')} onPress={onRetry} />
      </View>
    </View>
  );
}
