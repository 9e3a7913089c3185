import { createWebRtcLayer } from './adapter-webrtc-layer';
import { V8_BASE_LAYER, V8_CURRENT_LAYER } from './v8-current';

export const {
  encodeRequest: encodeTeamProtocolV8WebRtcHttpRequest,
  decodeRequest: decodeTeamProtocolV8WebRtcHttpRequest,
  encodeResponse: encodeTeamProtocolV8WebRtcHttpResponse,
  decodeResponse: decodeTeamProtocolV8WebRtcHttpResponse,
  createEvent: createTeamProtocolV8Event,
  decodeEvent: decodeTeamProtocolV8CurrentEvent,
} = createWebRtcLayer(8, V8_BASE_LAYER, V8_CURRENT_LAYER);
