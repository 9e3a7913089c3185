/*
 * Takes the WebRTC codecs of version 6 out of the layers built in `v6-current` and exports them
 * under flat names.
 */
import { V6_LAYERS } from './v6-current';

export const {
  encodeRequest: encodeTeamProtocolV6WebRtcHttpRequest,
  decodeRequest: decodeTeamProtocolV6WebRtcHttpRequest,
  encodeResponse: encodeTeamProtocolV6WebRtcHttpResponse,
  decodeResponse: decodeTeamProtocolV6WebRtcHttpResponse,
  createEvent: createTeamProtocolV6Event,
  decodeEvent: decodeTeamProtocolV6CurrentEvent,
} = V6_LAYERS.webRtc;
