/*
 * Lets a picture be dragged and pinched under a fixed square and reports the part within it. Both
 * gestures write the same shared scale and translation, which drive the picture's style without a
 * render. When a gesture ends, the values are brought back within their limits, and the crop is
 * worked out from them only when the caller asks.
 */
import { Image } from 'expo-image';
import { type RefObject, useImperativeHandle } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import {
  type AvatarCropRect,
  type AvatarCropSource,
  cropBound,
  cropRect,
  shownSize,
} from '#/shared/pictures/avatar-crop';
import { clamp, focalTranslation, rubberBandClamp } from '#/shared/pictures/image-viewer-geometry';

const MAX_SCALE = 5;
const DIMMED = 'rgba(0, 0, 0, 0.6)';
const FRAME = 'rgba(255, 255, 255, 0.7)';

export type AvatarCropAreaProps = {
  source: AvatarCropSource;
  /** Of the crop square. */
  side: number;
  cornerRadius: number;
  /** The middle of the crop square within the area. */
  centerX: number;
  centerY: number;
  /** How far the picture is dimmed around the square. */
  extent: number;
  /** Gets a function that tells what the user sees in the square. */
  readCrop: RefObject<(() => AvatarCropRect) | null>;
  /** The picture can't be pulled past its edge, from where it would come back. */
  stopsAtEdge?: boolean;
  label: string;
  hint: string;
};

/** A picture that is moved with one finger and scaled with two beneath a square that stands still. */
export function AvatarCropArea({
  source,
  side,
  cornerRadius,
  centerX,
  centerY,
  extent,
  readCrop,
  stopsAtEdge = false,
  label,
  hint,
}: AvatarCropAreaProps) {
  // The size at scale 1; the bounds and the drawn picture both build on it.
  const { width, height } = shownSize(source, side);
  const scale = useSharedValue(1);
  const tx = useSharedValue(0);
  const ty = useSharedValue(0);
  // Gesture events count from the gesture's start, so the values of that moment are kept to add to
  // or multiply.
  const startScale = useSharedValue(1);
  const startX = useSharedValue(0);
  const startY = useSharedValue(0);
  const focalOffsetX = useSharedValue(0);
  const focalOffsetY = useSharedValue(0);
  const pinching = useSharedValue(false);

  // The function reads the shared values when it is called, so it gives the latest position
  // although moving causes no render. The ref is null again after unmounting.
  useImperativeHandle(
    readCrop,
    () => () => cropRect(source, side, { scale: scale.get(), tx: tx.get(), ty: ty.get() }),
    [source, side, scale, tx, ty],
  );

  const settle = () => {
    'worklet';
    // The scale is limited first because the bounds depend on it: after a pinch to 5.5 they are
    // those of scale 5.
    const target = clamp(scale.get(), 1, MAX_SCALE);
    const boundX = cropBound(width, target, side);
    const boundY = cropBound(height, target, side);
    scale.set(target);
    tx.set(clamp(tx.get(), -boundX, boundX));
    ty.set(clamp(ty.get(), -boundY, boundY));
  };

  const pinch = Gesture.Pinch()
    .onStart(({ focalX, focalY }) => {
      pinching.set(true);
      startScale.set(scale.get());
      // Where the fingers' middle lies from the picture's middle: with focalX 250, centerX 200 and
      // tx 10 it is 40. The updates use it to keep the same spot under the fingers.
      focalOffsetX.set(focalX - centerX - tx.get());
      focalOffsetY.set(focalY - centerY - ty.get());
    })
    .onUpdate((event) => {
      const from = startScale.get();
      // A pinch begun at scale 2 that spreads the fingers by 1.5 asks for 3.
      const wanted = from * event.scale;
      const next = stopsAtEdge
        ? clamp(wanted, 1, MAX_SCALE)
        : rubberBandClamp(wanted, 1, MAX_SCALE, MAX_SCALE);
      scale.set(next);
      // Takes the limited scale, not the wanted one, so that the position fits what is drawn.
      tx.set(focalTranslation(event.focalX - centerX, focalOffsetX.get(), from, next));
      ty.set(focalTranslation(event.focalY - centerY, focalOffsetY.get(), from, next));
      if (stopsAtEdge) settle();
    })
    .onEnd(() => {
      pinching.set(false);
      settle();
    });

  const pan = Gesture.Pan()
    .maxPointers(1)
    .onStart(() => {
      startX.set(tx.get());
      startY.set(ty.get());
    })
    .onUpdate(({ translationX, translationY }) => {
      // Both gestures may run at once, and both write the translation; while a pinch is active it
      // alone decides.
      if (pinching.get()) return;
      const boundX = cropBound(width, scale.get(), side);
      const boundY = cropBound(height, scale.get(), side);
      tx.set(rubberBandClamp(startX.get() + translationX, -boundX, boundX, side));
      ty.set(rubberBandClamp(startY.get() + translationY, -boundY, boundY, side));
      if (stopsAtEdge) settle();
    })
    .onEnd(() => {
      // During a pinch this is left to the pinch's own end.
      if (!pinching.get()) settle();
    });

  // The translation comes before the scale, so it stays in screen points and is not multiplied by
  // the scale.
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: tx.get() }, { translateY: ty.get() }, { scale: scale.get() }],
  }));
  // A border lies inside its view. The dimmed ring is therefore wider by the extent on both sides,
  // and its opening is exactly the square: side 300 and extent 500 give a view of 1300 with a 500
  // border. A corner radius of half the side or more makes a circle, which needs circular curves.
  const around = (size: number, radius: number): ViewStyle => ({
    position: 'absolute',
    left: centerX - size / 2,
    top: centerY - size / 2,
    width: size,
    height: size,
    borderRadius: radius,
    borderCurve: 2 * cornerRadius < side ? 'continuous' : 'circular',
  });
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan)}>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={label}
        accessibilityHint={hint}
        style={StyleSheet.absoluteFill}
      >
        <Animated.View
          pointerEvents="none"
          style={[
            { position: 'absolute', left: centerX - width / 2, top: centerY - height / 2 },
            { width, height },
            moved,
          ]}
        >
          <Image
            source={source.uri}
            contentFit="fill"
            accessible={false}
            accessibilityIgnoresInvertColors
            style={{ width, height }}
          />
        </Animated.View>
        <View
          pointerEvents="none"
          style={[
            around(side + 2 * extent, cornerRadius + extent),
            { borderWidth: extent, borderColor: DIMMED },
          ]}
        />
        <View
          pointerEvents="none"
          style={[
            around(side, cornerRadius),
            { borderWidth: StyleSheet.hairlineWidth, borderColor: FRAME },
          ]}
        />
      </View>
    </GestureDetector>
  );
}
