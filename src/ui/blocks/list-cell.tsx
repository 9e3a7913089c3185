/*
 * Draws one row's share of a card: side borders on every cell, the rounded top and bottom edges
 * only at the ends. Cells share no state, so the caller must keep both flags right as rows come
 * and go.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themedStyles } from '../theme';
import { RADII, SIZES, SPACE } from '../tokens';
import { Divider } from './list';

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    cell: {
      marginHorizontal: SPACE.gutter,
      borderColor: colors.border,
      borderLeftWidth: SIZES.hairline,
      borderRightWidth: SIZES.hairline,
      backgroundColor: colors.surface,
      overflow: 'hidden',
    },
    first: {
      borderTopWidth: SIZES.hairline,
      borderTopLeftRadius: RADII.list,
      borderTopRightRadius: RADII.list,
    },
    last: {
      borderBottomWidth: SIZES.hairline,
      borderBottomLeftRadius: RADII.list,
      borderBottomRightRadius: RADII.list,
    },
  }),
);

/**
 * A lone row takes both flags and is a whole card; a middle row takes neither.
 */
type Props = { first: boolean; last: boolean; children?: ReactNode };

/** One row of a list that is drawn row by row: together they look like one card. */
export const ListCell = memo(function ListCell({ first, last, children }: Props) {
  const styles = useStyles();
  // The divider belongs to the lower of two rows, so none doubles the card's top border.
  return (
    <View style={[styles.cell, first && styles.first, last && styles.last]}>
      {!first && <Divider />}
      {children}
    </View>
  );
});
