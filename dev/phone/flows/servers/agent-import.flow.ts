/*
 * A flow brings agents from a ZIP file to the boathouse three times: given up before the import,
 * failing after the user has left the guide, and going through. Along the way it watches the two
 * places where the file could remain, the folder of the phone and the imports that wait at the
 * host.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished } from 'vitest';
import { AGENT_IMPORT_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { AgentImports } from '../../../host/marketplace/state/agent-imports';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { boathouse } = HOSTS;
/**
 * `\s` also fits a no-break space between the number and the word.
 */
const IMPORT = /^Import 3\sagents and 1\schannel/;

flow('agents of another app come in a file, which neither side keeps', async (given) => {
  const phone = await startSignedIn(given);
  const archives = () =>
    readdirSync(phone.memory.folder, { recursive: true, encoding: 'utf8' }).filter((path) =>
      path.endsWith('.zip'),
    );
  // The file lies outside the folder of the phone, else `archives` would count the original too.
  const folder = mkdtempSync(join(tmpdir(), 'exported-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const exported = join(folder, 'agents.zip');
  writeFileSync(exported, 'PK\u0003\u0004 and all that the other app knows');
  const host = given.platform.hosts.get(boathouse.hostId);
  const imports = host?.state.of(AgentImports);

  await phone.link(
    `exp:///server-settings/import-guide?source=hermes-agent&serverId=${boathouse.hostId}`,
  );
  phone.pick(exported);
  await phone.press('Choose the ZIP file');
  await phone.see(IMPORT);
  // The phone drops its copy once the offer is shown, while the host holds one import until the
  // user decides. Going back gives that one up.
  await phone.until('The phone keeps what was picked', () => archives().length === 0);
  expect(imports?.waiting).toBe(1);
  await phone.back();
  await phone.until('The server keeps the file', () => imports?.waiting === 0);

  const openGuide = async () => {
    await phone.link(
      `exp:///server-settings/import-guide?source=grok-bot&serverId=${boathouse.hostId}`,
    );
    phone.pick(exported);
    await phone.press('Choose the ZIP file');
    await phone.press(IMPORT);
  };
  let answer = () => {};
  const after = new Promise<void>((resolve) => {
    // Takes `resolve` out of the promise, so that the flow itself decides when the held request is
    // answered.
    answer = resolve;
  });
  // Has to be set before the guide opens, as it hits the next request to this path. The error is
  // held until `after` resolves, and by then the user has left the guide.
  given.platform.switches.spoilNextRequest({
    hostId: boathouse.hostId,
    kind: 'error',
    path: AGENT_IMPORT_ROUTES.apply,
    after,
  });
  await openGuide();
  await phone.press('Back');
  await phone.seeNo(IMPORT);
  answer();
  // Else the user would take it for done.
  await phone.see(/^Could not import the agents/);
  await phone.press('OK');

  // The error was meant for one request, so the same steps now go through.
  await openGuide();
  await phone.see(/^Imported 2\sagents and 1\schannel/);
  expect(host?.state.agents.map(({ name }) => name)).toContain('Nora');
  expect(archives()).toEqual([]);
});
