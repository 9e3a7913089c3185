/*
 * Draws the icon tile for a workflow node. The node's kind picks a glyph and a tone from one
 * table; for a trigger node, a second table can replace the glyph according to what starts the
 * workflow, while the tone stays as it was.
 */
import { memo } from 'react';
import type { WorkflowNodeKind, WorkflowTriggerType } from '#/contracts/automation/workflow-graph';
import type { IconTileTone } from '#/ui/blocks/states';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';

/**
 * Record demands an entry for every kind, so a kind added to the contract fails type checking
 * until it has a tile here.
 */
const KINDS: Record<WorkflowNodeKind, { glyph: IconGlyph; tone: IconTileTone }> = {
  trigger: { glyph: GLYPHS.lightning, tone: 'default' },
  agent: { glyph: GLYPHS.user4, tone: 'run' },
  llm: { glyph: GLYPHS.lightBulb, tone: 'run' },
  condition: { glyph: GLYPHS.signpost, tone: 'warn' },
  approval: { glyph: GLYPHS.shieldCheck, tone: 'warn' },
  output: { glyph: GLYPHS.share, tone: 'ok' },
  prompt: { glyph: GLYPHS.messageText, tone: 'default' },
  image: { glyph: GLYPHS.photos, tone: 'default' },
  asset: { glyph: GLYPHS.files, tone: 'default' },
  text: { glyph: GLYPHS.notebook, tone: 'default' },
  note: { glyph: GLYPHS.notebook, tone: 'default' },
  shape: { glyph: GLYPHS.notebook, tone: 'default' },
};

const TRIGGERS: Record<WorkflowTriggerType, IconGlyph> = {
  manual: GLYPHS.lightning,
  schedule: GLYPHS.alarm1,
  webhook: GLYPHS.link,
  message: GLYPHS.message2,
  github: GLYPHS.code,
};

type Props = {
  kind: WorkflowNodeKind;
  /** What starts the workflow; only a trigger shows it. */
  trigger?: WorkflowTriggerType;
};

/** Stands at the start of a step's row. */
export const WorkflowKindTile = memo(function WorkflowKindTile({ kind, trigger }: Props) {
  const { glyph, tone } = KINDS[kind];
  // A trigger started by schedule gets the alarm1 glyph; one without a type keeps the lightning
  // from KINDS. With another kind, a given type is ignored.
  return <IconTile glyph={kind === 'trigger' && trigger ? TRIGGERS[trigger] : glyph} tone={tone} />;
});
