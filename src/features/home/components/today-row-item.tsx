/*
 * Turns one entry of the day into a list row. The state picks a glyph, a tone and a text from one
 * of two tables, RUNS for routines and TASKS for threads, and a thread that is due has its glyph
 * and tone replaced. What both kinds have in common is gathered once and spread into either row.
 * The timeMeta flag moves the time into the meta text and takes away the trailing chip.
 */
import { memo } from 'react';
import type { MobileKey } from '#/i18n/catalogs/en';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import type { ChipTone } from '#/ui/blocks/controls';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import type { IconTileTone } from '#/ui/blocks/states';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useLargeText } from '#/ui/primitives/large-text';
import type { RoutineRowState, TaskRowState, TodayRow } from '../model/home-types';

type Look = { glyph: IconGlyph; tone: IconTileTone; text: MobileKey };

/**
 * Three states of a run share this look, so a change here shows in all of them. The literal types
 * kept by "as const" let it fit the tones that RUNS asks for.
 */
const FAILED_RUN = {
  glyph: GLYPHS.xmarkCircle,
  tone: 'bad',
  text: 'mobile.server.routines.status.failed',
  chip: 'bad',
} as const;

/**
 * The Record type makes the compiler ask for an entry whenever a state is added, so the lookup by
 * row.state needs no fallback.
 */
const RUNS: Record<RoutineRowState, Look & { chip: ChipTone }> = {
  scheduled: {
    glyph: GLYPHS.alarm1,
    tone: 'default',
    text: 'mobile.home.today.routine',
    chip: 'default',
  },
  paused: {
    glyph: GLYPHS.pause,
    tone: 'default',
    text: 'mobile.server.routines.status.paused',
    chip: 'default',
  },
  queued: {
    glyph: GLYPHS.alarm1,
    tone: 'run',
    text: 'mobile.server.threads.state.queued',
    chip: 'pri',
  },
  running: {
    glyph: GLYPHS.spinner3,
    tone: 'run',
    text: 'mobile.server.threads.state.running',
    chip: 'pri',
  },
  'needs-attention': FAILED_RUN,
  succeeded: {
    glyph: GLYPHS.checkCircle1,
    tone: 'ok',
    text: 'mobile.server.routines.status.completed',
    chip: 'ok',
  },
  failed: FAILED_RUN,
  interrupted: FAILED_RUN,
  cancelled: {
    glyph: GLYPHS.xmarkCircle,
    tone: 'default',
    text: 'mobile.workflow.status.stopped',
    chip: 'default',
  },
};

/**
 * There is no chip tone here, because a thread's state is written in its subtitle and its chip
 * says only that it is due. An interrupted thread keeps the default tone, unlike an interrupted
 * run, which looks failed.
 */
const TASKS: Record<TaskRowState, Look> = {
  running: { glyph: GLYPHS.spinner3, tone: 'run', text: 'mobile.server.threads.state.running' },
  queued: { glyph: GLYPHS.flag, tone: 'default', text: 'mobile.server.threads.state.queued' },
  new: { glyph: GLYPHS.flag, tone: 'default', text: 'mobile.server.threads.state.new' },
  completed: {
    glyph: GLYPHS.checkCircle1,
    tone: 'ok',
    text: 'mobile.server.threads.state.completed',
  },
  failed: { glyph: GLYPHS.xmarkCircle, tone: 'bad', text: 'mobile.server.threads.state.failed' },
  interrupted: {
    glyph: GLYPHS.xmarkCircle,
    tone: 'default',
    text: 'mobile.server.threads.state.interrupted',
  },
};

/**
 * Takes the place of the state's glyph and tone, but has no text: the subtitle of a due thread
 * still tells its state.
 */
const DUE = { glyph: GLYPHS.flag, tone: 'warn' } as const;

/** The owner may have left the server since. */
const withOwner = (name: string, detail: string, t: TextBundle['t']) =>
  name ? t('mobile.home.today.detail', { name, detail }) : detail;

type Props = {
  row: TodayRow;
  /** The list tells when things ended, and not how they stand. */
  timeMeta: boolean;
  /** Else nobody knows whether what was running still is, and nothing moves. */
  isLive: boolean;
  onOpen: (row: TodayRow) => void;
};

/** A routine's run, or a thread, in a list of the day. */
export const TodayRowItem = memo(function TodayRowItem({ row, timeMeta, isLive, onOpen }: Props) {
  const { t, format } = useText();
  const { title, owner, state } = row;
  // A running row from a list that is not live keeps its glyph and text but stands still.
  const spinning = isLive && state === 'running';
  const time = format.date(row.at, { hour: 'numeric', minute: '2-digit' });
  const shared = {
    // A thread may have begun without a word.
    title: title || t('mobile.browser.tabs.untitled'),
    meta: timeMeta ? time : undefined,
    // A line of large text has no room for a time or a name beside what follows, one of a small phone little.
    wrap: useLargeText(),
    stacks: 'early' as const,
    // The whole row is handed back, since the caller needs its kind and ids to choose the page.
    onPress: () => onOpen(row),
  };
  if (row.kind === 'routine') {
    // Without timeMeta, the owner and the time share the subtitle and the chip tells the state.
    // With it, the time is already in the meta text, so the subtitle is the owner alone.
    const { glyph, tone, text, chip } = RUNS[row.state];
    return (
      <Row
        {...shared}
        leading={<IconTile glyph={glyph} tone={tone} spinning={spinning} />}
        subtitle={timeMeta ? owner : withOwner(owner, time, t)}
        trailing={timeMeta ? undefined : <Chip label={t(text)} tone={chip} />}
      />
    );
  }
  const look = TASKS[row.state];
  const { glyph, tone } = row.due ? DUE : look;
  return (
    <Row
      {...shared}
      leading={<IconTile glyph={glyph} tone={tone} spinning={spinning} />}
      subtitle={withOwner(owner, t(look.text), t)}
      trailing={
        row.due && !timeMeta ? <Chip label={t('mobile.home.today.due')} tone="warn" /> : undefined
      }
    />
  );
});
