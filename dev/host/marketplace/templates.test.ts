/*
 * Starts a whole platform and checks published templates from both sides: the phone publishes and
 * withdraws through the host, and plain requests to the account service open the link as others
 * would. The tests share one platform and one phone.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { decodeAgentTemplateDetail } from '#/contracts/marketplace/agent-template';
import { AGENT_PUBLISH_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-publish-v1';
import { type DevelopmentPlatform, startPlatform } from '../../platform';
import { HOSTS } from '../../sample/hosts';
import { AppPhone } from '../app-phone';
import { PUBLISHED } from '../sample/templates';

let platform: DevelopmentPlatform;
let phone: AppPhone;

beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, HOSTS.studio.hostId);
  // Tries again until the connection succeeds, as the host may not be reachable at once.
  await vi.waitFor(() => phone.connect());
});

afterAll(async () => {
  await phone.peer.dispose();
  await platform.close();
});

/**
 * Sends nothing from the phone's session, so it sees what anybody with the link sees.
 */
const opened = (templateId: string) =>
  fetch(`${platform.accountOrigin}/v1/agent-templates/${templateId}`);

test('the link to a published agent shows it to others, until it is withdrawn', async () => {
  const agent = { agentId: 'mira' };
  const publish = async () => {
    const answer = await phone.call('POST', AGENT_PUBLISH_ROUTES.publish, {
      body: { ...agent, card: null },
    });
    return (answer as { templateId: string }).templateId;
  };
  const templateId = await publish();
  expect(decodeAgentTemplateDetail(await (await opened(templateId)).json()).name).toBe('Mira');

  await phone.call('PATCH', '/v1/agents/mira', { body: { name: 'Mira II' } });
  // Publishing again must keep the id, or links already handed out would stop working. The next
  // line checks that the new name is behind the same link.
  expect(await publish()).toBe(templateId);
  expect(await (await opened(templateId)).json()).toMatchObject({ name: 'Mira II' });

  await phone.call('POST', AGENT_PUBLISH_ROUTES.unpublish, { body: agent });
  expect((await opened(templateId)).status).toBe(404);
});

test('what the sample has published can be opened before anybody looks at its host', async () => {
  expect((await opened(PUBLISHED.templateId)).status).toBe(200);
});
