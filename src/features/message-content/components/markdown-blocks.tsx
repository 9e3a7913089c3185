/*
 * Draws parsed Markdown as native views. Each block goes through one switch that picks its
 * component, and lists and quotes call the block drawing again for what they contain, so nesting
 * can go to any depth. One presentation object is handed down unchanged nearly everywhere and
 * carries tones, text size and whose message it is. Memoised blocks compare token and presentation
 * by identity, so a growing message is cheap only while its unchanged tokens and its presentation
 * stay the same objects. Long messages are also split into groups.
 */
import { memo, type ReactNode } from 'react';
import { Platform, ScrollView } from 'react-native';
import { Box, HStack } from '#/ui/primitives/box';
import { Text, type TextProps } from '#/ui/primitives/text';
import { useColors } from '#/ui/theme';
import { RADII } from '#/ui/tokens';
import { decodeChatCards, isChatCardsLanguage } from '../model/chat-cards';
import { chatPreviewKind } from '../model/chat-preview';
import type {
  MarkdownBlock as Block,
  MarkdownListItem,
  MarkdownPresentation,
  MarkdownTableCell,
} from '../model/content-types';
import { openMessageLink } from '../model/message-links';
import { isRightToLeft } from '../model/text-direction';
import { ChatCodeBlock } from './chat-code-block';
import { ChatMarkdownCards } from './chat-markdown-cards';
import { ChatMarkdownPreview } from './chat-markdown-preview';
import { ContentQuote, ContentRule, ContentTableCell, ContentTableRow } from './markdown-content';
import { InlineTokens } from './markdown-inline';
import { withOffsets } from './markdown-keys';
import { ChatMath } from './math-view';

type BlockProps<Type extends Block['type'] = Block['type']> = {
  token: Extract<Block, { type: Type }>;
  presentation: MarkdownPresentation;
};

/** Phones give all lines of a text one height, unless they are free to grow with the formulas in them. */
const GROWING_LINES = Platform.OS === 'web' ? undefined : { lineHeight: undefined };

function Paragraph({
  token,
  presentation,
  ...text
}: BlockProps<'paragraph' | 'text' | 'heading'> & TextProps) {
  // Only formulas directly in this block are found, not those nested inside emphasis or a link.
  const hasFormula = token.tokens?.some(({ type }) => type === 'inlineMath');
  return (
    <Text
      tone={presentation.tone}
      selectable
      style={hasFormula ? GROWING_LINES : undefined}
      {...text}
    >
      {token.tokens ? (
        <InlineTokens tokens={token.tokens} presentation={presentation} />
      ) : (
        'text' in token && token.text
      )}
    </Text>
  );
}

/**
 * Serves both math blocks and code fences marked as math. The fallback shows the formula's source
 * as LaTeX code.
 */
function BlockMath({ text, presentation }: { text: string; presentation: MarkdownPresentation }) {
  return (
    <ChatMath
      tex={text}
      display
      block
      textSize={presentation.textSize}
      color={presentation.mathColor}
      fallback={<ChatCodeBlock text={text} language="latex" />}
    />
  );
}

function Code({ token, presentation }: BlockProps<'code'>) {
  const { text, lang } = token;
  // Spaces and case don't matter, so a fence marked Math counts too. The order of the checks is
  // math, cards, preview, and plain code for the rest.
  if (lang?.trim().toLowerCase() === 'math') {
    return <BlockMath text={text} presentation={presentation} />;
  }
  // Cards that can't be decoded give a falsy result and fall through to the checks below, so their
  // text still appears.
  const cards = isChatCardsLanguage(lang) ? decodeChatCards(text) : null;
  if (cards) {
    return (
      <ChatMarkdownCards cards={cards} mine={presentation.mine} onOpenLink={openMessageLink} />
    );
  }
  const kind = chatPreviewKind(lang);
  if (kind) return <ChatMarkdownPreview kind={kind} text={text} language={lang} />;
  return <ChatCodeBlock text={text} language={lang} />;
}

function itemMarker({ task, checked }: MarkdownListItem, number: number | null): string {
  // A task shows its box even in an ordered list, where the number is then left out.
  if (task) return checked ? '☑' : '☐';
  return number === null ? '•' : `${number}.`;
}

/** In units of the text's size. */
const DIGIT_WIDTH = 0.55;
const DOT_WIDTH = 0.2;

function List({ token, presentation }: BlockProps<'list'>) {
  const { ordered, start = 1, items, raw } = token;
  // The x in a ticked box says nothing about its text.
  const fromRight = isRightToLeft(raw.replace(/\[x\]/gi, ''));
  // Digits of the last number, since it is the widest. A list of 5 items from 8 ends at 12, so it
  // has 2 digits; at a text size of 16 each marker gets at least 16 * (2 * 0.55 + 0.2) = 20.8,
  // also the one for 8.
  const digits = String(start + items.length - 1).length;
  // The items stand below each other also where the numbers grow longer.
  const markerWidth = ordered ? presentation.textSize * (digits * DIGIT_WIDTH + DOT_WIDTH) : 0;
  return (
    <Box gap="s">
      {withOffsets(items, ({ raw }) => raw.length).map(({ part: item, offset }, position) => (
        <HStack
          key={offset}
          align="flex-start"
          gap="m"
          style={fromRight && { flexDirection: 'row-reverse' }}
        >
          <Text
            tone={presentation.quiet}
            style={{
              minWidth: markerWidth,
              flexShrink: 0,
              writingDirection: fromRight ? 'rtl' : undefined,
            }}
          >
            {itemMarker(item, ordered ? start + position : null)}
          </Text>
          <Box style={{ flexShrink: 1, minWidth: 0 }}>
            <MarkdownBlocks blocks={item.tokens} presentation={presentation} />
          </Box>
        </HStack>
      ))}
    </Box>
  );
}

type RowProps = { cells: readonly MarkdownTableCell[]; presentation: MarkdownPresentation };

const TableRow = memo(function TableRow({ cells, presentation }: RowProps) {
  // Header cells take the theme's own text colour for formulas, while body cells keep the
  // message's presentation.
  const { text: mathColor } = useColors();
  // On a ground of its own, also in the user's bubbles.
  const inHeader: MarkdownPresentation = { ...presentation, strong: 'accentText', mathColor };
  return (
    <ContentTableRow>
      {withOffsets(cells, ({ text }) => text.length).map(({ part: cell, offset }) => (
        <ContentTableCell key={offset} header={cell.header} first={offset === 0}>
          <Text
            variant={cell.header ? 'smallStrong' : 'small'}
            tone={cell.header ? 'text' : presentation.tone}
            align={cell.align ?? 'left'}
            selectable
          >
            <InlineTokens
              tokens={cell.tokens}
              presentation={cell.header ? inHeader : presentation}
            />
          </Text>
        </ContentTableCell>
      ))}
    </ContentTableRow>
  );
});

/**
 * Measures a row for withOffsets. The separators count as well: the cells a, an empty one and bc
 * make a||bc, which is 5 long.
 */
const rowLength = (cells: readonly MarkdownTableCell[]) =>
  cells.map(({ text }) => text).join('|').length;

const TABLE_FRAME = {
  flexGrow: 0,
  borderTopLeftRadius: RADII.s,
  borderTopRightRadius: RADII.s,
};

function Table({ token, presentation }: BlockProps<'table'>) {
  // A wide table scrolls sideways by itself instead of squeezing its columns into the bubble.
  return (
    <ScrollView horizontal bounces={false} style={TABLE_FRAME}>
      <Box>
        {withOffsets([token.header, ...token.rows], rowLength).map(({ part: cells, offset }) => (
          <TableRow key={offset} cells={cells} presentation={presentation} />
        ))}
      </Box>
    </ScrollView>
  );
}

const MarkdownBlock = memo(function MarkdownBlock({ token, presentation }: BlockProps): ReactNode {
  switch (token.type) {
    // These have nothing to draw here: the gap between blocks replaces blank space, and the list
    // marker already shows the checkbox.
    case 'space':
    case 'def':
    case 'checkbox':
      return null;
    case 'paragraph':
    case 'text':
      return <Paragraph token={token} presentation={presentation} />;
    // Depths 1 and 2 get the large style; all deeper headings share the smaller one.
    case 'heading':
      return (
        <Paragraph
          token={token}
          presentation={presentation}
          variant={token.depth <= 2 ? 'largeStrong' : 'bodyStrong'}
          accessibilityRole="header"
        />
      );
    case 'blockMath':
      return <BlockMath text={token.text} presentation={presentation} />;
    case 'code':
      return <Code token={token} presentation={presentation} />;
    case 'blockquote':
      return (
        <ContentQuote mine={presentation.mine} fromRight={isRightToLeft(token.raw)}>
          <MarkdownBlocks blocks={token.tokens} presentation={presentation} />
        </ContentQuote>
      );
    case 'list':
      return <List token={token} presentation={presentation} />;
    case 'table':
      return <Table token={token} presentation={presentation} />;
    case 'hr':
      return <ContentRule mine={presentation.mine} />;
    // An unknown kind of block shows its Markdown source, so no text of the message is lost.
    default:
      return (
        <Text tone={presentation.tone} selectable>
          {token.raw.trimEnd()}
        </Text>
      );
  }
});

type BlocksProps = { blocks: readonly Block[]; presentation: MarkdownPresentation };

/**
 * Blank blocks draw nothing, but their length still counts towards the offsets. Text added at the
 * end leaves the offsets of earlier blocks alone, so these keep their keys and their state.
 */
const drawBlocks = ({ blocks, presentation }: BlocksProps) =>
  withOffsets(blocks, ({ raw }) => raw.length).map(({ part, offset }) =>
    part.type === 'space' ? null : (
      <MarkdownBlock key={offset} token={part} presentation={presentation} />
    ),
  );

/** Blocks one below the other. Each is drawn again only when it changes itself. */
export function MarkdownBlocks(props: BlocksProps) {
  return <Box gap="m">{drawBlocks(props)}</Box>;
}

const GROUP_LENGTH = 24;

/**
 * Each render slices new arrays, so the default comparison would never find two groups equal. This
 * one compares the blocks themselves. The length check is needed because every looks only at the
 * old blocks and would miss one added at the end.
 */
const BlockGroup = memo(
  (props: BlocksProps) => drawBlocks(props),
  (before, { blocks, presentation }) =>
    before.presentation === presentation &&
    before.blocks.length === blocks.length &&
    before.blocks.every((block, place) => block === blocks[place]),
);

/**
 * The same for a message that may be long and still grow. With each new word React looks at all that stands beside it:
 * those are groups, and no longer all blocks of the message.
 */
export function GroupedMarkdownBlocks({ blocks, presentation }: BlocksProps) {
  // 50 blocks make groups of 24, 24 and 2. New blocks go into the last group or open another, so
  // the full groups before it keep both their place, which is their key, and their content.
  const groups = Array.from({ length: Math.ceil(blocks.length / GROUP_LENGTH) }, (_, group) =>
    blocks.slice(group * GROUP_LENGTH, (group + 1) * GROUP_LENGTH),
  );
  // A group has no box of its own, so its blocks are direct children here and the gap is the same
  // within and between groups.
  return (
    <Box gap="m">
      {groups.map((group, place) => (
        <BlockGroup key={place} blocks={group} presentation={presentation} />
      ))}
    </Box>
  );
}
