/*
 * Shows a server's routine runs on a calendar, by week or by day. useCalendarDays holds the view
 * and the chosen days, and useServerCalendar takes them to deliver routines, runs and upcoming
 * runs. The screen turns these into flat CalendarLine items with weekLines or dayLines, and
 * RunList draws them through Line. The controls and the rows that lead to a full day change the
 * shared calendar state, which yields new lines. Loading, failure and emptiness appear in the
 * list's header, so pulling to refresh belongs to the same list in each state.
 */
import type { ReactElement } from 'react';
import { addCalendarDays, type CalendarDay, calendarDayDate } from '#/base/calendar-days';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { timeZoneLabel } from '#/shared/lib/time-zones';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Segmented } from '#/ui/blocks/controls';
import { Footnote, Row, SectionLabel } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { PulledList } from '#/ui/blocks/pulled-list';
import { HeaderAction } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { useLargeText } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import type { CalendarRun, CalendarWeek } from '../model/calendar-entries';
import { type CalendarLine, type CalendarView, dayLines, weekLines } from '../model/calendar-lines';
import {
  type CalendarDays,
  useCalendarDays,
  useCalendarOwners,
  useServerCalendar,
} from '../model/use-server-calendar';
import { DayStrip } from './day-strip';
import { RoutineEntryRow } from './routine-entry-row';

/**
 * Only a first guess for the list's layout. Headings and wrapped rows differ from it, so nothing
 * should rely on it as a real height.
 */
const ESTIMATED_ROW = 60;
/**
 * Clock time without a day; upcomingText adds the day where it is needed.
 */
const TIME = { hour: 'numeric', minute: '2-digit' } as const;

/** A calendar day, which belongs to no time zone, in the user's language. */
const dayText = (
  { format }: TextBundle,
  day: CalendarDay,
  options: Intl.DateTimeFormatOptions,
): string => format.date(calendarDayDate(day), { ...options, timeZone: 'UTC' });

/**
 * Leaves out the year. Day headings, the labels of the day strip and the link to a full day all
 * use it, so a day is named alike in each place.
 */
const longDay = (text: TextBundle, day: CalendarDay): string =>
  dayText(text, day, { weekday: 'long', month: 'long', day: 'numeric' });

/** What runs when on a server: a week at a glance, or all of one day. */
export function ServerRoutinesScreen() {
  const text = useText();
  const { t } = text;
  const { serverId, server } = useSettingsServer();
  const obstacle = useObstacle(serverId);
  const calendar = useCalendarDays();
  const { view, selected, week, days, today } = calendar;
  // Takes the whole calendar, so it must come after useCalendarDays. Routines can be undefined,
  // which means not known yet, as opposed to an empty list, which means the server has none; the
  // code below keeps the two apart.
  const { state, routines, runs, upcoming, refetch } = useServerCalendar(serverId, calendar);
  // While the server is away, the skeleton, the failure note and the refresh spinner are all held
  // back, leaving it to the page's obstacle to explain the state.
  const isAway = obstacle === 'away';
  // When away, the callback resolves at once without a request, so a pull on the list ends instead
  // of waiting for a server that can't answer.
  const { refreshing, refresh } = useRefreshing(async () => isAway || refetch());

  // Then the rows need the whole screen, and the days scroll away with them.
  const isLarge = useLargeText();

  // A day missing from the map becomes an empty list, so both line builders get an array for each
  // day.
  const runsOf = (day: CalendarDay) => runs.get(day) ?? [];
  // Returns nothing while routines are unknown and also when there are none, because the header
  // then carries the skeleton, the failure or the empty state. Otherwise the week view pairs each
  // day with its runs, in the order of days, while the day view takes the selected day and is the
  // only one to receive upcoming.
  const linesOf = (): CalendarLine[] => {
    if (!routines?.length) return [];
    if (view === 'week') return weekLines(days.map((day) => [day, runsOf(day)]));
    return dayLines(selected, runsOf(selected), upcoming);
  };
  // Placed above the list normally and inside its header with large text. That also decides the
  // list's key: normally it includes the week or the selected day, so another choice mounts a new
  // list that starts at the top. With large text only the view counts, since a remount on each
  // choice would also rebuild the controls the user is touching. Runs are withheld until routines
  // are known.
  const controls = <CalendarControls calendar={calendar} runs={routines && runs} />;
  return (
    <SettingsPage
      title={t('mobile.app.route.routines')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        stale: routines ? 'mobile.computerTools.offlineCached' : 'mobile.server.routines.offline',
      }}
      right={
        <HeaderAction
          label={t('mobile.server.routines.today')}
          disabled={calendar.showsToday}
          onPress={calendar.showToday}
        />
      }
      scroll={false}
    >
      {!isLarge && controls}
      <RunList
        // What is opened begins at its top.
        key={isLarge ? view : `${view} ${view === 'week' ? week : selected}`}
        lines={linesOf()}
        serverId={serverId}
        today={today}
        refreshing={refreshing && !isAway}
        onRefresh={refresh}
        onShowDay={calendar.openDay}
        header={
          <>
            {isLarge && controls}
            {state === 'failed' && !isAway && <ReadFailure isEmpty={!routines} onRetry={refetch} />}
            {state === 'loading' && !isAway && <Skeleton rows={4} leading="icon" />}
            {routines?.length === 0 && (
              <EmptyState glyph={GLYPHS.alarm1} title={t('mobile.server.routines.empty')} />
            )}
          </>
        }
        footer={
          <Footnote>
            {t('mobile.server.routines.timeZone', { zone: timeZoneLabel(calendar.timeZone) })}
          </Footnote>
        }
      />
    </SettingsPage>
  );
}

/**
 * Takes the whole calendar object because the controls both read it and change it.
 */
type CalendarControlsProps = {
  calendar: CalendarDays;
  /** Undefined as long as nobody has told them: days without runs look the same. */
  runs: CalendarWeek | undefined;
};

/** Where the user chooses what is shown. */
function CalendarControls({ calendar, runs }: CalendarControlsProps) {
  const text = useText();
  const { t } = text;
  // In the week view no day is marked as selected, and pressing one goes through openDay, the same
  // call the list uses for its link to a full day. Until runs are known each count is 0, but the
  // spoken label then names the day alone, so a screen reader doesn't announce zero runs as a
  // fact.
  const { view, days, openDay } = calendar;
  return (
    <>
      <Segmented<CalendarView>
        items={[
          { key: 'week', label: t('mobile.server.routines.viewWeek') },
          { key: 'day', label: t('mobile.server.routines.viewDay') },
        ]}
        value={view}
        onChange={calendar.changeView}
      />
      <WeekRange days={days} />
      <DayStrip
        start={calendar.week}
        today={calendar.today}
        selected={view === 'day' ? calendar.selected : null}
        counts={new Map(days.map((day) => [day, runs?.get(day)?.length ?? 0]))}
        weekdayText={(day) => dayText(text, day, { weekday: 'narrow' })}
        dayNumberText={(day) => dayText(text, day, { day: 'numeric' })}
        dayLabel={(day, count) =>
          runs
            ? t('mobile.server.routines.dayLabel', { day: longDay(text, day), count })
            : longDay(text, day)
        }
        onSelectDay={openDay}
        onStartChange={calendar.moveStart}
      />
    </>
  );
}

/**
 * Names the first and last of the shown days, with the year on the last only; a week that crosses
 * New Year thus shows just the new one. The polite live region lets a screen reader speak the
 * range after the week is moved.
 */
function WeekRange({ days }: { days: readonly CalendarDay[] }) {
  const text = useText();
  const first = days[0] ?? '';
  const last = days.at(-1) ?? '';
  return (
    <Box px="gutter" pb="s">
      <Text variant="smallStrong" tone="text2" align="center" accessibilityLiveRegion="polite">
        {text.t('mobile.server.routines.range', {
          start: dayText(text, first, { month: 'short', day: 'numeric' }),
          end: dayText(text, last, { month: 'short', day: 'numeric', year: 'numeric' }),
        })}
      </Text>
    </Box>
  );
}

/**
 * With no routines to show, the failure takes the place of the content; with earlier ones still on
 * screen, it becomes a note above them. The wrapper around onRetry keeps any arguments of the
 * press from reaching it.
 */
function ReadFailure({ isEmpty, onRetry }: { isEmpty: boolean; onRetry: () => unknown }) {
  const { t } = useText();
  const failure = t('mobile.server.routines.loadFailed');
  if (isEmpty) return <ErrorState message={failure} onRetry={() => onRetry()} />;
  return <LoadFailedNote text={failure} onRetry={onRetry} />;
}

/**
 * What each line needs beyond its own data, shared by the list and the line so that RunList can
 * pass it straight through.
 */
type LineProps = {
  serverId: string;
  today: CalendarDay;
  onShowDay: (day: CalendarDay) => void;
};

/**
 * Apart from lines and the shared props, these go to PulledList unchanged through the rest spread,
 * so their names must match its props.
 */
type RunListProps = LineProps & {
  lines: readonly CalendarLine[];
  refreshing: boolean;
  onRefresh: () => void;
  /** Stands above the lines, and in their place. */
  header: ReactElement;
  footer: ReactElement;
};

/** Drawn line by line: a day may have very many runs. */
function RunList({ lines, serverId, today, onShowDay, ...list }: RunListProps) {
  // Looked up once for the list and handed to each line. It is also in extraData together with
  // today, because both affect how a row looks without changing lines: the rows need to redraw
  // when an owner's details arrive or the day turns.
  const ownerOf = useCalendarOwners(serverId);
  return (
    <PulledList
      {...list}
      data={lines}
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
      extraData={[ownerOf, today]}
      renderItem={({ item }) => (
        <Line
          line={item}
          ownerOf={ownerOf}
          serverId={serverId}
          today={today}
          onShowDay={onShowDay}
        />
      )}
      recycleItems
      estimatedItemSize={ESTIMATED_ROW}
    />
  );
}

/**
 * Draws one item according to its kind. Rows are recycled, so a line should take what it shows
 * from its props and not keep state that belongs to one item. The first and last flags come with
 * the item and tell ListCell where a group begins and ends.
 */
function Line({
  line,
  ownerOf,
  serverId,
  today,
  onShowDay,
}: LineProps & { line: CalendarLine; ownerOf: ReturnType<typeof useCalendarOwners> }) {
  const text = useText();
  const { t } = text;
  // Each kind returns its own element and there is no default, so a new kind of CalendarLine needs
  // a case here.
  switch (line.kind) {
    case 'day': {
      const day = longDay(text, line.day);
      return (
        <SectionLabel
          title={line.day === today ? t('mobile.server.routines.todayTitle', { day }) : day}
        />
      );
    }
    case 'upcoming':
      return <SectionLabel title={t('mobile.server.routines.upcoming')} />;
    case 'entry': {
      // The owner's details are spread last and win over fields of the same name in entry.
      // Upcoming entries need their day in the text, while the others already stand under a day or
      // in the view of a single one.
      const { entry, isUpcoming } = line;
      return (
        <ListCell first={line.first} last={line.last}>
          <RoutineEntryRow
            entry={{ ...entry, ...ownerOf(entry.routine.owner) }}
            when={isUpcoming ? upcomingText(text, entry, today) : timeText(text, entry)}
            serverId={serverId}
          />
        </ListCell>
      );
    }
    case 'empty':
      return (
        <ListCell first={line.first} last={line.last}>
          <Row
            wrap
            title={t(`mobile.server.routines.${line.isUpcoming ? 'upcomingEmpty' : 'dayEmpty'}`)}
          />
        </ListCell>
      );
    // The title counts only the runs left out, while the spoken label gives the full count and the
    // day, since a listener may not know which heading the row belongs to. Pressing it opens that
    // day.
    case 'more': {
      const { day, rest, count } = line;
      return (
        <ListCell first={line.first} last={line.last}>
          <Row
            title={t('mobile.server.routines.more', { count: rest })}
            accessibilityLabel={t('mobile.server.routines.showAll', {
              count,
              day: longDay(text, day),
            })}
            chevron
            onPress={() => onShowDay(day)}
          />
        </ListCell>
      );
    }
  }
}

/**
 * Parses the run's timestamp into the milliseconds that format.date takes; the day is not part of
 * the result.
 */
const timeText = ({ format }: TextBundle, { run }: CalendarRun): string =>
  format.date(Date.parse(run.at), TIME);

/** With its day: what comes next may come tomorrow. */
function upcomingText(text: TextBundle, entry: CalendarRun, today: CalendarDay): string {
  // Compares calendar days, not hours, so a run shortly after midnight counts as tomorrow even if
  // it is minutes away. If today is a Friday, a run on Friday gets the text for today, one on
  // Saturday the text for tomorrow, and one on Sunday its weekday, month and day before the time.
  const { t } = text;
  const time = timeText(text, entry);
  if (entry.day === today) return t('mobile.server.routines.todayAt', { time });
  // addCalendarDays steps over the ends of months and years, so the last day of a month is
  // followed correctly by the first of the next.
  if (entry.day === addCalendarDays(today, 1)) {
    return t('mobile.server.routines.tomorrowAt', { time });
  }
  const day = dayText(text, entry.day, { weekday: 'short', month: 'short', day: 'numeric' });
  return t('mobile.server.routines.dayAt', { day, time });
}
