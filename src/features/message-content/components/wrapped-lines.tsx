/*
 * Shows a long text as a list of pieces whose lines wrap, and keeps the reader's line in `place`.
 * On mount the list starts at the line held there; from then on, scrolling writes the topmost line
 * back. Colours arrive separately as tokens, and `extraData` makes the rows follow them.
 */
import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listTouches } from '#/platform/list-touches';
import { SPACE, TYPE } from '#/ui/tokens';
import { useCodeTokens } from '../model/code-highlight';
import { codePieces } from '../model/code-pieces';
import { type CodeLinesProps, CodePieceText } from './code-piece-text';

/** Before a piece has been measured. */
const ESTIMATED_PIECE = 1200;

const TOUCHES = listTouches({ keyboardShouldPersistTaps: 'handled', alwaysBounceVertical: false });

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingTop: SPACE.m },
  row: { paddingHorizontal: SPACE.gutter },
});

/** Lines that go on below themselves where the screen ends. */
export function WrappedLines({ text, language, place, end }: CodeLinesProps) {
  const tokens = useCodeTokens(text, language, true);
  const pieces = codePieces(text);
  const list = useRef<LegendListRef>(null);
  // Worked out once, at mount: scrolling moves `place`, and a later render would otherwise give
  // the list a different start.
  const [start] = useState(() => {
    const line = place.line();
    if (line === 0) return undefined;
    const index = pieces.findLastIndex(({ firstLine }) => firstLine <= line);
    const linesAbove = line - (pieces[index]?.firstLine ?? 0);
    return { index, viewOffset: -linesAbove * TYPE.code.lineHeight };
  });

  const followScrolling = () => {
    const state = list.current?.getState();
    const piece = state && pieces[state.start];
    if (!piece) return;
    const above = state.scroll - state.positionAtIndex(state.start);
    const share = above / Math.max(1, state.sizeAtIndex(state.start));
    place.moveTo(piece.firstLine + share * piece.lines);
  };
  return (
    <LegendList
      ref={list}
      style={styles.list}
      contentContainerStyle={styles.content}
      data={pieces}
      extraData={tokens}
      keyExtractor={(piece) => String(piece.start)}
      estimatedItemSize={ESTIMATED_PIECE}
      initialScrollIndex={start}
      onScroll={followScrolling}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <CodePieceText piece={item} tokens={tokens} />
        </View>
      )}
      {...TOUCHES}
      ListFooterComponent={<View style={styles.row}>{end}</View>}
    />
  );
}
