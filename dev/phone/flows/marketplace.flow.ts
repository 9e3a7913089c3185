/*
 * Drives the phone through adding an agent or a skill, found in the marketplace or named by a
 * link, to the sample studio server. The steps run on the screen as a user would take them. The
 * first two flows then look into the state of the simulated host, because the screen alone can't
 * show that an agent was added just once or that no message left.
 */
import { expect } from 'vitest';
import { createVoselBotAgentTemplateUrl } from '#/contracts/links/agent-template-links';
import { createVoselBotMarketplaceUrl } from '#/contracts/links/marketplace-links';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

flow(
  'nobody steps back out of an installation, which ends in the new agent’s chat',
  async (given) => {
    const phone = await startSignedIn(given);
    await phone.see(/^Open the chat with Mira/);
    await phone.press('Me');
    await phone.press('Marketplace');
    await phone.press('Search the marketplace');
    await phone.fill('Search the marketplace', 'Travel');
    await phone.press(/^Travel Scout/);
    await phone.press('Add agent');
    await phone.see('Adding agent…');
    // Back comes while the agent is still being added. The next press finds “Open chat” only if
    // the phone stayed on this screen.
    await phone.back();
    await phone.press('Open chat');
    await phone.see('Message Travel Scout');
    await phone.back();
    await phone.see('Search the marketplace');
    const agents = given.platform.hosts.get(hostId)?.state.agents ?? [];
    // Two would mean that going back and on had installed the agent again.
    expect(agents.filter(({ name }) => name === 'Travel Scout')).toHaveLength(1);
  },
);

flow('a skill is tried with the keyboard up, and nothing is sent', async (given) => {
  const phone = await startSignedIn(given);
  await phone.see(/^Open the chat with Mira/);
  await phone.link(createVoselBotMarketplaceUrl({ kind: 'skill', id: 'tide-tables' }));
  await phone.press('Add skill');
  await phone.press('Otto');
  // The first press led to the choice of an agent, this one confirms Otto.
  await phone.press('Add skill');
  await phone.press(/^Try it with Otto/);
  // Until the chat is open there is no such field, which counts as no keyboard yet.
  await phone.until('The keyboard stayed away', () => phone.field('Message Otto')?.hasKeyboard);
  expect(phone.describe()).toContain('@Tide tables Show me what you can do with this skill.');
  const messages = given.platform.hosts.get(hostId)?.state.chat('otto').messages ?? [];
  expect(messages.filter(({ text }) => text.includes('this skill'))).toEqual([]);
});

flow('the link of a shared agent starts the app, and adds it', async (given) => {
  const phone = await startSignedIn(given);
  await phone.see(/^Open the chat with Mira/);
  // The link comes with the start here, not to an app that already runs.
  await phone.restart({ link: createVoselBotAgentTemplateUrl('FerryGuide_Hamburg2027') });
  await phone.see('Kennt jede Linie');
  await phone.press(HOSTS.studio.name);
  await phone.press('Add agent');
  await phone.see('Adding agent…');
  await phone.back();
  await phone.see(/^Open the chat with Fährmann/);
});
