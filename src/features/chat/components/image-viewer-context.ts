import { createContext, use } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';

type OpenImage = (image: AttachmentSummary) => void;

export const OpenImageContext = createContext<OpenImage | undefined>(undefined);

/** Opens a picture in the viewer; undefined where there is none. */
export const useOpenImage = () => use(OpenImageContext);
