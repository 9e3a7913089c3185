/*
 * These flows open screens by address, link or press, and check where the app stands and where the
 * way back leads. `arrive` is the step they share: it waits until the expected screen is in front.
 * Some flows touch twice in quick succession, where the second touch must do nothing. Others read
 * the animation and swipes that the app asks for, first with full motion and then with reduced
 * motion, or send links to an app that already has a screen open.
 */
import { expect } from 'vitest';
import type * as MotionPreferences from '#/ui/motion-preferences';
import { appRoutes, TABS } from '../../app-routes';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

/** Links to a development server are addresses of the app. */
const open = (phone: Phone, address: string) => phone.link(`exp://${address}`);

/** The search closes by a button of its own. */
const WAY_BACK = /^(Back|Close search)$/;

/**
 * Joins the names of the screens from the outside in, as in "(app)/settings/haptics". A screen
 * that lies below does not show up here, so the flows step back to learn about it.
 */
async function arrive(phone: Phone, name: string): Promise<void> {
  const place = () => phone.screens.map((screen) => screen.name).join('/');
  await phone.until(`The way did not lead to ${name}`, () => place() === `(app)/${name}`);
}

flow('every screen opens by its address, and has its way back to the tabs', async (given) => {
  const phone = await startSignedIn(given);
  for (const { name, address, back, leadsOn } of appRoutes()) {
    // Skips addresses that lead on to another screen, and the tabs themselves, which are where
    // each way back ends.
    if (leadsOn || name.startsWith(TABS)) continue;
    await open(phone, address);
    await arrive(phone, name);
    // The page in a live browser takes all swipes for itself.
    if (given.system === 'ios' && name.startsWith('browser/')) await phone.press('Back');
    else await phone.back();
    await arrive(phone, back);
    // Each round has to end at the tabs, because the next address is opened from there. A screen
    // that goes back to another screen needs one more step.
    if (back === TABS) continue;
    await phone.back();
    await arrive(phone, TABS);
  }
});

flow('two quick presses open, choose and leave once', async (given) => {
  const phone = await startSignedIn(given);
  // Both touches go to the node found before the first one, as with a finger that taps again
  // before the screen has changed.
  const pressTwice = async (name: string | RegExp) => {
    const [{ node } = {}] = await phone.see(name);
    if (!node) return;
    await phone.touch(node);
    await phone.touch(node);
  };
  await pressTwice(/^Open the chat with Mira,/);
  await arrive(phone, 'chat/[agentId]');
  await phone.hold('That is the healthiest plan so far.');
  await pressTwice('React with 👍');
  // A second reaction would have taken the first one back, so this label shows that one press
  // counted.
  await phone.see('Remove your reaction 👍');
  await phone.back();
  await arrive(phone, TABS);

  await open(phone, '/settings/haptics');
  await arrive(phone, 'settings/haptics');
  await open(phone, '/search');
  await arrive(phone, 'search');
  // Haptics lies below the search, and a second press that counted would close it too.
  await pressTwice(WAY_BACK);
  await arrive(phone, 'settings/haptics');
});

flow('the second tap on a row changes nothing on the page that it opens', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.press(/^Haptics/);
  await arrive(phone, 'settings/haptics');
  const control = () => phone.front.items.find(({ role }) => role === 'switch');
  // Waits for a switch that can be used. The item itself is the result, so its node can be touched
  // without another search.
  const { node } = await phone.until(
    'There was no switch',
    () => !control()?.isDisabled && control(),
  );
  // This tap still belongs to the row and must not count. The touch after it does, and turns the
  // switch off; if both counted, the switch would be on again.
  await phone.tapAgain(node);
  await phone.touch(node);
  await phone.until(
    'The switch stayed on',
    () => control()?.isDisabled === false && control()?.state === '',
  );
});

/**
 * Sheets have no `swipes`. Where `reduced` is missing, the entrance stays the same with reduced
 * motion.
 */
type Ways = { entrance: string; swipes?: 'any' | 'edge' | 'none'; reduced?: string };

const WAYS: [address: string, ways: Ways][] = [
  ['/search', { entrance: 'slide_from_right', swipes: 'any', reduced: 'fade' }],
  ['/quick-capture', { entrance: 'slide_from_bottom', swipes: 'any', reduced: 'fade' }],
  ['/task/any', { entrance: 'slide_from_right', swipes: 'edge', reduced: 'fade' }],
  ['/browser/mira', { entrance: 'slide_from_right', swipes: 'none', reduced: 'fade' }],
  ['/section-form', { entrance: 'sheet of 0.6,0.95' }],
  ['/browser-tabs/mira', { entrance: 'sheet of 0.6,0.95' }],
];

/**
 * What is not set counts as allowed: no props at all give "any", `fullScreenSwipeEnabled` with the
 * text "false" gives "edge", and `gestureEnabled: false` gives "none" whatever the other says.
 */
function swipesOf({ gestureEnabled, fullScreenSwipeEnabled }: Record<string, unknown>) {
  if (gestureEnabled === false) return 'none';
  return fullScreenSwipeEnabled === 'false' ? 'edge' : 'any';
}

/** Goes there and back, and tells what the app has asked of the phone for the screen. */
async function waysOf(phone: Phone, address: string): Promise<Ways> {
  await open(phone, address);
  // Right after the link the tabs may still be in front, or there may be no second entry. Both
  // keep it waiting, and then the screen comes back with its props.
  const { props } = await phone.until(`${address} never opened`, () => {
    const [, top] = phone.screens;
    return top?.name !== TABS && top;
  });
  await phone.press(WAY_BACK);
  await arrive(phone, TABS);
  // A sheet is told by its heights, as in "sheet of 0.6,0.95", and any other screen by its
  // animation and swipes. Both forms match the entries in `WAYS`.
  return props.stackPresentation === 'formSheet'
    ? { entrance: `sheet of ${props.sheetAllowedDetents}` }
    : { entrance: `${props.stackAnimation}`, swipes: swipesOf(props) };
}

flow(
  'screens come and go in their own ways, and fade in where motion is reduced',
  async (given) => {
    const phone = await startSignedIn(given);
    for (const [address, { entrance, swipes }] of WAYS) {
      const ways = await waysOf(phone, address);
      expect(ways.entrance, address).toBe(entrance);
      // Android has a way back of its own.
      if (given.system === 'ios') expect(ways.swipes, address).toBe(swipes);
    }
    const path = 'src/ui/motion-preferences.ts';
    // Set through the app's own module while it runs, so the second round visits the same screens
    // without a restart. The search then goes from "slide_from_right" to "fade", while the sheets
    // keep their entrance.
    await phone.module<typeof MotionPreferences>(path).saveMotionPreference('allAnimations', false);
    for (const [address, { entrance, reduced = entrance }] of WAYS) {
      expect((await waysOf(phone, address)).entrance, address).toBe(reduced);
    }
  },
);

flow(
  'a live activity opens its chat above the tabs, in a running app and at a start',
  async (given) => {
    const phone = await startSignedIn(given);
    const link = 'vosel-bot://live-activity?server=any&agent=mira';
    await open(phone, '/settings/haptics');
    await arrive(phone, 'settings/haptics');
    await phone.link(link);
    await arrive(phone, 'chat/[agentId]');
    // Haptics was open when the link came, yet one step back leads to the tabs: the chat does not
    // lie on top of it.
    await phone.back();
    await arrive(phone, TABS);
    await phone.restart({ link });
    await arrive(phone, 'chat/[agentId]');
    await phone.back();
    await arrive(phone, TABS);
  },
);

flow(
  'the sheets of an iPhone make way for the screen of a link',
  async (given) => {
    const phone = await startSignedIn(given);
    const { hostId } = HOSTS.studio;
    await open(phone, `/thread-rename?serverId=${hostId}&agentId=mira&taskId=task-old-flyers`);
    await phone.until('The sheet never opened', () => phone.field('Name'));
    await phone.link('vosel-bot://nowhere');
    await phone.see('This link does not work');
    // The message of the new screen does not prove that the sheet is gone, so its field is looked
    // for once more.
    await phone.until('It stayed', () => !phone.field('Name'));
  },
  ['ios'],
);
