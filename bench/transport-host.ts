import { startPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { answerBareChannel } from './bare-channel';

// The other end of the connections that are measured, in a process of its own: in one with the phone,
// each would wait for the other's work.

const platform = await startPlatform({});
while (!platform.registry.get(HOSTS.studio.hostId)?.online) {
  await new Promise((resolve) => setTimeout(resolve, 10));
}

process.on('message', async (offer: string) => process.send?.(await answerBareChannel(offer)));
process.on('disconnect', () => process.exit());
process.send?.(platform.accountOrigin);
