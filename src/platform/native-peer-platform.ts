/// <reference path="./web-rtc-logger.d.ts" />
import { RTCPeerConnection } from 'react-native-webrtc';
import Logger from 'react-native-webrtc/lib/module/Logger';
import { isDynamicRecord, isOneOf } from '#/contracts/values/value-guards';
import type { NativeChannelPort } from '#/team-client/peer/device/buffered-data-channel';
import {
  NativePeerConnection,
  type NativePeerPort,
} from '#/team-client/peer/device/native-peer-connection';
import type { PeerPlatform, SessionDescription } from '#/team-client/peer/device/peer-platform';
import { random } from './random';

// The library switches its own debug log on when it loads, in releases too: so it has to load before.
void RTCPeerConnection;
// An import whose name no code uses can be dropped when it is compiled. The `void` line above
// counts as a use, so the library is loaded by the time this call changes its logger.
Logger.enable('');

type NativeChannel = ReturnType<RTCPeerConnection['createDataChannel']>;

const CHANNEL_STATES = ['connecting', 'open', 'closing', 'closed'] as const;

/**
 * Wraps channels from both directions: those that `createDataChannel` opens here and those that
 * the other side opens, which arrive with `datachannel`.
 */
function channelPort(channel: NativeChannel): NativeChannelPort {
  // Set before the port is handed out, so that binary messages reach `listeners.message` as an
  // `ArrayBuffer`.
  channel.binaryType = 'arraybuffer';
  return {
    label: channel.label,
    // A state outside the four known ones counts as "connecting", so a channel is never taken for
    // open by mistake.
    readyState: () =>
      isOneOf(CHANNEL_STATES, channel.readyState) ? channel.readyState : 'connecting',
    nativeBufferedAmount: () => channel.bufferedAmount,
    setNativeLowThreshold(bytes) {
      channel.bufferedAmountLowThreshold = bytes;
    },
    // Both branches make the same call: the check only narrows the type, so that each fits one
    // overload of `send`.
    send: (data) => (typeof data === 'string' ? channel.send(data) : channel.send(data)),
    listen(listeners) {
      channel.addEventListener('open', listeners.open);
      channel.addEventListener('message', ({ data }) => listeners.message(data));
      channel.addEventListener('error', listeners.error);
      channel.addEventListener('close', listeners.close);
      channel.addEventListener('bufferedamountlow', listeners.bufferedAmountLow);
    },
  };
}

function connectionPort(connection: RTCPeerConnection): NativePeerPort {
  return {
    connectionState: () => connection.connectionState,
    // With `||`, an empty text becomes null just as a missing description does.
    localSdp: () => connection.localDescription?.sdp || null,
    remoteSdp: () => connection.remoteDescription?.sdp || null,
    listen(listeners) {
      // A null candidate is passed on as null, not as an object. `??` replaces only null and
      // undefined, so a line index of 0 stays 0.
      connection.addEventListener('icecandidate', ({ candidate }) =>
        listeners.icecandidate(
          candidate && {
            candidate: candidate.candidate,
            sdpMid: candidate.sdpMid ?? null,
            sdpMLineIndex: candidate.sdpMLineIndex ?? null,
          },
        ),
      );
      connection.addEventListener('datachannel', ({ channel }) =>
        listeners.datachannel(channelPort(channel)),
      );
      connection.addEventListener('connectionstatechange', listeners.connectionstatechange);
    },
    createDataChannel: (label, options) =>
      channelPort(connection.createDataChannel(label, options)),
    // The offer is taken as unknown and checked: anything but a record becomes an empty object,
    // and a failure still rejects.
    async createOffer(options) {
      const offer: unknown = await connection.createOffer(options);
      return isDynamicRecord(offer) ? offer : {};
    },
    setLocalDescription: (description) =>
      connection.setLocalDescription(nativeDescription(description)),
    setRemoteDescription: (description) =>
      connection.setRemoteDescription(nativeDescription(description)),
    addIceCandidate: (candidate) => connection.addIceCandidate(candidate),
    setConfiguration: (configuration) => connection.setConfiguration(configuration),
    // A caller can go through the result without a check, as anything but a `Map` becomes an empty
    // one.
    async getStats() {
      const statistics: unknown = await connection.getStats();
      return statistics instanceof Map ? statistics : new Map();
    },
    restartIce: () => connection.restartIce(),
    close: () => connection.close(),
  };
}

/**
 * A description that comes without `sdp` is given an empty text, so the library gets a string for
 * it in both setters.
 */
const nativeDescription = ({ type, sdp = '' }: SessionDescription) => ({ type, sdp });

/** What a remote peer needs of the phone. */
export const nativePeerPlatform: PeerPlatform = {
  openSocket: (url) => new WebSocket(url),
  // Each call makes a new connection, wrapped twice: `connectionPort` evens out the library's
  // types, and `NativePeerConnection` works on that port alone.
  createConnection: ({ iceServers }) =>
    new NativePeerConnection(
      connectionPort(new RTCPeerConnection({ iceServers, bundlePolicy: 'max-bundle' })),
    ),
  randomBytes: random.bytes,
};
