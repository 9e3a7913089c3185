import { randomBytes } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import {
  NOTIFICATION_SOUND_FILES,
  type NotificationSound,
} from '#/contracts/hosts/notification-sounds';
import { SOUND_CHANNEL_PREFIX, STORAGE_KEYS } from '#/platform/storage-keys';
import type { PushMessage, PushService } from '../push-service';
import { openPush, type PushContent } from '../sealed-push';
import type { NativeSide } from './native-side';
import type { PhoneMemory } from './phone-memory';
import type { PhoneSystem } from './phone-system';

export type ShownNotification = {
  id: string;
  title: string;
  body: string;
  /** Android's, by its id. */
  channel: string | null;
  /** What is heard with it: a file of the app, "default" for the phone's own, or null. */
  sound: string | null;
  data: Readonly<Record<string, unknown>>;
};

/** What the open app lets a notification do. */
export type Behavior = {
  shouldShowBanner: boolean;
  shouldShowList: boolean;
  shouldPlaySound: boolean;
};

/** For so long, the phone waits for the open app. */
const PATIENCE_MS = 3000;

const TAPPED = 'expo.modules.notifications.actions.DEFAULT';

/** How a phone gets notifications and shows them, whether or not the app runs. */
export class Notifications {
  shown: readonly ShownNotification[] = [];
  /** Every sound so far, also of what was not shown. */
  readonly heard: string[] = [];
  /** How often the user was asked whether the app may notify. */
  timesAsked = 0;
  /** Android's, by their ids. */
  readonly channels = new Map<string, { name: string; sound?: string | null }>();
  /** The way to the running app. */
  emit: NativeSide['emit'] | null = null;
  /** What the user has done last, as the running app is told. */
  lastResponse: object | null = null;
  /** Whether the phone reaches its push service. */
  hasToken = true;
  #token: string | null = null;
  #lastToken: string | null = null;
  #disconnect = () => {};
  readonly #received = new Set<string>();
  /** They wait for the open app to decide. */
  readonly #undecided = new Map<string, ShownNotification>();

  constructor(
    private readonly system: PhoneSystem,
    private readonly memory: PhoneMemory,
    private readonly service: PushService,
    private readonly onFault: (fault: string) => void,
  ) {}

  /** Made when the app first asks for it. */
  get token(): string {
    if (!this.hasToken) throw new Error('The phone does not reach its push service.');
    this.#token ??= this.#connect(this.#lastToken);
    return this.#token;
  }

  /** The push service knows the phone by another token from now on. */
  changeToken(): void {
    this.#token = this.#connect();
    this.emit?.('ExpoPushTokenManager', 'onDevicePushToken', { devicePushToken: this.#token });
  }

  /** Nothing reaches the app until it asks for a token again. */
  forgetToken(): void {
    this.#disconnect();
    // An iPhone gets the same one again.
    if (this.system === 'ios') this.#lastToken = this.#token ?? this.#lastToken;
    this.#token = null;
  }

  /** The phone is off. */
  close(): void {
    this.#disconnect();
  }

  #connect(lastToken: string | null = null): string {
    this.#disconnect();
    const token =
      lastToken ??
      (this.system === 'ios'
        ? randomBytes(32).toString('hex')
        : `${randomBytes(16).toString('base64url')}:${randomBytes(100).toString('base64url')}`);
    this.#disconnect = this.service.connect(token, (message) => this.#receive(message));
    return token;
  }

  /** As the part of the app does that runs without it. */
  #receive(message: PushMessage): void {
    const content = this.#open(message);
    if (!content || this.#received.has(content.id)) return;
    this.#received.add(content.id);
    const { id, title, body, sound, ...data } = content;
    const channel = this.system === 'android' ? `${SOUND_CHANNEL_PREFIX}.${sound}` : null;
    this.deliver({ id, title, body, data, channel, sound: fileOf(sound) });
  }

  #open(message: PushMessage): PushContent | null {
    const folder = this.system === 'ios' ? 'shared' : 'documents';
    const file = join(this.memory.folder, folder, 'push-notifications.json');
    const { servers = [] } = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
    const keys = servers.map(({ seal, tag }: Record<'seal' | 'tag', string>) => ({
      seal: Buffer.from(seal, 'base64url'),
      tag: Buffer.from(tag, 'base64url'),
    }));
    const content = openPush(keys, message);
    const isSignedIn = [...this.memory.secrets.keys()].some((name) =>
      name.includes(STORAGE_KEYS.session),
    );
    if (!content && isSignedIn) this.onFault('A notification came that the phone can’t open.');
    return content;
  }

  /** Of what arrives while the app is in front, the app decides. */
  deliver(notification: ShownNotification): void {
    if (this.memory.permissions.get('notifications') !== 'granted') return;
    const { id, title, body, channel } = notification;
    const { sound = 'default' } = this.channels.get(channel ?? '') ?? {};
    if (channel !== null && !this.channels.has(channel)) {
      this.onFault(`Android shows nothing in the channel ${channel}, which does not exist.`);
    }
    const heard = { ...notification, ...(channel !== null && { sound }) };
    if (!this.memory.isAppInFront) {
      if (title || body) this.#show(heard);
      return;
    }
    this.#undecided.set(id, heard);
    void pause(PATIENCE_MS, null, { ref: false }).then(() => this.#undecided.delete(id));
    const detail = { id, notification: this.#describe(heard) };
    this.emit?.('ExpoNotificationsHandlerModule', 'onHandleNotification', detail);
  }

  decide(id: string, behavior: Behavior): void {
    const notification = this.#undecided.get(id);
    if (!notification) throw new Error(`The notification ${id} was handled already.`);
    this.#undecided.delete(id);
    const sound = behavior.shouldPlaySound ? notification.sound : null;
    if (behavior.shouldShowBanner || behavior.shouldShowList) {
      this.#show({ ...notification, sound });
    } else if (sound !== null) this.heard.push(sound);
  }

  #show(notification: ShownNotification): void {
    this.putAway(notification.id);
    this.shown = [...this.shown, notification];
    if (notification.sound !== null) this.heard.push(notification.sound);
  }

  putAway(id: string): void {
    this.shown = this.shown.filter((notification) => notification.id !== id);
  }

  putAllAway(): void {
    this.shown = [];
  }

  /** An app that doesn't run learns of it when it starts. */
  tap(notification: ShownNotification): void {
    this.putAway(notification.id);
    const response = {
      actionIdentifier: TAPPED,
      notification: this.#describe(notification),
    };
    this.lastResponse = response;
    this.emit?.('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', response);
  }

  describeShown(): object[] {
    return this.shown.map((notification) => this.#describe(notification));
  }

  #describe({ id, title, body, data }: ShownNotification): object {
    const carried = this.system === 'ios' ? { data } : { dataString: JSON.stringify(data) };
    const content = { title, subtitle: null, body, ...carried };
    return { date: Date.now(), request: { identifier: id, trigger: null, content } };
  }
}

/** On an iPhone, each notification names its file. */
function fileOf(sound: string): string | null {
  if (sound === 'none') return null;
  return sound === 'default'
    ? sound
    : NOTIFICATION_SOUND_FILES[sound as Exclude<NotificationSound, 'default'>];
}
