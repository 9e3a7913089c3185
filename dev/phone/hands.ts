import { setTimeout as pause } from 'node:timers/promises';
import {
  describeFront,
  type Front,
  type Item,
  readFront,
  screensInFront,
  screenToLeave,
} from './front';
import type { RunningApp } from './running-app';
import { frameOf, isTextInput, type ViewNode, WINDOW } from './screen';

const WAIT_MS = 20_000;
export const LOOK_MS = 5;
/** From one place of the screen to another. */
const FINGER_MS = 100;
const FINGER_WIDTH = 50;
const SECOND_TAP_MS = 200;
/** The app takes a faster answer to an alert for a second tap. */
const READING_MS = 400;
/** Twice what the app takes for a long press: on a busy machine, it learns late that a finger is down. */
const LONG_PRESS_MS = 1000;

/** A name is the whole name; an expression may match a part. */
export type Name = string | RegExp;

/** Nobody sees the marks at which a long word may break. */
export const matches = (name: Name, text: string) => {
  const seen = text.replaceAll('\u200b', '');
  return typeof name === 'string' ? seen === name : name.test(seen);
};

export const turn = () => new Promise<void>((resolve) => setImmediate(resolve));

/** The eyes and hands of somebody who uses the app. Each of them waits for what it needs. */
export abstract class Hands {
  readonly log: string[] = [];
  #lastTap = { pageX: 0, timestamp: 0 };

  protected abstract get app(): RunningApp;
  /** Fails when something is wrong with the app. */
  protected abstract throwFaults(): void;

  get front(): Front {
    return readFront(this.app.screen, this.app.dialogs);
  }

  /** Whether a sheet or a question of the system lies over the app. */
  get isCovered(): boolean {
    return this.app.dialogs.length > 0 || this.app.screen.topLayer() !== undefined;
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
      this.throwFaults();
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

  /** The finger stays there for as long as `rest` takes. */
  async press(name: Name, rest?: () => Promise<unknown>): Promise<void> {
    const press = await this.until(`There was no ${name} to press`, () => {
      const { dialog } = this.front;
      if (dialog) {
        const button = dialog.buttons.find(({ label }) => matches(name, label));
        return (
          button &&
          (async () => {
            await pause(READING_MS);
            await this.#leaveDialog(button.press);
          })
        );
      }
      const found = this.find(name);
      const control = found.find(
        ({ role, isDisabled }) => !isDisabled && role !== '' && role !== 'header',
      );
      // The text of a button that is off for now takes no touch either.
      const item = control ?? (found.some(({ isDisabled }) => isDisabled) ? undefined : found[0]);
      return item && (() => this.touch(item.node, rest));
    });
    await press();
  }

  #leaveDialog(answer: () => void): Promise<void> {
    this.app.dialogs.pop();
    answer();
    return turn();
  }

  /** A long press, or one that lasts until the app shows something for it. */
  hold(name: Name, sign?: Name): Promise<void> {
    return this.press(name, () => (sign ? this.see(sign) : pause(LONG_PRESS_MS)));
  }

  touch(node: ViewNode, rest?: () => Promise<unknown>): Promise<void> {
    // No finger comes back to the same place as fast as these hands do.
    const pageX = this.#lastTap.pageX + FINGER_WIDTH;
    return this.#touch(node, { pageX, timestamp: performance.now() }, rest);
  }

  /** The second tap of a double one, on what has come beneath the finger. */
  tapAgain(node: ViewNode): Promise<void> {
    const { pageX, timestamp } = this.#lastTap;
    return this.#touch(node, { pageX, timestamp: timestamp + SECOND_TAP_MS });
  }

  async #touch(
    node: ViewNode,
    tap: { pageX: number; timestamp: number },
    rest?: () => Promise<unknown>,
  ): Promise<void> {
    const { screen } = this.app;
    this.#lastTap = tap;
    const touch = {
      ...tap,
      pageY: 5,
      locationX: 5,
      locationY: 5,
      identifier: 0,
      target: node.tag,
    };
    const event = (touches: object[]) => ({
      ...touch,
      touches,
      changedTouches: [touch],
      targetTouches: touches,
    });
    screen.send(node, 'topTouchStart', event([touch]));
    if (isTextInput(node) && node.props.editable !== false) screen.focus(node);
    // Without a wait, in which a busy machine could make a long press of a tap.
    await rest?.();
    screen.send(node, 'topTouchEnd', event([]));
    await turn();
  }

  /** What a screen reader does for a swipe up or down on a control that moves in steps. */
  async step(name: Name, actionName: 'increment' | 'decrement'): Promise<void> {
    const [control] = await this.see(name);
    if (control) this.app.screen.send(control.node, 'topAccessibilityAction', { actionName });
    await turn();
  }

  #field(): Promise<ViewNode> {
    return this.until('No field was ready for the keyboard', () => {
      const { focused } = this.app.screen;
      return focused && focused.props.editable !== false ? focused : null;
    });
  }

  /** Types into the field that has the keyboard, letter by letter; "\n" is the return key. */
  async type(text: string): Promise<void> {
    for (const letter of text) {
      const field = await this.#field();
      if (letter === '\n' && !field.props.multiline) await this.#submit(field);
      else {
        const { text = '', caretFromEnd } = field.native;
        const caret = text.length - caretFromEnd;
        this.#change(field, text.slice(0, caret) + letter + text.slice(caret), letter);
      }
      await turn();
      await turn();
    }
  }

  /** Puts the caret before that many of the last letters. */
  async moveCaret(lettersFromEnd: number): Promise<void> {
    // A finger comes later than the frame in which the app itself may still move the caret.
    await pause(FINGER_MS);
    const field = await this.#field();
    field.native.caretFromEnd = lettersFromEnd;
    const place = (field.native.text ?? '').length - lettersFromEnd;
    this.app.screen.send(field, 'topSelectionChange', { selection: { start: place, end: place } });
    await turn();
  }

  /** Replaces what stands in the field of that name, as a paste does. */
  async fill(name: Name, text: string): Promise<void> {
    await this.press(name);
    const field = await this.#field();
    field.native.caretFromEnd = 0;
    this.#change(field, text, text);
    await turn();
  }

  #change(field: ViewNode, text: string, key: string): void {
    const { native, props } = field;
    const { screen } = this.app;
    native.text = text.slice(0, Number(props.maxLength ?? text.length));
    native.eventCount += 1;
    const place = native.text.length - native.caretFromEnd;
    const selection = { start: place, end: place };
    const { eventCount } = native;
    screen.send(field, 'topKeyPress', { key: key === '\n' ? 'Enter' : key });
    screen.send(field, 'topChange', { text: native.text, eventCount, selection });
    screen.send(field, 'topSelectionChange', { selection });
  }

  async #submit(field: ViewNode): Promise<void> {
    const { screen } = this.app;
    screen.send(field, 'topKeyPress', { key: 'Enter' });
    screen.send(field, 'topSubmitEditing', { text: field.native.text ?? '' });
    if (field.props.submitBehavior !== 'submit') screen.blur();
    await turn();
  }

  #page(name: string): Promise<ViewNode> {
    const isPage = ({ kind, props }: ViewNode) =>
      kind === 'RNCWebView' && props.accessibilityLabel === name;
    return this.until(`There was no page ${name}`, () => this.app.screen.find(isPage));
  }

  /** The page in a web view asks for an address, as it does when the user has touched a link in it. */
  async askForPage(page: string, address: string, { isTouched = true } = {}): Promise<void> {
    const view = await this.#page(page);
    if (isTouched) await this.touch(view);
    const event = { url: address, lockIdentifier: 1, isTopFrame: true, navigationType: 'other' };
    this.app.screen.send(view, 'topShouldStartLoadWithRequest', event);
    await turn();
  }

  /**
   * The page in a web view goes to an address without a question, as Android lets it do with forms. Tells whether
   * the app has put it back into a view of its own.
   */
  async goWithPage(page: string, address: string): Promise<boolean> {
    const view = await this.#page(page);
    this.app.screen.send(view, 'topLoadingStart', { url: address, loading: true });
    await turn();
    await turn();
    return (await this.#page(page)).tag !== view.tag;
  }

  /** Holds a code before the camera, which reads it again and again. */
  async scan(text: string): Promise<void> {
    const isCamera = ({ kind }: ViewNode) => kind.endsWith('ExpoCamera');
    const camera = await this.until('No camera was looking', () => this.app.screen.find(isCamera));
    for (let times = 0; times < 3; times += 1) {
      const event = { type: 'qr', data: text, cornerPoints: [], bounds: {} };
      this.app.screen.send(camera, 'topBarcodeScanned', event);
      await pause(LOOK_MS);
    }
  }

  /** Picks a day or a time in the row of that name: turns the wheels by way of each date, to the last one. */
  async turnTo(row: string, ...dates: readonly Date[]): Promise<void> {
    if (this.app.system === 'android') {
      await this.press(new RegExp(`^${row}`));
      const dialog = await this.until('The phone showed no picker', () => this.front.dialog);
      for (const date of dates) dialog.turnTo?.(date.getTime());
      await this.press('OK');
      return;
    }
    const isPicker = ({ kind, props }: ViewNode) =>
      kind === 'RNDateTimePicker' && props.accessibilityLabel === row;
    const picker = await this.until(`There was no picker ${row}`, () =>
      this.app.screen.find(isPicker),
    );
    for (const date of dates) {
      this.app.screen.send(picker, 'topChange', { timestamp: date.getTime(), utcOffset: 0 });
      await turn();
    }
    this.app.screen.send(picker, 'topPickerDismiss');
    await turn();
  }

  /** What Android's back button does first while the keyboard is there: its field keeps the focus. */
  async closeKeyboard(): Promise<void> {
    this.app.tell('KeyboardController::keyboardWillHide', { height: 0 });
    await turn();
  }

  /** Android's back button, or the swipe from the edge on iOS. */
  async back(): Promise<void> {
    const { screen, dialogs } = this.app;
    const dismiss = dialogs.at(-1)?.dismiss;
    if (dialogs.length > 0) {
      if (dismiss) await this.#leaveDialog(dismiss);
      return;
    }
    const layer = screen.topLayer();
    const top = screenToLeave(screen);
    if (layer) screen.send(layer, 'topRequestClose');
    else if (this.app.system === 'android') this.app.tell('hardwareBackPress');
    else if (top?.props.preventNativeDismiss) {
      screen.send(top, 'topNativeDismissCancelled', { dismissCount: 1 });
    } else if (top && top.props.gestureEnabled !== false) {
      screen.send(top, 'topWillDisappear');
      screen.send(top, 'topDismissed', { dismissCount: 1 });
    }
    await turn();
  }

  /** Pulls the sheet in front down, out of sight. Android asks the app only afterwards. */
  async pullAway(): Promise<void> {
    const { screen, system } = this.app;
    const isSheet = ({ props }: ViewNode) => props.stackPresentation === 'formSheet';
    const sheet = await this.until('There was no sheet', () => screen.findLast(isSheet));
    const isKept = system === 'ios' && sheet.props.preventNativeDismiss === true;
    if (!isKept) sheet.native.direct.display = 'none';
    screen.send(sheet, isKept ? 'topNativeDismissCancelled' : 'topDismissed', { dismissCount: 1 });
    await turn();
  }

  /** Waits until the app is asked before the screen in front goes. Android does so in any case. */
  async seeGuard(isThere = true): Promise<void> {
    const { screen, system } = this.app;
    if (system === 'android') return;
    await this.until(
      isThere ? 'The screen could be left' : 'The screen could not be left',
      () => (screenToLeave(screen)?.props.preventNativeDismiss === true) === isThere,
    );
  }

  /** Waits until the screen in front can be left again. */
  seeNoGuard(): Promise<void> {
    return this.seeGuard(false);
  }

  /** Pulls the list in front down, so that it is loaded anew. */
  async pullDown(): Promise<void> {
    const isControl = ({ kind }: ViewNode) => /(RefreshControl|SwipeRefreshLayout)$/.test(kind);
    const control = await this.until('There was nothing to pull down', () =>
      this.app.screen.findLast(isControl),
    );
    this.app.screen.send(control, 'topRefresh');
    await turn();
  }

  /** Goes back from the end of the list in front, half a screen at a time, until something is there. */
  async scrollBackTo(name: Name): Promise<void> {
    const isList = ({ kind, children: [content] }: ViewNode) =>
      kind === 'RCTScrollView' && content?.props.flexDirection !== 'row';
    const listsIn = (node: ViewNode): ViewNode[] =>
      isList(node) ? [node] : node.children.flatMap(listsIn);
    const heightWithin = ({ children: [content] }: ViewNode) =>
      content ? frameOf(content).height : 0;
    const highestList = () => {
      const { screen } = this.app;
      const front = screen.topLayer() ?? screensInFront(screen).at(-1);
      const lists = front ? listsIn(front) : [];
      return lists.sort((a, b) => heightWithin(b) - heightWithin(a))[0];
    };
    let fromEnd = 0;
    let nextMove = 0;
    await this.until(`There was no ${name} in the list`, () => {
      const list = highestList();
      if (list && this.find(name).length > 0) return true;
      if (!list || performance.now() < nextMove) return false;
      nextMove = performance.now() + FINGER_MS;
      const { height } = frameOf(list);
      const whole = heightWithin(list);
      fromEnd += height / 2;
      const event = {
        contentOffset: { x: 0, y: Math.max(0, whole - height - fromEnd) },
        contentSize: { width: WINDOW.width, height: whole },
        layoutMeasurement: { width: WINDOW.width, height },
        contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
        zoomScale: 1,
      };
      for (const type of ['BeginDrag', '', 'EndDrag']) {
        this.app.screen.send(list, `topScroll${type}`, event);
      }
      return false;
    });
  }
}
