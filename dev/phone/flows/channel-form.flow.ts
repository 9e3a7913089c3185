/*
 * Takes one channel from the empty form through a new title to its deletion. Twice it tries to
 * leave with unsaved input and chooses to keep editing, after which saving still works.
 */
import { flow } from './flow';
import { CHATS, startSignedIn } from './steps';

flow('a channel is made, changed and deleted, and no change is lost by leaving', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Add an agent');
  await phone.press('New channel');
  await phone.fill('Name', 'Summer fair');
  await phone.press('Mira');
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Create');
  await phone.see('Message Summer fair');

  await phone.press('About Summer fair');
  await phone.fill('Title', 'With lanterns');
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Save');
  await phone.press('Delete channel');
  await phone.press('Delete');
  // The deleted channel stays open for reading, so it takes a press to leave it.
  await phone.see('This channel has been deleted. You can still read it.');
  await phone.press('Back');
  await phone.see(CHATS);
});
