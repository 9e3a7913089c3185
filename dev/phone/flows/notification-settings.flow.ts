/*
 * Changes notification levels, mutes and sounds in the settings, and checks who else learns of it.
 * Levels are followed from one phone of the user to another, mutes are checked to stay with one
 * phone and one account, and a server that is old or away has to explain itself. The helpers find
 * a radio button by the row it stands beside, because the same level names occur in several rows.
 */
import { expect } from 'vitest';
import { PushRegistrations } from '../../host/hosts/state/push-registrations';
import { MAIN_EMAIL } from '../../sample/accounts';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { CHATS, signOut, startSignedIn } from './steps';

const NEEDS_ME = 'Only when it needs me';

async function openSettings(phone: Phone): Promise<void> {
  await phone.press('Me');
  await phone.press(/^Notifications /);
  // At the start, a server that takes its time gives way to another one.
  await phone.press(HOSTS.studio.name);
  await phone.see(/^“Needs me” is for /);
}

/** One of the levels beside a server or an agent. */
function level(phone: Phone, row: string, name: string) {
  const { items } = phone.front;
  const place = items.findIndex((item) => item.name === row);
  return items
    .slice(Math.max(0, place))
    .find((item) => item.role === 'radio' && item.name === name);
}

/**
 * Waits until the level is there and can be changed, for instance after a server has come back. It
 * touches the very node that was found, since a press by name could not tell the rows apart.
 */
async function choose(phone: Phone, row: string, name: string): Promise<void> {
  const item = await phone.until(`${row} can’t be set to ${name}`, () => {
    const found = level(phone, row, name);
    return found && !found.isDisabled && found;
  });
  await phone.touch(item.node);
}

/**
 * Looks at what the screen says, so on another phone it also shows that the change has travelled
 * there.
 */
const seeChosen = (phone: Phone, row: string, name: string) =>
  phone.until(`${row} was not set to ${name}`, () =>
    level(phone, row, name)?.state.includes('checked'),
  );

/** Which phones the studio knows to be muted. */
const mutes = ({ platform }: Given) =>
  platform.hosts
    .get(HOSTS.studio.hostId)
    ?.state.of(PushRegistrations)
    .phones.map(({ wishes }) => wishes.mutedUntil !== null)
    .sort();

flow('a level counts on all phones of a user, and a mute on one until it ends', async (given) => {
  // The phones start one after the other, as each await finishes before the next begins.
  const [phone, other] = [await startSignedIn(given), await startSignedIn(given)];
  await openSettings(phone);
  await openSettings(other);
  await choose(phone, 'Whole server', NEEDS_ME);
  await seeChosen(other, 'Whole server', NEEDS_ME);

  await phone.press('Turn on notifications from Newsletter 2025');
  await other.seeNo('Newsletter 2025');
  // It begins with what the server does not say already.
  await other.press('Choose for one agent');
  await other.press('Mira');
  // Adding the agent on one phone gives it a row on the other, at the level it begins with.
  await seeChosen(phone, 'Mira', 'All');
  await choose(phone, 'Mira', 'None');
  await seeChosen(other, 'Mira', 'None');
  await choose(other, 'Mira', 'None');
  // Turning an agent off a second time drops its own setting, and the row disappears on both
  // phones.
  await other.seeNo('Mira');
  await phone.seeNo('Mira');
  await choose(phone, 'Whole server', 'None');
  // With the whole server silent there is nothing left to choose for single agents.
  await other.seeNo('Choose for one agent');

  await choose(other, 'Whole server', 'All');
  await seeChosen(phone, 'Whole server', 'All');
  await phone.press('Mute this server, Off');
  await phone.press('For 1 hour');
  await phone.see(/^Mute this server, Until /);
  await phone.until('The server did not hear of the mute', () => mutes(given)?.includes(true));
  // Two phones are registered, and exactly one is muted.
  expect(mutes(given)).toEqual([false, true]);
  await other.see('Mute this server, Off');
  await phone.background();
  // The hour passes while the app is away, so the mute has to be found expired on return.
  await phone.foreground({ awayMs: 60 * 60_000 });
  await phone.see('Mute this server, Off');
});

flow('a mute waits for its user, and holds for nobody else', async (given) => {
  const phone = await startSignedIn(given);
  await openSettings(phone);
  await phone.press('Mute this server, Off');
  await phone.press('Until I turn it off');
  // The order counts: the same account comes back first and finds its mute kept, then another
  // account on the same phone must find none.
  for (const [email, mute] of [
    [MAIN_EMAIL, 'Until I turn it off'],
    ['ben@example.com', 'Off'],
  ] as const) {
    await phone.press('Back');
    await signOut(phone);
    await phone.link(given.platform.pairingLink(email));
    await phone.press('Connect');
    await phone.see(CHATS);
    await openSettings(phone);
    await phone.see(`Mute this server, ${mute}`);
  }
});

flow(
  'a phone that was refused, and servers that are old or away, say what can be done',
  async (given) => {
    const { platform, system } = given;
    const { switches } = platform;
    const phone = await given.start({ link: platform.pairingLink() });
    // The answer has to be ready before the connection is made, since the system asks soon after.
    // That is why this flow doesn't begin with the shared sign-in.
    phone.answer('notifications', 'denied');
    await phone.press('Connect');
    await phone.see(CHATS);
    await phone.press('Me');
    await phone.see('Notifications Off');
    await openSettings(phone);
    const refusal = /^This (iPhone|phone) does not let Dovik notify you/;
    await phone.see(refusal);
    await phone.background();
    phone.allow('notifications');
    await phone.foreground();
    // Permission was given outside the app, which has to look again when it returns.
    await phone.seeNo(refusal);

    await phone.press(/^Sound, /);
    await phone.press('Bubble');
    // Android resource names allow no hyphens, hence the two spellings.
    const file = system === 'android' ? 'vosel_bot_bubble.wav' : 'vosel-bot-bubble.wav';
    await phone.until('The sound was not heard', () => phone.notifications.heard.includes(file));
    // Choosing a sound plays it without leaving a notification behind.
    expect(phone.notifications.shown).toEqual([]);

    await phone.press(HOSTS.library.name);
    await phone.see('For this phone only');
    await phone.see('Update Dovik on this server to choose notifications for each agent.');
    await choose(phone, 'Whole server', NEEDS_ME);
    await seeChosen(phone, 'Whole server', NEEDS_ME);

    const { hostId, name } = HOSTS.boathouse;
    await phone.press(name);
    await phone.see(/^“Needs me” is for /);
    switches.takeHostOffline({ hostId });
    await phone.see('This server is not connected. You can continue once it is back.');
    expect(level(phone, 'Whole server', 'None')?.isDisabled).toBe(true);
    switches.bringHostBack({ hostId });
    // No wait is needed after the server returns, because choosing waits for the level to be
    // enabled.
    await choose(phone, 'Whole server', 'None');
    await seeChosen(phone, 'Whole server', 'None');

    await phone.restart();
    await openSettings(phone);
    await phone.press(HOSTS.library.name);
    // This server can't store the level, so after a restart it must come from the phone itself.
    await seeChosen(phone, 'Whole server', NEEDS_ME);
    await phone.see('Sound, Bubble');
  },
);
