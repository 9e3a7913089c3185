/*
 * Makes a browser profile for an agent while one of the requests fails, repairs that by hand, and
 * deletes the profile.
 */
import { BROWSER_PROFILES_ROUTES } from '#/contracts/team-protocol/features/browser/browser-profiles-v1';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('an agent gets a new browser profile at the second try, and loses it again', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await phone.link(`/agent-info/mira/browser-profile?serverId=${hostId}`);
  await phone.press('New profile');
  await phone.fill('Name', 'Museums');
  await phone.press('Lime');
  // Spoils just the request that ties the profile to the agent, so the profile itself is made and
  // the page has to report a half success.
  switches.spoilNextRequest({ hostId, kind: 'error', path: BROWSER_PROFILES_ROUTES.updateAgent });
  await phone.press('Add');
  await phone.see(/^The profile was added, but not all of it could be saved/);
  await phone.press('Choose agents');
  await phone.press(/^Mira/);
  await phone.back();
  await phone.see(/^1 agent/);
  // The notice must go once the agent has been chosen by hand.
  await phone.seeNo(/^The profile was added/);
  await phone.press('Delete profile');
  await phone.see(/It is in use by Mira/);
  // The first press showed who uses the profile; this one confirms.
  await phone.press('Delete profile');
  await phone.see('Manage profiles');
  await phone.seeNo('Museums');
});
