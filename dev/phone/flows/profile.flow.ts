/*
 * A flow changes the name and photo of a signed-in user, saves both with one press and looks for
 * the name on the page before. Then it signs out while another name is typed but not saved.
 */
import { flow } from './flow';
import { startSignedIn } from './steps';

flow('the user gets another name and photo, and leaves while a third is typed', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.press('Profile');
  await phone.fill('Name', 'Ada King');
  await phone.seeGuard();
  phone.pick('dev/host/sample/files/harbour-calm.png');
  await phone.press('Edit photo');
  await phone.press('Change photo');
  await phone.press('Choose');
  await phone.press('Save');
  // The pattern covers Save as well as a label like Saving, so the flow goes back once neither is
  // left.
  await phone.seeNo(/^Sav/);
  await phone.press('Back');
  await phone.see(/^Ada King, ada@example\.com/);

  await phone.press('Profile');
  await phone.fill('Name', 'Countess');
  await phone.press('Sign out');
  await phone.press('Sign out');
  await phone.see('Meet your agents');
});
