import { useEffect, useSyncExternalStore } from 'react';
import { textStart } from '#/base/graphemes';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { currentText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { copyText } from '#/shared/lib/copy-text';
import type { OutboxStore } from '../model/outbox-store';
import type { OutboxMessage } from '../model/outbox-types';

/** In characters, what an alert has room for. */
const LONGEST_EXCERPT = 300;

/**
 * Gives back what was written to an agent that somebody has deleted meanwhile: there is no chat left that would show
 * it. One message at a time.
 */
export function OrphanedMessages({ store }: { store: OutboxStore }) {
  const { messages, editing } = useSyncExternalStore(
    store.subscribe,
    store.snapshot,
    store.snapshot,
  );
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const serversWithAgents = useServersWithAgents();
  const orphan = messages.find(
    ({ clientMessageId, state, target }) =>
      // A new agent may not be listed yet: only its server can say that it does not exist.
      state === 'failed' &&
      target.kind === 'agent' &&
      !editing.has(clientMessageId) &&
      serversWithAgents.has(target.serverId) &&
      !agents.some(({ id, serverId }) => id === target.agentId && serverId === target.serverId),
  );
  const orphanId = orphan?.clientMessageId;
  const tell = useLatestCallback((id: string) => {
    if (orphan) giveBack(orphan, () => void store.cancel(id));
  });
  useEffect(() => {
    if (orphanId !== undefined) tell(orphanId);
  }, [orphanId]);
  return null;
}

function giveBack({ text, files }: OutboxMessage, remove: () => void): void {
  const { t } = currentText();
  const start = textStart(text, LONGEST_EXCERPT);
  const excerpt = start === text ? text : `${start}…`;
  const content = [excerpt, ...files.map(({ name }) => name)].filter(Boolean).join('\n');
  const copy = async () => {
    if (await copyText(text, { failed: 'mobile.chat.message.copyFailed' })) remove();
  };
  // Neither is a cancel: behind the app's lock the message stays as it is, and comes again at the next start.
  showWarningAlert(
    'turn',
    t('mobile.chat.outbox.undelivered'),
    `${t('mobile.chat.outbox.undeliveredBody')}\n\n${content}`,
    [
      ...(text === '' ? [] : [{ text: t('mobile.chat.message.copy'), onPress: copy }]),
      { text: t('mobile.agent.discard.discard'), style: 'destructive', onPress: remove },
    ],
    { cancelable: false },
  );
}
