/*
 * Gives the phone's program a WebRTC module whose calls run on real `NodePeerConnection` objects
 * and whose events go back through `tell` as plain objects. Calls name a connection by its number
 * and a channel by its `reactTag`, and both are found through one map that `peerConnectionInit`
 * fills and `peerConnectionDispose` empties. Sending adds to a count of bytes on the channel's
 * entry, and a short timer compares that count with what still waits, to tell how much has left.
 * The state of the simulated network decides whether messages pass, and which connection state the
 * phone hears.
 */
import { randomUUID } from 'node:crypto';
import { NodePeerConnection } from '../node-peer-connection';
import type { PlayModule } from './native-side';

/** Short against the time in which a local connection drains what still waits at the low mark. */
const LOOK_MS = 4;

/**
 * `sent` is no total: it holds what still waited at the last look, plus the bytes handed over
 * since. `isWatched` is true while a timer for the next look is pending.
 */
type Channel = { channel: RTCDataChannel; sent: number; isWatched: boolean };
type Connection = { connection: RTCPeerConnection; channels: Map<string, Channel> };
type Description = { type: RTCSdpType; sdp: string };

/**
 * Copies the two fields into a plain object. A description that is not set yet becomes an empty
 * object, not null.
 */
const describe = (description: RTCSessionDescription | null) =>
  description ? { type: description.type, sdp: description.sdp } : {};

/** Real connections, told in the words of the phone's WebRTC library. */
export const webRtc: PlayModule = ({ system, engine, network, tell }) => {
  // An entry outlives `close` and goes only with `peerConnectionDispose`, so calls in between
  // still find the closed connection.
  const connections = new Map<number, Connection>();

  // In the async methods below, this error reaches the caller as a rejected promise.
  const get = (id: number): RTCPeerConnection => {
    const known = connections.get(id);
    if (!known) throw new Error('PeerConnection not found');
    return known.connection;
  };

  /** For these three, Android's library does not look first whether the connection is still there. */
  const getBlindly = (id: number): RTCPeerConnection => {
    if (!connections.has(id) && system === 'android') {
      engine.fault(`The app ends: connection ${id} of the WebRTC library has been disposed of.`);
    }
    return get(id);
  };

  function watch(id: number, reactTag: string, entry: Channel): void {
    // One timer serves a channel, however many sends fall within the same few milliseconds.
    if (entry.isWatched) return;
    entry.isWatched = true;
    setTimeout(() => {
      // Cleared before the call to `watch` below, which would otherwise return at once and end the
      // watching too early.
      entry.isWatched = false;
      if (entry.channel.readyState !== 'open') return;
      const left = entry.channel.bufferedAmount;
      // The library tells what has left since the last time, not what is still waiting.
      const bufferedAmount = entry.sent - left;
      // After 1000 bytes were sent and 300 still wait, 700 is told and 300 kept. If 200 more are
      // sent and the next look finds nothing waiting, 500 is told.
      entry.sent = left;
      if (bufferedAmount > 0) {
        tell('dataChannelDidChangeBufferedAmount', {
          peerConnectionId: id,
          reactTag,
          bufferedAmount,
        });
      }
      // Goes on until nothing waits; the next send starts it again.
      if (left > 0) watch(id, reactTag, entry);
    }, LOOK_MS);
  }

  function addChannel(id: number, channel: RTCDataChannel): object {
    const reactTag = randomUUID();
    connections.get(id)?.channels.set(reactTag, { channel, sent: 0, isWatched: false });
    // Binary messages then arrive as an ArrayBuffer, which `Buffer.from` below can take; it takes
    // no Blob.
    channel.binaryType = 'arraybuffer';
    const tellState = () =>
      tell('dataChannelStateChanged', {
        reactTag,
        peerConnectionId: id,
        id: channel.id ?? -1,
        state: channel.readyState,
      });
    channel.onopen = tellState;
    channel.onclosing = tellState;
    channel.onclose = tellState;
    channel.onmessage = ({ data }) => {
      // What arrives while the network is away is dropped, not kept for later.
      if (!network.isConnected) return;
      const isText = typeof data === 'string';
      tell('dataChannelReceiveMessage', {
        reactTag,
        peerConnectionId: id,
        type: isText ? 'text' : 'binary',
        data: isText ? data : Buffer.from(data).toString('base64'),
      });
    };
    // A snapshot for the phone, in which -1 stands for a number that is null, such as the id of a
    // channel that has not been given one yet.
    return {
      peerConnectionId: id,
      reactTag,
      label: channel.label,
      id: channel.id ?? -1,
      ordered: channel.ordered,
      maxPacketLifeTime: channel.maxPacketLifeTime ?? -1,
      maxRetransmits: channel.maxRetransmits ?? -1,
      protocol: channel.protocol,
      negotiated: channel.negotiated,
      readyState: channel.readyState,
    };
  }

  function peerConnectionInit(configuration: RTCConfiguration, id: number): boolean {
    // The round trip through JSON leaves plain data, and a missing configuration becomes an empty
    // one. Only the ICE servers are taken from it.
    const { iceServers = [] } = JSON.parse(JSON.stringify(configuration ?? {}));
    const connection = new NodePeerConnection({ iceServers, bundlePolicy: 'max-bundle' });
    connections.set(id, { connection, channels: new Map() });
    connection.onicecandidate = ({ candidate }) => {
      // A null candidate marks the end of gathering, which the phone learns from the gathering
      // state instead.
      if (!candidate) return;
      const { sdpMid, sdpMLineIndex } = candidate;
      tell('peerConnectionGotICECandidate', {
        pcId: id,
        candidate: { candidate: candidate.candidate, sdpMid, sdpMLineIndex },
        sdp: describe(connection.localDescription),
      });
    };
    connection.onicegatheringstatechange = () =>
      tell('peerConnectionIceGatheringChanged', {
        pcId: id,
        iceGatheringState: connection.iceGatheringState,
        sdp: describe(connection.localDescription),
      });
    connection.oniceconnectionstatechange = () =>
      tell('peerConnectionIceConnectionChanged', {
        pcId: id,
        iceConnectionState: connection.iceConnectionState,
      });
    connection.onconnectionstatechange = () =>
      tell('peerConnectionStateChanged', { pcId: id, connectionState: connection.connectionState });
    connection.onsignalingstatechange = () =>
      tell('peerConnectionSignalingStateChanged', {
        pcId: id,
        signalingState: connection.signalingState,
      });
    // `addChannel` runs before `tell`, so the channel can already be found by its tag when the
    // phone hears of it.
    connection.ondatachannel = ({ channel }) =>
      tell('peerConnectionDidOpenDataChannel', { pcId: id, dataChannel: addChannel(id, channel) });
    return true;
  }

  function close(id: number): void {
    const connection = connections.get(id)?.connection;
    if (!connection) return;
    // These two handlers go first, so that closing can't tell the same states again after the two
    // messages below.
    connection.onconnectionstatechange = null;
    connection.onsignalingstatechange = null;
    tell('peerConnectionStateChanged', { pcId: id, connectionState: 'closed' });
    tell('peerConnectionSignalingStateChanged', { pcId: id, signalingState: 'closed' });
    connection.close();
  }

  const channelOf = (id: number, reactTag: string) => connections.get(id)?.channels.get(reactTag);

  // Without a network the packets stay away, and some seconds later the connection says so.
  let lost: ReturnType<typeof setTimeout> | undefined;
  network.onChange(() => {
    // Each change cancels the message still pending. A network that goes at 0 ms and returns at
    // 200 ms leads to 'connected' alone, never to 'disconnected'.
    clearTimeout(lost);
    const state = network.isConnected ? 'connected' : 'disconnected';
    lost = setTimeout(
      () => {
        for (const [pcId, { connection }] of connections) {
          // The real connection knows nothing of the simulated loss and keeps its own state, so
          // those still being set up or already closed are passed over.
          if (connection.connectionState !== 'connected') continue;
          tell('peerConnectionStateChanged', { pcId, connectionState: state });
        }
      },
      network.isConnected ? 0 : 500,
    );
  });

  return {
    addListener: () => {},
    removeListeners: () => {},
    peerConnectionInit,
    peerConnectionSetConfiguration: (configuration: RTCConfiguration, id: number) => {
      const { iceServers = [] } = JSON.parse(JSON.stringify(configuration));
      // The bundle policy must repeat that of `peerConnectionInit`, since WebRTC refuses to change
      // it on an existing connection.
      connections.get(id)?.connection.setConfiguration({ iceServers, bundlePolicy: 'max-bundle' });
    },
    async peerConnectionCreateOffer(id: number, options: { IceRestart?: string } | null) {
      // The option comes as text: only the string 'true' asks for a restart.
      const offer = await getBlindly(id).createOffer({
        iceRestart: options?.IceRestart === 'true',
      });
      const sdpInfo = { type: offer.type, sdp: offer.sdp };
      return { sdpInfo, transceiversInfo: [], newTransceivers: [] };
    },
    async peerConnectionCreateAnswer(id: number) {
      const answer = await get(id).createAnswer();
      return { sdpInfo: { type: answer.type, sdp: answer.sdp }, transceiversInfo: [] };
    },
    async peerConnectionSetLocalDescription(id: number, { type, sdp }: Description) {
      const connection = get(id);
      await connection.setLocalDescription({ type, sdp });
      // Read back from the connection after the await, so the phone gets the description as it was
      // applied.
      return { sdpInfo: describe(connection.localDescription), transceiversInfo: [] };
    },
    async peerConnectionSetRemoteDescription(id: number, { type, sdp }: Description) {
      const connection = getBlindly(id);
      await connection.setRemoteDescription({ type, sdp });
      const sdpInfo = describe(connection.remoteDescription);
      return { sdpInfo, transceiversInfo: [], newTransceivers: [] };
    },
    async peerConnectionAddICECandidate(id: number, candidate: RTCIceCandidateInit) {
      const connection = get(id);
      await connection.addIceCandidate({ ...candidate });
      return describe(connection.remoteDescription);
    },
    async peerConnectionGetStats(id: number) {
      const statistics = await connections.get(id)?.connection.getStats();
      // Becomes a list of pairs of id and report; an unknown connection gives an empty list.
      return JSON.stringify([...(statistics ?? new Map())]);
    },
    peerConnectionClose: close,
    peerConnectionDispose(id: number) {
      // Called for its check alone. Closing has to come before disposal, because `close` finds
      // nothing once the entry is gone.
      getBlindly(id);
      connections.delete(id);
    },
    peerConnectionRestartIce: (id: number) => connections.get(id)?.connection.restartIce(),
    createDataChannel(id: number, label: string, options: RTCDataChannelInit | null) {
      const known = connections.get(id);
      return known
        ? addChannel(id, known.connection.createDataChannel(label, { ...options }))
        : null;
    },
    dataChannelSend(id: number, reactTag: string, data: string, type: string) {
      const entry = channelOf(id, reactTag);
      if (entry?.channel.readyState !== 'open' || !network.isConnected) return;
      // For text only the length matters here: the buffer of a channel counts UTF-8 bytes, so 'é'
      // adds 2, not 1.
      const bytes = Buffer.from(data, type === 'text' ? 'utf8' : 'base64');
      entry.channel.send(type === 'text' ? data : (new Uint8Array(bytes) as never));
      entry.sent += bytes.length;
      watch(id, reactTag, entry);
    },
    dataChannelClose: (id: number, reactTag: string) => channelOf(id, reactTag)?.channel.close(),
    dataChannelDispose: (id: number, reactTag: string) =>
      void connections.get(id)?.channels.delete(reactTag),
    end() {
      clearTimeout(lost);
      for (const id of connections.keys()) close(id);
    },
  };
};
