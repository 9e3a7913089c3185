/*
 * Finds a run halted at an approval by way of the Me tab, approves it, and waits until it is done
 * and no longer asks.
 */
import { flow } from './flow';
import { startSignedIn } from './steps';

flow('a workflow that waits for the user goes on once its step is approved', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.press('See all');
  await phone.press('Workflows, 1 waiting for you');
  await phone.press(/^Newsletter on Mondays, Waiting for approval/);
  await phone.press('Run 2 is waiting for you');
  await phone.see('Send this to 3,180 readers?');
  await phone.press('Approve');
  await phone.see(/^Done · /);
  await phone.seeNo('Approve');
});
