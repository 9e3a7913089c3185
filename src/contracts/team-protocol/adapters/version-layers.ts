import { isAgentProviderRef } from '../../providers/agent-providers';
import { textMatching } from '../../values/record-guard';
import { createBaseLayer, type EventOptions, inJsonText } from './adapter-base-layer';
import { createCurrentLayer } from './adapter-current-layer';
import { createWebRtcLayer } from './adapter-webrtc-layer';
import { currentProfileRoutes, profileResponseDecoder } from './profile-routes';
import { decodeProfileV4Draft, decodeProfileV4Request } from './profile-v4';
import type { WireChecks } from './wire-check-engine';

// The versions from 4 on differ in the members that they carry, which the layers know by the version,
// and in the models that a new agent can begin with.

/** Up to version 7 the list of providers is closed: each came with a version. */
const PROVIDER_SINCE: ReadonlyMap<unknown, number> = new Map([
  ['codex', 4],
  ['claude', 4],
  ['grok', 4],
  ['opencode', 4],
  ['antigravity', 5],
  ['acp', 5],
  ['cursor', 6],
  ['cline', 6],
  ['pi', 7],
  ['muse', 7],
]);

const MODEL_BEFORE_V6 = /^[A-Za-z0-9][A-Za-z0-9._:/[\]-]{0,159}$/;
const MODEL = /^[A-Za-z0-9][A-Za-z0-9._:/[\],=-]{0,159}$/;

export function createVersionLayers(checks: WireChecks) {
  const { version } = checks;
  const agentModel = version < 6 ? MODEL_BEFORE_V6 : MODEL;
  const base = createBaseLayer(checks);
  const current = createCurrentLayer({
    checks,
    base,
    profile: currentProfileRoutes({
      decodeRequest: decodeProfileV4Request,
      decodeResponse: profileResponseDecoder(version, decodeProfileV4Draft, checks.response),
    }),
    models: {
      isProvider: (value) =>
        version >= 8
          ? isAgentProviderRef(value)
          : (PROVIDER_SINCE.get(value) ?? Number.POSITIVE_INFINITY) <= version,
      isModel: textMatching(agentModel),
    },
  });
  return {
    agentModel,
    base: {
      ...inJsonText(base),
      /** Gives null for an event that the version can't carry. */
      encodeEvent: (event: unknown, options?: EventOptions) => {
        const wire = base.encodeEvent(event, options);
        return wire === null ? null : JSON.stringify(wire);
      },
      decodeEvent: base.decodeEvent,
    },
    current: inJsonText(current),
    webRtc: createWebRtcLayer(version, base, current),
  };
}
