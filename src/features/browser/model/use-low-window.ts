import { useWindowDimensions } from 'react-native';

const LOW = 480;

/** A phone that lies on its side: what stands around the picture has to make room for it. */
export function useLowWindow(): boolean {
  const { width, height } = useWindowDimensions();
  return height < LOW && width > height;
}
