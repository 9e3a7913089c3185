/*
 * Runs the hidden-agents calls against a scripted server, once with the capability advertised and
 * once without, and reads the recorded requests to see whether the server was asked at all.
 */
import { expect, test } from 'vitest';
import { scriptedHost } from '#/team-client/requests/testing/scripted-host';
import { hostOwnsHide, readHostHiddenAgents, writeHostAgentHidden } from './host-hidden-agents';

const CAPABLE = ['agent-hidden-v1'];
const hidden = { agents: [{ agentId: 'mira' }] };

test('members see what is hidden on a server, and its administrators hide', async () => {
  const { api, sent } = scriptedHost({
    '/v1/agent-hidden': hidden,
    '/v1/agent-hidden/set': hidden,
  });
  expect(hostOwnsHide(CAPABLE, 'member')).toBe(false);
  expect(hostOwnsHide(CAPABLE, 'admin')).toBe(true);
  expect(await readHostHiddenAgents(api, CAPABLE)).toEqual(hidden.agents);
  expect(await writeHostAgentHidden(api, { agentId: 'mira', hidden: true })).toEqual(hidden.agents);
  // One read and one write make two requests; the role checks above send nothing.
  expect(sent).toHaveLength(2);
});

test('a server without a list of its own is not asked', async () => {
  const { api, sent } = scriptedHost();
  expect(hostOwnsHide(undefined, 'owner')).toBe(false);
  // Null, not an empty list, so a caller can tell a server without a list from one that hides
  // nobody.
  expect(await readHostHiddenAgents(api, [])).toBeNull();
  expect(sent).toEqual([]);
});
