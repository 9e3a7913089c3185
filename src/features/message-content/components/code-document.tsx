import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '#/ui/primitives/text';
import { SPACE } from '#/ui/tokens';
import { createReadingPlace } from './code-piece-text';
import { NumberedLines } from './numbered-lines';
import { WrappedLines } from './wrapped-lines';

const styles = StyleSheet.create({ document: { flex: 1 } });

export type CodeDocumentProps = {
  text: string;
  language?: string;
  /** What a screen reader calls the whole. */
  title: string;
  wrap: boolean;
  /** Stands below the text. */
  note?: string;
};

/** A text of any length to read and to select from. Only what is in view is drawn. */
export const CodeDocument = memo(function CodeDocument({
  text,
  language,
  title,
  wrap,
  note,
}: CodeDocumentProps) {
  const { bottom } = useSafeAreaInsets();
  // Who wraps the lines, or no longer does, goes on reading at the same one.
  const [place] = useState(createReadingPlace);
  const end = (
    <View style={{ paddingTop: SPACE.l, paddingBottom: bottom + SPACE.l }}>
      {note ? (
        <Text variant="small" tone="text2">
          {note}
        </Text>
      ) : null}
    </View>
  );
  const Lines = wrap ? WrappedLines : NumberedLines;
  return (
    <View role="document" aria-label={title} style={styles.document}>
      <Lines text={text} language={language} place={place} end={end} />
    </View>
  );
});
