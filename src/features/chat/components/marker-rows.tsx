/*
 * Draws the lines between messages that tell of a routine's events or of a reset context. For a
 * routine, the row's event picks a mark from a table and the row's label is a text key, so the two
 * have to agree in the row itself.
 */
import { memo, type ReactElement } from 'react';
import type { ChatRoutineRow } from '#/features/message-content/model/chat-rows';
import { useText } from '#/i18n/text-bundle';
import { ChatSeparator } from '#/ui/blocks/chat-blocks';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { type ColorToken, SIZES } from '#/ui/tokens';
import { MarkerLine } from './marker-line';

const mark = (glyph: IconGlyph, tone: ColorToken = 'text3') => (
  <Icon glyph={glyph} tone={tone} size={SIZES.iconSmall} />
);

/**
 * Built once when the module loads and shared by the rows. The Record type makes an event without
 * a mark a type error.
 */
const MARKS: Record<ChatRoutineRow['event'], ReactElement> = {
  created: mark(GLYPHS.calendarDays),
  updated: mark(GLYPHS.calendarDays),
  deleted: mark(GLYPHS.trash3),
  queued: mark(GLYPHS.hourglass),
  running: <Spinning size={SIZES.iconSmall} />,
  'needs-attention': mark(GLYPHS.alarm1, 'bad'),
  succeeded: mark(GLYPHS.checkCircle1, 'ok'),
  failed: mark(GLYPHS.xmarkCircle, 'bad'),
  interrupted: mark(GLYPHS.pause),
  cancelled: mark(GLYPHS.pause),
};

/** What happened to a routine, or in one of its runs. */
export const RoutineMarkerRow = memo(function RoutineMarkerRow({ row }: { row: ChatRoutineRow }) {
  // Goes into the line's accessibility label together with the routine's name, so the line is read
  // as one and the mark needs no words.
  const label = useText().t(row.label);
  return (
    <MarkerLine label={`${label}, ${row.routineName}`}>
      {MARKS[row.event]}
      <Text variant="small" tone="text3">
        {label}
      </Text>
      <Text variant="smallMedium" tone="text3" align="center">
        {row.routineName}
      </Text>
    </MarkerLine>
  );
});

export function ContextResetRow() {
  return <ChatSeparator label={useText().t('mobile.chat.contextReset')} />;
}
