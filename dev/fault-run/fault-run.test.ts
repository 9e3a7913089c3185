/*
 * Checks the phone's links against a platform started for the purpose. The first test steers one
 * network change by hand and reads the outcome from the phone's log. The second leaves the choice
 * of faults to seeded runs and expects their collected problems to be an empty list.
 */
import { expect, test, vi } from 'vitest';
import { startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { CheckedSink } from './checked-sink';
import { FastTime } from './fast-time';
import { runFaults } from './fault-run';
import { startPhone } from './phone';

const { hostId } = HOSTS.studio;

test('a phone that changes its network keeps its connection, and the file that is on its way', async () => {
  const platform = await startPlatform({});
  await vi.waitFor(() => expect(platform.registry.get(hostId)?.online).toBe(true));
  const log: string[] = [];
  // Each line starts with two characters for the host and a space; without them the texts below
  // can be compared whole.
  const { manager, network } = await startPhone(platform.accountOrigin, [hostId], (line) =>
    log.push(line.slice(3)),
  );
  await vi.waitFor(() => expect(manager.status(hostId).phase).toBe('online'));
  platform.switches.slowTransfers({ hostId, bytesPerSecond: 100_000 });

  const download = new CheckedSink();
  const path = '/v1/attachments/speech.mp3';
  const arrived = manager.request(hostId, 'GET', path, () => {}, { download });
  // The network may change only once the download is open, or the change would not fall into a
  // running transfer.
  await vi.waitFor(() => expect(download.isOpen).toBe(true));
  network.change();
  await arrived;
  expect(log).toContain('network changed; renewing paths');
  // A second authentication would mean that a new connection had replaced the old one.
  expect(log.filter((line) => line === 'peer authenticated')).toHaveLength(1);

  manager.disposeAll();
  await platform.close();
});

// What a seed did wrong, `npm run faults -- links <seed> 1 10` shows with a log.
test('links and messages outlive 120 faults: nothing is lost, comes twice or stays behind', async () => {
  // Hosts complain of what is done to them here.
  vi.spyOn(console, 'warn').mockReturnValue();
  const time = new FastTime();
  // The seeds are 1 to 12 with ten faults each, and all runs share one clock.
  const reports = await Promise.all(
    Array.from({ length: 12 }, (_, index) => runFaults(time, index + 1, 10)),
  );
  const problems = reports.flatMap((report, index) =>
    report.problems.map((problem) => `Seed ${index + 1}: ${problem}`),
  );
  expect(problems).toEqual([]);
  expect(await time.timersLeft()).toEqual([]);
}, 600_000);
