/*
 * Takes invitations into the app by link, by camera and by clipboard, and follows them up to the
 * server they lead to. In between it disturbs the way there: a lost answer, a session ended
 * elsewhere, an app that has not finished starting. The last flow stacks an invitation between two
 * kinds of update, to check that each notice leads to its own action.
 */
import { expect } from 'vitest';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { greenhouse } = HOSTS;

flow(
  'an invitation is scanned, joined although its answer gets lost, and followed',
  async (given) => {
    const phone = await startSignedIn(given);
    const { invitationLink, switches } = given.platform;
    await phone.link(invitationLink());
    await phone.see(greenhouse.name);
    await phone.press('Scan QR code');
    await phone.press('Allow camera');
    // A code with a foreign address has to be refused with a reason, and the scanner must be
    // usable again afterwards.
    await phone.scan('https://example.com/');
    await phone.see(/is not a Dovik invitation/);
    await phone.press('Scan again');
    await phone.scan(invitationLink());
    await phone.see(/^Member · Expires on /);

    // Only the answer is spoiled, and this has to be set before the press because it applies to
    // the next one. The app must still arrive at the joined state without a second press.
    switches.spoilNextAnswer({ kind: 'lost', path: '/v2/remote/invites/accept' });
    await phone.press('Join server');
    await phone.see(`You are connected to ${greenhouse.name}.`);
    await phone.press('Done');
    await phone.see(/Fern/);
  },
);

flow('an invitation that was copied in another app can be pasted', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link('/add-server');
  await phone.see('Join a server');
  await phone.background();
  // The clipboard changes while the app is in the background, so the app can learn of the link
  // only after it is back.
  phone.memory.clipboard = given.platform.invitationLink();
  await phone.foreground();
  await phone.press('Paste');
  await phone.see(greenhouse.name);
});

flow('a newcomer who was signed out elsewhere is asked to sign in again', async (given) => {
  const email = 'newcomer@example.com';
  const phone = await given.start();
  await phone.see('Meet your agents');
  await phone.link(given.platform.invitationLink());
  await phone.press('Get a code by e-mail');
  await phone.type(`${email}\n`);
  const [hint] = await phone.see(/Development code: \w+/);
  // The part after the colon is the code: "Development code: abc123" splits into two parts, and
  // the second, "abc123", is typed.
  await phone.type(hint?.name.split(': ')[1] ?? '');
  await phone.see(greenhouse.name);
  // No server is there to end its connection.
  given.platform.switches.signOut({ email });
  await phone.press('Join server');
  await phone.see('Meet your agents');
});

flow('an invitation that comes while the app still starts is not lost', async (given) => {
  const phone = await startSignedIn(given);
  await phone.restart();
  // Seeing this text pins the moment: the link is sent while the start is still under way.
  await phone.see('Dovik is starting');
  await phone.link(given.platform.invitationLink());
  await phone.see(greenhouse.name);
});

flow('a newer version leads to the store, and code that waits to a restart', async (given) => {
  given.platform.switches.offerVersion({ version: '1.2.0' });
  const phone = await startSignedIn(given);
  await phone.see('Dovik 1.2.0 is here');
  await phone.press('Update');
  // Android hands a store address to the system, which can be checked in `handedOut`. Elsewhere
  // the app explains the way in a dialog, which has to be closed before the flow goes on.
  if (given.system === 'android') {
    await phone.until('No store was opened', () =>
      phone.memory.handedOut.some((address) => address.startsWith('market://details?id=')),
    );
  } else {
    // The App Store has no page for the app yet.
    await phone.see('Open the store on your phone and look for Dovik there.');
    await phone.press('OK');
  }

  await phone.link(given.platform.invitationLink());
  await phone.see(greenhouse.name);
  await phone.press('Back');
  await phone.fetchCode('9c1f');
  await phone.see('An update is ready');
  await phone.press('Update');
  // The press only makes the app leave. The flow has to start it again itself.
  await phone.until('The app did not restart', () => phone.hasLeft);
  await phone.restart();
  await phone.press('Later');
  await phone.seeNo('Dovik 1.2.0 is here');
  await phone.restart();
  // Waiting for the chats comes first, because `find` looks at once and would also come back empty
  // on a screen that is still loading.
  await phone.see(/^Chats on /);
  expect(phone.find('Dovik 1.2.0 is here')).toEqual([]);
});
