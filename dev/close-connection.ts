import { setTimeout as wait } from 'node:timers/promises';

/** For another end that does not answer any more. */
const LIMIT_MS = 2000;

/**
 * The WebRTC stack for Node crashes when a channel is written to at the moment in which the other end
 * gives up the whole connection. So the channels go first, and the connection once the other end has
 * closed them too.
 */
export async function closeConnection(
  connection: RTCPeerConnection,
  channels: readonly RTCDataChannel[],
): Promise<void> {
  const closed = channels.map(async (channel) => {
    if (channel.readyState === 'closed') return;
    await new Promise((resolve) => channel.addEventListener('close', resolve));
  });
  for (const channel of channels) channel.close();
  await Promise.race([Promise.all(closed), wait(LIMIT_MS)]);
  connection.close();
}
