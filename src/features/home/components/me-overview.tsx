/*
 * Shows how the active server is doing: activity rings, a grid of figures, the carousel it is
 * handed, and links to the server's tools. ServerArea reads the shared values once and passes them
 * down, while the rings and the figures fetch what only they need. The focused flag travels with
 * the server into the hooks that load data. Unknown values stay null, or a ring without a value,
 * until the last step, where they become placeholder texts.
 */
import type { ReactNode } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { isAgentTaskOpen } from '#/features/agents/model/task-rules';
import { useDayCalendar, useToday } from '#/features/routines/model/use-today';
import type { RingValue } from '#/features/servers/model/server-rings';
import { ringProgress, routinesRing, usageRing } from '#/features/servers/model/server-rings';
import {
  type DrawerServerValues,
  useAgentsRing,
  useCachedDayCalendar,
  useDrawerServerValues,
} from '#/features/servers/model/use-server-overview';
import { useActiveRoutineCount, useSpendCap } from '#/features/servers/model/use-server-plan';
import { useServerTasks } from '#/features/tasks/model/use-server-tasks';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import type { RingTone } from '#/ui/blocks/activity-rings';
import { ActivityRings, RingLegendItem, RingsPanel } from '#/ui/blocks/activity-rings';
import { SectionLabel } from '#/ui/blocks/list';
import { StatGrid, StatTile } from '#/ui/blocks/overview-blocks';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Icon } from '#/ui/primitives/icon';
import { type ColorToken, SIZES } from '#/ui/tokens';
import { ComputerRows, ComputerSection } from './me-rows';

type ServerAreaProps = {
  server: WorkspaceServer;
  /** Only then is the server asked. */
  focused: boolean;
  /**
   * Drawn between the figures and the tools; the caller builds it, so this area needs no list of
   * servers.
   */
  carousel: ReactNode;
};

/** How the active server is doing, and its tools. */
export function ServerArea({ server, focused, carousel }: ServerAreaProps) {
  const values = useDrawerServerValues(server, focused);
  const routines = useActiveRoutineCount(server, focused);
  const { available, snapshot } = useSpendCap(server, focused);
  // Made once and given to both the ring and the usage row, so the two cannot disagree about the
  // share.
  const usage = usageRing(available, snapshot.data);
  return (
    <>
      <ActivityRingsCard server={server} focused={focused} usage={usage} />
      <OverviewStats server={server} focused={focused} values={values} routines={routines} />
      {carousel}
      <ComputerSection>
        <ComputerRows serverId={server.id} values={values} routines={routines} usage={usage} />
      </ComputerSection>
    </>
  );
}

type RingEntry = {
  /**
   * Also completes the translation key of the legend's label.
   */
  key: 'usage' | 'routines' | 'agents';
  tone: RingTone;
  ring: RingValue;
  /** "3/5" or "60%"; only asked for a known ring. */
  value: string;
  detail: string;
  /**
   * Left out for an entry that leads nowhere, as with the agents.
   */
  onPress?: () => void;
};

type ActivityRingsCardProps = { server: WorkspaceServer; focused: boolean; usage: RingValue };

function ActivityRingsCard({ server, focused, usage }: ActivityRingsCardProps) {
  const { t, format } = useText();
  const { id: serverId } = server;
  const today = useToday();
  // Without it, the ring would know nothing until another tab has read the day.
  useDayCalendar(serverId, today, { enabled: focused });
  // Reads the same server and day that the call above asks for; the two must keep the same
  // serverId and today, or the ring would look at a day nobody has loaded here.
  const routines = routinesRing(useCachedDayCalendar(serverId, today, focused), today);
  // The map builds a new array on each run, so useShallow compares the ids one by one. Without it,
  // a changed reference would count as a change even when the ids are the same.
  const agentIds = useMobileWorkspaceSelector(
    useShallow(({ activeAgents }) => activeAgents.map(({ id }) => id)),
  );
  const agents = useAgentsRing(serverId, agentIds, showsOnline(server));

  // The order here is the order of both the rings and the legend. A ring in state none is dropped
  // from both, while one that is merely unknown stays and says so.
  const entries = [
    usageEntry(usage, { t, format }),
    routinesEntry(routines, serverId, { t, format }),
    agentsEntry(agents, { t, format }),
  ].filter(({ ring }) => ring.state !== 'none');
  // With no ring left, the section's title goes too, so it never stands over an empty panel.
  if (entries.length === 0) return null;
  return (
    <>
      <SectionLabel title={t('mobile.start.me.activity')} />
      <RingsPanel
        rings={
          <ActivityRings
            rings={entries.map(({ key, tone, ring }) => ({
              key,
              tone,
              progress: ringProgress(ring),
            }))}
          />
        }
      >
        {entries.map(({ key, tone, ring, value, detail, onPress }) => {
          // The spoken value is always the share, even where counts are shown: a ring with 3 of 5
          // reads "3/5" on screen and is spoken as 60 %. A ring without a value uses a sentence
          // that has no place for one.
          const label = t(`mobile.start.me.ring.${key}`);
          return (
            <RingLegendItem
              key={key}
              tone={tone}
              label={label}
              value={value}
              detail={detail}
              onPress={onPress}
              accessibilityLabel={
                ring.state === 'value'
                  ? t('mobile.start.me.ringLabel', { label, value: shareOf(ring, format), detail })
                  : t('mobile.start.me.ringLabelUnknown', { label, detail })
              }
            />
          );
        })}
      </RingsPanel>
    </>
  );
}

/**
 * The entry builders are plain functions and may not call useText, so the card hands them its
 * words and formats.
 */
type Words = Pick<TextBundle, 't' | 'format'>;
/**
 * Only this state promises done and total, so callers must check ring.state before they format
 * anything.
 */
type KnownRing = Extract<RingValue, { state: 'value' }>;

/** More than 100 % when a cap has been passed. */
const shareOf = ({ done, total }: KnownRing, format: Words['format']) =>
  format.percent(total > 0 ? done / total : 0, { maximumFractionDigits: 0 });

function usageEntry(ring: RingValue, { t, format }: Words): RingEntry {
  // The ring counts in cents: done 1250 and total 5000 become 12.5 and 50 for the currency format,
  // and the value reads 25 %.
  const isKnown = ring.state === 'value';
  return {
    key: 'usage',
    tone: 'warm',
    ring,
    value: isKnown ? shareOf(ring, format) : t('mobile.start.me.none'),
    detail: isKnown
      ? t('mobile.start.me.ring.usageDetail', {
          spent: format.currencyUsd(ring.done / 100),
          cap: format.currencyUsd(ring.total / 100),
        })
      : t('mobile.start.me.ring.unknown'),
    onPress: () => openPage('/usage'),
  };
}

function countsOf({ done, total }: KnownRing, format: Words['format']) {
  return { done: format.number(done), total: format.number(total) };
}

function routinesEntry(ring: RingValue, serverId: string, { t, format }: Words): RingEntry {
  // As const keeps key and tone as literal types; widened to string, they would no longer fit
  // RingEntry when spread below.
  const entry = {
    key: 'routines',
    tone: 'ok',
    ring,
    onPress: () => openPage({ pathname: '/server-routines', params: { serverId } }),
  } as const;
  // The link to the routines stays even when the ring is unknown, since it is part of the shared
  // entry.
  if (ring.state !== 'value') {
    const detail = t('mobile.start.me.ring.routinesUnknown');
    return { ...entry, value: t('mobile.start.me.none'), detail };
  }
  const counts = countsOf(ring, format);
  // A day without routines is known, not unknown: it shows a plain "0" with its own text instead
  // of "0/0".
  if (ring.total === 0) {
    return { ...entry, value: counts.total, detail: t('mobile.start.me.ring.routinesNone') };
  }
  const detail = t('mobile.start.me.ring.routinesDetail', counts);
  return { ...entry, value: `${counts.done}/${counts.total}`, detail };
}

function agentsEntry(ring: RingValue, { t, format }: Words): RingEntry {
  // There is no onPress here, so the legend item receives undefined.
  const entry = { key: 'agents', tone: 'accent', ring } as const;
  // A ring without a value is explained as the server being offline.
  if (ring.state !== 'value') {
    const detail = t('mobile.start.me.ring.offline');
    return { ...entry, value: t('mobile.start.me.none'), detail };
  }
  const counts = countsOf(ring, format);
  const detail = t('mobile.start.me.ring.agentsDetail', counts);
  return { ...entry, value: `${counts.done}/${counts.total}`, detail };
}

type OverviewStatsProps = {
  server: WorkspaceServer;
  focused: boolean;
  values: DrawerServerValues;
  /**
   * Null while the number is unknown; the tile then shows a placeholder rather than 0.
   */
  routines: number | null;
};

function OverviewStats({ server, focused, values, routines }: OverviewStatsProps) {
  const { t, format } = useText();
  const { id: serverId, memberLimit } = server;
  // Agents and tasks are loaded only while the screen is focused.
  const { agents, tasks, ready, retry } = useServerTasks(serverId, { enabled: focused });
  // An empty agent list alone does not tell "no agents" from "not heard yet". Membership in this
  // set settles it: with it, no tasks are counted as 0; without it, the count stays null.
  const hasToldAgents = useServersWithAgents().has(serverId);
  // Those of an agent whose list has failed are missing.
  const isCounted = ready && retry === null && (agents.length > 0 || hasToldAgents);
  // Checks for null and not for falsiness, so 0 is formatted as a number and only an unknown value
  // passes through as null.
  const count = (value: number | null) => (value === null ? null : format.number(value));
  const params = { serverId };
  return (
    <>
      <SectionLabel title={t('mobile.start.me.overview')} />
      <StatGrid>
        <MeStat
          glyph={GLYPHS.chartBar}
          label={t('mobile.start.me.stat.spend')}
          value={values.usage}
          detail={t('mobile.start.me.stat.estimated')}
          onPress={() => openPage('/usage')}
        />
        {values.tasks && (
          <MeStat
            glyph={GLYPHS.checkSquare}
            label={t('mobile.start.me.stat.threads')}
            value={count(isCounted ? tasks.filter(isAgentTaskOpen).length : null)}
            detail={values.tasks.value}
            detailTone={values.tasks.needsYou ? 'accentText' : 'text3'}
            onPress={() => openPage({ pathname: '/server-tasks', params })}
          />
        )}
        <MeStat
          glyph={GLYPHS.alarm1}
          label={t('mobile.start.me.stat.routines')}
          value={count(routines)}
          detail={values.nextRoutine}
          onPress={() => openPage({ pathname: '/server-routines', params })}
        />
        <MeStat
          glyph={GLYPHS.usersThree}
          label={t('mobile.server.settings.members')}
          value={values.members}
          detail={
            memberLimit === undefined
              ? null
              : t('mobile.start.me.stat.membersLimit', { limit: format.number(memberLimit) })
          }
          onPress={() => openPage({ pathname: '/server-settings/members', params })}
        />
      </StatGrid>
    </>
  );
}

type MeStatProps = {
  glyph: IconGlyph;
  label: string;
  value: string | null;
  detail: string | null;
  detailTone?: ColorToken;
  onPress: () => void;
};

/**
 * The rest of the props, detailTone and onPress, go to the tile untouched. A null value shows the
 * short placeholder but is spoken as the longer unknown text. The filter drops a null detail, so a
 * label and value are joined without a trailing comma.
 */
function MeStat({ glyph, label, value, detail, ...tile }: MeStatProps) {
  const { t } = useText();
  return (
    <StatTile
      {...tile}
      leading={<Icon glyph={glyph} tone="text3" size={SIZES.iconSmall} />}
      label={label}
      value={value ?? t('mobile.start.me.none')}
      detail={detail ?? undefined}
      accessibilityLabel={[label, value ?? t('mobile.start.me.ring.unknown'), detail]
        .filter(Boolean)
        .join(', ')}
    />
  );
}
