/*
 * Follows one agent from its making to its deletion: a name and instructions, a new name, a photo,
 * and the end. The steps build on each other, so the order matters. After the rename and the
 * deletion the host's own list of agents is asked as well as the screen.
 */
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;
const PHOTO = 'dev/host/sample/files/harbour-calm.png';

flow('an agent is made, gets another name and a photo, and is deleted', async (given) => {
  // Counts the agents with this name. If the host is missing this is undefined, which equals
  // neither 1 nor 0, so neither wait can pass by mistake.
  const named = (name: string) =>
    given.platform.hosts.get(hostId)?.state.agents.filter((agent) => agent.name === name).length;
  const phone = await startSignedIn(given);
  await phone.press('Add an agent');
  await phone.see('New channel');
  await phone.press('Add an agent');
  await phone.press('Agent face 3');
  await phone.press('Violet');
  // The face and colour are chosen while the name is still empty, and the page says so.
  await phone.see('Enter a name.');
  await phone.fill('Name', 'Wilma');
  await phone.fill('Instructions', 'Water the plants.');
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Create');
  await phone.press(/^Open the chat with Wilma,/);
  await phone.see(/Your ongoing role is: Water the plants\./);

  await phone.press(/^(Chat options|Options for)/);
  await phone.press('About this agent');
  await phone.press('Appearance');
  await phone.fill('Name', 'Wilhelmina');
  await phone.seeGuard();
  await phone.press('Save');
  // Matches any label that begins with "Sav", such as Save or Saving.
  await phone.seeNo(/^Sav/);
  await phone.until('The agent has its old name', () => named('Wilhelmina') === 1);

  // The picture is set before the press that asks for one. Going back from the crop must leave the
  // agent without a photo, so it is picked a second time.
  phone.pick(PHOTO);
  await phone.press('Add photo');
  await phone.see('Crop photo');
  await phone.press('Back');
  await phone.see('Add photo');
  phone.pick(PHOTO);
  await phone.press('Add photo');
  await phone.press('Choose');
  await phone.press('Save');
  await phone.seeNo(/^Sav/);
  await phone.see('Remove photo');
  await phone.press('Back');
  await phone.press('Delete');
  await phone.see('Delete Wilhelmina?');
  await phone.press('Delete');
  await phone.see('Add an agent');
  await phone.until('The agent is still there', () => named('Wilhelmina') === 0);
});
