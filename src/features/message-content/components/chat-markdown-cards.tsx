/*
 * Draws a set of cards from a message as a titled list with one row per card. chatCardRows first
 * turns the cards, whatever their kind, into rows of one shape, so the views below know only
 * titles, times, senders and links. The kind still decides the heading, the icon and whether a row
 * can be checked. Colours are picked once by whose message it is and handed down. Links leave
 * through onOpenLink.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import type { ColorToken } from '#/ui/tokens';
import { SIZES, SPACE } from '#/ui/tokens';
import { chatCardRows } from '../model/chat-card-rows';
import { type ChatCards, chatCardApp, chatCardAppName } from '../model/chat-cards';
import type { CardRow } from '../model/content-types';
import { useMessageHold } from '../model/message-hold';
import { LineMark } from './line-mark';
import { ContentRule, WHOLE_BUBBLE } from './markdown-content';

/**
 * Read by cards.kind without a fallback, so each kind that can arrive needs an entry here.
 */
const KINDS = {
  email: { title: 'mobile.chat.cards.email', glyph: GLYPHS.envelope },
  event: { title: 'mobile.chat.cards.event', glyph: GLYPHS.calendarDays },
  file: { title: 'mobile.chat.cards.file', glyph: GLYPHS.folder1 },
  task: { title: 'mobile.chat.cards.task', glyph: GLYPHS.checkCircle1 },
  contact: { title: 'mobile.chat.cards.contact', glyph: GLYPHS.user4 },
  tender: { title: 'mobile.chat.cards.tender', glyph: GLYPHS.briefcase },
  result: { title: 'mobile.chat.cards.result', glyph: GLYPHS.search },
} as const;

const LINK_ICON = 14;
const MARK_ICON = 12;
const JOIN_BUTTON = 34;

/**
 * Takes the width that the join button leaves and may be narrower than its text, so a long title
 * is cut instead of pushing the button out.
 */
const ROW_AREA = { flex: 1, minWidth: 0 };
/** A row of one line is low for a finger. */
const ROW_SLOP = { top: SPACE.s, bottom: SPACE.s };

type Tones = { main: ColorToken; quiet: ColorToken; mark: ColorToken };
/**
 * All three are one colour on an own message. There, only weight and strike tell unread and done
 * rows from the others.
 */
const OWN: Tones = { main: 'onAccent', quiet: 'onAccent', mark: 'onAccent' };
const OTHERS: Tones = { main: 'text', quiet: 'text2', mark: 'accentText' };

/**
 * 'web' stands for a link without an app to name, which gets the plain wording.
 */
function openLabel(link: string, t: TextBundle['t']): string {
  const app = chatCardApp(link);
  return app === 'web'
    ? t('mobile.chat.cards.open')
    : t('mobile.chat.cards.openIn', { app: chatCardAppName(app) });
}

/**
 * Missing parts are dropped before joining, so no stray commas are read out: a row with just the
 * title "Report" and the time "9:00" becomes "Report, 9:00". What a tap will open comes last.
 */
function spokenRow({ unread, title, sender, time, link }: CardRow, t: TextBundle['t']): string {
  const parts = [unread && t('mobile.chat.cards.unread'), title, sender, time];
  return [...parts, link && openLabel(link, t)].filter(Boolean).join(', ');
}

type RowProps = { row: CardRow; tones: Tones };

/** What stands beside the title goes below it where it would take more than half of the line. */
const TITLE = { flexGrow: 1, flexShrink: 1, flexBasis: '50%', minWidth: 0 } as const;

/**
 * With 300 points for title and time, the title claims 150 at first. A time that does not fit into
 * the other 150, less the gap, wraps to the next line, and the title then grows to the full width.
 * The arrow stays outside the wrapping part, so it keeps its place at the top right.
 */
function TitleLine({ row, tones }: RowProps) {
  return (
    <HStack align="flex-start" gap="s">
      <HStack wrap flex={1} style={{ columnGap: SPACE.s }}>
        <Text
          tone={row.done ? tones.quiet : tones.main}
          strike={row.done}
          weight={row.unread ? '600' : undefined}
          numberOfLines={1}
          style={TITLE}
        >
          {row.title}
        </Text>
        {row.time ? (
          <Text variant="small" tone={tones.quiet}>
            {row.time}
          </Text>
        ) : null}
      </HStack>
      {row.link ? (
        <LineMark variant="body">
          <Icon glyph={GLYPHS.arrowUpRight} tone={tones.quiet} size={LINK_ICON} />
        </LineMark>
      ) : null}
    </HStack>
  );
}

/**
 * The star and the paper clip belong to the sender: a row without one shows neither.
 */
function SenderLine({ row, tones }: RowProps) {
  if (!row.sender) return null;
  return (
    <HStack gap="xs">
      <Text variant="small" tone={tones.main} numberOfLines={1} style={{ flexShrink: 1 }}>
        {row.sender}
      </Text>
      {row.important ? (
        <Icon glyph={GLYPHS.star} tone={tones.mark} size={MARK_ICON} filled />
      ) : null}
      {row.attachments ? (
        <Icon glyph={GLYPHS.paperClip} tone={tones.quiet} size={MARK_ICON} />
      ) : null}
    </HStack>
  );
}

type CardRowViewProps = RowProps & {
  /** Tasks say whether they are done. */
  checkable: boolean;
  /**
   * Called with the link of the row or with its meeting link, depending on what was pressed.
   */
  onOpenLink: (link: string) => void;
};

/**
 * The same content goes into a pressable link or, without a link, into a plain view that a screen
 * reader still takes as one element.
 */
function CardRowView({ row, tones, checkable, onOpenLink }: CardRowViewProps) {
  const { t } = useText();
  // Used only in rows with a link. It is spread before onPress and style, so those of the row win
  // over the same names in it.
  const hold = useMessageHold();
  // Taken out as constants so that the checks for undefined still hold inside the press callbacks.
  const { link, meetLink } = row;
  // One label for the whole row replaces its single texts for a screen reader. Rows that are no
  // tasks get no state at all, as they would otherwise be read as unchecked.
  const spoken = {
    accessibilityLabel: spokenRow(row, t),
    accessibilityState: checkable ? { checked: row.done } : undefined,
  };
  const content = (
    <>
      <TitleLine row={row} tones={tones} />
      <SenderLine row={row} tones={tones} />
      {row.detail ? (
        <Text variant="small" tone={tones.quiet} numberOfLines={1}>
          {row.detail}
        </Text>
      ) : null}
    </>
  );
  // The join button is a sibling of the row's press area and not a child, so it stays a target of
  // its own for fingers and screen readers.
  return (
    <HStack gap="xs" py="s">
      {link ? (
        <Press
          {...spoken}
          {...hold}
          accessibilityRole="link"
          hitSlop={ROW_SLOP}
          onPress={() => onOpenLink(link)}
          style={ROW_AREA}
        >
          {content}
        </Press>
      ) : (
        <View {...spoken} accessible accessibilityRole="text" style={ROW_AREA}>
          {content}
        </View>
      )}
      {meetLink ? (
        <IconButton
          glyph={GLYPHS.movieCamera}
          label={t('mobile.chat.cards.joinMeet')}
          variant="plain"
          size={JOIN_BUTTON}
          tone={tones.mark}
          onPress={() => onOpenLink(meetLink)}
        />
      ) : null}
    </HStack>
  );
}

export type ChatMarkdownCardsProps = {
  cards: ChatCards;
  mine: boolean;
  onOpenLink: (link: string) => void;
};

/** Mails, events, files and the like as a list within a message. */
export const ChatMarkdownCards = memo(function ChatMarkdownCards({
  cards,
  mine,
  onOpenLink,
}: ChatMarkdownCardsProps) {
  // Kept whole because chatCardRows takes the entire bundle and not just t.
  const text = useText();
  const tones = mine ? OWN : OTHERS;
  // The number in the heading is counted from these rows, so it agrees with what is listed.
  const rows = chatCardRows(cards, text);
  // Only a missing title falls back to the name of the kind. An empty one is kept.
  const title = cards.title ?? text.t(KINDS[cards.kind].title);
  return (
    <View role="list" accessibilityLabel={title} style={WHOLE_BUBBLE}>
      <HStack gap="s" pb="xs">
        <Icon glyph={KINDS[cards.kind].glyph} tone={tones.quiet} size={SIZES.iconSmall} />
        <Text variant="smallStrong" tone={tones.main} numberOfLines={1} flex={1}>
          {title}
        </Text>
        <Text variant="small" tone={tones.quiet}>
          {text.t('mobile.chat.cards.count', { count: rows.length })}
        </Text>
      </HStack>
      {rows.map((row) => (
        <Box key={row.key} role="listitem">
          <ContentRule mine={mine} />
          <CardRowView
            row={row}
            tones={tones}
            checkable={cards.kind === 'task'}
            onOpenLink={onOpenLink}
          />
        </Box>
      ))}
    </View>
  );
});
