import { type ComponentProps, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressTarget } from '#/ui/primitives/press-target';
import { pressedAt } from '#/ui/primitives/pressed-at';
import { SPACE } from '#/ui/tokens';
import { dayAt } from '../model/usage-days';

const styles = StyleSheet.create({
  bars: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    // A press is measured from the edge of the plot, not of a bar.
    pointerEvents: 'none',
  },
});

/** More days than this leave no room between them. */
const MOST_APART = 60;

export const standApart = (days: number): boolean => days <= MOST_APART;

type DaysPlotProps = Omit<ComponentProps<typeof PressTarget>, 'children' | 'onPress'> & {
  count: number;
  height: number;
  onPick: (index: number) => void;
  /** One bar a day, which all get the same width. */
  children: ReactNode;
};

/** Bars side by side. A press anywhere above one picks its day. */
export function DaysPlot({ count, height, onPick, children, ...target }: DaysPlotProps) {
  const width = useRef(0);
  return (
    <PressTarget
      {...target}
      role="slider"
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      onPress={({ nativeEvent }) => {
        const day = dayAt(pressedAt(nativeEvent), width.current, count);
        if (day !== null) onPick(day);
      }}
    >
      <View style={[styles.bars, { height, gap: standApart(count) ? SPACE.xxs : 0 }]}>
        {children}
      </View>
    </PressTarget>
  );
}
