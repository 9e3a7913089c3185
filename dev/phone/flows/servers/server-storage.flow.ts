/*
 * Frees room on the studio host, deletes a site and sets a time zone. Before each deletion the
 * question is declined once, so the flows also show that the item survives and can be chosen
 * again.
 */
import { HostedSites } from '../../../host/hosts/state/hosted-sites';
import { Storage } from '../../../host/hosts/state/storage';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('a server gets more room: caches are cleared, and files deleted', async (given) => {
  const storage = () => given.platform.hosts.get(hostId)?.state.of(Storage);
  // Filled before the phone starts, so the page meets a used storage from its first load.
  storage()?.fill(2000);
  const phone = await startSignedIn(given);
  await phone.link(`/server-settings/storage?serverId=${hostId}`);
  await phone.press('Clear Logs');
  await phone.press('Clear');
  await phone.seeNo('Clear Logs');
  await phone.press(/^All files/);
  await phone.press('Delete panorama.jpg');
  await phone.press('Keep');
  await phone.press('Delete panorama.jpg');
  await phone.press('Delete');
  // The file does not vanish from the page: its row now offers to remove it instead of deleting
  // it.
  await phone.see('Remove panorama.jpg');
});

flow('a site is deleted after two questions', async (given) => {
  const sites = () => given.platform.hosts.get(hostId)?.state.of(HostedSites).list.sites;
  const phone = await startSignedIn(given);
  await phone.link(`/server-settings/sites?serverId=${hostId}`);
  await phone.press(/^Hafenfest 2027/);
  await phone.press('Delete');
  await phone.press('Cancel');
  await phone.press(/^Hafenfest 2027/);
  await phone.press('Delete');
  await phone.press('Delete');
  // Waits for exactly five remaining sites. A missing host gives undefined and does not end the
  // wait.
  await phone.until('The site is there', () => sites()?.length === 5);
});

flow('a phone that can’t list its time zones knows the common ones', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/server-settings/timezone?serverId=${hostId}`);
  // The search has to ignore capitals and find a city within the name of its zone.
  await phone.fill('Search time zones', 'new york');
  await phone.press('America/New York');
  await phone.press('Clear search');
  await phone.press('Back');
  await phone.see(/^Time zone.*America\/New York/);
});
