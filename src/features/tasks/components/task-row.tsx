/*
 * Draws one thread as a row with an icon, a title, a status line and a chip. The state, or for an
 * idle thread the outcome of its last run, picks an entry of `LOOKS`, which settles icon, colours
 * and chip text together. The status line is worked out apart from that and may be led by the
 * agent's name.
 */
import { memo } from 'react';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { threadTitle } from '#/features/agents/model/task-rules';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import type { ChipTone } from '#/ui/blocks/controls';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import type { IconTileTone } from '#/ui/blocks/states';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useLargeText } from '#/ui/primitives/large-text';
import { agentTaskStatus } from '../model/task-status';

type Look = { glyph: IconGlyph; tile: IconTileTone; chip: ChipTone; label: MobileKey };

/**
 * Keyed by states and outcomes alike. `satisfies` checks each entry but keeps the exact keys, so a
 * state or outcome without a look fails to compile at the lookup in `TaskRow`.
 */
const LOOKS = {
  running: {
    glyph: GLYPHS.spinner3,
    tile: 'run',
    chip: 'pri',
    label: 'mobile.home.tasks.running',
  },
  queued: {
    glyph: GLYPHS.hourglass,
    tile: 'default',
    chip: 'default',
    label: 'mobile.home.tasks.queued',
  },
  closed: {
    glyph: GLYPHS.archive,
    tile: 'default',
    chip: 'default',
    label: 'mobile.home.tasks.archived',
  },
  completed: {
    glyph: GLYPHS.checkCircle1,
    tile: 'ok',
    chip: 'ok',
    label: 'mobile.home.tasks.done',
  },
  failed: {
    glyph: GLYPHS.xmarkCircle,
    tile: 'bad',
    chip: 'bad',
    label: 'mobile.home.tasks.failed',
  },
  interrupted: {
    glyph: GLYPHS.hand,
    tile: 'warn',
    chip: 'warn',
    label: 'mobile.server.threads.state.interrupted',
  },
  idle: {
    glyph: GLYPHS.flag,
    tile: 'default',
    chip: 'default',
    label: 'mobile.home.tasks.idle',
  },
} as const satisfies Record<string, Look>;

export type TaskRowProps = {
  task: AgentTask;
  /** Where the threads of several agents are listed. */
  agentName?: string;
  /**
   * Both callbacks receive the task, so a list can pass the same two functions to all rows and
   * `memo` can skip the unchanged ones.
   */
  onOpen: (task: AgentTask) => void;
  /** The user wants to see what can be done with the thread. */
  onActions: (task: AgentTask) => void;
};

/** A thread in a list. */
export const TaskRow = memo(function TaskRow({ task, agentName, onOpen, onActions }: TaskRowProps) {
  const text = useText();
  const { t } = text;
  const { state, outcome } = task;
  // An outcome counts only at rest: idle with 'failed' looks failed, idle without an outcome looks
  // idle, and a running thread looks running whatever its last run came to.
  const look = LOOKS[state === 'idle' ? (outcome ?? 'idle') : state];
  const title = threadTitle(task, t);
  const status =
    state === 'idle' && outcome === 'failed'
      ? t('mobile.home.tasks.failedRetry')
      : agentTaskStatus(task, text);
  // An empty name counts as none, which leaves the bare status.
  const subtitle = agentName ? t('mobile.home.tasks.detail', { agent: agentName, status }) : status;
  const label = t(look.label);
  // `useLargeText` is a hook called within the JSX, so no early return may be put above. The
  // spoken label joins title, subtitle and chip text, since the icon and its colour say nothing to
  // a screen reader.
  return (
    <Row
      leading={<IconTile glyph={look.glyph} tone={look.tile} spinning={state === 'running'} />}
      title={title}
      subtitle={subtitle}
      trailing={<Chip tone={look.chip} label={label} />}
      stacks
      wrap={useLargeText() || 2}
      accessibilityLabel={[title, subtitle, label].join(', ')}
      onPress={() => onOpen(task)}
      onLongPress={() => onActions(task)}
    />
  );
});
