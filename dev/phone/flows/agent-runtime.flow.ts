/*
 * Changes the model, the backup models and the publishing of agents. The pages are opened through
 * the app's own navigation function, not by presses, and the results are checked on the screen
 * and, for the first two, in the state of the played host.
 */
import type { AgentPageName } from '#/features/agents/model/use-agent-page';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

type Pages = typeof import('#/features/agents/model/use-agent-page');

/**
 * The module is loaded through the phone by its path, and `Pages` gives the result its type.
 */
function openPage(phone: Phone, id: string, page: AgentPageName): void {
  const { openAgentPage } = phone.module<Pages>('src/features/agents/model/use-agent-page.ts');
  openAgentPage({ id, serverId: hostId }, page);
}

flow('what runs an agent is changed, and not lost by leaving', async (given) => {
  // A function, so that each try of the wait below reads the agent afresh.
  const agent = () => given.platform.hosts.get(hostId)?.state.chat('priya').agent;
  const phone = await startSignedIn(given);
  openPage(phone, 'priya', 'runtime');
  await phone.press('Provider, Claude');
  await phone.press('ChatGPT');
  await phone.see('Model, GPT-5 Codex');
  // The unsaved choice must hold the page back before leaving is tried.
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Save');
  await phone.seeNo('Save');
  await phone.until('The agent has no other provider', () => agent()?.provider === 'codex');
});

flow('a backup model is found, added and removed', async (given) => {
  const agent = () => given.platform.hosts.get(hostId)?.state.chat('mira').agent;
  const phone = await startSignedIn(given);
  openPage(phone, 'mira', 'backup-models');
  await phone.press('Add a backup model');
  await phone.fill('Search models', 'antigravity pro');
  await phone.press('Gemini 3 Pro');
  await phone.press('Remove Gemini 3 Pro');
  await phone.see('Add a model that Mira can switch to.');
  // Holds once the field is unset; an empty list would not pass.
  await phone.until('The model is still there', () => !agent()?.backupModels);
});

flow('a published template is withdrawn after a question', async (given) => {
  const phone = await startSignedIn(given);
  openPage(phone, 'priya', 'publish');
  await phone.press('Stop publishing');
  // The same label confirms the question that the first press opened.
  await phone.press('Stop publishing');
  await phone.see('Not published');
});
