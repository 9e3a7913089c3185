import { useWindowDimensions } from 'react-native';
import { frameWidthIn } from '../model/attachment-frame';

/** How wide pictures, films and sound may be in a message. */
export const useFrameWidth = (): number => frameWidthIn(useWindowDimensions().width);
