/*
 * Tries the app lock from outside: when it closes, what opens it, and what has to stay shut
 * meanwhile. All flows but one begin with startWithPin, and 4711 is the PIN that then opens the
 * app. leaveFor makes an absence of a given length, after which a flow looks for the lock or for
 * the page it left. Settings and PIN lie in the secrets of the phone's memory, which outlast a
 * restart, so some flows read or spoil them there.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import { OWNER, STRANGER } from '../modules/expo-local-authentication';
import type { Phone } from '../phone';
import { flow } from './flow';
import { choosePin, LOCKED, openLockSettings, startWithPin, typePin } from './lock-steps';
import { CHATS, signOut, startSignedIn } from './steps';

const MINUTE_MS = 60_000;

/** Where the phone keeps the settings of the lock, or its PIN, for the account that has set it. */
function lockEntry({ memory }: Phone, name: 'app-lock' | 'app-lock.pin'): string {
  // The name has to be followed at once by the version, so asking for app-lock does not find the
  // entry of app-lock.pin.
  const key = [...memory.secrets.keys()].find((each) => each.includes(`:vosel-bot.${name}.v1.`));
  if (!key) throw new Error(`There is no ${name}.`);
  return key;
}

/** Until a finger is on the screen. */
const HAND_MS = 300;

/**
 * The length of the absence is told to the phone, and wasLocked says that the phone itself was
 * locked meanwhile.
 */
async function leaveFor(phone: Phone, awayMs: number, wasLocked = false): Promise<void> {
  await phone.background();
  await phone.foreground({ awayMs, wasLocked });
  // Nobody types before the app has read how long it was away.
  await pause(HAND_MS);
}

flow('a PIN keeps others out, at each start and after a while', async (given) => {
  const phone = await startWithPin(given);
  // The limit is one minute and includes it: 59 seconds leave the page open, 60 seconds lock it.
  await leaveFor(phone, 59_000);
  await phone.see('Change PIN');
  await leaveFor(phone, MINUTE_MS);
  await phone.see(LOCKED);
  await typePin(phone, '4712');
  await phone.see('Wrong PIN. Try again.');
  await typePin(phone, '4711');
  await phone.see('Change PIN');
  // One second is far below the limit, so it is the locking of the phone that closes the app here.
  await leaveFor(phone, 1000, true);
  await phone.see(LOCKED);

  await phone.restart();
  await phone.see(LOCKED);
  // The chats may not even be drawn beneath the lock.
  expect(phone.find(CHATS)).toEqual([]);
  await typePin(phone, '4711');
  await phone.see(CHATS);
  expect([...phone.memory.secrets.values()].join()).not.toContain('4711');
});

flow('without the help of the phone, a clock that is set back opens nothing', async (given) => {
  const phone = await startWithPin(given, { lacks: ['VoselBotAppLock'] });
  await leaveFor(phone, 50_000);
  await phone.see('Change PIN');
  await phone.background();
  // A minute back and a minute away cancel out, so the difference between two readings of the
  // clock would be about zero. The app has to lock all the same.
  phone.changeClock(-MINUTE_MS);
  await phone.foreground({ awayMs: MINUTE_MS });
  await phone.see(LOCKED);
  await typePin(phone, '4711');
  await phone.see('Change PIN');
});

flow('the phone asks for its owner by itself, once each time', async (given) => {
  const phone = await startSignedIn(given);
  phone.memory.owner = 'face';
  const method = given.system === 'ios' ? 'Face ID' : 'Screen lock';
  await openLockSettings(phone);
  await phone.press(method);
  await phone.press(STRANGER);
  await phone.see(`${method} did not work. Try again.`);
  await phone.press(method);
  await phone.press(OWNER);
  await phone.see('Lock after');

  await phone.restart();
  await phone.see('Unlock Dovik');
  // The phone asks by itself at the start, but after a refusal it takes a press to be asked again.
  await phone.press('Cancel');
  await phone.press('Unlock');
  await phone.press(OWNER);
  await phone.see(CHATS);
  await openLockSettings(phone);
  await phone.press('Right away');
  await phone.until('It was not chosen', () => phone.find('Right away')[0]?.state === 'selected');
  await leaveFor(phone, 1000);
  await phone.press(OWNER);
  // The question itself is an absence, too.
  await phone.see('Right away');
  await phone.press('Lock when this phone locks');
  expect(phone.isCovered).toBe(false);
});

flow('ten wrong PINs end in signing out, whatever is restarted', async (given) => {
  const phone = await startWithPin(given);
  await phone.restart();
  await phone.see(LOCKED);
  for (let failures = 1; failures <= 5; failures += 1) {
    await typePin(phone, '0000');
    // The first failures say that the PIN is wrong, and from the fifth on there is a wait, so both
    // texts are accepted.
    await phone.see(/^(Wrong PIN|Too many)/);
    // The next digits may come only after the last ones have been cleared away.
    await phone.see('0 digits entered');
  }
  // The count of failures and the wait have to outlast a restart, or restarting would give new
  // tries.
  await phone.restart();
  await phone.see(/^Too many wrong PINs\. Try again in \d+ seconds\.$/);
  expect(phone.find('1')[0]?.isDisabled).toBe(true);
  // Each wait has to be over before the next try counts. The fifth failure costs 30 seconds, and
  // the sixth to ninth, made here, cost 1, 5, 15 and 60 minutes. The tenth, after the loop, signs
  // out.
  for (const minutes of [0.5, 1, 5, 15]) {
    await leaveFor(phone, minutes * MINUTE_MS);
    await typePin(phone, '0000');
    await phone.see(/^Too many wrong PINs/);
    await phone.see('0 digits entered');
  }
  await phone.see('Too many wrong PINs. Try again in 60 minutes.');
  await leaveFor(phone, 60 * MINUTE_MS);
  await typePin(phone, '0000');
  await phone.see('Signed out after too many wrong PINs');
  await phone.press('OK');
  await phone.see('Meet your agents');
  // The name is part of both keys, so this covers the settings and the PIN.
  expect([...phone.memory.secrets.keys()].join()).not.toContain('app-lock');
});

flow('a PIN locks the account that has set it, and no other', async (given) => {
  const signIn = async (email?: string) => {
    await phone.link(given.platform.pairingLink(email));
    await phone.press('Connect');
    await phone.see(CHATS);
  };
  const phone = await startWithPin(given);
  await phone.press('Back');
  await signOut(phone);
  await signIn('ben@example.com');
  // This absence would lock the account that has the PIN, but Ben has set none.
  await leaveFor(phone, MINUTE_MS);
  await phone.see(CHATS);
  await phone.restart();
  await phone.see(CHATS);

  await signOut(phone);
  // Signing out by choice keeps the lock for the account: back in it, a minute away locks again
  // and the same PIN opens. Ten wrong PINs, in contrast, remove it.
  await signIn();
  await leaveFor(phone, MINUTE_MS);
  await phone.see(LOCKED);
  await typePin(phone, '4711');
  await phone.see(CHATS);
});

flow('settings that can not be read open nothing, and signing out leads on', async (given) => {
  const phone = await startWithPin(given);
  const settings = lockEntry(phone, 'app-lock');
  const stored = phone.memory.secrets.get(settings) ?? '';
  // This is no complete JSON. The app may not take it for having no lock, so it stays shut and
  // offers to try again, which works once the stored text is back.
  phone.memory.secrets.set(settings, '{');
  await phone.restart();
  await phone.see('Could not load the app lock. Try again.');
  phone.memory.secrets.set(settings, stored);
  await phone.press('Try again');
  await phone.see('Enter your PIN');
  await phone.press('Forgot PIN');
  await phone.press('Sign out');
  await phone.see('Meet your agents');
});

flow('changes ask for the owner, at most once in five minutes', async (given) => {
  const phone = await startWithPin(given);
  await phone.press('5 minutes');
  await phone.until('It was not chosen', () => phone.find('5 minutes')[0]?.state === 'selected');
  // Neither absence reaches the five minutes that would lock the app, but together they make six
  // since the PIN was last given. So the next change has to ask for it.
  await leaveFor(phone, 4 * MINUTE_MS);
  await leaveFor(phone, 2 * MINUTE_MS);
  await phone.press('PIN');
  await phone.see('Confirm that it’s you');
  if (given.system === 'android') await phone.back();
  else await phone.press('Cancel');
  await phone.press('Change PIN');
  await typePin(phone, '4711');
  await choosePin(phone, '1234');
  // The PIN was given a moment ago to change it, so turning the lock off asks nothing this time.
  await phone.press('PIN');
  await phone.seeNo('Lock after');
  await phone.restart();
  await phone.see(CHATS);
});

flow('a new PIN closes no page that has opened above its own', async (given) => {
  const phone = await startWithPin(given);
  // With an hour until the lock, the six minutes further down leave the app open and yet use up
  // the five minutes in which changes need no PIN.
  await phone.press('1 hour');
  await phone.until('It was not chosen', () => phone.find('1 hour')[0]?.state === 'selected');
  await phone.press('Change PIN');
  await phone.see('Choose a PIN');
  await typePin(phone, '1234');
  await phone.see('Enter it again');
  await leaveFor(phone, 6 * MINUTE_MS);
  await typePin(phone, '1234');
  await phone.see('Confirm that it’s you');
  // Another page opens while the question for the old PIN is still waiting for its answer.
  await phone.link('exp:///settings/language');
  const { secrets } = phone.memory;
  const pin = lockEntry(phone, 'app-lock.pin');
  const earlier = secrets.get(pin);
  await typePin(phone, '4711');
  // Storing the new PIN is what could close a page, so the flow waits for it, and then a little
  // longer for a closing that should not come.
  await phone.until('The PIN was not stored', () => secrets.get(pin) !== earlier);
  await pause(HAND_MS);
  await phone.see('App language');
});

flow('nothing from outside gets past the lock', async (given) => {
  const { system } = given;
  const phone = await startWithPin(given);
  await phone.until('There were no quick actions', () => phone.memory.quickActions.length > 0);
  await phone.restart();
  await phone.see(LOCKED);
  await phone.tapQuickAction('search');
  await phone.tapQuickAction('chat:mira');
  const { hostId } = HOSTS.studio;
  const thread = `serverId=${hostId}&agentId=mira&taskId=task-old-flyers`;
  await phone.link(`exp:///thread-rename?${thread}`);
  // The page of the link is drawn beneath the lock. Its field may not keep the keyboard, which
  // would let someone type into a page that is out of sight.
  await phone.until('The field was not drawn', () => phone.field('Name'));
  await phone.until('It kept the keyboard', () => phone.field('Name')?.hasKeyboard === false);
  await phone.see(LOCKED);
  // Two quick actions and a link have come in, and there may still be just one lock.
  expect(phone.find('Enter your PIN')).toHaveLength(1);
  if (system === 'android') {
    // Going back leaves the app instead of uncovering the page beneath.
    await phone.back();
    expect(phone.hasLeft).toBe(true);
  }
  await typePin(phone, '4711');
  await phone.see('Message Mira');
});

flow('a question that was open when the app locked is cancelled', async (given) => {
  const phone = await startWithPin(given);
  await phone.restart();
  await typePin(phone, '4711');
  await phone.press('Me');
  await phone.press('Sign out');
  await leaveFor(phone, MINUTE_MS);
  // This press comes from before the lock. If the question were still in force, it would sign the
  // user out, and the list of devices below would not be there.
  await phone.press('Sign out');
  await phone.see(LOCKED);
  await typePin(phone, '4711');
  await phone.see('Your devices');
});

flow('a sheet that was about to open when the app locked waits', async (given) => {
  const phone = await startWithPin(given);
  await phone.restart();
  await typePin(phone, '4711');
  await phone.see(/^Open the chat with Mira,/);
  // The hold is not awaited yet, so that the app goes away while the finger is still down.
  const finger = phone.hold(/^Open the chat with Mira,/);
  await leaveFor(phone, MINUTE_MS);
  await finger;
  await phone.see(LOCKED);
  await typePin(phone, '4711');
  await phone.see('Mark as read');
});

flow('a screen reader tells nothing of a locked app', async (given) => {
  const phone = await startWithPin(given);
  await phone.restart();
  await typePin(phone, '4711');
  await phone.press(/^Open the chat with Mira,/);
  await phone.see('Message Mira');
  await leaveFor(phone, MINUTE_MS);
  await phone.see(LOCKED);
  const { spoken } = phone.memory;
  // The list is emptied in place, because the phone goes on adding to this same one.
  spoken.length = 0;
  const { hostId } = HOSTS.studio;
  given.platform.switches.playScene({ hostId, agentId: 'mira', scene: 'questions' });
  for (let failures = 1; failures <= 5; failures += 1) {
    await typePin(phone, '0000');
    await phone.see(/^(Wrong PIN|Too many)/);
    await phone.see('0 digits entered');
  }
  await phone.until('The wait was not told', () => spoken.some((text) => text.includes('30 sec')));
  // What is spoken while the app is locked has to be about the PIN; the question of the agent
  // comes after unlocking.
  expect(spoken.filter((text) => !/PIN/.test(text))).toEqual([]);
  // The minute also outlasts the 30 seconds that five failures cost, so the right PIN is accepted
  // again.
  await leaveFor(phone, MINUTE_MS);
  await typePin(phone, '4711');
  await phone.until('The question was not told', () =>
    spoken.some((text) => text.startsWith('Your answer is needed')),
  );
});

flow('a server gets a new key from the owner of the phone alone', async (given) => {
  const { boathouse } = HOSTS;
  const key = () => given.platform.registry.get(boathouse.hostId)?.identity.publicKey;
  const phone = await startWithPin(given);
  await phone.press('1 hour');
  // Six minutes use up the time without questions, but do not lock an app that waits an hour.
  await leaveFor(phone, 6 * MINUTE_MS);
  await phone.link(`exp:///server-settings?serverId=${boathouse.hostId}`);
  const before = key();
  await phone.press('Change key');
  await phone.press('Change');
  await phone.see('Confirm that it’s you');
  await phone.press('Cancel');
  await phone.press('Change key');
  await phone.press('Change');
  await phone.see('Confirm that it’s you');
  // Neither the cancelled question nor the open one has changed the key; it takes the PIN.
  expect(key()).toBe(before);
  await typePin(phone, '4711');
  await phone.see(/^Server key changed/);
  expect(key()).not.toBe(before);
});
