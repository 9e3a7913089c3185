import type {
  ConversationMessage,
  ImageGenerationInfo,
} from '#/contracts/conversation/conversation-messages';

import type { ImageDimensions } from '#/shared/pictures/image-dimensions';
import type { FrameSize } from './attachment-frame';

export type ImageGenerationStatus = 'generating' | 'failed' | 'interrupted' | 'completed';

export function imageGenerationStatus(
  streaming: boolean,
  status: ConversationMessage['status'],
): ImageGenerationStatus {
  return streaming || status === 'streaming' ? 'generating' : status;
}

const MAX_WIDTH = 300;
const MAX_HEIGHT = 380;
const SIDE_MARGIN = 64;
const RATIOS = { portrait: 0.8, landscape: 4 / 3, square: 1 };

/** The frame of the picture to come, which takes the picture's own shape once that is known. */
export function generatedImageFrame(
  size: ImageDimensions | undefined,
  aspectRatio: ImageGenerationInfo['aspectRatio'],
  windowWidth: number,
): FrameSize {
  const ratio = size ? size.width / size.height : RATIOS[aspectRatio];
  const width = Math.min(MAX_WIDTH, windowWidth - SIDE_MARGIN, MAX_HEIGHT * ratio);
  return { width: Math.round(width), height: Math.round(width / ratio) };
}

/** What became of the picture, and of loading it. */
export type GeneratedImageState =
  'generating' | 'loading' | 'image' | 'unavailable' | 'loadFailed' | 'failed' | 'interrupted';

type Loading = {
  /** The picture is there, and not too large for the phone. */
  canLoad: boolean;
  loaded: boolean;
  loadFailed: boolean;
};

export function generatedImageState(
  status: ImageGenerationStatus,
  { canLoad, loaded, loadFailed }: Loading,
): GeneratedImageState {
  if (status !== 'completed') return status;
  if (!canLoad) return 'unavailable';
  if (loadFailed) return 'loadFailed';
  return loaded ? 'image' : 'loading';
}
