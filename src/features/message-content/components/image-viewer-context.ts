import { createContext, use } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { isViewableImage } from '#/features/files/model/viewable-image';

type OpenImage = (image: AttachmentSummary) => void;

export const OpenImageContext = createContext<OpenImage | undefined>(undefined);

/** Opens a picture in the viewer; undefined where there is none. */
export const useOpenImage = () => use(OpenImageContext);

/** The same for one picture, if the viewer can show it. */
export function useOpenThisImage(image: AttachmentSummary): (() => void) | undefined {
  const openImage = useOpenImage();
  return openImage && isViewableImage(image) ? () => openImage(image) : undefined;
}
