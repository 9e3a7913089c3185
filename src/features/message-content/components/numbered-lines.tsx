/*
 * Shows long code with line numbers by drawing just the pieces near the visible part. The text is
 * cut into pieces that know their first line and line count, and these are placed absolutely at
 * line times line height, in the number column and the code column alike. The outer scroll view
 * moves both columns up and down, the inner one moves the code sideways. Scrolling reports the
 * line to `place`, from which the starting position is also read.
 */
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { Text, useTextScale } from '#/ui/primitives/text';
import { SPACE, TYPE } from '#/ui/tokens';
import { useCodeTokens } from '../model/code-highlight';
import { type CodePiece, codePieces, widestLines, withShortLines } from '../model/code-pieces';
import { type CodeLinesProps, CodePieceText } from './code-piece-text';
import { CodeLineNumbers } from './code-views';

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: SPACE.gutter, paddingTop: SPACE.m },
  columns: { flexDirection: 'row', gap: SPACE.l },
  placed: { position: 'absolute', left: 0 },
  // Takes up its width, and no height.
  widest: { height: 0, overflow: 'hidden' },
  // A line that fits by a hair would wrap on some phones, and its number stand beside another.
  spare: { paddingRight: SPACE.m },
});

/** Lines that scroll to the side, beside their numbers, which stay. */
export function NumberedLines({ text, language, place, end }: CodeLinesProps) {
  // Tokens, pieces and the widest lines are all derived from this adapted text, not from `text`,
  // so that their positions agree.
  const shown = withShortLines(text);
  const tokens = useCodeTokens(shown, language, true);
  const pieces = codePieces(shown);
  const lineCount = pieces.reduce((sum, { lines }) => sum + lines, 0);
  const scroller = useRef<ScrollView>(null);
  const scale = useTextScale();
  const [measured, setMeasured] = useState<number>();
  const lineHeight = measured ?? TYPE.code.lineHeight * scale;
  // The height is 0 until the first layout, so at most the piece around the starting line is drawn
  // before then.
  const [view, setView] = useState(() => ({ top: place.line() * lineHeight, height: 0 }));

  // As much again is drawn above and below.
  const inView = pieces.filter(({ firstLine, lines }) => {
    // With a view of 600 points scrolled to 1000, pieces that touch the range from 400 to 2200 are
    // drawn.
    const top = firstLine * lineHeight;
    const bottom = top + lines * lineHeight;
    return top < view.top + 2 * view.height && bottom > view.top - view.height;
  });
  // Phones round the height of a line, which adds up over thousands.
  const measure = ({ nativeEvent }: LayoutChangeEvent, { lines }: CodePiece) => {
    // A piece has no set height, so its layout divided by its lines gives the true line height. It
    // is taken over only if the error over the whole text exceeds one point: 0.01 off over 5000
    // lines makes 50 and counts, over 50 lines it makes 0.5 and is ignored. This also keeps tiny
    // differences from causing endless renders.
    const height = nativeEvent.layout.height / lines;
    if (height > 0 && Math.abs(height - lineHeight) * lineCount > 1) setMeasured(height);
  };
  const placed = ({ firstLine }: CodePiece) => [styles.placed, { top: firstLine * lineHeight }];
  // Absolutely placed pieces don't stretch their parent, so the full height is set here. The width
  // comes from the texts of no height in each column: the number column's widest number and the
  // longest code lines.
  const column = { height: lineCount * lineHeight };

  return (
    <ScrollView
      ref={scroller}
      style={styles.fill}
      contentContainerStyle={styles.content}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => {
        const { height } = nativeEvent.layout;
        // Runs on the first layout only, while the stored height is still 0; later layouts, as
        // after a rotation, don't move the reader.
        if (view.height === 0) scroller.current?.scrollTo({ y: view.top, animated: false });
        setView({ ...view, height });
      }}
      onScroll={({ nativeEvent }) => {
        const { y } = nativeEvent.contentOffset;
        // The place is kept in lines rather than points, so it still holds when the line height
        // differs.
        place.moveTo(y / lineHeight);
        // Renders again only after a quarter of the view, such as 150 of 600 points. That must
        // stay below the full view height drawn in advance, or blank space would scroll in.
        if (Math.abs(y - view.top) > view.height / 4) setView({ ...view, top: y });
      }}
    >
      <View style={styles.columns}>
        <View style={column}>
          <View style={styles.widest}>
            <CodeLineNumbers count={1} last={lineCount} />
          </View>
          {inView.map((piece) => (
            <View key={piece.start} style={placed(piece)}>
              <CodeLineNumbers count={piece.lines} after={piece.firstLine} last={lineCount} />
            </View>
          ))}
        </View>
        <ScrollView horizontal bounces={false} style={styles.fill}>
          <View style={column}>
            <View aria-hidden style={[styles.widest, styles.spare]}>
              <Text variant="code" mono selectable={false}>
                {widestLines(shown).join('\n')}
              </Text>
            </View>
            {inView.map((piece) => (
              <View
                key={piece.start}
                style={placed(piece)}
                onLayout={(event) => measure(event, piece)}
              >
                <CodePieceText piece={piece} tokens={tokens} />
              </View>
            ))}
          </View>
        </ScrollView>
      </View>
      {end}
    </ScrollView>
  );
}
