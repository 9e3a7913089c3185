/*
 * Names the version 7 WebRTC codecs, which share their base and current layers with the exports of
 * `v7-current`.
 */
import { V7_LAYERS } from './v7-current';

export const {
  encodeRequest: encodeTeamProtocolV7WebRtcHttpRequest,
  decodeRequest: decodeTeamProtocolV7WebRtcHttpRequest,
  encodeResponse: encodeTeamProtocolV7WebRtcHttpResponse,
  decodeResponse: decodeTeamProtocolV7WebRtcHttpResponse,
  createEvent: createTeamProtocolV7Event,
  decodeEvent: decodeTeamProtocolV7CurrentEvent,
} = V7_LAYERS.webRtc;
