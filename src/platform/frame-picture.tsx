import { Image } from 'expo-image';
import { ImageManipulator, type ImageRef } from 'expo-image-manipulator';
import { StyleSheet } from 'react-native';
import { fromByteArray } from 'react-native-quick-base64';
import { type StoreApi, useStore } from 'zustand';

/** One picture of a stream, ready to be drawn. */
export type FramePicture = {
  /** Gives back the memory that it takes. */
  release(): void;
};

/** The picture on display. Another one redraws the view below, and nothing else. */
export type ShownPicture = StoreApi<FramePicture | null>;

export type FramePictureProps = { shown: ShownPicture };

/** Fails for what is no picture. */
export async function decodeFramePicture(jpeg: Uint8Array): Promise<FramePicture> {
  // The loader of `expo-image` would keep each picture in a file: what agents browse is nobody's business.
  const source = ImageManipulator.manipulate(`data:image/jpeg;base64,${fromByteArray(jpeg)}`);
  try {
    return await source.renderAsync();
  } finally {
    source.release();
  }
}

/** Fills its parent with the picture, whatever shape either has. */
export function FramePictureView({ shown }: FramePictureProps) {
  const picture = useStore(shown);
  return (
    picture && (
      <Image
        source={picture as ImageRef}
        contentFit="fill"
        // A closer look wants every pixel.
        allowDownscaling={false}
        accessible={false}
        accessibilityIgnoresInvertColors
        style={StyleSheet.absoluteFill}
      />
    )
  );
}
