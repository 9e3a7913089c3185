/*
 * Checks the rights and notification levels of agents, also when the server fails or the app is
 * away. The first flow goes by the screen alone; the other two use the platform's switches to
 * spoil a request or hold back events, and then look at what the app shows.
 */
import { AGENT_HOST_SETTINGS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-host-settings-v1';
import { AGENT_NOTIFICATION_LEVELS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-notification-levels-v1';
import { MAIN_EMAIL } from '../../../sample/accounts';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('an agent gets a wider right after a question, and a folder beside it', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`exp:///agent-info/otto/folders?serverId=${hostId}`);
  await phone.press(/^Permissions/);
  await phone.press('Agent access, Full access');
  await phone.press('Workspace only');
  await phone.see('Agent access, Workspace only');
  // Narrowing the access needed no question. Widening it from here does, and Cancel turns it down.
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
  await phone.press('Remove');
  await phone.seeNo('Remove Photos');
});

flow('whoever has left a page hears that the last change there has failed', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await phone.link(`exp:///agent-info/otto/folders?serverId=${hostId}`);
  await phone.press(/^Permissions/);
  await phone.see('Computer use');
  const path = AGENT_HOST_SETTINGS_ROUTES.update;
  // Set before the press, as it hits the next request to this path. The error comes after 1500 ms,
  // which leaves time to go back, so the failure reaches someone who is no longer on the page.
  switches.spoilNextRequest({ hostId, path, kind: 'error', status: 400, delayMs: 1500 });
  await phone.press('Computer use');
  await phone.back();
  // The notice has to name the settings it is about, since their page is closed.
  await phone.see('Settings of Otto');
});

flow('what was chosen elsewhere while the app was away holds on the return', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await phone.link(`exp:///agent-info/mira/notifications?serverId=${hostId}`);
  await phone.see('Same as the server (All)');
  await phone.background();
  // With events lost, the change made below can't reach the app by itself.
  switches.loseEvents({ hostId, on: true });
  // The server's level is changed for the same account, but not through this phone.
  await switches.actAsMember({
    hostId,
    email: MAIN_EMAIL,
    path: AGENT_NOTIFICATION_LEVELS_ROUTES.server,
    body: { level: 'needs-me' },
  });
  // Events flow again before the app returns, yet the one for the change is gone. The new level
  // can show only if the app asks for it on its return.
  switches.loseEvents({ hostId, on: false });
  await phone.foreground();
  await phone.see('Same as the server (Only when it needs me)');
});
