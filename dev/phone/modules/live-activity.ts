import { randomBytes, randomUUID } from 'node:crypto';
import type { LiveActivityProps } from '#/native/live-activity';
import type { ModuleShape } from '../native-shapes';
import type { PlayModule } from '../native-side';

const HOUR_MS = 60 * 60 * 1000;
/** After that, the system ends it. */
const MAX_AGE_MS = 8 * HOUR_MS;
/** What the system takes for one, in UTF-8. */
const MAX_BYTES = 4096;

type Activity = {
  id: string;
  /** Another one for each start. */
  token: string;
  startedAt: number;
  /** From when on the system calls it out of date. */
  staleAt: number | null;
  props: LiveActivityProps;
};

/** The live activities of an iPhone's lock screen, which outlive the app. */
export class LockScreen {
  activities: readonly Activity[] = [];
  /** What the user has chosen in the phone's own settings. */
  allowsActivities = true;
  /** How many of the next updates the system refuses. */
  failingUpdates = 0;
  /** How many activities have been started in all. */
  starts = 0;
  /** By these the phone opens what a host sends to an activity. */
  sealKeys: unknown = null;

  end(id: string): void {
    this.activities = this.activities.filter((activity) => activity.id !== id);
  }

  /** The user puts them away. */
  clear(): void {
    this.activities = [];
  }
}

const call = (isAsync: boolean) => ({ parameters: null, isAsync });

export const LIVE_ACTIVITY_SHAPE: ModuleShape = {
  functions: {
    getInstances: call(false),
    start: call(false),
    update: call(true),
    end: call(true),
    isActive: call(false),
    watchPushToken: call(false),
    setSealKeys: call(false),
  },
  properties: [],
  classes: {},
  views: {},
  hasMoreConstants: false,
};

export const liveActivity: PlayModule = ({ memory, engine, emit }) => {
  const { lockScreen } = memory;
  const now = () => Number(engine.evaluate('Date.now()'));

  /** Drops what has become too old. */
  function find(id: string): Activity | undefined {
    for (const { id: other, startedAt } of lockScreen.activities) {
      if (now() - startedAt >= MAX_AGE_MS) lockScreen.end(other);
    }
    return lockScreen.activities.find((activity) => activity.id === id);
  }

  /** As it is sent to the system. */
  function take(props: unknown): LiveActivityProps {
    const text = JSON.stringify(props);
    if (Buffer.byteLength(text) > MAX_BYTES) throw new Error('The activity is too large.');
    return JSON.parse(text);
  }

  return {
    getInstances: () => lockScreen.activities.map(({ id, startedAt }) => ({ id, startedAt })),
    start(props: unknown, staleAt: number | null) {
      if (!lockScreen.allowsActivities) throw new Error('The user allows no live activities.');
      if (!memory.isAppInFront)
        throw new Error('Only an app in the foreground can start an activity.');
      const activity = {
        id: randomUUID(),
        token: randomBytes(32).toString('hex'),
        startedAt: now(),
        staleAt,
        props: take(props),
      };
      lockScreen.starts += 1;
      lockScreen.activities = [...lockScreen.activities, activity];
      return { id: activity.id, startedAt: activity.startedAt };
    },
    update(id: string, props: unknown, staleAt: number | null) {
      if (lockScreen.failingUpdates > 0) {
        lockScreen.failingUpdates -= 1;
        throw new Error('The activity could not be updated.');
      }
      // The system says nothing of one that has ended.
      const activity = find(id);
      if (activity) Object.assign(activity, { props: take(props), staleAt });
    },
    end: (id: string) => lockScreen.end(id),
    isActive: (id: string) => find(id) !== undefined,
    watchPushToken(id: string) {
      const token = find(id)?.token;
      if (token) emit('VoselBotLiveActivity', 'onPushToken', { id, token });
    },
    setSealKeys(keys: unknown) {
      lockScreen.sealKeys = keys;
    },
  };
};
