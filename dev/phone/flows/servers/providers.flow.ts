/*
 * Signs accounts in with providers of the studio host, and checks what happens when the user
 * leaves, the app is locked or a request fails. Opened pages are counted in `handedOut`, so a
 * sign-in page too many is noticed as well as a missing one. Where something must not happen, the
 * flow waits for REQUEST_MS before it looks, since an immediate check would prove nothing.
 * Failures are set up before the press that runs into them.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import { PROVIDER_DEFAULT_ROUTES } from '#/contracts/team-protocol/features/providers/provider-default-v1';
import { PROVIDERS_V5_ROUTES } from '#/contracts/team-protocol/features/providers/providers-v5';
import { PROVIDERS_V8_ROUTES } from '#/contracts/team-protocol/features/providers/providers-v8';
import { SIGN_IN_RELAY_ROUTES } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { HOSTS } from '../../../sample/hosts';
import type { Phone } from '../../phone';
import { flow } from '../flow';
import { LOCKED, startWithPin, typePin } from '../lock-steps';
import { everythingKept, startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;
const THREE_MINUTES_MS = 180_000;
/** The host would have heard of it by then. */
const REQUEST_MS = 1000;

/**
 * `more` is appended to the query as it is, so it has to begin with "&".
 */
const openProvider = (phone: Phone, provider: string, more = '') =>
  phone.link(`exp:///server-settings/provider?serverId=${hostId}&provider=${provider}${more}`);

flow('a sign-in lasts while the user is in the browser for three minutes', async (given) => {
  const phone = await startSignedIn(given);
  const { handedOut } = phone.memory;
  await openProvider(phone, 'claude');
  await phone.press('Add an account');
  await phone.until('The sign-in page did not open', () => handedOut.length === 1);
  const state = new URL(handedOut[0] ?? '').searchParams.get('state');
  await phone.background();
  await phone.foreground({ awayMs: THREE_MINUTES_MS });
  await phone.fill('Address', `http://localhost:41234/callback?code=kattegat&state=${state}`);
  const { switches } = given.platform;
  // A failure is what tells most.
  switches.spoilNextRequest({ hostId, kind: 'error', path: SIGN_IN_RELAY_ROUTES.complete });
  await phone.press('Finish sign-in');
  await phone.see(/Try again/);
  // The address is not filled in again: after the failure the form must still hold it, and the
  // sign-in must still be open at the host.
  await phone.press('Finish sign-in');
  await phone.see(/^new@example\.com/);
  // Trying again must finish the sign-in that was begun, not open a second page.
  expect(handedOut).toHaveLength(1);

  await openProvider(phone, 'pi');
  await phone.fill('New key', 'sk-skagerrak');
  switches.spoilNextRequest({ hostId, kind: 'error', path: PROVIDERS_V8_ROUTES.apiKeySet });
  await phone.press('Save key');
  await phone.see(/Try again/);
  await phone.press('Save key');
  await phone.see(/Saved/);
  // Searched after both the sign-in and the key have failed once and succeeded once. The state
  // counts as a secret too.
  const kept = everythingKept(phone);
  for (const secret of ['kattegat', 'skagerrak', state]) expect(kept).not.toContain(secret);

  // What tells of the end comes and goes meanwhile.
  await openProvider(phone, 'codex');
  await phone.press('Reconnect');
  await phone.see('FERR-Y062');
  await phone.background();
  // The host finishes while the phone is away, so the page has to drop the code by itself and
  // offer "Reconnect" again.
  switches.settleSignIn({ hostId, service: 'codex', outcome: 'finish' });
  await phone.foreground({ awayMs: THREE_MINUTES_MS });
  await phone.see('Reconnect');
});

flow('no other app can have the user sign in, least of all behind the lock', async (given) => {
  const phone = await startWithPin(given);
  await phone.restart();
  await phone.see(LOCKED);
  // The link asks for a sign-in to begin at once, and it arrives while the app is locked.
  await openProvider(phone, 'claude', '&signInAccount=default');
  await pause(REQUEST_MS);
  await typePin(phone, '4711');
  await phone.see('Add an account');
  // Waits a second time, because a request held back by the lock could go out just after it opens.
  await pause(REQUEST_MS);
  expect(phone.memory.handedOut).toEqual([]);
  expect(phone.find('Open the sign-in page')).toEqual([]);
});

flow('an account is not signed in once the user has gone on', async (given) => {
  const phone = await startSignedIn(given);
  const { handedOut } = phone.memory;
  await phone.link(`exp:///server-settings/providers?serverId=${hostId}`);
  await phone.press(/^Claude/);
  await phone.press('Add an account');
  await phone.until('The sign-in page did not open', () => handedOut.length === 1);
  // A second account is begun while the page of the first is still open.
  await phone.press(/^Büro/);
  await phone.press('Sign in again');
  // It waits for the other one.
  await phone.see('Open the sign-in page');
  await phone.press('Back');
  await phone.press(/^Claude/);
  await phone.see('Add an account');
  // The button for the second account was left unpressed. Leaving must not open its page later, so
  // the count stays at one.
  await pause(REQUEST_MS);
  expect(handedOut).toHaveLength(1);
});

flow('whoever has left the pages of the providers hears what has failed there', async (given) => {
  const phone = await startSignedIn(given);
  /** Fails once the user is on the page before. */
  const failBehind = async (title: string, path: string, press: () => Promise<void>) => {
    // The empty function is replaced at once, because a promise runs its executor before the
    // constructor returns. `answer` therefore releases the request held by `after`.
    let answer = () => {};
    const after = new Promise<void>((resolve) => {
      answer = resolve;
    });
    given.platform.switches.spoilNextRequest({ hostId, path, kind: 'error', after });
    await press();
    await phone.press('Back');
    // The page has to be gone before the failure is let through. Otherwise it could still be told
    // there, and the dialog in front would prove nothing about a user who has left.
    await phone.seeNo(new RegExp(`^${title}`));
    answer();
    await phone.until(`Nobody told of ${title}`, () => phone.front.dialog?.title === title);
    // Closed here, so that the next call does not find the old dialog in front.
    await phone.press(/^(Close|OK)$/);
  };
  await phone.link(`exp:///server-settings/providers?serverId=${hostId}`);
  await phone.press(/^Grok/);
  const { runtimesDownload } = PROVIDERS_V5_ROUTES;
  await failBehind('Download', runtimesDownload, () => phone.press('Download'));
  await failBehind('Default provider', PROVIDER_DEFAULT_ROUTES.update, async () => {
    await phone.press(/^Default provider/);
    // The page beneath has a row of that name too.
    await phone.seeNo(/^Grok/);
    await phone.press('ChatGPT');
  });
});
