/*
 * Renders nothing and works through three effects. One hands the account's session to the share
 * extension, one listens for delivered messages and donates the agent they went to as a share
 * target, and one writes the directory of servers and agents. After each write, that last effect
 * also withdraws the targets whose agents have left the directory. It compares against a ref with
 * the conversation ids of the write before, which starts from the agents stored when the component
 * mounted, so those that went missing between two runs of the app are withdrawn as well.
 */
import { useEffect, useRef, useState } from 'react';
import { useAppLock } from '#/features/app-lock/model/app-lock';
import type { AppLockState } from '#/features/app-lock/model/app-lock-rules';
import { appLockEnabled } from '#/features/app-lock/model/app-lock-storage';
import { deliveredMessages } from '#/features/outbox/model/account-outboxes';
import type { OutboxTarget } from '#/features/outbox/model/outbox-types';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useColors } from '#/ui/theme';
import {
  lockShareExtension,
  readShareExtensionAgents,
  shareConversationId,
  shareExtensionDirectory,
  writeShareExtensionDirectory,
} from '../model/share-extension-directory';
import {
  donateShareTarget,
  forgetShareTargets,
  setShareExtensionSession,
} from '../model/share-extension-session';
import { hasShareExtension } from '../model/share-target-bridges';
import { useLastShareTarget } from '../model/use-last-share-target';

type Props = {
  apiUrl: string;
  userId: string;
  sessionToken: string;
  /** In the user's order. */
  servers: readonly WorkspaceServer[];
  /** False while the account's servers are being read. */
  serversReady: boolean;
  agents: readonly WorkspaceAgent[];
};

/** Until the settings are known, the lock may be on. */
const mayBeLocked = ({ status, config }: AppLockState) =>
  status !== 'ready' || appLockEnabled(config);

const conversationIds = (agents: readonly { serverId: string; id: string }[]) =>
  agents.map(({ serverId, id }) => shareConversationId(serverId, id));

/** Keeps what the iOS share extension shows in step with the account. Key it by the account. */
export function ShareExtensionSync({
  apiUrl,
  userId,
  sessionToken,
  servers,
  serversReady,
  agents,
}: Props) {
  const { t } = useText();
  const { accent } = useColors();
  const locked = useAppLock(mayBeLocked);
  const lastTarget = useLastShareTarget(apiUrl, userId);
  // Read once, during the first render, because the effect below soon overwrites what is stored.
  // Another account in the props would not read it again, hence the key.
  const [previous] = useState(() => readShareExtensionAgents(apiUrl, userId) ?? []);
  const suggested = useRef(conversationIds(previous));

  useEffect(() => {
    void setShareExtensionSession({ apiUrl, userId, sessionToken });
  }, [apiUrl, userId, sessionToken]);

  // Whoever writes to an agent may soon want to share something with it.
  const suggestChat = useLatestCallback((target: OutboxTarget) => {
    if (target.kind !== 'agent') return;
    const { serverId, agentId } = target;
    const agent = agents.find((each) => each.id === agentId && each.serverId === serverId);
    if (agent) donateShareTarget(serverId, agentId, agent.name);
  });
  // What `add` returns becomes the effect's cleanup, and the empty list keeps it to one
  // subscription per mount.
  useEffect(() => deliveredMessages.add(suggestChat), []);

  useEffect(() => {
    if (!hasShareExtension()) return;
    // The lists may still be incomplete here, so writing them could drop agents that exist. Only a
    // lock is passed on at once; an unlock waits for the next full write.
    if (!serversReady) {
      if (locked) lockShareExtension();
      return;
    }
    const account = { apiUrl, userId, locked, lastTarget, accent };
    const directory = shareExtensionDirectory({ ...account, servers, agents, previous, t });
    writeShareExtensionDirectory(directory, agents);
    const current = new Set(conversationIds(directory.agents));
    // With a and b suggested before and b and c in the directory now, a is forgotten and the ref
    // moves on to b and c.
    forgetShareTargets(suggested.current.filter((id) => !current.has(id)));
    suggested.current = [...current];
  }, [serversReady, apiUrl, userId, locked, lastTarget, accent, servers, agents, previous, t]);
  return null;
}
