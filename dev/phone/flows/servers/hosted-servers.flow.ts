/*
 * Follows hosted servers through times when the phone cannot watch them. The flows change the
 * simulated platform through `switches` while the app is in the background, or cut the phone off,
 * and then let the app catch up. What the user would read is checked on the phone, while waking,
 * sending and joining are checked in the platform's own registry and hosts.
 */
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { MAIN_EMAIL } from '../../../sample/accounts';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { CHATS, startSignedIn } from '../steps';

const { boathouse, lighthouse } = HOSTS;
const { hostId } = boathouse;
const serverId = lighthouse.hostId;

flow('a server that sleeps is woken when the user is back from another app', async (given) => {
  const { switches, registry } = given.platform;
  // A function, so that each check reads the registry anew. A host that is not registered counts
  // as awake, because undefined is not true.
  const isAsleep = () => registry.get(hostId)?.switchedOff === true;
  const phone = await startSignedIn(given);
  const path = TEAM_API_ROUTES.agents.all;
  await switches.actAsMember({ hostId, email: MAIN_EMAIL, path, body: { name: 'Juno' } });
  await phone.press(CHATS);
  await phone.press(/^Bootshaus\./);
  await phone.press('Open the chat with Juno');
  await phone.background();
  // The host falls asleep only after the app has gone to the background, and the app returns an
  // hour later (60 * 60,000 ms).
  switches.letHostSleep({ hostId });
  await phone.foreground({ awayMs: 60 * 60_000 });
  await phone.fill('Message Juno', 'Are you there?');
  await phone.press('Send');
  await phone.until('Nobody woke the server', () => !isAsleep());
  await phone.until('The message never went out', () =>
    given.platform.hosts.get(hostId)?.state.agents.some(({ preview }) => preview !== ''),
  );
});

flow('the setup of a server goes on while the user is in another app', async (given) => {
  const { switches, registry } = given.platform;
  const phone = await startSignedIn(given);
  await phone.link('/hosted-server?entryPoint=drawer');
  await phone.press(/^Lighthouse, /);
  await phone.see('Waiting for the payment');
  await phone.background();
  switches.payForServer({ serverId });
  // An unregistered server gives undefined and one without members gives 0. Both are falsy, so the
  // wait ends with the first member.
  await phone.until('The server never joined', () => registry.get(serverId)?.members.length);
  await phone.foreground({ awayMs: 60_000 });
  await phone.see('Lighthouse is ready');
  await phone.press('Open server');
  await phone.see('Chats on Lighthouse');
});

flow('the page of the servers is complete after a tunnel in which it was opened', async (given) => {
  const phone = await startSignedIn(given, 'ben@example.com');
  // The network goes before the page opens, so its first load has to fail. The link is not
  // followed again, so the open page must fill itself.
  phone.offline();
  await phone.link('/servers');
  await phone.see(/^Your account cannot be reached/);
  phone.online();
  await phone.see(/^Cloud servers/);
  await phone.see(/^Studio/);
});
