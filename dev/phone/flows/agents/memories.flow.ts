/*
 * Reads, writes and deletes an agent's memories, and types a new time for a channel's routine.
 * Both flows check when leaving is held back: not after a choice that saves itself, but after text
 * that is not saved yet.
 */
import { Routines } from '../../../host/automation/state/routines';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('what an agent remembers is read, written down and deleted', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/agent-info/mira/memories?serverId=${hostId}`);
  await phone.press(/^Ada likes short answers/);
  await phone.press('Looked up when needed');
  await phone.see('You chose this. The agent does not change it.');
  // The other choice can be pressed again when the save is over. Without this wait the check for a
  // guard could run while the save is still going.
  await phone.until('The choice was never saved', () =>
    phone.find('Always in mind').some(({ isDisabled }) => !isDisabled),
  );
  // There is nothing to lose.
  await phone.seeNoGuard();
  await phone.back();

  await phone.press('Add a memory');
  await phone.fill('Memory', 'Ada rows on Tuesdays.');
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Save');
  await phone.press(/^Ada rows on Tuesdays/);
  await phone.press('Delete memory');
  await phone.press('Delete');
  // The older memory must survive the deletion of the new one.
  await phone.see(/^Ada likes short answers/);
  await phone.seeNo(/^Ada rows on Tuesdays/);
});

flow('a channel’s routine gets a time that is typed', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/channel-info/standup/routine?serverId=${hostId}&recordId=morning-round`);
  // An hour of one digit already counts as a change that can be lost. The time is then typed as
  // 08:15 before it is saved.
  await phone.fill('Time', '8:15');
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.fill('Time', '08:15');
  await phone.press('Save');
  const routines = given.platform.hosts.get(hostId)?.state.of(Routines);
  await phone.until('The server has another time', () => {
    // Searching the trigger as JSON finds the time wherever it stands in it, and the quotes make
    // it match as a whole value.
    const trigger = routines?.find({ kind: 'channel', id: 'standup' }, 'morning-round').trigger;
    return JSON.stringify(trigger).includes('"08:15"');
  });
});
