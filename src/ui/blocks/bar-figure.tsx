import { StyleSheet } from 'react-native';
import { useTightRows } from '../primitives/large-text';
import { Text } from '../primitives/text';

const styles = StyleSheet.create({ figure: { textAlign: 'right' } });

export type BarFigureProps = {
  /** Has room for the longest figure of the list. */
  minWidth: number;
  children: string;
};

/** Beside a bar in a row that `stacks` early. Bars are compared: with it, those of a list have one length. */
export function BarFigure({ minWidth, children }: BarFigureProps) {
  const isBeside = !useTightRows();
  return (
    <Text variant="meta" tone="text3" style={isBeside && [styles.figure, { minWidth }]}>
      {children}
    </Text>
  );
}
