/*
 * Walks through the permissions and the folders of one agent, going by the labels on the screen.
 */
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

flow('an agent gets a wider right after a question, and a folder beside it', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`exp:///agent-info/otto/folders?serverId=${hostId}`);
  await phone.press(/^Permissions/);
  await phone.press('Agent access, Full access');
  await phone.press('Workspace only');
  await phone.see('Agent access, Workspace only');
  // Full access to Workspace only went through without a question; going from there to Ask first
  // brings one up, and Cancel declines it.
  await phone.press('Agent access, Workspace only');
  await phone.press('Ask first');
  await phone.see('Let the agent work outside its workspace?');
  await phone.press('Cancel');
  await phone.press('Computer use');
  await phone.back();

  await phone.press('Add a folder');
  await phone.press('Photos');
  await phone.see('/home/studio/Photos');
  await phone.press('Add');
  await phone.press('Remove Photos');
  // The first press asks for the removal, this one confirms it.
  await phone.press('Remove');
  await phone.seeNo('Remove Photos');
});
