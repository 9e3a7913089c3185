/*
 * Names the WebRTC codecs of the version 8 layers, of which the response decoder also serves
 * version 9.
 */
import { V8_LAYERS } from './v8-current';

export const {
  encodeRequest: encodeTeamProtocolV8WebRtcHttpRequest,
  decodeRequest: decodeTeamProtocolV8WebRtcHttpRequest,
  encodeResponse: encodeTeamProtocolV8WebRtcHttpResponse,
  decodeResponse: decodeTeamProtocolV8WebRtcHttpResponse,
  createEvent: createTeamProtocolV8Event,
  decodeEvent: decodeTeamProtocolV8CurrentEvent,
} = V8_LAYERS.webRtc;
