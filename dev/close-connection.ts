import { setTimeout as wait } from 'node:timers/promises';

/** Enough for the other end to learn that the channels are closing. */
const NOTICE_MS = 100;

/**
 * The WebRTC stack for Node crashes when a channel is written to at the moment in which the other end
 * gives up the whole connection. So the channels go first, which a writer is told of.
 */
export async function closeConnection(
  connection: RTCPeerConnection,
  channels: Iterable<RTCDataChannel>,
): Promise<void> {
  for (const channel of channels) channel.close();
  await wait(NOTICE_MS);
  connection.close();
}
