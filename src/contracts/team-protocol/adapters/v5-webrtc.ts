/*
 * Names the peer channel's set from V5_LAYERS, so it rests on the same wire checks as the other
 * sets.
 */
import { V5_LAYERS } from './v5-current';

export const {
  encodeRequest: encodeTeamProtocolV5WebRtcHttpRequest,
  decodeRequest: decodeTeamProtocolV5WebRtcHttpRequest,
  encodeResponse: encodeTeamProtocolV5WebRtcHttpResponse,
  decodeResponse: decodeTeamProtocolV5WebRtcHttpResponse,
  createEvent: createTeamProtocolV5Event,
  decodeEvent: decodeTeamProtocolV5CurrentEvent,
} = V5_LAYERS.webRtc;
