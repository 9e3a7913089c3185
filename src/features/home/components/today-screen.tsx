/*
 * Shows the day of the active server, or a choice of servers when none is found. The chosen tab
 * and the set of visited tabs go into useTodayList, which gives back the rows together with flags
 * for fetching, failure and being offline. From these the page draws the summary, the notes and
 * one of several bodies: rows, an error, a text for an empty list, a skeleton or an offline text.
 * Pressing a row opens a page that depends on its kind.
 */
import { useState } from 'react';
import { ServerLinkNote } from '#/features/servers/components/server-link-note';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { withCapital } from '#/i18n/capitals';
import type { MobileKey } from '#/i18n/catalogs/en';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { BigStat, Note } from '#/ui/blocks/cards';
import { Segmented } from '#/ui/blocks/controls';
import { LinkRow } from '#/ui/blocks/link-row';
import { List, Paragraph, SectionLabel } from '#/ui/blocks/list';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { Header, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { TodayRow } from '../model/home-types';
import { withVisited } from '../model/tab-frames';
import { type TodayTab, todayRowKey } from '../model/today-rows';
import { useTodayList } from '../model/use-today-list';
import { TabStatus } from './tab-status';
import { TodayRowItem } from './today-row-item';

/**
 * Sets the order of the segments. The key of a label is built from the tab's name, so a new tab
 * needs a text of its own there and another in EMPTY.
 */
const TABS: readonly TodayTab[] = ['now', 'schedule', 'tasks', 'done'];

/** Nothing moves when the text comes. */
const ROOM_FOR_RUNS = '\u00a0';

/**
 * Shown once the list is known to be empty, and not while it is still being read.
 */
const EMPTY: Record<TodayTab, MobileKey> = {
  now: 'mobile.home.today.nothingNow',
  schedule: 'mobile.home.today.noRuns',
  tasks: 'mobile.home.today.noOpenTasks',
  done: 'mobile.home.today.nothingDone',
};

/** What runs, what is due and what is done today on the active server. */
export function TodayScreen() {
  const { t } = useText();
  // The result is undefined when no server has the active id, which leads to the choice below.
  const server = useMobileWorkspaceSelector(({ servers, activeServer }) =>
    servers.find(({ id }) => id === activeServer.id),
  );
  // Nothing of one server may be left when another one is chosen.
  if (server) return <TodayContent key={server.id} server={server} />;
  return (
    <Screen header={<Header mark title={t('mobile.personal.today')} />}>
      <ChooseServer glyph={GLYPHS.calendarDays} />
    </Screen>
  );
}

function TodayContent({ server }: { server: WorkspaceServer }) {
  const { t, format, locale } = useText();
  const awayText = useAwayText();
  const { id: serverId, name } = server;
  const [tab, setTab] = useState<TodayTab>('now');
  // Starts with the same tab as the state above, so that the two agree on the first render.
  const [visited, setVisited] = useState<ReadonlySet<TodayTab>>(() => new Set(['now']));
  const today = useTodayList(server, tab, visited);
  const { rows, runs } = today;
  const date = withCapital(
    format.date(today.day, { weekday: 'long', day: 'numeric', month: 'long' }),
    locale,
  );

  // Both states are set in one press, and React renders them together, so the list hook gets the
  // new tab and the new visited set at the same time.
  const show = (next: TodayTab) => {
    haptics.selection();
    setTab(next);
    setVisited(withVisited(visited, next));
  };
  const openCalendar = () => openPage({ pathname: '/server-routines', params: { serverId } });
  // A routine's row leads to the calendar of the whole server, not to the single run. A thread is
  // opened by its agent and its own id, which the route calls taskId.
  const open = (row: TodayRow) => {
    if (row.kind === 'routine') {
      openCalendar();
      return;
    }
    const { agentId, id: taskId } = row;
    openPage({ pathname: '/task/[taskId]', params: { serverId, agentId, taskId } });
  };

  // A day without runs gets words of its own instead of a count of zero out of zero.
  const runsText = ({ done, total }: { done: number; total: number }) =>
    total > 0
      ? t('mobile.home.today.runsDone', { done: format.number(done), total: format.number(total) })
      : t('mobile.home.today.noRuns');

  const list = () => {
    // The order of these checks matters. Rows come first, so a failed refresh doesn't take away
    // what can still be read; the page then puts a note with a retry above them. Failure comes
    // before the empty text, which would otherwise claim that there is nothing.
    if (rows.length > 0) {
      return (
        <List>
          {rows.map((row) => (
            <TodayRowItem
              key={todayRowKey(row)}
              row={row}
              timeMeta={tab === 'done'}
              isLive={today.online}
              onOpen={open}
            />
          ))}
        </List>
      );
    }
    if (today.hasFailed) {
      // The threads are named when their read has failed, and the routines in the other case; the
      // retry is the same for both.
      const message = today.haveThreadsFailed
        ? 'mobile.server.threads.loadFailed'
        : 'mobile.personal.routines.unavailable';
      return <ErrorState message={t(message)} onRetry={today.retry} />;
    }
    if (today.isKnown) return <Paragraph>{t(EMPTY[tab])}</Paragraph>;
    // A skeleton promises that rows are coming, so it is left out while offline and a text stands
    // in its place.
    if (!today.isOffline) return <Skeleton rows={3} />;
    const offline =
      tab === 'schedule' ? 'mobile.server.routines.offline' : 'mobile.server.threads.offline';
    return <Paragraph>{awayText(offline)}</Paragraph>;
  };
  // When needCount is null the date is the large value; a number, even 0, takes that place and
  // moves the date to the label. The progress stays 0 while runs are awaited, is 0.75 for 3 of 4
  // runs done, and is left out for a total of 0, which also avoids dividing by it. TabStatus isn't
  // told of a fetch that a pull has begun, because the pull shows its own indicator.
  return (
    <Screen
      header={
        <Header
          mark
          title={t('mobile.personal.today')}
          subtitle={name}
          right={
            <IconButton
              glyph={GLYPHS.calendarDays}
              label={t('mobile.home.today.calendar')}
              onPress={openCalendar}
            />
          }
        />
      }
      refreshing={today.isPulling}
      onRefresh={today.pull}
    >
      <BigStat
        {...(today.needCount === null
          ? { value: date }
          : { label: date, value: t('mobile.home.today.needYou', { count: today.needCount }) })}
        progress={today.areRunsAwaited ? 0 : runs?.total ? runs.done / runs.total : undefined}
        footer={runs ? runsText(runs) : today.areRunsAwaited ? ROOM_FOR_RUNS : undefined}
      />
      <Segmented
        items={TABS.map((key) => ({ key, label: t(`mobile.home.today.tab.${key}`) }))}
        value={tab}
        onChange={show}
      />
      {today.isOffline && (
        <ServerLinkNote server={server} isEmpty={!today.isKnown && rows.length === 0} />
      )}
      {today.hasNoAgents && <Note>{t('mobile.personal.noAgents')}</Note>}
      <TabStatus refreshing={today.isFetching && !today.isPulling} savedAt={today.savedAt} />
      {today.hasFailed && rows.length > 0 && (
        <LoadFailedNote text={t('mobile.personal.tabLoadFailed')} onRetry={today.retry} />
      )}
      {list()}
      <MorePages serverId={serverId} />
    </Screen>
  );
}

/**
 * Of these links only the one to the tasks carries the server's id; the other three are plain
 * paths.
 */
function MorePages({ serverId }: { serverId: string }) {
  const { t } = useText();
  return (
    <>
      <SectionLabel title={t('mobile.home.today.more')} />
      <List>
        <LinkRow
          glyph={GLYPHS.flag}
          title={t('mobile.personal.tasks')}
          href={{ pathname: '/server-tasks', params: { serverId } }}
        />
        <LinkRow
          glyph={GLYPHS.alarm1}
          title={t('mobile.personal.routines')}
          href="/personal-routines"
        />
        <LinkRow
          glyph={GLYPHS.lightBulb}
          title={t('mobile.personal.memory')}
          href="/personal-memory"
        />
        <LinkRow glyph={GLYPHS.notebook} title={t('mobile.personal.owned')} href="/owned-library" />
      </List>
    </>
  );
}
