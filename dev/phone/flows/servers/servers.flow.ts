/*
 * Watches the connections between one phone and its running hosts while hosts restart, move or
 * vanish and the phone sleeps or loses its network. Most steps count the rows that end in "Online"
 * and compare them with RUNNING_HOSTS. Where the count cannot tell an old connection from a new
 * one, the hosts' own lists of phones are compared. The last flow uses two phones of one account.
 */
import { expect } from 'vitest';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { RUNNING_HOSTS, startSignedIn } from '../steps';

/** A server among the user's own. */
const ONLINE = /, Online$/;

flow('every host is online, and comes back after a restart, a leave and a move', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  const { switches } = given.platform;
  await phone.see(ONLINE, RUNNING_HOSTS);

  switches.restartHost(HOSTS.studio);
  // The drop by one has to be seen first. Otherwise the full count would be met by the state
  // before the restart.
  await phone.see(ONLINE, RUNNING_HOSTS - 1);
  await phone.see(ONLINE, RUNNING_HOSTS);

  switches.takeHostOffline(HOSTS.studio);
  await phone.see(ONLINE, RUNNING_HOSTS - 1);
  switches.bringHostBack(HOSTS.studio);
  await phone.see(ONLINE, RUNNING_HOSTS);

  switches.moveHost(HOSTS.library);
  await phone.see(ONLINE, RUNNING_HOSTS);
  // The WebRTC library would tell fifty things about these connections.
  expect(phone.log.filter((line) => line.includes('webrtc'))).toEqual([]);
});

flow('the connections last while the app is away, and begin anew after long', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.see(ONLINE, RUNNING_HOSTS);
  // Collected from the hosts' side into a new array, so `first` stays as it was while the
  // connections change.
  const connections = () => [...given.platform.hosts.values()].flatMap((host) => [...host.phones]);
  const first = connections();
  await phone.background();
  await phone.foreground({ awayMs: 20_000 });
  await phone.see(ONLINE, RUNNING_HOSTS);
  expect(connections()).toEqual(first);

  await phone.background();
  await phone.foreground({ awayMs: 200_000 });
  // After 200 seconds none of the earlier connections may be left, compared by identity. An empty
  // list would pass as well, so the full count is awaited afterwards.
  await phone.until('The hosts kept the old connections', () =>
    connections().every((connection) => !first.includes(connection)),
  );
  await phone.see(ONLINE, RUNNING_HOSTS);
});

flow('a phone that loses its network connects again by itself', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.see(ONLINE, RUNNING_HOSTS);
  phone.offline();
  await phone.see(ONLINE, 0);
  phone.online('cellular');
  await phone.see(ONLINE, RUNNING_HOSTS);
});

flow('a phone is signed out from another one', async (given) => {
  const lost = await startSignedIn(given);
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.press('Your devices');
  const signOutOther = async () => {
    // Both phones bear the same name. The lookahead skips the row marked "This", so the phone in
    // use does not sign itself out.
    await phone.press(/^Test phone(?!.*This)/);
    await phone.press('Sign out');
  };
  const failure = 'Could not sign out this device. Try again.';
  const path = '/v1/mobile-auth/devices/';
  given.platform.switches.spoilNextAnswer({ kind: 'error', path });
  await signOutOther();
  await phone.see(failure);
  // Loading the list anew has to clear the old failure before the second attempt.
  await phone.pullDown();
  await phone.seeNo(failure);
  await signOutOther();
  await lost.see('Meet your agents');
});
