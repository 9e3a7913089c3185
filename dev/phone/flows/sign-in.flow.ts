/*
 * Signs in by link, e-mailed code and QR code, then checks what a restart, a sign-out and the way
 * back make of it. The steps act on the screen as a user would, while `phone.memory` shows what
 * the screen can't: stored secrets, the splash screen and what was handed to the system.
 */
import { expect } from 'vitest';
import { MAIN_EMAIL } from '../../sample/accounts';
import { flow } from './flow';
import { CHATS, signOut, startSignedIn } from './steps';

flow('a pairing link signs in, whether it starts the app or finds it running', async (given) => {
  // Here the link starts the app. The phone started next is already running when its link arrives.
  await startSignedIn(given);
  const running = await given.start();
  await running.see('Meet your agents');
  await running.link(given.platform.pairingLink());
  await running.press('Connect');
  await running.see(CHATS);
});

flow('a code from an e-mail signs in', async ({ start }) => {
  const phone = await start();
  await phone.press('Sign in another way');
  await phone.press('Get a code by e-mail');
  await phone.type(`${MAIN_EMAIL}\n`);
  const [hint] = await phone.see(/Development code: \w+/);
  // Skips the whole match and takes the group, so `Development code: AB12` gives `AB12`. A hint
  // that doesn't match gives an empty code.
  const [, code = ''] = /Development code: (\w+)/.exec(hint?.name ?? '') ?? [];
  // Typed in lower case whatever the hint shows, so the sign-in must not depend on the case.
  await phone.type(code.toLowerCase());
  await phone.see(CHATS);
  await phone.press('Me');
  await phone.see(new RegExp(MAIN_EMAIL));
});

flow(
  'a QR code signs in, once the camera is allowed and the code is the right one',
  async (given) => {
    const phone = await given.start();
    await phone.press('Connect your computer');
    // The answer is laid ready before the press that makes the system ask.
    phone.answer('camera', 'denied');
    await phone.press('Allow camera');
    await phone.press('Open settings');
    expect(phone.memory.handedOut).toEqual(['settings']);
    await phone.background();
    // Allowed while the app is in the background, as in the system's settings. The app has to look
    // again when it returns, for nothing is pressed before the scan.
    phone.allow('camera');
    await phone.foreground();

    await phone.scan('https://example.com');
    await phone.see(/This code or link can’t connect a phone\./);
    await phone.press('Scan again');
    await phone.scan(given.platform.pairingLink());
    await phone.see(CHATS);
  },
);

flow('the app starts with the session that it had, until the user signs out', async (given) => {
  const phone = await startSignedIn(given);
  await phone.restart();
  await phone.see(CHATS);
  await signOut(phone);

  await phone.link(given.platform.pairingLink());
  await phone.press('Connect');
  await phone.see(CHATS);
  // Without a network the phone forgets the session too, and tells the account service later.
  phone.offline();
  await signOut(phone);
  await phone.restart();
  await phone.see('Meet your agents');
  // The welcome page alone wouldn't show that the stored account is gone, so the secrets are
  // searched for its address too.
  expect([...phone.memory.secrets.values()].join()).not.toContain(MAIN_EMAIL);
});

flow('the way back takes one step at a time', async ({ system, start }) => {
  const phone = await start();
  // The swipe of an iPhone leaves the whole screen.
  const stepBack = () => (system === 'android' ? phone.back() : phone.press('Back'));
  await phone.press('Sign in another way');
  await phone.press('Get a code by e-mail');
  await phone.type('eve@example.com\n');
  await phone.see('Check your inbox');
  await stepBack();
  await phone.see('Sign in by e-mail');
  await stepBack();
  await phone.see('Get a code by e-mail');
  // From here the phone's own way back serves both systems.
  await phone.back();
  await phone.see('Meet your agents');
  await phone.back();
  // On Android one more step from the first page leaves the app.
  if (system === 'android') await phone.until('The app stayed', () => phone.hasLeft);
});

flow('an app that starts in the background waits for its user', async ({ start }) => {
  const phone = await start({ isInBackground: true });
  await phone.see(/starting/);
  expect(phone.find('Meet your agents')).toEqual([]);
  await phone.foreground();
  await phone.see('Meet your agents');
  // The splash screen must have made way once the app is in front.
  expect(phone.memory.isSplashShown).toBe(false);
});
