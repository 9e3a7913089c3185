/*
 * Changes the time of an agent's routine, and makes a webhook routine whose secret is shown once.
 * The first flow compares the screen with the routine the host keeps; the second searches all that
 * the phone has kept for the secret.
 */
import { expect } from 'vitest';
import { Routines } from '../../../host/automation/state/routines';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { everythingKept, startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;
/**
 * `rest` is added to the query, so it must begin with "&", as in "&recordId=morning-report".
 */
const page = (agentId: string, rest = '') =>
  `/agent-info/${agentId}/routine?serverId=${hostId}${rest}`;

flow('a routine gets another time, and asks before that is lost', async (given) => {
  const routine = () =>
    given.platform.hosts
      .get(hostId)
      ?.state.of(Routines)
      .find({ kind: 'agent', id: 'mira' }, 'morning-report');
  const phone = await startSignedIn(given);
  await phone.link(page('mira', '&recordId=morning-report'));
  await phone.see('Run a test');
  // Turns the picker from 9:00 to 7:05; the check below looks at the time and not the day.
  await phone.turnTo('Time', new Date(2000, 0, 1, 9, 0), new Date(2000, 0, 1, 7, 5));
  await phone.see('Save');
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Save');
  await phone.seeNo('Save');
  await phone.until('The server has another time', () => {
    const trigger = routine()?.trigger;
    // The quotes are part of the search, so the time must be a whole value and not a piece of a
    // longer one.
    return trigger?.kind === 'schedule' && JSON.stringify(trigger.schedule).includes('"07:05"');
  });
  // Leaving waits for the save to end, so that going back meets no question.
  await phone.seeNo('Saving…');
  // Nothing is left to lose.
  await phone.back();
  await phone.seeNo('Run a test');
});

flow('the secret of a webhook is copied, and kept nowhere', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(page('bruno'));
  await phone.fill('Name', 'Thank for stars');
  await phone.fill('Instructions', 'Write one kind line.');
  await phone.press(/^Every day/);
  await phone.press(/^Webhook/);
  await phone.press('Save');
  await phone.press('Copy secret');
  await phone.see('Copied');
  // The clipboard is the one place where the flow can read the secret, and it is taken before Done
  // closes the view.
  const secret = phone.memory.clipboard;
  expect(secret).toMatch(/^whsec_\w+$/);
  expect(everythingKept(phone)).not.toContain(secret);
  await phone.press('Done');
  await phone.seeNo(secret);
});
