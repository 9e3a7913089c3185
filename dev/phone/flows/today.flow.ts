import { setTimeout } from 'node:timers/promises';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

flow('today and what waits are there without a network, and follow their host', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Today');
  await phone.see(/^Who sits where at the breakfast/);
  await phone.press(/^Attention/);
  await phone.see('Run a command?, Approval · Otto');
  // A tab is saved once all agents have answered, and by the time that the user leaves the app.
  await setTimeout(2000);
  await phone.background();
  await phone.foreground();

  phone.offline();
  await phone.restart();
  await phone.press('Today');
  await phone.see(/^Who sits where at the breakfast/);
  await phone.see(/^Saved /);
  await phone.press(/^Attention/);
  // What it is about can't be known now.
  await phone.see('Approval, Otto');

  given.platform.switches.settleApproval({
    hostId,
    requestId: 'approval-receipts',
    decision: 'decline',
  });
  phone.online();
  await phone.seeNo(/Approval.*Otto$/);
  await phone.seeNo(/^Saved /);
});
