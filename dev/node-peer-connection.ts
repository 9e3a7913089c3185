import { createPolyfillRTCPeerConnection } from 'werift/polyfill/dom';

const Connection = createPolyfillRTCPeerConnection({
  iceServers: [],
  iceUseDefaultStunServer: false,
  iceAdditionalHostAddresses: ['127.0.0.1'],
  // As browsers take them.
  maxMessageSize: 256 * 1024,
}) as unknown as typeof RTCPeerConnection;

/**
 * WebRTC in Node, as in a browser. One thing differs: `send` on a channel that has closed does nothing,
 * and says nothing.
 */
export class NodePeerConnection extends Connection {
  /** Browsers pass over a candidate that belongs to an earlier offer; the library refuses it. */
  override async addIceCandidate(candidate?: RTCIceCandidateInit | null): Promise<void> {
    await super.addIceCandidate(candidate).catch((error: Error) => {
      if (error.name !== 'OperationError') throw error;
    });
  }
}

/** Whether the library itself stands in this line of a stack trace. */
export const isPeerConnectionCode = (line: string) => line.includes('/node_modules/werift/');
