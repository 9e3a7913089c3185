/*
 * Covers the tool servers of the studio host, and what a page shows when its host answers late or
 * not at all. The first flow takes one server through its whole life and checks its end at the
 * host. The others set up a delay or an outage through `switches` and check that the user's place,
 * or the last known reading, survives it.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { MCP_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-routes';
import { McpServers } from '../../../host/providers/state/mcp-servers';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { CHATS, startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('a tool server is added by its address, tested and removed again', async (given) => {
  const servers = () => given.platform.hosts.get(hostId)?.state.of(McpServers).list ?? [];
  const phone = await startSignedIn(given);
  await phone.link(`/server-settings?serverId=${hostId}`);
  await phone.press(/^MCP servers/);
  await phone.press('Add an MCP server');
  await phone.fill('Name', 'Letters');
  await phone.press('Connection, Command');
  await phone.press('Web address');
  await phone.fill('Address', 'https://letters.example/mcp');
  await phone.press('Test connection');
  await phone.see('Connected. It has 12 tools.');
  await phone.press('Add');
  await phone.press('Letters, On');
  await phone.press('Remove MCP server');
  // The same label is pressed twice: the first press asks for the removal, the second confirms it.
  await phone.press('Remove MCP server');
  // A remaining row is awaited first, so that the missing one is looked for in a list that is
  // really there.
  await phone.see('Issues, On');
  await phone.seeNo('Letters, On');
  await phone.until('The server is there', () => !servers().some(({ name }) => name === 'Letters'));
});

// Limited to Android by the last argument, since the flow shares text into the app while a form is
// open.
flow(
  'what is shared while a form is being saved stays open, and the form goes after it',
  async (given) => {
    const phone = await startSignedIn(given);
    await phone.link(`/server-settings/mcp?serverId=${hostId}`);
    await phone.press('Add an MCP server');
    await phone.fill('Name', 'Letters');
    await phone.fill('Command', 'letters');
    const { switches } = given.platform;
    switches.spoilNextRequest({ hostId, path: MCP_ROUTES.save, kind: 'late', delayMs: 2000 });
    await phone.press('Add');
    await phone.link(phone.receive('text', { hostId, agentId: 'mira' }));
    await phone.see('Share with Mira');
    // The save is held for 2,000 ms and the pause lasts 3,000, so about a second is left in which
    // a form that closes late could take the share page with it.
    await pause(3000);
    await phone.see('Share with Mira');
    await phone.back();
    await phone.see('Letters, On');
  },
  ['android'],
);

flow(
  'what is left of the plans is there in the next run, while the server is away',
  async (given) => {
    const link = `/plan-limits?serverId=${hostId}`;
    const phone = await startSignedIn(given);
    await phone.link(link);
    await phone.see('Daily, 8% left');
    // The host goes offline before the restart, so the new run can show the 8% only from what the
    // phone has kept.
    given.platform.switches.takeHostOffline({ hostId });
    await phone.restart();
    await phone.see(CHATS);
    await phone.link(link);
    await phone.see('This computer is offline. This is the last reading.');
    await phone.see('Daily, 8% left');
  },
);
