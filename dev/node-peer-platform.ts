import { randomBytes } from 'node:crypto';
import wrtc from '@roamhq/wrtc';
import { WebSocket } from 'ws';
import type { PeerPlatform } from '../src/team-client/peer/peer-platform';

/** Real WebRTC and sockets in Node, for tests and for the development tools. */
export const nodePeerPlatform: PeerPlatform = {
  openSocket: (url) => new WebSocket(url),
  createConnection: (configuration) => new wrtc.RTCPeerConnection(configuration),
  randomBytes: (count) => Uint8Array.from(randomBytes(count)),
};
