import { shareExtension } from '#/native/share-extension';
import { files } from '#/platform/files';
import { shareConversationId } from './share-extension-directory';
import { extension, extensionSession } from './share-target-bridges';

type ShareExtensionSession = { apiUrl: string; userId: string; sessionToken: string };

/** From now on the extension can send for the account, and the phone suggests its chats. */
export async function setShareExtensionSession({
  apiUrl,
  userId,
  sessionToken,
}: ShareExtensionSession): Promise<void> {
  extension.hasSession = true;
  const phone = shareExtension;
  if (!phone) return;
  const session = JSON.stringify({ apiUrl, userId, sessionToken });
  await extensionSession.update(session, async () => {
    await phone.setSession(session);
    return true;
  });
}

/** The phone then suggests the chat when the user shares something. */
export function donateShareTarget(serverId: string, agentId: string, agentName: string): void {
  if (!extension.hasSession) return;
  const conversationId = shareConversationId(serverId, agentId);
  const avatarUri = extension.pictures.get(conversationId);
  // It may still have to be drawn.
  const isThere = avatarUri !== undefined && files.exists(avatarUri);
  const donation = { conversationId, agentName, ...(isThere && { avatarUri }) };
  // It is a suggestion: the next message makes it again.
  shareExtension?.donate(donation).catch(() => {});
}

export function forgetShareTargets(conversationIds: readonly string[]): void {
  if (conversationIds.length === 0) return;
  // A suggestion of an agent that is gone leads to the share screen, which says so.
  shareExtension?.forget([...conversationIds]).catch(() => {});
}
