import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished } from 'vitest';
import { AgentImports } from '../../../host/marketplace/state/agent-imports';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { boathouse } = HOSTS;

flow('agents of another app come in a file, which neither side keeps', async (given) => {
  const phone = await startSignedIn(given);
  const archives = () =>
    readdirSync(phone.memory.folder, { recursive: true, encoding: 'utf8' }).filter((path) =>
      path.endsWith('.zip'),
    );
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
  await phone.see('Import 3 agents and 1 channel');
  await phone.until('The phone keeps what was picked', () => archives().length === 0);
  expect(imports?.waiting).toBe(1);
  await phone.back();
  await phone.until('The server keeps the file', () => imports?.waiting === 0);

  await phone.link(
    `exp:///server-settings/import-guide?source=grok-bot&serverId=${boathouse.hostId}`,
  );
  phone.pick(exported);
  await phone.press('Choose the ZIP file');
  await phone.press('Import 3 agents and 1 channel');
  await phone.see('Imported 2 agents and 1 channel');
  expect(host?.state.agents.map(({ name }) => name)).toContain('Nora');
  expect(archives()).toEqual([]);
});
