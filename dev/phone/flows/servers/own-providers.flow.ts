/*
 * Adds a model server and a custom agent to the studio host, with a secret in each place that
 * takes one. Both saves are made to fail once and are then repeated without typing anything again.
 * What the phone has kept is searched only at the end, so that traces of the failures are found as
 * well as those of the successes.
 */
import { expect } from 'vitest';
import { CUSTOM_AGENTS_ROUTES } from '#/contracts/team-protocol/features/providers/custom-agents-v1';
import { CUSTOM_PROVIDER_HARNESS_ROUTES } from '#/contracts/team-protocol/features/providers/custom-provider-harness-v1';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { everythingKept, startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('a model server and an agent are added, and their secrets stay nowhere', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await phone.link(`/server-settings/providers?serverId=${hostId}`);
  await phone.press('Add a provider');
  await phone.press(/^Ollama/);
  await phone.fill('Name', 'Café Llama');
  // A bare name is no full address, so the form has to object before anything is sent.
  await phone.fill('Base URL', 'attic');
  await phone.see(/^Enter a full address/);
  await phone.fill('Base URL', 'https://attic.example/v1');
  await phone.fill('API key', 'sk-skagerrak');
  await phone.fill('ID of model 1', 'coder-3');
  await phone.press('Add a header');
  await phone.fill('Name of header 1', 'X-Team');
  await phone.fill('Value of header 1', 'kattegat');
  // A failure is what tells most.
  const { customSave } = CUSTOM_PROVIDER_HARNESS_ROUTES;
  switches.spoilNextRequest({ hostId, kind: 'error', path: customSave });
  await phone.press('Add');
  await phone.see(/Try again/);
  await phone.press('Add');
  await phone.press(/^Café Llama/);
  // The ID comes from the name: "Café Llama" loses its accent and capitals, and its space becomes
  // a hyphen.
  await phone.see('cafe-llama');

  await phone.link(`/server-settings/custom-agent?serverId=${hostId}`);
  await phone.press('Template, Other');
  await phone.press('Kimi CLI');
  await phone.press('Add a variable');
  await phone.fill('Name of variable 1', 'KIMI_KEY');
  await phone.fill('Value of variable 1', 'limfjord');
  switches.spoilNextRequest({ hostId, kind: 'error', path: CUSTOM_AGENTS_ROUTES.save });
  await phone.press('Add');
  await phone.see(/Try again/);
  await phone.press('Add');
  await phone.seeNo('Add a custom agent');
  // The app is sent to the background before the search, so that anything it writes on leaving is
  // included.
  await phone.background();
  const kept = everythingKept(phone);
  for (const secret of ['skagerrak', 'kattegat', 'limfjord']) expect(kept).not.toContain(secret);
});
