import { createStepQueue } from '#/base/step-queue';
import type {
  LiveActivityProps,
  LiveActivityStarter,
  NativeLiveActivity,
} from '#/native/live-activity';

/** The phone ends an activity after 8 hours, and then lets nobody change it. */
const MAX_AGE_MS = 7 * 60 * 60 * 1000;

/** The token by which a server reaches the activity, and when that one has started; null for no activity. */
export type PushTokenListener = (token: string | null, startedAt: number | null) => void;

const stateKey = (props: LiveActivityProps | null, staleDate?: Date): string =>
  JSON.stringify([props, staleDate?.getTime() ?? null]);

/** Keeps exactly one activity on the phone, which shows what was asked for last. */
export class LiveActivitySync {
  readonly #starter: LiveActivityStarter;
  readonly #onPushToken: PushTokenListener;
  readonly #onChange: (change: 'started' | 'ended') => void;
  /** What touches the phone's activities, one after another. */
  readonly #inOrder = createStepQueue();
  #tail: Promise<void> = Promise.resolve();
  #activity: NativeLiveActivity | null = null;
  #stopWatch = () => {};
  /** What the activity shows, or will once all steps are done; null when that is not known. */
  #shown: string | null;

  /** Goes on with an activity that an earlier run of the app has left. */
  constructor(
    starter: LiveActivityStarter,
    onPushToken: PushTokenListener = () => {},
    onChange: (change: 'started' | 'ended') => void = () => {},
  ) {
    this.#starter = starter;
    this.#onPushToken = onPushToken;
    this.#onChange = onChange;
    const [first = null, ...others] = starter.getInstances();
    this.#follow(first);
    for (const other of others) endQuietly(other);
    this.#shown = first ? null : stateKey(null);
  }

  /** Null ends the activity. Resolves once it is done, and never fails: the next call tries again. */
  show(props: LiveActivityProps | null, staleDate?: Date): Promise<void> {
    const key = stateKey(props, staleDate);
    if (key === this.#shown) return this.#tail;
    this.#shown = key;
    return this.#addStep(async () => {
      try {
        await this.#apply(props, staleDate);
      } catch {
        this.#shown = null;
      }
    });
  }

  /** For the user's return: what is shown may be gone, or too old to be changed for much longer. */
  forget(now = Date.now()): void {
    this.#shown = null;
    const activity = this.#activity;
    if (!activity) return;
    const isActive = activity.isActive();
    const { startedAt } = activity;
    if (isActive && (startedAt === null || now - startedAt < MAX_AGE_MS)) return;
    this.#follow(null);
    if (isActive) void this.#addStep(() => endQuietly(activity));
  }

  #addStep(step: () => Promise<void>): Promise<void> {
    this.#tail = this.#inOrder(step);
    return this.#tail;
  }

  async #apply(props: LiveActivityProps | null, staleDate?: Date): Promise<void> {
    const activity = this.#activity;
    if (!props) {
      this.#follow(null);
      if (!activity) return;
      await activity.end('immediate');
      this.#onChange('ended');
      return;
    }
    if (activity) {
      try {
        await activity.update(props, staleDate);
        return;
      } catch {
        // The phone has let go of it: a new one takes its place.
        this.#follow(null);
      }
    }
    this.#follow(this.#starter.start(props, staleDate));
    this.#onChange('started');
  }

  #follow(activity: NativeLiveActivity | null): void {
    this.#stopWatch();
    this.#stopWatch = () => {};
    this.#activity = activity;
    this.#onPushToken(null, null);
    if (!activity) return;
    this.#stopWatch = activity.watchPushToken((token) =>
      this.#onPushToken(token, activity.startedAt),
    );
  }
}

/** One that stays is put away by the user, or by the phone after some hours. */
export const endQuietly = (activity: NativeLiveActivity): Promise<void> =>
  activity.end('immediate').catch(() => {});
