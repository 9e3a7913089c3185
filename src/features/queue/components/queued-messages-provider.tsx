/*
 * Keeps one store of queued chats for all that renders below it. It also hooks into signing out:
 * the queue edits of the signed-in user are ended then, and without a session the hook does
 * nothing.
 */
import { type PropsWithChildren, useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useSignOutHook } from '#/features/auth/model/sign-out-hooks';
import { useMobileWorkspaceReader } from '#/features/workspace/model/use-mobile-workspace';
import { endQueueEdits } from '../api/end-queue-edits';
import { createQueuedChats, QueuedChatsContext } from '../model/queued-chats';

/** Lasts as long as the account is signed in: a new one begins with nothing. */
export function QueuedMessagesProvider({ children }: PropsWithChildren) {
  // The function is passed, not called, so later renders keep the first store.
  const [queuedChats] = useState(createQueuedChats);
  const workspace = useMobileWorkspaceReader();
  const { session } = useMobileSession();
  useSignOutHook(async () => session && endQueueEdits(workspace(), session.user.id));
  return <QueuedChatsContext value={queuedChats}>{children}</QueuedChatsContext>;
}
