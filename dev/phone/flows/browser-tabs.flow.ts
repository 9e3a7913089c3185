/*
 * Closes a tab on the host while the phone still asks whether to stop it, and checks that saying
 * yes then shows no failure.
 */
import { expect } from 'vitest';
import { pause } from '#/shared/lib/pause';
import { Browser } from '../../host/browser/browser';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

flow('a tab that its agent closes first is closed, and no failure', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`exp:///browser/mira?serverId=${hostId}&tabId=tab-museum`);
  await phone.see('Live');
  await phone.press('Stop');
  await phone.see('Stop here?');
  given.platform.hosts.get(hostId)?.state.of(Browser).close('tab-museum');
  await phone.press('Stop');
  // There is nothing to wait for when no message should come, so a late one gets half a second to
  // appear.
  await pause(500);
  expect(phone.find(/^The server could not do this/)).toEqual([]);
});
