/*
 * Carries agents from the studio host to the boathouse in an archive, with the phone only passing
 * it on. The first flow exports, saves the file as another app would, and imports it again,
 * checking at each end that neither the phone nor the target host holds on to it. The second slows
 * the transfer so that the file is ready only after the user has opened something else.
 */
import { copyFileSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { expect, onTestFinished } from 'vitest';
import { INSTANCE_TRANSFER_REMOTE_BYTES } from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { InstanceTransfer } from '../../../host/hosts/state/instance-transfer';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { studio, boathouse } = HOSTS;

flow('agents move to another server in a file, which the phone does not keep', async (given) => {
  const phone = await startSignedIn(given);
  const { memory } = phone;
  // Searches the phone's whole folder, subfolders included, so an archive is found wherever it was
  // put.
  const archives = () =>
    readdirSync(memory.folder, { recursive: true, encoding: 'utf8' }).filter((path) =>
      path.endsWith('.zip'),
    );
  const transferOf = ({ hostId }: { hostId: string }) => {
    const host = given.platform.hosts.get(hostId);
    if (!host) throw new Error('The host does not run.');
    return host.state.of(InstanceTransfer);
  };
  const source = transferOf(studio);
  // Bound to its host state, so that the replacement below can still call the real export with the
  // right `this`.
  const pack = source.export.bind(source);
  // Reports one byte more than the limit when files are included, without a huge archive having to
  // be made. Without files the real size stands and the export goes through.
  source.export = (choice) => ({
    ...pack(choice),
    ...(choice.includeFiles && { size: INSTANCE_TRANSFER_REMOTE_BYTES + 1 }),
  });
  await phone.link(`exp:///server-settings/transfer?serverId=${studio.hostId}`);
  await phone.press(/^Export/);
  await phone.press('Include server settings');
  await phone.press('Export');
  await phone.see(/Leave out files or agents/);
  await phone.press('Include files');
  await phone.press('Export');
  await phone.see('The export is ready');
  await phone.until('Nothing was shared', () => memory.handedOut.length === 1);

  // Another app saves it where the user finds it again.
  const folder = mkdtempSync(join(tmpdir(), 'saved-'));
  // Registered right after the folder is made, so it is removed even if a later step fails.
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const saved = join(folder, 'studio.zip');
  // Copied before going back, because leaving the page is what has the phone delete its own file.
  copyFileSync(new URL(memory.handedOut[0] ?? ''), saved);
  await phone.back();
  await phone.until('The phone keeps the export', () => archives().length === 0);

  await phone.link(`exp:///server-settings/transfer-import?serverId=${boathouse.hostId}`);
  phone.pick(saved);
  await phone.press('Choose a file');
  await phone.press('Mira');
  await phone.see('Import 14 agents');
  await phone.until('The phone keeps what was picked', () => archives().length === 0);
  const target = transferOf(boathouse);
  // By now the file waits at the target host, though nothing is imported. Going back has to clear
  // it there as well.
  expect(target.waiting).toBe(1);
  await phone.back();
  await phone.until('The server keeps the file', () => target.waiting === 0);
});

flow(
  'an export that is ready late is not handed on above what the user has opened since',
  async (given) => {
    const { hostId } = studio;
    const { switches } = given.platform;
    const phone = await startSignedIn(given);
    await phone.link(`exp:///server-settings/transfer-export?serverId=${hostId}`);
    await phone.see('Include server settings');
    // At 100,000 bytes per second the export is still on its way when the shared text takes over
    // the screen.
    switches.slowTransfers({ hostId, bytesPerSecond: 100_000 });
    await phone.press('Export');
    await phone.link(phone.receive('text', { hostId, agentId: 'mira' }));
    await phone.see('Share with Mira');
    // Lifts the limit, and the pause of three seconds gives the export time to finish behind the
    // share page.
    switches.slowTransfers({ hostId });
    await pause(3000);
    expect(phone.memory.handedOut).toEqual([]);
    await phone.back();
    // The finished file is not lost: it waits on its page until the user asks for it.
    await phone.press('Share the file again');
    await phone.until('Nothing was shared', () => phone.memory.handedOut.length === 1);
  },
  ['android'],
);
