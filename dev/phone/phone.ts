import { setTimeout as pause } from 'node:timers/promises';
import type { LiveActivityProps } from '#/native/live-activity';
import { phoneBundle } from '../../scripts/bundle.mjs';
import type { DevelopmentPlatform } from '../platform';
import { PushService } from '../push-service';
import type { ShareName } from '../sample/shares';
import { screensInFront } from './front';
import { Hands, LOOK_MS, matches, type Name, turn } from './hands';
import { receiveShare } from './modules/expo-sharing';
import { Network } from './network';
import { Notifications, type ShownNotification } from './notifications';
import { type PermissionAnswer, PhoneMemory } from './phone-memory';
import type { PhoneSystem } from './phone-system';
import { RunningApp } from './running-app';
import { isLayer, isTextInput, textOf, type ViewNode } from './screen';

/*
 * A phone without a screen that runs the app's own Android or iOS bundle, with real files, a real
 * database and real connections. What it plays is what native code declares in the libraries' sources.
 *
 *   const phone = new Phone('android', { platform });
 *   await phone.press('Sign in another way');
 *   await phone.see(/^Chats on /);
 *   await phone.stop();
 *
 * Flows stand in `flows/`; `flow.ts` there runs each on both systems. To try one alone:
 *
 *   node -e "import('./scripts/bundle.mjs').then((b) => b.bundleForPhone('android'))"
 *   vitest run --config dev/phone/vitest.config.ts sign-in -t android
 *
 * (PHONE_BUNDLES names another folder for the bundles.)
 *
 * A native function that the phone does not play yet fails a flow by its name: add it to the file of its
 * module in `modules/`, and the module to `expo-modules.ts` or `core-modules.ts`. Native code that the
 * libraries' sources don't declare, or arguments that it would refuse, fail the flow too.
 */

const LONGEST_EXIT_MS = 5000;

export type PhoneOptions = {
  /** The account service and the hosts that the app finds. */
  platform?: Pick<DevelopmentPlatform, 'accountOrigin'> &
    Partial<Pick<DevelopmentPlatform, 'pushService'>>;
  /** The folder of another bundle than the app's. */
  bundle?: string;
  /** The link that starts the app. */
  link?: string;
  /** The system has started the app, and its user has not come to it yet. */
  isInBackground?: boolean;
  /** Native modules that this build of the app goes without. */
  lacks?: readonly string[];
  onLog?(level: string, text: string): void;
};

export class Phone extends Hands {
  readonly system: PhoneSystem;
  readonly memory = new PhoneMemory();
  readonly network = new Network();
  readonly notifications: Notifications;
  /** What is wrong with the app, and would go unnoticed on a phone or end it. */
  readonly faults: string[] = [];
  readonly #options: PhoneOptions;
  #app: RunningApp;
  #hasEnded = false;

  constructor(system: PhoneSystem, options: PhoneOptions = {}) {
    super();
    this.system = system;
    this.#options = options;
    this.notifications = new Notifications(
      system,
      this.memory,
      options.platform?.pushService ?? new PushService(),
      (fault) => this.faults.push(fault),
    );
    this.#app = this.#open(options.link ?? null, options.isInBackground);
  }

  /** Whether the app has ended, or the way back has led out of it. */
  get hasLeft(): boolean {
    return this.#app.hasLeft;
  }

  protected get app(): RunningApp {
    return this.#app;
  }

  #open(launchLink: string | null, isInBackground = false): RunningApp {
    this.#hasEnded = false;
    this.memory.isSplashShown = true;
    this.memory.isAppInFront = !isInBackground;
    this.memory.hasFocus = this.system === 'ios' || !isInBackground;
    if (!this.memory.isReloading) this.memory.link = launchLink;
    if (this.memory.windowLink === undefined) this.memory.windowLink = launchLink;
    this.memory.isReloading = false;
    return new RunningApp({
      system: this.system,
      bundle: this.#options.bundle ?? phoneBundle(this.system),
      accountOrigin: this.#options.platform?.accountOrigin ?? 'http://127.0.0.1:9',
      memory: this.memory,
      notifications: this.notifications,
      network: this.network,
      isInBackground,
      lacks: this.#options.lacks,
      onFault: (fault) => this.faults.push(fault),
      onLog: (level, text) => {
        this.log.push(`${level}: ${text}`);
        this.#options.onLog?.(level, text);
      },
    });
  }

  /** Ends the app and the phone. Whatever was wrong with the app is thrown now. */
  async stop(): Promise<void> {
    for (const call of this.#app.engine.make.strayCalls()) {
      this.faults.push(`An animation calls a function that is not made for its thread: ${call}`);
    }
    await this.end();
    this.notifications.close();
    this.memory.erase();
    this.throwFaults();
  }

  protected throwFaults(): void {
    if (this.faults.length > 0) throw new Error(this.faults.splice(0).join('\n'));
  }

  /** Ends the app as the system does, without notice. */
  async end(): Promise<void> {
    if (this.#hasEnded) return;
    this.#hasEnded = true;
    this.memory.isAppInFront = false;
    await this.#app.stop();
  }

  /** Ends the app, unless it has ended, and starts it anew. */
  async restart({ link = null }: { link?: string | null } = {}): Promise<void> {
    await this.end();
    this.#app = this.#open(link);
  }

  /** Runs code in the app's engine, as if it were the app's own. */
  run(code: string): void {
    this.#app.engine.enqueue(() => this.#app.engine.evaluate(code));
  }

  /** A module of the app, by its path: what the app itself gets when it imports it. */
  module<Exports = Record<string, unknown>>(path: string): Exports {
    const { __r: load } = this.#app.engine.global as { __r(path: string): Exports };
    return load(path);
  }

  /** The screens in front, each within the one before, with what the app asks of the phone for them. */
  get screens(): { name: string; props: Readonly<Record<string, unknown>> }[] {
    return screensInFront(this.#app.screen).flatMap(({ props }) => {
      // The router makes the id from its name for the screen.
      const [, name] = /^(.+)-.{21}$/.exec(String(props.screenId)) ?? [];
      return name ? [{ name, props }] : [];
    });
  }

  /** A field by its name, also beneath what lies in front. */
  field(name: string): { hasKeyboard: boolean } | undefined {
    const { screen } = this.#app;
    const node = screen.find((each) => isTextInput(each) && each.props.accessibilityLabel === name);
    return node && { hasKeyboard: screen.focused?.tag === node.tag };
  }

  /** Waits for a sheet that slides out, as they do on an iPhone, and gives all that it still says. */
  async seeSheetLeave(): Promise<string> {
    const isLeaving = (node: ViewNode) => isLayer(node) && node.props.visible === false;
    const end = performance.now() + LONGEST_EXIT_MS;
    for (;;) {
      const sheet = this.#app.screen.find(isLeaving);
      if (sheet) return textOf(sheet);
      if (performance.now() > end) throw new Error('No sheet has left.');
      // It is gone after the app's next task.
      await turn();
    }
  }

  // What happens around the app.

  /** What the user will answer when the phone asks for "camera", "photos" or "notifications". */
  answer(permission: string, answer: Exclude<PermissionAnswer, 'undetermined'>): void {
    this.memory.answers.set(permission, answer);
  }

  /** The files that the user takes when the app next asks for some; none is a change of mind. */
  pick(...paths: string[]): void {
    this.memory.picks.splice(0, this.memory.picks.length, ...paths);
  }

  /** What the user switches in the phone's own settings. */
  allow(permission: string): void {
    this.memory.permissions.set(permission, 'granted');
  }

  async background(): Promise<void> {
    this.memory.isAppInFront = false;
    this.memory.absence ??= { since: this.#app.engine.now(), wasLocked: false };
    if (this.system === 'ios') this.#app.tell('appStateDidChange', { app_state: 'inactive' });
    else this.#changeFocus(false);
    this.#app.tell('appStateDidChange', { app_state: 'background' });
    // On a busy machine, the pause alone may end before the app has heard of it.
    await turn();
    await pause(LOOK_MS);
    this.#app.engine.pause(true);
  }

  /** Comes back to the app after that much time, in which the phone itself may have been locked. */
  async foreground({ awayMs = 0, wasLocked = false } = {}): Promise<void> {
    this.#app.engine.skip(awayMs);
    this.memory.isAppInFront = true;
    if (this.memory.absence) this.memory.absence.wasLocked ||= wasLocked;
    this.#app.tell('appStateDidChange', { app_state: 'active' });
    this.#app.engine.pause(false);
    await turn();
    if (this.system === 'android') this.#changeFocus(true);
  }

  /** Pulls the phone's notifications down over the app, and closes them again. */
  async lookAtNotifications(): Promise<void> {
    if (this.system === 'ios') {
      this.memory.absence ??= { since: this.#app.engine.now(), wasLocked: false };
      this.#app.tell('appStateDidChange', { app_state: 'inactive' });
    } else this.#changeFocus(false);
    await turn();
    await this.foreground();
  }

  #changeFocus(hasFocus: boolean): void {
    this.memory.hasFocus = hasFocus;
    this.#app.tell('appStateFocusChange', hasFocus);
  }

  /** Sets the phone's clock, back with a negative time. It stays so until the app starts anew. */
  changeClock(ms: number): void {
    this.#app.engine.changeClock(ms);
  }

  offline(): void {
    this.network.change('none');
  }

  online(type: 'wifi' | 'cellular' = 'wifi'): void {
    this.network.change(type);
  }

  /** Waits for a notification of that title or text. */
  seeNotification(name: Name): Promise<ShownNotification> {
    return this.until(`The phone never notified of ${name}`, () =>
      this.notifications.shown.find(({ title, body }) =>
        [title, body].some((text) => matches(name, text)),
      ),
    );
  }

  /** The app comes to the front, and starts if it has ended. */
  async tapNotification(name: Name): Promise<void> {
    const notification = await this.seeNotification(name);
    if (this.#hasEnded) {
      this.notifications.tap(notification);
      return this.restart();
    }
    // Android opens the app first.
    if (this.system === 'android') await this.#comeToFront();
    this.notifications.tap(notification);
    await this.#comeToFront();
  }

  async #comeToFront(): Promise<void> {
    if (this.memory.isAppInFront) await turn();
    else await this.foreground();
  }

  /** The phone has fetched newer code for the app. When the app wants to start with it, it `hasLeft`. */
  async fetchCode(updateId: string): Promise<void> {
    this.#app.fetchCode(updateId);
    await turn();
  }

  /** Picks what a press on the app's icon offers, by its id. */
  async tapQuickAction(id: string): Promise<void> {
    this.#app.tapQuickAction(id);
    await turn();
  }

  /** Another app shares something, for an agent if one is picked. Gives the link that opens this one. */
  receive(name: ShareName, agent?: { hostId: string; agentId: string }): string {
    return receiveShare(this.system, this.memory, name, agent);
  }

  /** What the lock screen of an iPhone shows of the app. */
  get liveActivity(): LiveActivityProps | undefined {
    return this.memory.lockScreen.activities.at(-1)?.props;
  }

  /** Presses a button of the live activity; without a label, the activity itself. The app comes to the front. */
  async pressLiveActivity(label?: string): Promise<void> {
    const url = await this.until(`The live activity had no ${label}`, () => {
      const { buttons = [], tapUrl } = this.liveActivity ?? {};
      return label === undefined ? tapUrl : buttons.find((button) => button.label === label)?.url;
    });
    if (!this.memory.isAppInFront) await this.foreground();
    await this.link(url);
  }

  /** Another app opens a link in this one. */
  async link(url: string): Promise<void> {
    this.#app.openLink(url);
    await turn();
  }
}
