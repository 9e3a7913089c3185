import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

flow('an agent’s browser is watched live, and taken over', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`exp:///browser/mira?serverId=${hostId}&tabId=tab-museum`);
  await phone.see('Live');
  await phone.see('Harbour museum: everything that a hand can do, live picture');
  await phone.press('Take over');
  await phone.see('Hand back');
});
