/*
 * Checks that closing one end of a WebRTC connection while both ends send leaves both channels
 * closed. Each of the pairs is linked within this process, by handing descriptions and candidates
 * straight across, and the pairs run side by side.
 */
import { expect, test } from 'vitest';
import { NodePeerConnection } from './node-peer-connection';

const PAIRS = 40;
const MESSAGE = new Uint8Array(16 * 1024);

/** Two connected ends, and a channel of each. */
async function connect() {
  const ends = [new NodePeerConnection(), new NodePeerConnection()] as const;
  const [caller, callee] = ends;
  caller.onicecandidate = ({ candidate }) => void callee.addIceCandidate(candidate);
  callee.onicecandidate = ({ candidate }) => void caller.addIceCandidate(candidate);
  const outgoing = caller.createDataChannel('work');
  const incoming = new Promise<RTCDataChannel>((resolve) => {
    callee.ondatachannel = ({ channel }) => resolve(channel);
  });
  const offer = await caller.createOffer();
  await caller.setLocalDescription(offer);
  await callee.setRemoteDescription(offer);
  const answer = await callee.createAnswer();
  await caller.setRemoteDescription(answer);
  // Comes last because it sets off the callee's candidates, which the caller can use only once it
  // has the answer.
  await callee.setLocalDescription(answer);
  return { ends, channels: [outgoing, await incoming] as const };
}

test('a connection may end while both ends write to it', async () => {
  const closed = Array.from({ length: PAIRS }, async (_, index) => {
    const { ends, channels } = await connect();
    const writers = channels.map((channel) =>
      setInterval(() => {
        for (let count = 0; count < 10; count++) {
          if (channel.readyState === 'open') channel.send(MESSAGE);
        }
      }),
    );
    const [, left] = channels;
    // Listens before the other end closes, or the event could be missed.
    const noticed = new Promise((resolve) => left.addEventListener('close', resolve));
    // Spreads the closing over different moments of the writing: pair 0 waits 0 ms, pair 39 waits
    // 390.
    await new Promise((resolve) => setTimeout(resolve, index * 10));
    ends[0].close();
    await noticed;
    ends[1].close();
    for (const writer of writers) clearInterval(writer);
    return channels.map(({ readyState }) => readyState);
  });
  expect(new Set((await Promise.all(closed)).flat())).toEqual(new Set(['closed']));
});
