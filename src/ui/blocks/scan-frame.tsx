/*
 * Draws a rounded square that clips whatever is passed as children, such as a camera preview, and
 * lays four corner marks over it. The marks come after the children, so they are painted on top,
 * and their layer lets touches through to what lies beneath.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { themedStyles } from '../theme';
import { RADII, SIZES, SPACE } from '../tokens';

/**
 * Length of both arms of a mark, measured along the edges of its square box.
 */
const ARM = 34;
const STROKE = 4;

const useStyles = themedStyles((colors) => {
  // The two side names become style keys: `corner('top', 'left', …)` sets `top` and `left` to
  // `SPACE.l` and leaves the opposite sides unset. Only the borders named in `edges` get a width,
  // so each box shows as an angle and not as a full square.
  const corner = (
    vertical: 'top' | 'bottom',
    horizontal: 'left' | 'right',
    edges: ViewStyle,
  ): ViewStyle => ({
    position: 'absolute',
    [vertical]: SPACE.l,
    [horizontal]: SPACE.l,
    width: ARM,
    height: ARM,
    borderColor: colors.accentText,
    ...edges,
  });
  return StyleSheet.create({
    frame: {
      alignSelf: 'center',
      marginTop: SPACE.xxxl,
      marginBottom: SPACE.l,
      borderRadius: RADII.xxl,
      backgroundColor: colors.surface2,
      overflow: 'hidden',
    },
    marks: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
    topLeft: corner('top', 'left', {
      borderTopWidth: STROKE,
      borderLeftWidth: STROKE,
      borderTopLeftRadius: RADII.m,
    }),
    topRight: corner('top', 'right', {
      borderTopWidth: STROKE,
      borderRightWidth: STROKE,
      borderTopRightRadius: RADII.m,
    }),
    bottomLeft: corner('bottom', 'left', {
      borderBottomWidth: STROKE,
      borderLeftWidth: STROKE,
      borderBottomLeftRadius: RADII.m,
    }),
    bottomRight: corner('bottom', 'right', {
      borderBottomWidth: STROKE,
      borderRightWidth: STROKE,
      borderBottomRightRadius: RADII.m,
    }),
  });
});

/** A square with corner marks for the camera that reads a code. */
export function ScanFrame({ size = SIZES.qr, children }: { size?: number; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={[styles.frame, { width: size, height: size }]}>
      {children}
      <View style={styles.marks}>
        <View style={styles.topLeft} />
        <View style={styles.topRight} />
        <View style={styles.bottomLeft} />
        <View style={styles.bottomRight} />
      </View>
    </View>
  );
}
