import type { DevelopmentPlatform } from '../platform';
import { describeFront, type Front, type Item, readFront } from './front';
import type { PhoneSystem } from './linked-shapes';
import { Network } from './network';
import { type PermissionAnswer, PhoneMemory } from './phone-memory';
import { RunningApp } from './running-app';
import { isScreen, isTextInput, type ViewNode } from './screen';

/*
 * A phone without a screen that runs the app's own Android or iOS bundle, with real files, a real
 * database and real connections. What it plays is what native code declares in the libraries' sources.
 *
 *   const phone = new Phone('android', { platform });
 *   await phone.press('Sign in another way');
 *   await phone.see('Servers');
 *   await phone.stop();
 *
 * Flows stand in `flows/`; `flow.ts` there runs each on both systems. A native function that the phone
 * does not play yet fails a flow by its name: add it to the file of its module in `modules/`, and the
 * module to `expo-modules.ts` or `core-modules.ts`. Native code that the libraries' sources don't
 * declare, or arguments that it would refuse, fail the flow too.
 */

const WAIT_MS = 10_000;
const LOOK_MS = 5;

export type PhoneOptions = {
  /** The account service and the hosts that the app finds. */
  platform?: Pick<DevelopmentPlatform, 'accountOrigin'>;
  /** The folder of another bundle than the app's. */
  bundle?: string;
  /** The link that starts the app. */
  link?: string;
  onLog?(level: string, text: string): void;
};

/** A name is the whole name; an expression may match a part. */
export type Name = string | RegExp;

const matches = (name: Name, text: string) =>
  typeof name === 'string' ? text === name : name.test(text);

const turn = () => new Promise<void>((resolve) => setImmediate(resolve));
const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

export class Phone {
  readonly system: PhoneSystem;
  readonly memory = new PhoneMemory();
  readonly network = new Network();
  /** What is wrong with the app, and would go unnoticed on a phone or end it. */
  readonly faults: string[] = [];
  readonly log: string[] = [];
  readonly #options: PhoneOptions;
  #app: RunningApp;

  constructor(system: PhoneSystem, options: PhoneOptions = {}) {
    this.system = system;
    this.#options = options;
    this.#app = this.#open(options.link ?? null);
  }

  #open(launchLink: string | null): RunningApp {
    this.memory.isSplashShown = true;
    return new RunningApp({
      system: this.system,
      bundle: this.#options.bundle ?? `dist/phone/${this.system}`,
      accountOrigin: this.#options.platform?.accountOrigin ?? 'http://127.0.0.1:9',
      memory: this.memory,
      network: this.network,
      launchLink,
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
    await this.#app.stop();
    this.memory.erase();
    this.#throwFaults();
  }

  #throwFaults(): void {
    if (this.faults.length > 0) throw new Error(this.faults.splice(0).join('\n'));
  }

  /** Ends the app as the system does, without notice, and starts it anew. */
  async restart({ link = null }: { link?: string | null } = {}): Promise<void> {
    await this.#app.stop();
    this.#app = this.#open(link);
  }

  /** A module of the app, by its path: what the app itself gets when it imports it. */
  module(path: string): Record<string, unknown> {
    const { __r: load } = this.#app.engine.global as {
      __r(path: string): Record<string, unknown>;
    };
    return load(path);
  }

  // What the user sees.

  get front(): Front {
    return readFront(this.#app.screen, this.#app.dialogs);
  }

  /** Whether a sheet or a question of the system lies over the app. */
  get isCovered(): boolean {
    return this.#app.dialogs.length > 0 || this.#app.screen.topLayer() !== undefined;
  }

  describe(): string {
    return describeFront(this.front);
  }

  find(name: Name): Item[] {
    return this.front.items.filter((item) => matches(name, item.name));
  }

  /** Waits until the look gives something, and says what is in front when it never does. */
  async until<Result>(
    what: string,
    look: () => Result | null | undefined | false,
  ): Promise<Result> {
    const end = performance.now() + WAIT_MS;
    for (;;) {
      this.#throwFaults();
      const result = look();
      if (result) return result;
      if (performance.now() > end) break;
      await pause(LOOK_MS);
    }
    const last = this.log.slice(-5).join('\n');
    throw new Error(`${what}.\n\nIn front:\n${this.describe()}\n\nLast in the log:\n${last}`);
  }

  /** Waits for what is called so, or for exactly that many. */
  see(name: Name, count?: number): Promise<readonly Item[]> {
    const what = `The phone never showed ${count === undefined ? '' : `${count} times `}${name}`;
    return this.until(what, () => {
      const { dialog } = this.front;
      const texts = dialog ? [dialog.title, dialog.message] : [];
      const found = this.find(name);
      const isThere = count === undefined ? found.length > 0 : found.length === count;
      return (isThere || texts.some((text) => matches(name, text))) && found;
    });
  }

  async seeNo(name: Name): Promise<void> {
    await this.until(`The phone went on showing ${name}`, () => this.find(name).length === 0);
  }

  // What the user does.

  async press(name: Name): Promise<void> {
    const press = await this.until(`There was no ${name} to press`, () => {
      const { dialog } = this.front;
      if (dialog) {
        const button = dialog.buttons.find(({ label }) => matches(name, label));
        return button && (() => this.#leaveDialog(button.press));
      }
      const found = this.find(name).filter(({ isDisabled }) => !isDisabled);
      const item = found.find(({ role }) => role !== '' && role !== 'header') ?? found[0];
      return item && (() => this.touch(item.node));
    });
    await press();
  }

  #leaveDialog(answer: () => void): Promise<void> {
    this.#app.dialogs.pop();
    answer();
    return turn();
  }

  async touch(node: ViewNode): Promise<void> {
    const { screen } = this.#app;
    const place = { pageX: 5, pageY: 5, locationX: 5, locationY: 5, identifier: 0 };
    const touch = { ...place, target: node.tag, timestamp: performance.now() };
    const event = (touches: object[]) => ({
      ...touch,
      touches,
      changedTouches: [touch],
      targetTouches: touches,
    });
    screen.send(node, 'topTouchStart', event([touch]));
    if (isTextInput(node) && node.props.editable !== false) screen.focus(node);
    await pause(LOOK_MS);
    screen.send(node, 'topTouchEnd', event([]));
    await turn();
  }

  #field(): Promise<ViewNode> {
    return this.until('No field was ready for the keyboard', () => {
      const { focused } = this.#app.screen;
      return focused && focused.props.editable !== false ? focused : null;
    });
  }

  /** Types into the field that has the keyboard, letter by letter; "\n" is the return key. */
  async type(text: string): Promise<void> {
    for (const letter of text) {
      const field = await this.#field();
      if (letter === '\n' && !field.props.multiline) await this.#submit(field);
      else this.#change(field, (field.native.text ?? '') + letter, letter);
      await turn();
      await turn();
    }
  }

  /** Replaces what stands in the field of that name, as a paste does. */
  async fill(name: Name, text: string): Promise<void> {
    await this.press(name);
    this.#change(await this.#field(), text, text);
    await turn();
  }

  #change(field: ViewNode, text: string, key: string): void {
    const { native, props } = field;
    const { screen } = this.#app;
    native.text = text.slice(0, Number(props.maxLength ?? text.length));
    native.eventCount += 1;
    const place = native.text.length;
    screen.send(field, 'topKeyPress', { key: key === '\n' ? 'Enter' : key });
    screen.send(field, 'topChange', { text: native.text, eventCount: native.eventCount });
    screen.send(field, 'topSelectionChange', { selection: { start: place, end: place } });
  }

  async #submit(field: ViewNode): Promise<void> {
    const { screen } = this.#app;
    screen.send(field, 'topKeyPress', { key: 'Enter' });
    screen.send(field, 'topSubmitEditing', { text: field.native.text ?? '' });
    if (field.props.submitBehavior !== 'submit') screen.blur();
    await turn();
  }

  /** Holds a code before the camera, which reads it again and again. */
  async scan(text: string): Promise<void> {
    const isCamera = ({ kind }: ViewNode) => kind.endsWith('ExpoCamera');
    const camera = await this.until('No camera was looking', () => this.#app.screen.find(isCamera));
    for (let times = 0; times < 3; times += 1) {
      const event = { type: 'qr', data: text, cornerPoints: [], bounds: {} };
      this.#app.screen.send(camera, 'topBarcodeScanned', event);
      await pause(LOOK_MS);
    }
  }

  /** Android's back button, or the swipe from the edge on iOS. */
  async back(): Promise<void> {
    const { screen, dialogs } = this.#app;
    const dismiss = dialogs.at(-1)?.dismiss;
    if (dialogs.length > 0) {
      if (dismiss) await this.#leaveDialog(dismiss);
      return;
    }
    const layer = screen.topLayer();
    if (layer) screen.send(layer, 'topRequestClose');
    else if (this.system === 'android') this.#app.tell('hardwareBackPress');
    else {
      const top = screen.findLast(isScreen);
      if (top?.props.gestureEnabled !== false && top) {
        screen.send(top, 'topWillDisappear');
        screen.send(top, 'topDismissed', { dismissCount: 1 });
      }
    }
    await turn();
  }

  // What happens around the app.

  /** What the user will answer when the phone asks for "camera", "photos" or "notifications". */
  answer(permission: string, answer: Exclude<PermissionAnswer, 'undetermined'>): void {
    this.memory.answers.set(permission, answer);
  }

  /** What the user switches in the phone's own settings. */
  allow(permission: string): void {
    this.memory.permissions.set(permission, 'granted');
  }

  async background(): Promise<void> {
    if (this.system === 'ios') this.#app.tell('appStateDidChange', { app_state: 'inactive' });
    this.#app.tell('appStateDidChange', { app_state: 'background' });
    await pause(LOOK_MS);
    this.#app.engine.pause(true);
  }

  /** Comes back to the app after that much time. */
  async foreground({ awayMs = 0 }: { awayMs?: number } = {}): Promise<void> {
    this.#app.engine.skip(awayMs);
    this.#app.tell('appStateDidChange', { app_state: 'active' });
    this.#app.engine.pause(false);
    await turn();
  }

  offline(): void {
    this.network.change('none');
  }

  online(type: 'wifi' | 'cellular' = 'wifi'): void {
    this.network.change(type);
  }

  /** Another app opens a link in this one. */
  async link(url: string): Promise<void> {
    this.#app.openLink(url);
    await turn();
  }
}
