/*
 * Walks the calendar of routines on one server from a week down to a single routine and back up to
 * today, then opens the library of what was bought with no host reachable.
 */
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('the calendar leads from a week to a day, and from there to a routine', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/server-routines?serverId=${hostId}`);
  await phone.press('Next week');
  await phone.press(/^Show all \d+ runs of Monday/);
  await phone.press(/^Watch the price of the early train.*Paused/);
  await phone.see('Delete routine');
  await phone.back();
  await phone.press('Today');
  await phone.see(/^Today · /);
});

flow('what was bought is there without a server', async (given) => {
  const phone = await startSignedIn(given);
  // The hosts go offline after sign-in and before the link, so the library opens with no server to
  // ask.
  for (const away of given.platform.hosts.keys()) {
    given.platform.switches.takeHostOffline({ hostId: away });
  }
  await phone.link('/owned-library');
  await phone.see('Gezeitentafeln');
  await phone.see('No longer available');
});
