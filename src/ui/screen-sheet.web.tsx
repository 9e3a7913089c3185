/*
 * Draws a screen as a bottom sheet over a scrim in the browser. ScreenSheet owns the height, and
 * Handle turns pointer events into calls: onHold at the start, onMove with each new height, onDrop
 * at the end. While a pull lasts, the height follows the pointer without a transition; once
 * dropped, it glides to LOW or HIGH, or the sheet asks its owner to close it. The id made here
 * goes both to the dialog's label and, by context, to the title inside.
 */
import { useId, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type PointerEvent,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/i18n/text-bundle';
import { SHEET_HEIGHTS, useSheetStyles } from './blocks/sheet-styles';
import { useReducedMotion } from './motion-preferences';
import { PressTarget } from './primitives/press-target';
import { useIsNewScreen } from './screen-entrance.web';
import type * as phone from './screen-sheet';
import { SheetTitleId } from './sheet-title';
import { SPACE } from './tokens';

/**
 * Shares of the layer's height, the smaller one first; the fallbacks apply where SHEET_HEIGHTS has
 * no such entry.
 */
const [LOW = 0.6, HIGH = 0.95] = SHEET_HEIGHTS;
/** Pulled further down than this, the sheet goes. */
const CLOSES_BELOW = LOW / 2;
/** A finger that moves less has only tapped. */
const TAP_PX = 4;

/** Only below a transparent screen does the browser's router still show the one before. */
export const SHEET_SCREEN: typeof phone.SHEET_SCREEN = { presentation: 'transparentModal' };

const rising: CSSStyle<ViewStyle> = {
  animationName: { from: { transform: [{ translateY: '100%' }] } },
  animationDuration: 260,
  animationTimingFunction: 'ease-out',
};
const appearing: CSSStyle<ViewStyle> = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 180,
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  panel: { overflow: 'hidden' },
  handle: { paddingBottom: SPACE.m, cursor: 'pointer' },
  content: { flex: 1 },
});

/** The sheet that a phone would draw: it rests at two heights, and follows the finger between them. */
export const ScreenSheet: typeof phone.ScreenSheet = ({ children, onClose }) => {
  const { t } = useText();
  const sheet = useSheetStyles();
  const insets = useSafeAreaInsets();
  const still = useReducedMotion();
  const isNew = useIsNewScreen();
  const titleId = useId();
  const [height, setHeight] = useState(LOW);
  const [isHeld, setHeld] = useState(false);

  // Between 0.6 and 0.95 the middle is 0.775. A tap changes sides: from 0.6 it leads to HIGH, from
  // 0.95 to LOW. A pull goes to the nearer side: let go at 0.8 the sheet rests at HIGH, at 0.5 it
  // rests at LOW.
  const drop = (wasTapped: boolean) => {
    setHeld(false);
    // The height is set even after this call, so a sheet that its owner keeps open comes back to
    // LOW.
    if (!wasTapped && height < CLOSES_BELOW) onClose();
    const isLower = height < (LOW + HIGH) / 2;
    setHeight(isLower === wasTapped ? HIGH : LOW);
  };
  const closeOnTap = ({ nativeEvent }: GestureResponderEvent) => {
    // The second tap on what has opened the sheet would close it again.
    const { detail: taps } = nativeEvent as unknown as MouseEvent;
    if (taps < 2) onClose();
  };
  return (
    <View style={styles.layer}>
      <Animated.View style={[StyleSheet.absoluteFill, isNew && appearing]}>
        <PressTarget
          accessibilityRole="button"
          accessibilityLabel={t('common.close')}
          onPress={closeOnTap}
          style={sheet.scrim}
        />
      </Animated.View>
      <Animated.View
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        style={[
          sheet.panel,
          styles.panel,
          { height: `${height * 100}%` },
          !isHeld && !still && { transitionProperty: 'height', transitionDuration: 220 },
          isNew && (still ? appearing : rising),
        ]}
      >
        <Handle height={height} onHold={() => setHeld(true)} onMove={setHeight} onDrop={drop} />
        <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>
          <SheetTitleId value={titleId}>
            <View style={styles.content}>{children}</View>
          </SheetTitleId>
        </SafeAreaInsetsContext>
      </Animated.View>
    </View>
  );
};

type HandleProps = {
  height: number;
  onHold: () => void;
  onMove: (height: number) => void;
  onDrop: (wasTapped: boolean) => void;
};

function Handle({ height, onHold, onMove, onDrop }: HandleProps) {
  const { grabber } = useSheetStyles();
  // Null between pulls. A ref is enough, as nothing drawn depends on it.
  const grip = useRef<{ y: number; height: number; hasMoved: boolean } | null>(null);

  const hold = ({ nativeEvent, currentTarget }: PointerEvent) => {
    // The finger may leave the handle while it pulls.
    (currentTarget as unknown as HTMLElement).setPointerCapture(nativeEvent.pointerId);
    // The height at the start has to be kept: the prop changes with each move, and the whole
    // distance added to it would count twice.
    grip.current = { y: nativeEvent.clientY, height, hasMoved: false };
    onHold();
  };
  const move = ({ nativeEvent }: PointerEvent) => {
    // A mouse also moves across the handle with no button down.
    if (!grip.current) return;
    // clientY grows downwards, so a pull upwards is positive.
    const distance = grip.current.y - nativeEvent.clientY;
    // Stays true when the finger returns to its start, so that a pull is not taken for a tap.
    if (Math.abs(distance) > TAP_PX) grip.current.hasMoved = true;
    if (!grip.current.hasMoved) return;
    // In a window 800 pixels high, 80 pixels up from 0.6 give 0.7.
    onMove(Math.min(HIGH, Math.max(0, grip.current.height + distance / window.innerHeight)));
  };
  const drop = () => {
    if (!grip.current) return;
    const { hasMoved } = grip.current;
    // Cleared before the call, so a further up or cancel event finds nothing to drop.
    grip.current = null;
    onDrop(!hasMoved);
  };
  return (
    <View
      // Without this, the browser takes the finger's way for its own scrolling.
      style={[styles.handle, { touchAction: 'none' } as ViewStyle]}
      onPointerDown={hold}
      onPointerMove={move}
      onPointerUp={drop}
      onPointerCancel={drop}
    >
      <View style={grabber} />
    </View>
  );
}
