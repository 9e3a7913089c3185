import { createHash, randomBytes } from 'node:crypto';
import wrtc from '@roamhq/wrtc';
import { WebSocket } from 'ws';
import type { CreateDigest } from '#/team-client/files/running-digest';
import type { NativeChannelPort } from '#/team-client/peer/device/buffered-data-channel';
import {
  NativePeerConnection,
  type NativePeerPort,
} from '#/team-client/peer/device/native-peer-connection';
import type { PeerPlatform } from '#/team-client/peer/device/peer-platform';
import { closeConnection } from './close-connection';

/** Short against the time in which a local connection drains what still waits at the low mark. */
const LOOK_MS = 4;

// Every look at an object of this WebRTC stack waits for another thread, so its states are kept here.

/**
 * Runs the steps in order, outside the callback that they come from: this stack goes on with one
 * callback for as long as messages arrive, and frees none of them before it has ended.
 */
function createDelivery(): (step: () => void) => void {
  let waiting: (() => void)[] = [];
  function deliver(): void {
    const steps = waiting;
    waiting = [];
    for (const step of steps) step();
  }
  return (step) => {
    if (waiting.push(step) === 1) setImmediate(deliver);
  };
}

function channelPort(channel: RTCDataChannel): NativeChannelPort {
  const deliver = createDelivery();
  let readyState = channel.readyState;
  let waiting = 0;
  let drained = 0;
  let onDrained = (): void => {};
  let isWatched = false;

  /** The stack never tells that its buffer has drained. */
  function look(): void {
    isWatched = false;
    if (readyState !== 'open') return;
    const left = channel.bufferedAmount;
    drained = waiting - left;
    waiting = left;
    if (drained > 0) onDrained();
    if (waiting > 0) watch();
  }

  function watch(): void {
    if (!isWatched) setTimeout(look, LOOK_MS);
    isWatched = true;
  }

  channel.binaryType = 'arraybuffer';
  return {
    label: channel.label,
    readyState: () => readyState,
    nativeBufferedAmount: () => drained,
    setNativeLowThreshold: () => {},
    send(data) {
      channel.send(data as string);
      waiting += typeof data === 'string' ? Buffer.byteLength(data) : data.byteLength;
      watch();
    },
    listen(listeners) {
      const changed = (tell: () => void) => () => {
        readyState = channel.readyState;
        deliver(tell);
      };
      onDrained = listeners.bufferedAmountLow;
      channel.onopen = changed(listeners.open);
      channel.onclose = changed(listeners.close);
      channel.onerror = changed(listeners.error);
      channel.onmessage = ({ data }) => deliver(() => listeners.message(data));
    },
  };
}

function connectionPort(connection: RTCPeerConnection): NativePeerPort {
  let connectionState = connection.connectionState;
  const channels: RTCDataChannel[] = [];
  const portOf = (channel: RTCDataChannel) => {
    channels.push(channel);
    return channelPort(channel);
  };
  return {
    connectionState: () => connectionState,
    localSdp: () => connection.localDescription?.sdp ?? null,
    remoteSdp: () => connection.remoteDescription?.sdp ?? null,
    listen(listeners) {
      connection.onicecandidate = ({ candidate }) => listeners.icecandidate(candidate);
      connection.ondatachannel = ({ channel }) => listeners.datachannel(portOf(channel));
      connection.onconnectionstatechange = () => {
        connectionState = connection.connectionState;
        listeners.connectionstatechange();
      };
    },
    createDataChannel: (label, options) => portOf(connection.createDataChannel(label, options)),
    createOffer: (options) => connection.createOffer(options),
    setLocalDescription: (description) => connection.setLocalDescription(description),
    setRemoteDescription: (description) => connection.setRemoteDescription(description),
    addIceCandidate: (candidate) => connection.addIceCandidate(candidate),
    setConfiguration: (configuration) => connection.setConfiguration(configuration),
    getStats: async () => new Map(await connection.getStats()),
    restartIce: () => connection.restartIce(),
    close() {
      connection.onconnectionstatechange = null;
      connectionState = 'closed';
      void closeConnection(connection, channels);
    },
  };
}

/** Real WebRTC and sockets in Node, for tests and for the development tools. */
export const nodePeerPlatform: PeerPlatform = {
  openSocket: (url) => new WebSocket(url),
  createConnection: (configuration) =>
    new NativePeerConnection(connectionPort(new wrtc.RTCPeerConnection(configuration))),
  randomBytes: (count) => Uint8Array.from(randomBytes(count)),
};

/** Native, as on a phone. */
export const createNodeDigest: CreateDigest = () => createHash('sha256');
