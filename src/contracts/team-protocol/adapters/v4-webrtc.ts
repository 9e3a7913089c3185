/*
 * Names the peer channel's set from V4_LAYERS, which creates events here where the base set
 * encodes them.
 */
import { V4_LAYERS } from './v4-current';

export const {
  encodeRequest: encodeTeamProtocolV4WebRtcHttpRequest,
  decodeRequest: decodeTeamProtocolV4WebRtcHttpRequest,
  encodeResponse: encodeTeamProtocolV4WebRtcHttpResponse,
  decodeResponse: decodeTeamProtocolV4WebRtcHttpResponse,
  createEvent: createTeamProtocolV4Event,
  decodeEvent: decodeTeamProtocolV4CurrentEvent,
} = V4_LAYERS.webRtc;
