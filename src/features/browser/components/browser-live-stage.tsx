import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import {
  Gesture,
  GestureDetector,
  PointerType,
  type TouchData,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { BrowserViewCursor } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { FramePictureView, type ShownPicture } from '#/platform/frame-picture';
import { createLiveStage, FRAME_CENTER, type LiveStageView } from '../model/live-stage';
import { fittedRect, NO_ZOOM, type Rect, type Size } from '../model/live-view-geometry';
import type { LiveViewScheduler } from '../model/live-view-gesture-target';
import { createLiveViewGestures, type Touch } from '../model/live-view-gestures';
import { FILL } from './browser-chrome';
import { BrowserCursor } from './browser-cursor';

export type BrowserLiveStageHandle = { recenterPointer(): void };

export type BrowserLiveStageProps = Omit<LiveStageView, 'stage'> & {
  ref?: Ref<BrowserLiveStageHandle>;
  image: ShownPicture;
  cursor: BrowserViewCursor;
  accessibilityLabel: string;
};

/** Where a wheel turned on the stage, and how far. */
type WheelTurn = { offsetX: number; offsetY: number; deltaX: number; deltaY: number };

// The display thread gets a copy of what it reads: of a number, rather than of all types.
const MOUSE = PointerType.MOUSE;

const NO_SIZE: Size = { width: 0, height: 0 };
const NO_RECT: Rect = { x: 0, y: 0, ...NO_SIZE };

const SCHEDULER: LiveViewScheduler = {
  later(delayMs, callback) {
    const timer = setTimeout(callback, delayMs);
    return () => clearTimeout(timer);
  },
  frame(callback) {
    const frame = requestAnimationFrame(callback);
    return () => cancelAnimationFrame(frame);
  },
};

const touchesOf = (touches: readonly TouchData[]) => {
  'worklet';
  return touches.map(({ id, x, y }) => ({ id, x, y }));
};

/** The live picture of an agent's browser, and the fingers on it. */
export function BrowserLiveStage({
  ref,
  image,
  cursor,
  accessibilityLabel,
  ...view
}: BrowserLiveStageProps) {
  const { frame, interactive, mode } = view;
  const [stage, setStage] = useState(NO_SIZE);
  const fitted = useSharedValue(NO_RECT);
  const zoom = useSharedValue(NO_ZOOM);
  const pointer = useSharedValue(FRAME_CENTER);
  const touched = useSharedValue(false);

  const latest = useRef<LiveStageView>({ ...view, stage });
  const isMouse = useRef(false);
  /** A mouse has a pointer of its own, and presses right there. */
  const current = (): LiveStageView =>
    isMouse.current ? { ...latest.current, mode: 'direct' } : latest.current;
  const [{ target, keepPointerInView, fitZoom, turnWheel, recenterPointer }] = useState(() =>
    createLiveStage(current, {
      showZoom: (next) => zoom.set(next),
      showPointer: (next) => pointer.set(next),
    }),
  );
  const [gestures] = useState(() => createLiveViewGestures(target, SCHEDULER));
  useImperativeHandle(ref, () => ({ recenterPointer }), [recenterPointer]);

  // Whoever hands the browser back in the middle of a drag, or leaves, first lets go of the button. This
  // cleanup runs before the effect below it, and so still knows how to send.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a touch belongs to whoever drove when it began.
  useLayoutEffect(() => gestures.cancel, [gestures, interactive]);
  useLayoutEffect(() => {
    latest.current = { ...view, stage };
  });
  // Whoever takes over may have looked at another part of the page before.
  // biome-ignore lint/correctness/useExhaustiveDependencies: from then on, the pointer is what clicks.
  useLayoutEffect(keepPointerInView, [keepPointerInView, interactive, mode]);

  useLayoutEffect(() => {
    fitted.set(fittedRect(stage, frame ?? NO_SIZE));
    if (frame) fitZoom(stage, frame);
  }, [stage, frame, fitted, fitZoom]);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    setStage((known) =>
      known.width === width && known.height === height ? known : { width, height },
    );
  };

  const down = (touches: readonly Touch[], time: number, byMouse: boolean) => {
    isMouse.current = byMouse;
    gestures.down(touches, time);
  };
  // The time is that of the touch: the fingers' speed counts, not that of the app.
  const touch = Gesture.Manual()
    .onTouchesDown((event, state) => {
      touched.set(true);
      state.activate();
      const byMouse = event.pointerType === MOUSE;
      scheduleOnRN(down, touchesOf(event.changedTouches), Date.now(), byMouse);
    })
    .onTouchesMove((event) => {
      scheduleOnRN(gestures.move, touchesOf(event.allTouches), Date.now());
    })
    .onTouchesUp((event, state) => {
      scheduleOnRN(gestures.up, touchesOf(event.changedTouches), Date.now());
      if (event.numberOfTouches > 0) return;
      touched.set(false);
      state.end();
    })
    .onTouchesCancelled((_, state) => {
      // In a browser, the last touch of a gesture that has ended is cancelled too.
      if (!touched.get()) return;
      touched.set(false);
      state.end();
      scheduleOnRN(gestures.cancel);
    });

  // Only browsers tell of one.
  const wheel = {
    onWheel({ nativeEvent: { offsetX, offsetY, deltaX, deltaY } }: { nativeEvent: WheelTurn }) {
      turnWheel({ x: offsetX, y: offsetY }, deltaX, deltaY);
    },
  };

  const placed = useAnimatedStyle(() => {
    const { x, y, width, height } = fitted.get();
    const { scale, x: shiftX, y: shiftY } = zoom.get();
    return {
      width,
      height,
      transform: [
        { translateX: x * scale + shiftX },
        { translateY: y * scale + shiftY },
        { scale },
      ],
    };
  });
  return (
    <GestureDetector gesture={touch}>
      <View
        {...wheel}
        accessible
        accessibilityRole="image"
        accessibilityLabel={accessibilityLabel}
        onLayout={measure}
        // In a browser, the finger that has opened the page's menu would press what covers the picture by then.
        onTouchEnd={(event) => {
          if (event.cancelable) event.preventDefault();
        }}
        style={FILL}
      >
        <Animated.View pointerEvents="none" style={[styles.picture, placed]}>
          <FramePictureView shown={image} />
        </Animated.View>
        {frame && interactive ? (
          <BrowserCursor cursor={cursor} pointer={pointer} fitted={fitted} zoom={zoom} />
        ) : null}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, transformOrigin: 'top left' },
});
