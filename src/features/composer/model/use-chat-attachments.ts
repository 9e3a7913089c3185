import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import type { AttachmentSupport } from '#/contracts/conversation/attachment-file-types';
import { MOBILE_ATTACHMENT_BYTES } from '#/team-client/files/file-sender';
import { createChatAttachments } from './chat-attachments';
import type { ChatAttachments, ComposerAttachment } from './composer-types';
import type { KeptComposer } from './kept-composers';

const NONE: readonly ComposerAttachment[] = [];
const ordinaryLimit = () => MOBILE_ATTACHMENT_BYTES;

/**
 * The files of one message before it is sent. `persist` keeps each new list before it is shown; `support` and
 * `byteLimit` say what the server takes, each time that a file is added. Files that nobody took with the message
 * go when the screen closes.
 */
export function useChatAttachments(
  initial = NONE,
  persist?: (items: readonly ComposerAttachment[]) => Promise<void>,
  support?: () => AttachmentSupport | undefined,
  byteLimit = ordinaryLimit,
): ChatAttachments {
  const owner = { persist, rules: () => ({ support: support?.(), byteLimit: byteLimit() }) };
  const latestOwner = useRef(owner);
  useLayoutEffect(() => {
    latestOwner.current = owner;
  });
  const [attachments] = useState(() => createChatAttachments(initial, () => latestOwner.current));
  useEffect(() => attachments.close, [attachments]);
  return useStore(attachments.store);
}

/** The same for a composer that outlives its screen. */
export function useKeptAttachments(
  { files, fileOwner }: KeptComposer,
  support: () => AttachmentSupport | undefined,
  byteLimit: () => number,
): ChatAttachments {
  useLayoutEffect(() => {
    fileOwner.current = { rules: () => ({ support: support(), byteLimit: byteLimit() }) };
  });
  return useStore(files.store);
}
