import { randomUUID } from 'node:crypto';
import {
  type DeliveryWorkspace,
  deliverOutboxMessage,
} from '#/features/outbox/api/deliver-outbox-message';
import { createOutboxFiles, type OutboxStorage } from '#/features/outbox/model/outbox-files';
import { OutboxStore } from '#/features/outbox/model/outbox-store';
import { recoveryStatusOf } from '#/features/workspace/model/servers/link-binding';
import { connectBareWorkspace } from '#/features/workspace/testing/sample-workspace';
import type { Phone } from './phone';

/** The part of the app that sends what the user writes, until it ends. */
export type PhoneApp = {
  outbox: OutboxStore;
  /** As when the phone ends the app: nothing that it was about to do happens any more. */
  end(): void;
};

export async function startApp(phone: Phone): Promise<PhoneApp> {
  const { accountOrigin, directory: teamDirectory, manager, hosts } = phone;
  let isRunning = true;
  // Its hosts load nothing: the messages alone count here.
  const connection = { teamDirectory, manager };
  const { actions, checks, links } = connectBareWorkspace(accountOrigin, connection);
  const workspace: DeliveryWorkspace = { ...checks, ...actions };
  const storage = createOutboxFiles(accountOrigin);
  const outbox = new OutboxStore({
    storage: storage && untilEnd(storage, () => isRunning),
    deliver: (message, delivery) =>
      deliverOutboxMessage(
        () => {
          if (!isRunning) throw new Error('The app has ended.');
          return workspace;
        },
        message,
        delivery,
      ),
    describeError: String,
    randomId: randomUUID,
  });
  // As a chat does once it shows the host's own copy.
  outbox.subscribe(() => {
    const sent = outbox.snapshot().messages.filter(({ state }) => state === 'sent');
    const ids = sent.map(({ clientMessageId }) => clientMessageId);
    if (ids.length > 0) queueMicrotask(() => outbox.settle(ids));
  });
  await outbox.load();

  const followLinks = () => {
    const online = hosts
      .map(({ hostId }) => manager.status(hostId))
      .filter(({ phase }) => phase === 'online');
    for (const status of online) links.onStatus(status.hostId, recoveryStatusOf(status), null);
    outbox.setOnline(new Set(online.map(({ hostId }) => hostId)));
  };
  const subscriptions = hosts.map(({ hostId }) => manager.subscribeStatus(hostId, followLinks));
  followLinks();

  return {
    outbox,
    end() {
      isRunning = false;
      for (const unsubscribe of subscriptions) unsubscribe();
      // With the connections end the requests that are on their way.
      for (const host of hosts) {
        manager.disconnect(host.hostId);
        manager.connect(host);
      }
    },
  };
}

/** What an app that has ended still asks of the disk has no effect, and no answer. */
function untilEnd(storage: OutboxStorage, isRunning: () => boolean): OutboxStorage {
  return new Proxy(storage, {
    get(target, name) {
      const method = Reflect.get(target, name);
      return (...args: unknown[]) => (isRunning() ? method(...args) : new Promise(() => {}));
    },
  });
}
