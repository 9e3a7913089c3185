import { createListenerSet } from '#/base/listener-set';
import { classifyFailure } from '#/features/analytics/model/classify-failure';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { random } from '#/platform/random';
import { reportMobileNotification } from '#/shared/errors/failure-alert';
import { type DeliveryWorkspace, deliverOutboxMessage } from '../api/deliver-outbox-message';
import { createOutboxFiles, type OutboxStorage } from './outbox-files';
import { OutboxStore } from './outbox-store';
import type { OutboxMessage } from './outbox-types';

export type AccountOutbox = {
  store: OutboxStore;
  /** Takes what gives the workspace as it is when a message is on its way. */
  deliverThrough(workspace: () => DeliveryWorkspace): void;
};

/** Tells of each message that its server has taken, whom it went to. */
export const deliveredMessages = createListenerSet<OutboxMessage['target']>();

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

function failureKey(target: OutboxMessage['target']): MobileKey {
  if (target.kind !== 'thread') return 'mobile.chat.outbox.failed';
  return target.taskId === null
    ? 'mobile.server.threads.error.start'
    : 'mobile.server.threads.error.send';
}

function createOutbox(storage: OutboxStorage | null): AccountOutbox {
  let currentWorkspace: (() => DeliveryWorkspace) | null = null;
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
        deliveredMessages.tell(message.target);
        return delivered;
      },
      describeError(error, { target }) {
        const { t, errorMessage } = currentText();
        return errorMessage(error, t(failureKey(target)));
      },
      reportFailure: (error) =>
        reportMobileNotification({ code: classifyFailure(error) }, 'turn', 'banner'),
    }),
  };
}
