/*
 * A random walk through the app: `step` draws one way to act, carries it out, waits for a still
 * screen and fails if a text is not fit for people. After each tenth step `comeHome` undoes the
 * disturbances, waits until loading ends and leaves page after page until a tab is in front. One
 * generator made from the seed makes the choices, so an added or removed draw changes the walk of
 * a given seed. Each action is logged before it is done, so that a failure's last entry is the one
 * that led to it.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { appRoutes, TABS } from '../../app-routes';
import { createRandom } from '../../fault-run/random';
import { HOSTS } from '../../sample/hosts';
import { OWNER } from '../modules/expo-local-authentication';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { startSignedIn } from './steps';

/*
 * Somebody who presses whatever can be pressed, on any page, while the network and the servers come and go. A
 * failure tells the last steps. To look for faults, give a seed and a number of steps:
 *
 *   WANDER="7 300" vitest run --config dev/phone/vitest.config.ts --testTimeout 900000 wander -t android
 */
const [SEED = 5, STEPS = 40] = (process.env.WANDER ?? '').split(' ').filter(Boolean).map(Number);
/** So often, all is well again, and the user goes back to where they came from. */
const STEPS_OUT = 10;

/**
 * Roles match in part, but the `$` keeps "radiogroup" out while "radio" stays in.
 */
const CONTROL = /button|link|tab|radio$|switch|checkbox|field/;
/** They would end the walk. */
const ENDS_IT = /^(Sign out|Delete account|Leave|Remove|Clear log|Restart)/;
const STEPS_ASIDE = /^(Discard|Cancel)$/;
const UNLOCK = 'Unlock';
const BACK = 'Back';
const WAITS =
  /^(Loading|Connecting|Updating|Saving|Sending)…$|^This phone has no internet connection/;
/**
 * Traces of a value that was never filled in: "Hello {name}" or "NaN min" is caught, while the
 * word boundaries spare longer words that contain "NaN".
 */
const NOT_FOR_PEOPLE = /\bundefined\b|\bNaN\b|\[object |\bmobile\.[a-z]|Invalid Date|\{\w+\}/;
const TEXTS = ['Harbour tour', '  ', '0', '-1', 'ada@example.com', '“Ünï” 📦 <b>', '9'.repeat(40)];
/**
 * Disturbances strike only these servers, and `comeHome` brings back just these, so both must use
 * the same list.
 */
const SERVERS = [HOSTS.studio, HOSTS.workshop];

/** Waits until the screen is still, or for a second. */
async function pauseToLook(phone: Phone): Promise<void> {
  let last = '';
  // Five equal looks in a row, 20 ms apart, count as still; a change sets the count back to 0.
  // Fifty looks make the second at which it gives up without failing.
  for (let looks = 0, same = 0; looks < 50 && same < 5; looks += 1) {
    const front = phone.describe();
    same = front === last ? same + 1 : 0;
    last = front;
    await pause(20);
  }
}

class Wanderer {
  readonly steps: string[] = [];
  readonly #random = createRandom(SEED);

  constructor(
    readonly phone: Phone,
    readonly platform: Given['platform'],
  ) {}

  /** By how likely they are. */
  readonly #ways: readonly [number, () => Promise<void>][] = [
    [60, () => this.#press()],
    [15, () => this.#open()],
    [10, () => this.#goBack()],
    [15, () => this.#disturb()],
  ];

  async step(): Promise<void> {
    let dice = this.#random.integer(1, 100);
    // Each chance is taken off the dice until nothing is left: 72 leaves 12 after the first way
    // and -3 after the second, so a page is opened. The chances add up to 100, so even 100 finds
    // the last way.
    const way = this.#ways.find(([chance]) => {
      dice -= chance;
      return dice <= 0;
    });
    await way?.[1]();
    await pauseToLook(this.phone);
    const { dialog, items } = this.phone.front;
    // A dialog hides the app's views, so only its own texts are judged while it is there.
    const texts = dialog ? [dialog.title, dialog.message ?? ''] : items.map(({ name }) => name);
    const found = texts.find((text) => NOT_FOR_PEOPLE.test(text));
    if (found) throw new Error(`The phone shows "${found}".`);
  }

  async #press(): Promise<void> {
    const { dialog, items } = this.phone.front;
    if (dialog) return this.#answer();
    const controls = items.filter(
      ({ role, name, isDisabled }) => CONTROL.test(role) && !isDisabled && !ENDS_IT.test(name),
    );
    if (controls.length === 0) return this.#goBack();
    const { node, name, role } = this.#random.pick(controls);
    if (role === 'field') {
      const text = this.#random.pick(TEXTS);
      this.steps.push(`fill ${name}: ${text}`);
      await this.phone.fill(name, text);
      return;
    }
    this.steps.push(`press ${name}`);
    // The node itself is touched, as several controls may share a name and `press` would settle
    // for the first.
    await this.phone.touch(node);
  }

  async #answer(): Promise<void> {
    const { dialog } = this.phone.front;
    const buttons = dialog?.buttons.filter(({ label }) => !ENDS_IT.test(label)) ?? [];
    // Going back dismisses a dialog that allows it; any other stays for a later step or for
    // `comeHome`.
    if (buttons.length === 0) return this.#goBack();
    const { label } = this.#random.pick(buttons);
    this.steps.push(`answer ${label} to ${dialog?.title}`);
    await this.phone.press(label);
  }

  async #open(): Promise<void> {
    const pages = appRoutes().filter(({ leadsOn }) => !leadsOn);
    const address = `${this.#random.pick(pages).address}?serverId=${HOSTS.studio.hostId}`;
    this.steps.push(`open ${address}`);
    await this.phone.link(`exp://${address}`);
  }

  async #goBack(): Promise<void> {
    // A tab with nothing over it is the end of the way back, so the step is spent without an entry
    // in the log.
    if (this.#isHome && !this.phone.isCovered) return;
    this.steps.push('back');
    await this.phone.back();
  }

  async #disturb(): Promise<void> {
    const { phone, platform } = this;
    const { hostId } = this.#random.pick(SERVERS);
    // A lost network or server stays lost until `comeHome`, so disturbances can pile up over
    // several steps.
    const disturbances: Record<string, () => unknown> = {
      'no network': () => phone.offline(),
      'no server': () => platform.switches.takeHostOffline({ hostId }),
      'a server restarts': () => platform.switches.restartHost({ hostId }),
      'a request fails': () => platform.switches.spoilNextRequest({ hostId, kind: 'error' }),
      'an hour away': () => phone.background().then(() => phone.foreground({ awayMs: 3_600_000 })),
    };
    const name = this.#random.pick(Object.keys(disturbances));
    this.steps.push(name);
    await disturbances[name]?.();
  }

  get #isHome(): boolean {
    return this.phone.screens.at(-1)?.name.startsWith(TABS) ?? false;
  }

  /** Once nothing is in its way any more, each page has all that it shows, and a way back. */
  async comeHome(): Promise<void> {
    const { phone, platform } = this;
    this.steps.push('all is well again');
    phone.online();
    for (const { hostId } of SERVERS) platform.switches.bringHostBack({ hostId });
    // Has to come after the network and servers are back; a page that still waits 20 seconds later
    // fails the walk.
    await phone.until('The page went on waiting', () => phone.find(WAITS).length === 0);
    for (let pages = 0; !this.#isHome || phone.isCovered; pages += 1) {
      // Fails after 21 attempts to leave, so that two pages leading to each other can't keep the
      // walk going forever.
      if (pages > 20) throw new Error(`There was no way back from here:\n${phone.describe()}`);
      await this.#leave();
      await pauseToLook(phone);
    }
  }

  async #leave(): Promise<void> {
    const { phone } = this;
    const labels = phone.front.dialog?.buttons.map(({ label }) => label) ?? [];
    const aside = labels.find((label) => STEPS_ASIDE.test(label)) ?? labels[0];
    // The owner's answer comes first, then Discard or Cancel, then the first button: "Keep
    // editing" and "Discard" give "Discard". Without a dialog there are no labels, and the way
    // goes on below.
    const answer = labels.includes(OWNER) ? OWNER : aside;
    if (answer) return phone.press(answer);
    // The walk itself may have switched the app's lock on.
    if (phone.find(UNLOCK).length > 0) return phone.press(UNLOCK);
    // Remembered to tell whether going back had any effect.
    const front = phone.describe();
    await phone.back();
    await pauseToLook(phone);
    // A few pages of iOS need the swipe for themselves.
    if (phone.describe() === front && phone.find(BACK).length > 0) await phone.press(BACK);
  }
}

flow('whatever is pressed, pages speak to people, load in the end and lead back', async (given) => {
  const phone = await startSignedIn(given);
  const wanderer = new Wanderer(phone, given.platform);
  try {
    for (let step = 1; step <= STEPS; step += 1) {
      await wanderer.step();
      // With 40 steps this comes at 10, 20, 30 and 40; steps after the last multiple of ten end
      // without a way home.
      if (step % STEPS_OUT === 0) await wanderer.comeHome();
    }
  } catch (error) {
    // These are the last ten log entries, not steps: coming home adds its own, and a step may add
    // none.
    const steps = wanderer.steps.slice(-STEPS_OUT).join('\n');
    throw new Error(`Seed ${SEED}, after these steps:\n${steps}`, { cause: error });
  }
});
