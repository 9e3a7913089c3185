// The protocol in one place, for programs outside the app's own source. The app imports from the files.

export {
  decodeTeamProtocolV1CurrentClientEvent,
  decodeTeamProtocolV1CurrentEvent,
  decodeTeamProtocolV1CurrentHttpRequest,
  decodeTeamProtocolV1CurrentHttpResponse,
  encodeTeamProtocolV1CurrentClientEvent,
  encodeTeamProtocolV1CurrentEvent,
  encodeTeamProtocolV1CurrentHttpRequest,
  encodeTeamProtocolV1CurrentHttpResponse,
  toWireTeamProtocolV1ClientEvent,
} from './adapters/v1-current';
export {
  createTeamProtocolV2Event,
  createTeamProtocolV2Request,
  createTeamProtocolV2Response,
  decodeTeamProtocolV2CurrentEvent,
  decodeTeamProtocolV2CurrentHttpRequest,
  decodeTeamProtocolV2CurrentHttpResponse,
  encodeTeamProtocolV2CurrentHttpRequest,
  encodeTeamProtocolV2CurrentHttpResponse,
} from './adapters/v2-current';
export {
  decodeTeamProtocolV3HttpRequest,
  decodeTeamProtocolV3HttpResponse,
  TEAM_PROTOCOL_V3,
  TEAM_PROTOCOL_V3_CAPABILITIES,
} from './adapters/v3';
export {
  decodeTeamProtocolV3CurrentHttpRequest,
  decodeTeamProtocolV3CurrentHttpResponse,
  encodeTeamProtocolV3CurrentHttpRequest,
  encodeTeamProtocolV3CurrentHttpResponse,
} from './adapters/v3-current';
export {
  decodeTeamProtocolV3WebRtcHttpRequest,
  decodeTeamProtocolV3WebRtcHttpResponse,
  encodeTeamProtocolV3WebRtcHttpRequest,
  encodeTeamProtocolV3WebRtcHttpResponse,
  isTeamProtocolV3OnlyRoute,
} from './adapters/v3-webrtc';
export { decodeTeamProtocolV4HttpRequest, decodeTeamProtocolV4HttpResponse } from './adapters/v4';
export {
  decodeTeamProtocolV4CurrentHttpRequest,
  decodeTeamProtocolV4CurrentHttpResponse,
  encodeTeamProtocolV4CurrentHttpRequest,
  encodeTeamProtocolV4CurrentHttpResponse,
} from './adapters/v4-current';
export {
  createTeamProtocolV4Event,
  decodeTeamProtocolV4CurrentEvent,
  decodeTeamProtocolV4WebRtcHttpRequest,
  decodeTeamProtocolV4WebRtcHttpResponse,
  encodeTeamProtocolV4WebRtcHttpRequest,
  encodeTeamProtocolV4WebRtcHttpResponse,
} from './adapters/v4-webrtc';
export { decodeTeamProtocolV5HttpRequest, decodeTeamProtocolV5HttpResponse } from './adapters/v5';
export {
  decodeTeamProtocolV5CurrentHttpRequest,
  decodeTeamProtocolV5CurrentHttpResponse,
  encodeTeamProtocolV5CurrentHttpRequest,
  encodeTeamProtocolV5CurrentHttpResponse,
  V5_AGENT_MODEL,
} from './adapters/v5-current';
export {
  createTeamProtocolV5Event,
  decodeTeamProtocolV5CurrentEvent,
  decodeTeamProtocolV5WebRtcHttpRequest,
  decodeTeamProtocolV5WebRtcHttpResponse,
  encodeTeamProtocolV5WebRtcHttpRequest,
  encodeTeamProtocolV5WebRtcHttpResponse,
} from './adapters/v5-webrtc';
export { decodeTeamProtocolV6HttpRequest, decodeTeamProtocolV6HttpResponse } from './adapters/v6';
export {
  decodeTeamProtocolV6CurrentHttpRequest,
  decodeTeamProtocolV6CurrentHttpResponse,
  encodeTeamProtocolV6CurrentHttpRequest,
  encodeTeamProtocolV6CurrentHttpResponse,
  V6_AGENT_MODEL,
} from './adapters/v6-current';
export {
  createTeamProtocolV6Event,
  decodeTeamProtocolV6CurrentEvent,
  decodeTeamProtocolV6WebRtcHttpRequest,
  decodeTeamProtocolV6WebRtcHttpResponse,
  encodeTeamProtocolV6WebRtcHttpRequest,
  encodeTeamProtocolV6WebRtcHttpResponse,
} from './adapters/v6-webrtc';
export { decodeTeamProtocolV7HttpRequest, decodeTeamProtocolV7HttpResponse } from './adapters/v7';
export {
  decodeTeamProtocolV7CurrentHttpRequest,
  decodeTeamProtocolV7CurrentHttpResponse,
  encodeTeamProtocolV7CurrentHttpRequest,
  encodeTeamProtocolV7CurrentHttpResponse,
  V7_AGENT_MODEL,
} from './adapters/v7-current';
export {
  createTeamProtocolV7Event,
  decodeTeamProtocolV7CurrentEvent,
  decodeTeamProtocolV7WebRtcHttpRequest,
  decodeTeamProtocolV7WebRtcHttpResponse,
  encodeTeamProtocolV7WebRtcHttpRequest,
  encodeTeamProtocolV7WebRtcHttpResponse,
} from './adapters/v7-webrtc';
export {
  decodeTeamProtocolV8HttpRequest,
  decodeTeamProtocolV8HttpResponse,
  TEAM_OPEN_PROVIDERS_CAPABILITY,
} from './adapters/v8';
export {
  decodeTeamProtocolV8CurrentHttpRequest,
  decodeTeamProtocolV8CurrentHttpResponse,
  encodeTeamProtocolV8CurrentHttpRequest,
  encodeTeamProtocolV8CurrentHttpResponse,
} from './adapters/v8-current';
export {
  createTeamProtocolV8Event,
  decodeTeamProtocolV8CurrentEvent,
  decodeTeamProtocolV8WebRtcHttpRequest,
  decodeTeamProtocolV8WebRtcHttpResponse,
  encodeTeamProtocolV8WebRtcHttpRequest,
  encodeTeamProtocolV8WebRtcHttpResponse,
} from './adapters/v8-webrtc';
export {
  decodeTeamProtocolSupportV9,
  TEAM_LONG_CAPABILITY_LISTS_CAPABILITY,
  TEAM_PROTOCOL_V9,
  TEAM_PROTOCOL_V9_CAPABILITIES,
} from './adapters/v9';
export { decodeTeamProtocolV9WebRtcHttpResponse } from './adapters/v9-webrtc';
export {
  legacyTeamCapabilities,
  TEAM_AGENT_CREATE_MODEL_CAPABILITY,
  TEAM_BOOTSTRAP_CAPABILITIES,
  TEAM_BROWSER_NAVIGATION_CAPABILITY,
  TEAM_CONVERSATION_UNREAD_CAPABILITY,
  TEAM_EML_ATTACHMENTS_CAPABILITY,
  TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
  TEAM_MESSAGE_CLIENT_ID_CAPABILITY,
  TEAM_MP4_ATTACHMENTS_CAPABILITY,
  TEAM_PROTOCOL_V9_ONLY_CAPABILITIES,
  TEAM_SEMANTIC_TAGS_CAPABILITY,
  TEAM_ZIP_ATTACHMENTS_CAPABILITY,
  teamCapabilitiesForProtocol,
  teamCapabilitiesVisibleToProtocol,
} from './features/capabilities';
export * from './features/core-routes';
export { teamProtocolV2AuthenticationTranscript } from './frames/authentication-statement';
export {
  decodeTeamProtocolSupportV1,
  highestCommonTeamProtocol,
  teamProtocolUpdateDirection,
} from './frames/compatibility';
export { decodeTeamProtocolV2FileChunk, encodeTeamProtocolV2FileChunk } from './frames/file-chunks';
export {
  decodeTeamProtocolV2AuthFrame,
  decodeTeamProtocolV2EventFrame,
  decodeTeamProtocolV2FileControlFrame,
  decodeTeamProtocolV2Json,
  decodeTeamProtocolV2RpcFrame,
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2,
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER,
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER,
  TEAM_PROTOCOL_V2_CHANNELS,
  TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES,
  TEAM_PROTOCOL_V2_MAX_FILE_BYTES,
  TEAM_PROTOCOL_V2_MAX_FILE_SET_BYTES,
  TEAM_PROTOCOL_V2_MAX_JSON_FRAME_BYTES,
} from './frames/protocol-frames';
export {
  decodeTeamProtocolV1ClientEvent,
  encodeTeamProtocolV1ClientEvent,
} from './v1/client-events';
export { decodeTeamProtocolV1Event, encodeTeamProtocolV1Event } from './v1/events';
export { decodeTeamProtocolV1HttpRequest } from './v1/requests';
export { decodeTeamProtocolV1HttpResponse } from './v1/responses';
export {
  isTeamProtocolV1Capability,
  TEAM_APP_VERSION_HEADER,
  TEAM_CAPABILITIES_HEADER,
  TEAM_PROTOCOL_V1,
  TEAM_PROTOCOL_V1_CAPABILITIES,
  TEAM_PROTOCOL_V1_WEBSOCKET,
  TEAM_PROTOCOL_VERSION_HEADER,
  teamProtocolV1HttpRoute,
} from './v1/routes';
