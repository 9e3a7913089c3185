/*
 * Changes what runs an agent and whether it is published, getting to each page by presses from the
 * list of chats. State on the host confirms the changes of provider and backup models. The last
 * flow makes an answer come late and checks that the app does nothing with it once the page is
 * left.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import { AGENT_PUBLISH_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-publish-v1';
import { HOSTS } from '../../../sample/hosts';
import type { Phone } from '../../phone';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

/** From the list of chats to one of the agent's pages. */
async function openPage(phone: Phone, agent: string, page: RegExp): Promise<void> {
  // The comma ends the name, so an agent whose name merely begins the same way is not matched.
  await phone.press(new RegExp(`^Open the chat with ${agent},`));
  // The button may carry either label.
  await phone.press(/^(Chat options|Options for)/);
  await phone.press('About this agent');
  await phone.press(page);
}

flow('what runs an agent is changed, and not lost by leaving', async (given) => {
  const agent = () => given.platform.hosts.get(hostId)?.state.chat('priya').agent;
  const phone = await startSignedIn(given);
  await openPage(phone, 'Priya', /^Model/);
  await phone.press('Provider, Claude');
  await phone.press('ChatGPT');
  await phone.see('Model, GPT-5 Codex');
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Save');
  await phone.seeNo('Save');
  // The missing Save button speaks for the screen alone; this asks the host whether the change
  // arrived.
  await phone.until('The agent has no other provider', () => agent()?.provider === 'codex');
});

flow('a backup model is found, added and removed', async (given) => {
  const agent = () => given.platform.hosts.get(hostId)?.state.chat('mira').agent;
  const phone = await startSignedIn(given);
  await openPage(phone, 'Mira', /^Backup models/);
  await phone.press('Add a backup model');
  await phone.fill('Search models', 'antigravity pro');
  await phone.press('Gemini 3 Pro');
  await phone.press('Remove Gemini 3 Pro');
  await phone.see('Add a model that Mira can switch to.');
  // Adding and removing must leave the field unset, as an empty list counts as still there.
  await phone.until('The model is still there', () => !agent()?.backupModels);
});

flow('a published template is withdrawn after a question', async (given) => {
  const phone = await startSignedIn(given);
  await openPage(phone, 'Priya', /^Publish as a template/);
  await phone.press('Unpublish');
  // Answers the question that the first press brought up.
  await phone.press('Unpublish');
  await phone.see('Not published');
});

flow('a template that is published late is not handed on above another page', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await openPage(phone, 'Mira', /^Publish as a template/);
  const path = AGENT_PUBLISH_ROUTES.publish;
  // The answer is held back for 1500 ms, so that the page is already left when it comes.
  switches.spoilNextRequest({ hostId, path, kind: 'late', delayMs: 1500 });
  await phone.press('Publish');
  await phone.back();
  // That something does not happen can't be waited for, so the time is fixed: 2500 ms leaves about
  // a second after the late answer for a wrong hand-over to show.
  await pause(2500);
  expect(phone.memory.handedOut).toEqual([]);
});
