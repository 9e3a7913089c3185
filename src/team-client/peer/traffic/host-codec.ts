import {
  optionalTeamEvent,
  optionalTeamEventToCurrent,
} from '#/contracts/team-protocol/adapters/optional-events';
import { teamSideRouteCodec } from '#/contracts/team-protocol/adapters/optional-routes';
import {
  decodeTeamProtocolV8CurrentEvent,
  encodeTeamProtocolV8WebRtcHttpRequest,
} from '#/contracts/team-protocol/adapters/v8-webrtc';
import { TEAM_PROTOCOL_V9 } from '#/contracts/team-protocol/adapters/v9';
import { decodeTeamProtocolV9WebRtcHttpResponse } from '#/contracts/team-protocol/adapters/v9-webrtc';
import { addUiBlockAutoAnswers } from '#/contracts/team-protocol/features/conversation/ui-block-auto-answers';
import type { TeamProtocolV2EventFrame } from '#/contracts/team-protocol/frames/protocol-frames';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import type { HostEvent, RemotePeerAnswer, RemotePeerRequest } from '../remote-peer-types';

// Between the app's current shapes and those of the wire. Each function throws for what it refuses.

const UI_BLOCKS = { agentTaskUiBlocks: true, uiBlocksV2: true };
const ANSWER_FLAGS = { historyExtent: true, channelAttention: true, ...UI_BLOCKS };

/** The first request of a connection: its answer tells which protocol the host speaks. */
export function isCompatibilityRead({
  method,
  path,
}: Pick<RemotePeerRequest, 'method' | 'path'>): boolean {
  return method === 'GET' && path === TEAM_API_ROUTES.compatibility;
}

/** Hosts before version 9 send no automatic answers of question blocks. */
const sendsAutoAnswers = (hostProtocol = 0) => hostProtocol >= TEAM_PROTOCOL_V9;

export function encodeHostRequest({ method, path, body }: RemotePeerRequest): unknown {
  const codec = teamSideRouteCodec(path);
  if (codec !== null) return codec.request(path, body);
  return encodeTeamProtocolV8WebRtcHttpRequest(method, path, body, {
    preserveSemanticTags: true,
    agentCreateModel: true,
  });
}

function decodeAnswerBody(
  { method, path }: Pick<RemotePeerRequest, 'method' | 'path'>,
  { status, body }: RemotePeerAnswer,
  hostProtocol: number | undefined,
): unknown {
  const codec = teamSideRouteCodec(path);
  if (codec !== null) return codec.response(path, status, body, ANSWER_FLAGS);
  const decoded = decodeTeamProtocolV9WebRtcHttpResponse(method, path, status, body);
  if (sendsAutoAnswers(hostProtocol)) addUiBlockAutoAnswers(decoded, body);
  return decoded;
}

export function decodeHostAnswer(
  request: Pick<RemotePeerRequest, 'method' | 'path'>,
  answer: RemotePeerAnswer,
  hostProtocol: number | undefined,
): RemotePeerAnswer {
  const { status } = answer;
  try {
    return { status, body: decodeAnswerBody(request, answer, hostProtocol) };
  } catch (error) {
    // The status of a refusal says enough, whatever came with it.
    if (status >= 400) return { status, body: {} };
    throw error;
  }
}

/** Null for an event of a type that this client does not know; throws for a malformed one. */
export function decodeHostEvent(
  frame: Extract<TeamProtocolV2EventFrame, { type: 'event' }>,
  hostProtocol: number | undefined,
  malformed: () => Error,
): HostEvent | null {
  const { payload } = frame;
  const optional = optionalTeamEvent(payload, UI_BLOCKS);
  const outcome =
    optional === null
      ? decodeTeamProtocolV8CurrentEvent(frame)
      : ({ status: 'known', event: optionalTeamEventToCurrent(optional) } as const);
  if (outcome.status === 'invalid') throw malformed();
  if (outcome.status === 'unknown') return null;
  if (sendsAutoAnswers(hostProtocol)) addUiBlockAutoAnswers(outcome.event, payload);
  return outcome.event;
}
