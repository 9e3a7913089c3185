/*
 * Both flows compare what happens on the phone with what the hosts have stored about it: a flag
 * that tells whether the app is away. The first follows the flag into the background, past a host
 * that is offline, and through a sign-out that fails before one that works. The second signs out
 * at the lock. Afterwards no host may know the phone any more, and what belonged to the user has
 * to be gone or released.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { PushRegistrations } from '../../host/hosts/state/push-registrations';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { LOCKED, setPin } from './lock-steps';
import { signOut, startSignedIn } from './steps';

/** The library's host is too old to send anything. */
const ABLE_HOSTS = 3;

/** Whether the phone is away, as each host knows it that may send to it. */
const known = ({ platform }: Given): boolean[] =>
  [...platform.hosts.values()].flatMap(({ state }) =>
    state.of(PushRegistrations).phones.map(({ wishes }) => wishes.away),
  );

/**
 * Waits until exactly `hosts` flags equal `away`. A flag with the other value does no harm: with
 * one of three hosts offline, two that say false are enough, whatever the third still holds.
 */
async function allKnow(phone: Phone, given: Given, away: boolean, hosts = ABLE_HOSTS) {
  await phone.until(
    `${hosts} hosts had to know that away is ${away}`,
    () => known(given).filter((each) => each === away).length === hosts,
  );
}

/**
 * The file lies in a different folder on each system, so the look-up has to follow the system.
 */
const hasKeys = ({ system, memory }: Phone): boolean => {
  const folder = system === 'ios' ? 'shared' : 'documents';
  return existsSync(join(memory.folder, folder, 'push-notifications.json'));
};

flow('each host knows whether the user is in the app, until the sign-out', async (given) => {
  const { switches } = given.platform;
  const { hostId } = HOSTS.workshop;
  const phone = await startSignedIn(given);
  await allKnow(phone, given, false);
  // The phone stops the app a moment later: whatever has not left it by then never does.
  await phone.background();
  await allKnow(phone, given, true);

  switches.takeHostOffline({ hostId });
  await phone.foreground();
  // The workshop cannot hear of the return, so two of the three hosts are expected to know. The
  // third has to catch up once it is back.
  await allKnow(phone, given, false, ABLE_HOSTS - 1);
  switches.bringHostBack({ hostId });
  await allKnow(phone, given, false);

  const { secrets } = phone.memory;
  // From here on, storing a secret throws. The own property covers the `set` of the prototype, and
  // deleting it below brings the real one back.
  secrets.set = () => {
    throw new Error('The phone is full.');
  };
  await phone.press('Me');
  await phone.press('Sign out');
  await phone.press('Sign out');
  await phone.see('The phone is full.');
  Reflect.deleteProperty(secrets, 'set');
  // A sign-out that failed must leave the phone registered: all three hosts still say false.
  await allKnow(phone, given, false);

  expect(hasKeys(phone)).toBe(true);
  const isSecret = (name: string) => name.includes(STORAGE_KEYS.liveActivitySecret);
  // Kept as a pair of name and value, so that it can be put back after the sign-out.
  const [secret = ['', '']] = [...secrets].filter(([name]) => isSecret(name));
  expect(secret).toEqual([expect.any(String), expect.stringMatching(/[0-9a-f]{64}/)]);
  await signOut(phone);
  expect(known(given)).toEqual([]);
  expect(hasKeys(phone)).toBe(false);
  // As if the app had ended too soon.
  secrets.set(...secret);
  // A start with nobody signed in has to clear away the secret that was just put back.
  await phone.restart();
  await phone.until('The secret stayed', () => ![...secrets.keys()].some(isSecret));
});

flow('a user who signs out at the lock leaves nothing with the hosts', async (given) => {
  const phone = await startSignedIn(given);
  // Asks the host and not the phone: the mark that the message is being edited lives in the queue
  // there, and outlasts the restart below.
  const isHeldBack = () =>
    given.platform.hosts
      .get(HOSTS.studio.hostId)
      ?.state.chat('lea')
      .queue.snapshot.deliveries.some(({ id, editing }) => id === 'lea-bags' && editing);
  await phone.press(/^Léa/);
  await phone.press('Show 3 waiting messages');
  await phone.press(/Papiermöwe/);
  await phone.press('Edit');
  await phone.fill('Message', 'Later');
  await setPin(phone);
  await phone.restart();
  await phone.see(LOCKED);
  // Even at the lock the app counts as open, so the flag is false before a PIN is entered.
  await allKnow(phone, given, false);
  expect(isHeldBack()).toBe(true);

  await phone.press('Forgot PIN');
  await phone.press('Sign out');
  await phone.see('Meet your agents');
  expect(known(given)).toEqual([]);
  expect(isHeldBack()).toBe(false);
});
