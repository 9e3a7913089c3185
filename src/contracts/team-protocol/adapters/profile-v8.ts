import { isDynamicRecord } from '../../values/runtime-values';
import { decodeProfileV4Draft, decodeProfileV4Request } from './profile-v4';
import { V8_WIRE_CHECKS } from './v8';
import type { WireChecks } from './wire-check-engine';

/** Reads a generated draft, or the saved agent with the layout in which it stands now. */
export function createProfileResponseDecoder({ version, response }: WireChecks) {
  return (isGeneration: boolean, body: unknown) => {
    if (isGeneration) return decodeProfileV4Draft(body, true);
    if (!isDynamicRecord(body)) throw new Error(`Invalid profile v${version} response.`);
    return {
      agent: response('PATCH', '/v1/agents/profile-saved', 200, body.agent),
      layout: response('GET', '/v1/sidebar-layout', 200, body.layout),
    };
  };
}

export const decodeProfileV8Request = decodeProfileV4Request;
export const decodeProfileV8Response = createProfileResponseDecoder(V8_WIRE_CHECKS);
