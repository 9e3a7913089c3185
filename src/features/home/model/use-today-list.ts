/*
 * Puts together one tab of the day on a server: live rows from threads and calendar, joined by
 * saved rows for what has not answered yet. LISTS says how the tab builds and orders its rows, and
 * TODAY_READS which reads it waits for; completeness, loading and failure follow from that. The
 * live rows go to useTabFrame, and the frame it gives back is merged into them by withCachedRows.
 * The count of what needs the user and the progress of the runs do not depend on the list chosen.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useDayCalendar, useToday } from '#/features/routines/model/use-today';
import { useServerThreads } from '#/features/tasks/model/use-server-threads';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { agentOfSource } from './attention-items';
import type { TodayRow } from './home-types';
import { readEnabled, readLane, useTabFrame, withCachedRows } from './tab-frames';
import {
  compareDoneRows,
  compareNowRows,
  compareScheduleRows,
  compareTaskRows,
  dayRuns,
  decodeTodayRow,
  doneRows,
  nowRows,
  runProgress,
  scheduleRows,
  TODAY_READS,
  type TodaySource,
  type TodayTab,
  taskRows,
  todayRowKey,
  todayRowSource,
} from './today-rows';
import { useNeedCount } from './use-need-count';

type List = {
  rows: (source: TodaySource) => TodayRow[];
  /**
   * Has to be the order that rows itself uses, or merged rows would stand differently from live
   * ones.
   */
  compare: (one: TodayRow, other: TodayRow) => number;
  /** Saved rows of another day are no longer true. */
  ofToday: boolean;
};

/**
 * 'now' and 'tasks' may hold tasks from earlier days, so their saved rows outlast midnight; the
 * other two hold only what falls within the day.
 */
const LISTS: Record<TodayTab, List> = {
  now: { rows: nowRows, compare: compareNowRows, ofToday: false },
  schedule: { rows: scheduleRows, compare: compareScheduleRows, ofToday: true },
  tasks: { rows: taskRows, compare: compareTaskRows, ofToday: false },
  done: { rows: doneRows, compare: compareDoneRows, ofToday: true },
};

/** One list of the day on a server, and what stands above all of them. */
export function useTodayList(
  { id: serverId, initialConnectionPending }: WorkspaceServer,
  tab: TodayTab,
  visited: ReadonlySet<TodayTab>,
) {
  const day = useToday();
  const { start, end } = day;
  const { refreshServer } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const readsTasks = TODAY_READS[tab].includes('tasks');
  const readsCalendar = TODAY_READS[tab].includes('calendar');

  const threads = useServerThreads(serverId, {
    enabled: readEnabled(TODAY_READS, visited, 'tasks'),
    lane: readLane(TODAY_READS, tab, 'tasks'),
  });
  const { agents, tasks, online, isUnread } = threads;
  const calendar = useDayCalendar(serverId, day, {
    enabled: readEnabled(TODAY_READS, visited, 'calendar'),
    lane: readLane(TODAY_READS, tab, 'calendar'),
  });
  const { channels } = useChannels(serverId);
  const hasListedAgents = useServersWithAgents().has(serverId);

  const source = { calendar: calendar.data, tasks, agents, channels, start, end, isUnread };
  const list = LISTS[tab];
  const live = list.rows(source);
  // A tab waits only for its own reads: 'schedule' can be complete without the threads, 'tasks'
  // without the calendar.
  const isComplete =
    online &&
    hasListedAgents &&
    (!readsTasks || threads.complete) &&
    (!readsCalendar || calendar.isSuccess);
  const lastFrame = useTabFrame(serverId, `today.${tab}`, decodeTodayRow, {
    rows: live,
    complete: isComplete,
  });
  // Yesterday's list says nothing of today, not even that it is empty.
  const frame = list.ofToday && lastFrame && lastFrame.savedAt < start ? null : lastFrame;

  // What a lost connection has cut short is still to come.
  const hasCalendarFailed = online && calendar.isError;
  // A failure counts as an answer, so that the runs are not awaited forever after an error.
  const hasCalendar = calendar.data !== undefined || hasCalendarFailed;
  // The frame's age tells when it was saved, not when its rows take place, so their times are
  // checked too. Null stays null, which keeps "no frame" apart from "an empty one".
  const saved = frame?.rows.filter(({ at }) => !list.ofToday || (at >= start && at < end)) ?? null;
  const rows = withCachedRows(live, saved, {
    key: todayRowKey,
    source: todayRowSource,
    // A source without an agent is the calendar. On a tab that does not read it there is nothing
    // to wait for, so it counts as settled.
    settled: (name) => {
      const agentId = agentOfSource(name);
      return agentId === null ? !readsCalendar || hasCalendar : threads.isAgentSettled(agentId);
    },
    // A saved task needs its agent to be listed still; a saved run is not checked against any
    // list.
    known: (row) => row.kind === 'routine' || agents.some(({ id }) => id === row.agentId),
    compare: list.compare,
  });
  // Any shown row whose key is not among these came from the frame, and then savedAt is given.
  const liveKeys = new Set(live.map(todayRowKey));

  const haveThreadsFailed = readsTasks && threads.retry !== null;
  const hasFailed = haveThreadsFailed || (readsCalendar && hasCalendarFailed);
  // A failure on this tab ends the loading state, even if its other read is still under way.
  const isFetching =
    online &&
    !hasFailed &&
    ((readsTasks && (!threads.complete || threads.fetching)) ||
      (readsCalendar && (calendar.isFetching || !hasCalendar)));

  // The same on all tabs.
  const needCount = useNeedCount(serverId, threads, source);

  const [isPulling, setPulling] = useState(false);
  const pull = async () => {
    if (!online) {
      // There is nobody to ask. What went wrong stands on the screen.
      refreshServer(serverId).catch(() => {});
      return;
    }
    setPulling(true);
    // The key stands for the server's tasks as a whole; React Query invalidates every query whose
    // key begins with it.
    const queryKey = queryKeys.serverTasks(scope, serverId);
    // allSettled does not reject, so the pull indicator is cleared below even if a read fails. A
    // read the tab does not use leaves a plain false here, which settles at once.
    await Promise.allSettled([
      readsTasks && queryClient.invalidateQueries({ queryKey }),
      readsCalendar && calendar.refetch(),
    ]);
    setPulling(false);
  };

  // While the first connection is still being made, the server is neither online nor offline.
  const isOffline = !online && !initialConnectionPending;
  const hasAgents = hasListedAgents || agents.length > 0;
  // Unlike isComplete, this does not ask for a live connection, and it takes a failed calendar as
  // an answer.
  const hasAnswered =
    hasAgents &&
    (!readsTasks || agents.every(({ id }) => threads.isAgentSettled(id))) &&
    (!readsCalendar || hasCalendar);
  return {
    day: start,
    online,
    isOffline,
    rows,
    /** When the oldest of the rows were saved; null while all of them are live. */
    savedAt: rows.some((row) => !liveKeys.has(todayRowKey(row))) ? (frame?.savedAt ?? null) : null,
    /** Without rows, there is nothing, as far as the server has ever told. */
    isKnown: frame !== null || hasAnswered,
    hasNoAgents: hasListedAgents && agents.length === 0,
    isFetching,
    hasFailed,
    haveThreadsFailed,
    retry: () => {
      threads.retry?.();
      // Only a calendar that failed is fetched again; one that has come is left as it is.
      if (calendar.isError) void calendar.refetch();
    },
    /** How much needs the user; null until anything is known. */
    needCount: hasAgents ? needCount : null,
    /** Null until the day's runs have come. */
    runs: calendar.data ? runProgress(dayRuns(source)) : null,
    areRunsAwaited: !isOffline && !hasCalendar,
    isPulling,
    pull,
  };
}
