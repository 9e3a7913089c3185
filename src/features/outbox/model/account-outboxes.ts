import { classifyFailure } from '#/features/analytics/model/classify-failure';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { donateShareTarget } from '#/features/share/model/share-extension-session';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { random } from '#/platform/random';
import { reportMobileNotification } from '#/shared/lib/failure-alert';
import { type DeliveryWorkspace, deliverOutboxMessage } from '../api/deliver-outbox-message';
import { createOutboxFiles, type OutboxStorage } from './outbox-files';
import { OutboxStore } from './outbox-store';
import type { OutboxMessage } from './outbox-types';

type OutboxWorkspace = DeliveryWorkspace & Pick<WorkspaceValue, 'agents'>;

export type AccountOutbox = {
  store: OutboxStore;
  /** Takes what gives the workspace as it is when a message is on its way. */
  deliverThrough(workspace: () => OutboxWorkspace): void;
};

/** For as long as the app runs: who signs out and in again finds what was not sent yet. */
const outboxes = new Map<string, AccountOutbox>();

/** Without a session, one that keeps nothing. */
export function accountOutbox(session: MobileSession | null): AccountOutbox {
  if (session === null) return createOutbox(null);
  const accountKey = `${session.apiUrl}:${session.user.id}`;
  const outbox = outboxes.get(accountKey) ?? createOutbox(createOutboxFiles(accountKey));
  outboxes.set(accountKey, outbox);
  return outbox;
}

/** Whoever writes to an agent may soon want to share something with it. */
function suggestChat({ agents }: OutboxWorkspace, target: OutboxMessage['target']): void {
  if (target.kind !== 'agent') return;
  const { serverId, agentId } = target;
  const agent = agents.find((each) => each.id === agentId && each.serverId === serverId);
  if (agent) donateShareTarget(serverId, agentId, agent.name);
}

function createOutbox(storage: OutboxStorage | null): AccountOutbox {
  let currentWorkspace: (() => OutboxWorkspace) | null = null;
  return {
    deliverThrough(workspace) {
      currentWorkspace = workspace;
    },
    store: new OutboxStore({
      storage,
      randomId: random.uuid,
      async deliver(message, delivery) {
        if (!currentWorkspace) {
          throw textError('mobile.workspace.error.transportNotReady');
        }
        const delivered = await deliverOutboxMessage(currentWorkspace, message, delivery);
        suggestChat(currentWorkspace(), message.target);
        return delivered;
      },
      describeError(error) {
        const { t, errorMessage } = currentText();
        return errorMessage(error, t('mobile.chat.outbox.failed'));
      },
      reportFailure: (error) =>
        reportMobileNotification({ code: classifyFailure(error) }, 'turn', 'banner'),
    }),
  };
}
