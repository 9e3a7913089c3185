import { requireOptionalNativeModule } from 'expo';

/** What the phone's own module draws on the lock screen, in the order in which it is sent. */
export type LiveActivityProps = {
  mode: 'working' | 'message' | 'question' | 'approval' | 'takeover' | 'failed';
  label: string;
  /** A name from the system's own set of symbols. */
  symbol: string;
  tint: string;
  title: string;
  detail: string;
  /** Stands beside the camera. */
  compact: string;
  compactTint: string;
  footer: string;
  detailLines: 2 | 4;
  detailMarkdown: boolean;
  rows: { name: string; text: string }[];
  /** A file name, as all avatars here; empty while there is none. */
  avatar: string;
  tapUrl: string;
  buttons: { label: string; prominent: boolean; url: string }[];
  agents: { name: string; count: number; avatar: string; url: string }[];
  agentCount: number;
  listUrl: string;
  moreLabel: string;
  appName: string;
  staleLabel: string;
  staleDetail: string;
};

/** One live activity. It goes on without the app, until it is ended or the user puts it away. */
export type NativeLiveActivity = {
  /** In milliseconds since 1970; null when the phone doesn't know. */
  startedAt: number | null;
  /** From the date on, the phone marks it as out of date. */
  update(props: LiveActivityProps, staleDate?: Date): Promise<void>;
  end(dismissal: 'immediate'): Promise<void>;
  /** Whether the phone still shows it. */
  isActive(): boolean;
  /** Tells each token by which a server can send updates. The function that it returns ends that. */
  watchPushToken(listener: (token: string) => void): () => void;
};

export type LiveActivityStarter = {
  /** Those that an earlier run of the app has left. */
  getInstances(): NativeLiveActivity[];
  /** Fails where the user or the phone allows none. */
  start(props: LiveActivityProps, staleDate?: Date): NativeLiveActivity;
};

export type LiveActivityNative = {
  starter: LiveActivityStarter;
  /**
   * The keys, both in base64url, open what a server sends while the app does not run. What can't be opened
   * gives way to the placeholder.
   */
  setSealKeys(keys: { seal: string; tag: string } | null, placeholder: LiveActivityProps): void;
};

type Started = { id: string; startedAt: number | null };

/** Times are in milliseconds since 1970. */
type LiveActivityModule = {
  getInstances(): Started[];
  start(props: LiveActivityProps, staleAt: number | null): Started;
  update(id: string, props: LiveActivityProps, staleAt: number | null): Promise<void>;
  end(id: string, dismissal: 'immediate'): Promise<void>;
  isActive(id: string): boolean;
  /** From now on tells the token that the activity has, and each new one. */
  watchPushToken(id: string): void;
  setSealKeys: LiveActivityNative['setSealKeys'];
  addListener(
    event: 'onPushToken',
    listener: (event: { id: string; token: string }) => void,
  ): { remove(): void };
};

const activityIn =
  (phone: LiveActivityModule) =>
  ({ id, startedAt }: Started): NativeLiveActivity => ({
    startedAt,
    update: (props, staleDate) => phone.update(id, props, staleDate?.getTime() ?? null),
    end: (dismissal) => phone.end(id, dismissal),
    isActive: () => phone.isActive(id),
    watchPushToken(listener) {
      const subscription = phone.addListener('onPushToken', (event) => {
        if (event.id === id) listener(event.token);
      });
      phone.watchPushToken(id);
      return () => subscription.remove();
    },
  });

/** That of iOS alone, and null in a build of the app without it. */
export function agentLiveActivity(): LiveActivityNative | null {
  const phone = requireOptionalNativeModule<LiveActivityModule>('VoselBotLiveActivity');
  if (!phone) return null;
  const open = activityIn(phone);
  return {
    starter: {
      getInstances: () => phone.getInstances().map(open),
      start: (props, staleDate) => open(phone.start(props, staleDate?.getTime() ?? null)),
    },
    setSealKeys: (keys, placeholder) => phone.setSealKeys(keys, placeholder),
  };
}
