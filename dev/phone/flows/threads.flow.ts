/*
 * Follows threads from their first message to the archive, and an attachment through a lost
 * upload. The second flow breaks the upload, leaves the thread, restarts the host and then the
 * app, and expects the picture back in the message each time. Its last check reads the host's own
 * messages, because the phone's screen can't show what arrived there.
 */
import { expect } from 'vitest';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { AgentTasks } from '../../host/agents/state/agent-tasks';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

flow('a new thread is answered, tells how, and leads back to the chat', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await phone.press(/^(Chat options|Options for Mira)/);
  await phone.press('New thread');
  await phone.see('Your first message starts a new thread with Mira.');
  // The press puts the cursor in the field; `type` names no field of its own.
  await phone.press('Message Mira');
  await phone.type('Think about the fog');
  await phone.press('Send');
  await phone.see('Think about the fog');
  await phone.see(/Just not on Thursday/);
  await phone.press(/^6 steps/);
  await phone.see(/^Thought for /);
  await phone.see('Asking the weather service');
  await phone.press('Back');
  await phone.press('Thread actions');
  await phone.press('Archive');
  await phone.see('This thread is archived. Restore it to send a message.');
  // Back from the archived thread, the chat with its older messages must be there again.
  await phone.press('Back');
  await phone.see('P.S. The seagull worked out after all.');
});

flow('files that a thread could not send come back, also once the app has ended', async (given) => {
  const { hostId } = HOSTS.studio;
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  // Starts from the agent's open chat, so after the app's restart that chat has to be opened
  // first.
  const openThread = async () => {
    await phone.press(/^(Chat options|Options for Mira)/);
    await phone.press(/^Press list for Tuesday/);
    await phone.see('Who should hear of us on Tuesday, and in which order?');
  };
  await openThread();
  phone.pick('dev/host/sample/files/seagull.png');
  await phone.press('Add to the message');
  await phone.press('Photos');
  await phone.see('Replace: seagull.png');
  // Lost rather than refused: no answer comes, so the message stays at `Sending…` even when the
  // thread is left and opened again.
  switches.spoilNextRequest({ hostId, path: TEAM_API_ROUTES.attachments, kind: 'lost' });
  await phone.press('Send');
  await phone.see('Sending…');
  await phone.press('Back');

  await openThread();
  await phone.see('Sending…');
  // The host's restart ends the wait. A notice has to be dismissed, and the picture is back in the
  // message.
  switches.restartHost(HOSTS.studio);
  await phone.press(/^(OK|Close)$/);
  await phone.see('Replace: seagull.png');

  await phone.restart();
  await phone.press(/^Open the chat with Mira,/);
  await openThread();
  await phone.see('Replace: seagull.png');
  await phone.press('Send');
  await phone.seeNo('Replace: seagull.png');
  const thread = { agentId: 'mira', taskId: 'task-press-list' };
  const said = given.platform.hosts.get(hostId)?.state.of(AgentTasks).find(thread).messages ?? [];
  // Messages by others, or without attachments, yield an empty list, which `flatMap` drops.
  const files = said.flatMap(({ author, attachments }) => (author === 'user' && attachments) || []);
  // Exactly one picture: the lost attempt must not have left a second one in the thread.
  expect(files.map(({ name }) => name)).toEqual(['seagull.png']);
});
