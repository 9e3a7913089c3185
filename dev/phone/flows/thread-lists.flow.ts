/*
 * Opens the list of threads from the home tabs and sets what the phone shows against changes made
 * directly on the host. The flows cover renaming, refreshing, threads without a title, reading
 * without the right to write, and a deletion by somebody else. `openThreads` brings each of them
 * to the list.
 */
import { AgentTasks } from '../../host/agents/state/agent-tasks';
import { HOSTS } from '../../sample/hosts';
import { flow, type Given } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

/**
 * Without `email`, the main account signs in.
 */
async function openThreads(given: Given, email?: string) {
  const phone = await startSignedIn(given, email);
  await phone.press('Me');
  await phone.press('Threads');
  return phone;
}

flow('the new name of a thread is not lost by leaving', async (given) => {
  const phone = await openThreads(given);
  await phone.hold(/^Press list for Tuesday/);
  await phone.press('Rename');
  await phone.fill('Name', 'Press list for Friday');
  await phone.seeGuard();
  await phone.pullAway();
  // Pulling the page away with an unsaved name raises the question. Keeping on must leave the new
  // name in the field, since it is saved without being typed again.
  await phone.press('Keep editing');
  await phone.press('Save');
  await phone.see(/^Press list for Friday/);
});

flow('a list of threads that is pulled down shows what is new', async (given) => {
  const phone = await openThreads(given);
  const { switches } = given.platform;
  await phone.see(/^Press list for Tuesday/);
  // Events are cut off before the thread begins. Otherwise the list could learn of it by itself,
  // and the pull would prove nothing.
  switches.loseEvents({ hostId, on: true });
  switches.startThread({ hostId, agentId: 'mira', text: 'Count the gulls' });
  await phone.pullDown();
  await phone.see(/^Count the gulls/);
});

flow('a thread that began with a mention alone has a name wherever it is listed', async (given) => {
  const phone = await openThreads(given);
  given.platform.switches.startThread({ hostId, agentId: 'mira', text: '@[Ben](agent:ben)' });
  await phone.hold(/^Untitled/);
  await phone.see('Untitled');
});

flow('who may only read a thread is told so', async (given) => {
  const phone = await openThreads(given, 'chiyo@example.com');
  await phone.hold(/^Fahrtenbuch 2026/);
  await phone.see('You can read this chat. Ask the server’s owner to let you write.');
});

flow('a thread that somebody else has deleted is said to be gone', async (given) => {
  const phone = await openThreads(given);
  const tasks = given.platform.hosts.get(hostId)?.state.of(AgentTasks);
  const taskId = tasks?.of('mira').find(({ facts }) => facts.title === 'Press list for Tuesday')
    ?.facts.id;
  await phone.hold(/^Press list for Tuesday/);
  // Deleted on the host only after the row was held, so the menu is already open for a thread that
  // no longer exists when `Archive` is pressed.
  tasks?.delete({ agentId: 'mira', taskId: taskId ?? '' });
  await phone.press('Archive');
  await phone.see('This thread is no longer on the server.');
});
