/*
 * Shows what waits for the user on the active server, as tabs over one list of cards. The outer
 * component finds the server or offers a choice, and the inner one keeps the chosen tab and the
 * visited ones. Both go to the hook that supplies the cards, the counts and the state of loading.
 * The tasks from there and the server's channels then go to the hook that opens an item. The
 * list's header carries the notes on connection, age and failures, and where there are no cards it
 * also tells whether that is certain.
 */
import { useState } from 'react';
import { ServerLinkNote } from '#/features/servers/components/server-link-note';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/catalogs/en';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useLasting } from '#/shared/lib/use-lasting';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Note } from '#/ui/blocks/cards';
import { Segmented } from '#/ui/blocks/controls';
import { Paragraph } from '#/ui/blocks/list';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { Header, HeaderAction, Screen } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useClearAttention, useOpenAttentionItem } from '../api/attention-actions';
import type { AttentionTab } from '../model/attention-items';
import { withVisited } from '../model/tab-frames';
import { useAttentionItems } from '../model/use-attention-items';
import { AttentionList } from './attention-list';
import { TabStatus } from './tab-status';

/**
 * The order on the screen. The first one is also the tab that the content starts with.
 */
const TABS: readonly AttentionTab[] = ['needsYou', 'problems', 'updates'];

/**
 * Shown only when the items are known and the tab holds none, not while they are still awaited.
 */
const EMPTY: Record<AttentionTab, { glyph: IconGlyph; title: MobileKey }> = {
  needsYou: { glyph: GLYPHS.checkCircle1, title: 'mobile.home.attention.emptyNeedsYou' },
  problems: { glyph: GLYPHS.xmarkCircle, title: 'mobile.home.attention.emptyErrors' },
  updates: { glyph: GLYPHS.bell1, title: 'mobile.home.attention.emptyUpdates' },
};

/** What waits for the user on the active server. */
export function AttentionScreen() {
  const { t } = useText();
  // Undefined when the active id matches no listed server. The screen then offers a choice instead
  // of an empty list.
  const server = useMobileWorkspaceSelector(({ servers, activeServer }) =>
    servers.find(({ id }) => id === activeServer.id),
  );
  // Nothing of one server may be left when another one is chosen.
  if (server) return <AttentionContent key={server.id} server={server} />;
  return (
    <Screen header={<Header mark title={t('mobile.home.tab.attention')} />}>
      <ChooseServer glyph={GLYPHS.bell1} />
    </Screen>
  );
}

/**
 * Its state belongs to one server. The key given above makes React build it anew for another one,
 * so the tab, the visited tabs and an error of opening start over.
 */
function AttentionContent({ server }: { server: WorkspaceServer }) {
  const { t, format } = useText();
  const { id: serverId, name } = server;
  const [tab, setTab] = useState<AttentionTab>('needsYou');
  // Starts with the tab that is open at first, so that it counts as visited without having been
  // pressed.
  const [visited, setVisited] = useState<ReadonlySet<AttentionTab>>(() => new Set(['needsYou']));
  const attention = useAttentionItems(serverId, tab, visited);
  const { cards, agents, tasks, online, counts, retry, isLoading } = attention;
  // Nothing is known of a server that has yet to answer for the first time.
  const isConnecting = server.initialConnectionPending && !online;
  const { channels } = useChannels(serverId);
  // With the tasks and channels at hand, many items can be opened without a request.
  const { open, opening, error } = useOpenAttentionItem(serverId, online, tasks, channels);
  // Most places open at once, and the buttons then stay as they are.
  const isSlow = useLasting(opening !== null);
  const { clear, clearing } = useClearAttention(serverId);
  const canClear = useMobileWorkspaceSelector(({ canReadThreads }) => canReadThreads(serverId));
  // Of a server that is away, its own note says so.
  const isStale = useLasting(attention.isStale && online);
  // Pulling the list repeats all that can be repeated, while the button in the failure note uses
  // the hook's separate retry.
  const { refreshing, refresh } = useRefresh(serverId, attention.retryAll);

  // Marking as read needs a thread of its own. Of one item with a taskId and one without, only the
  // first is passed on, and with none left the button isn't shown. It also needs the server to be
  // online and canReadThreads to agree.
  const clearable = attention.items.filter(({ taskId }) => taskId !== undefined);
  const show = (next: AttentionTab) => {
    haptics.selection();
    setTab(next);
    // The next render hands the new set to useAttentionItems together with the new tab.
    setVisited(withVisited(visited, next));
  };
  const labelOf = (key: AttentionTab) => {
    // The key is put together from the tab's name, so a new tab needs a text under that name as
    // well.
    const label = t(`mobile.home.attention.${key}`);
    const count = format.number(counts[key]);
    // A count of 3 is added to the label, while 0 leaves the bare label.
    return counts[key] > 0 ? t('mobile.home.attention.withCount', { label, count }) : label;
  };
  // The list scrolls by itself, so the frame must not. The cards learn of an opening only once it
  // is slow; until then their buttons stay enabled, and another press still goes through the
  // hook's useOneAtATime. Without cards there are three cases: after a failed load only the
  // failure note is shown, a known list gives the tab's empty state, and otherwise Unknown stands
  // in. TabStatus leaves out the loading sign during a pull, as the list is already told to show
  // one.
  return (
    <Screen
      scroll={false}
      header={
        <>
          <Header
            mark
            title={t('mobile.home.tab.attention')}
            subtitle={name}
            right={
              clearable.length > 0 && online && canClear ? (
                <HeaderAction
                  label={t('mobile.home.attention.clearAll')}
                  disabled={clearing}
                  onPress={() => clear(clearable)}
                />
              ) : null
            }
          />
          {/* In sight from each card, however far down it lies. */}
          {error && <Note tone="bad">{error}</Note>}
        </>
      }
    >
      <AttentionList
        cards={cards}
        shared={{ agents, serverId, online, opening: isSlow ? opening : null, onOpen: open }}
        refreshing={refreshing}
        onRefresh={refresh}
        header={
          <>
            <Segmented
              items={TABS.map((key) => ({ key, label: labelOf(key) }))}
              value={tab}
              onChange={show}
            />
            {!online && !isConnecting && (
              <ServerLinkNote server={server} isEmpty={!attention.isKnown} />
            )}
            {isStale && <Note tone="warn">{t('mobile.personal.attention.stale')}</Note>}
            {attention.isPartial && (
              <Note tone="warn">{t('mobile.personal.attention.partial')}</Note>
            )}
            {retry && (
              <LoadFailedNote text={t('mobile.server.threads.loadFailed')} onRetry={retry} />
            )}
            <TabStatus refreshing={isLoading && !refreshing} savedAt={attention.savedAt} />
            {cards.length === 0 &&
              // What could not be loaded may well hold something.
              !retry &&
              (attention.isKnown ? (
                <EmptyState glyph={EMPTY[tab].glyph} title={t(EMPTY[tab].title)} />
              ) : (
                <Unknown isOnItsWay={online || isConnecting} />
              ))}
          </>
        }
      />
    </Screen>
  );
}

/**
 * Stands where cards would be while it isn't known whether there are any, so it must not say that
 * nothing waits.
 */
function Unknown({ isOnItsWay }: { isOnItsWay: boolean }) {
  const { t } = useText();
  // Offline and past the first connection, nothing is on its way. Placeholder rows would promise
  // content that isn't coming yet.
  if (!isOnItsWay)
    return <EmptyState glyph={GLYPHS.bell1} title={t('mobile.agent.home.waiting')} />;
  return (
    <>
      <Skeleton rows={3} />
      <Paragraph>{t('mobile.personal.attention.loading')}</Paragraph>
    </>
  );
}

/** Connects to the server anew, which then tells all that waits. */
function useRefresh(serverId: string, retry: (() => void) | null) {
  const { refreshServer } = useMobileWorkspaceActions();
  // The retry is started but not waited for, and is null when there is nothing to repeat. Only
  // what refreshServer returns goes back to useRefreshing.
  return useRefreshing(() => {
    retry?.();
    return refreshServer(serverId);
  });
}
