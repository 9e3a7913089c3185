import { isAgentModel } from '../../providers/agent-models';
import { isAgentProviderRef } from '../../providers/agent-providers';
import { createBaseLayer, inJsonText } from './adapter-base-layer';
import { createCurrentLayer } from './adapter-current-layer';
import { currentProfileRoutes } from './profile-routes';
import { decodeProfileV8Request, decodeProfileV8Response } from './profile-v8';
import { V8_WIRE_CHECKS } from './v8';

export const V8_BASE_LAYER = createBaseLayer(V8_WIRE_CHECKS);

export const V8_CURRENT_LAYER = createCurrentLayer({
  checks: V8_WIRE_CHECKS,
  base: V8_BASE_LAYER,
  profile: currentProfileRoutes({
    decodeRequest: decodeProfileV8Request,
    decodeResponse: decodeProfileV8Response,
  }),
  models: { isProvider: isAgentProviderRef, isModel: isAgentModel },
});

export const {
  encodeRequest: encodeTeamProtocolV8BaseCurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV8BaseCurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV8BaseCurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV8BaseCurrentHttpResponse,
} = inJsonText(V8_BASE_LAYER);

export const {
  encodeRequest: encodeTeamProtocolV8CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV8CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV8CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV8CurrentHttpResponse,
} = inJsonText(V8_CURRENT_LAYER);

export const decodeTeamProtocolV8BaseCurrentEvent = V8_BASE_LAYER.decodeEvent;

export function encodeTeamProtocolV8BaseCurrentEvent(
  ...call: Parameters<typeof V8_BASE_LAYER.encodeEvent>
): string | null {
  const event = V8_BASE_LAYER.encodeEvent(...call);
  return event === null ? null : JSON.stringify(event);
}
