import { createHash, randomBytes } from 'node:crypto';
import { WebSocket } from 'ws';
import type { CreateDigest } from '#/team-client/files/running-digest';
import type { PeerPlatform } from '#/team-client/peer/device/peer-platform';
import { NodePeerConnection } from './node-peer-connection';

/** Real WebRTC and sockets in Node, for tests and for the development tools. */
export const nodePeerPlatform: PeerPlatform = {
  openSocket: (url) => new WebSocket(url),
  createConnection: (configuration) => new NodePeerConnection(configuration),
  randomBytes: (count) => Uint8Array.from(randomBytes(count)),
};

/** Native, as on a phone. */
export const createNodeDigest: CreateDigest = () => createHash('sha256');
