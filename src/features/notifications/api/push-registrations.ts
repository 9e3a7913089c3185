import { createStepQueue, type StepQueue } from '#/base/step-queue';
import { PUSH_REMOVAL, type PushRequest } from '../model/push-registration';

/** After a failure, so long until all servers are told again. */
export const RETRY_MS = 30_000;

type Post = (route: string, body: object, serverId: string) => Promise<unknown>;

type Told = {
  /** Null when the server may not have heard it. */
  key: string | null;
  isRemoval: boolean;
  onItsWay: Promise<void>;
};

/** Tells each server what this phone wants to hear of it: once, and one thing after the other. */
export function createPushRegistrations(post: Post, onRetry: () => void) {
  /** The servers that have been told something since they came online. */
  const told = new Map<string, Told>();
  const queues = new Map<string, StepQueue>();
  let retry: ReturnType<typeof setTimeout> | undefined;
  /** Part of each key, so that a retry tells everything again. */
  let retries = 0;
  let hasLeft = false;

  function queueOf(serverId: string): StepQueue {
    const queue = queues.get(serverId) ?? createStepQueue();
    queues.set(serverId, queue);
    return queue;
  }

  function failed(serverId: string, key: string): void {
    const own = told.get(serverId);
    if (own?.key !== key) return;
    // The server may have heard it all the same, and then has to hear the farewell.
    told.set(serverId, { ...own, key: null, isRemoval: false });
    retry ??= setTimeout(() => {
      retry = undefined;
      retries += 1;
      onRetry();
    }, RETRY_MS);
  }

  function send(serverId: string, key: string, { route, body, isRemoval }: PushRequest): void {
    const onItsWay = new Promise<void>((leaves) => {
      const step = () => {
        const isDropped = hasLeft && !isRemoval;
        const answer = isDropped ? undefined : post(route, body, serverId);
        leaves();
        return answer;
      };
      queueOf(serverId)(step).catch(() => failed(serverId, key));
    });
    told.set(serverId, { key, isRemoval, onItsWay });
  }

  return {
    tell(serverId: string, request: PushRequest): void {
      if (hasLeft) return;
      const key = JSON.stringify([retries, request]);
      if (told.get(serverId)?.key !== key) send(serverId, key, request);
    },

    /** A server that is away hears everything anew on its return. */
    forget: (serverId: string) => void told.delete(serverId),

    /** Ends when no request waits for its turn any more. */
    async allOnTheirWay(): Promise<void> {
      await Promise.all([...told.values()].map(({ onItsWay }) => onItsWay));
    },

    /** Takes back every registration, and drops those that still wait. Ends when the servers have answered. */
    async leave(): Promise<void> {
      clearTimeout(retry);
      retry = undefined;
      hasLeft = true;
      for (const [serverId, { isRemoval }] of told) {
        if (!isRemoval) send(serverId, '', PUSH_REMOVAL);
      }
      told.clear();
      await Promise.all([...queues.values()].map((queue) => queue(() => {})));
    },

    /** The user has not left after all: everything can be told anew. */
    stay(): void {
      hasLeft = false;
    },
  };
}
