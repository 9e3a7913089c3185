/*
 * Translates between what phones send and receive and the shapes that the host works with, without
 * keeping anything between calls. Requests, answers and events each try the codecs of the optional
 * features first, and go through the version 8 adapters where none of those claims the path or the
 * event. Decoding treats all phones alike, while encoding can depend on the capabilities that the
 * caller passes along.
 */
import { BROWSER_SECRET_CAPABILITY } from '#/contracts/agents/browser-takeover';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import { optionalTeamEvent } from '#/contracts/team-protocol/adapters/optional-events';
import { teamSideRouteCodec } from '#/contracts/team-protocol/adapters/optional-routes';
import {
  createTeamProtocolV8Event,
  decodeTeamProtocolV8WebRtcHttpRequest,
  encodeTeamProtocolV8WebRtcHttpResponse,
} from '#/contracts/team-protocol/adapters/v8-webrtc';
import {
  decodeTeamProtocolSupportV9,
  TEAM_SEMANTIC_TAGS_CAPABILITY,
} from '#/contracts/team-protocol/adapters/v9';
import { toWireAgentKeys } from '#/contracts/team-protocol/adapters/wire-agent-keys';
import { TEAM_CONTEXT_USAGE_CAPABILITY } from '#/contracts/team-protocol/features/agents/context-usage-v1';
import { TEAM_SUBAGENTS_CAPABILITY } from '#/contracts/team-protocol/features/agents/subagents-v1';
import { BROWSER_SIGN_IN_CAPABILITY } from '#/contracts/team-protocol/features/browser/browser-sign-in-v1';
import { TEAM_CHANNEL_ATTENTION_CAPABILITY } from '#/contracts/team-protocol/features/channels/channel-attention-v1';
import { TEAM_HISTORY_EXTENT_CAPABILITY } from '#/contracts/team-protocol/features/conversation/history-extent-v1';
import { TEAM_PROMPT_MULTI_SELECT_CAPABILITY } from '#/contracts/team-protocol/features/conversation/prompt-multi-select-v1';
import { addUiBlockAutoAnswers } from '#/contracts/team-protocol/features/conversation/ui-block-auto-answers';
import {
  AGENT_TASK_UI_BLOCKS_CAPABILITY,
  negotiatedUiBlocks,
  TEAM_UI_BLOCK_AUTO_ANSWER_CAPABILITY,
  TEAM_UI_BLOCKS_V2_CAPABILITY,
} from '#/contracts/team-protocol/features/conversation/ui-blocks';
import { decodeTeamProtocolV2Json } from '#/contracts/team-protocol/frames/protocol-frames';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';

// Between the app's current shapes, in which a host keeps everything, and the version 9 wire. What a
// phone does not understand is left out for it.

export type PhoneCapabilities = ReadonlySet<string>;

export type HostRequest = { method: string; path: string; body: unknown };

/**
 * The path alone picks the codec; the method matters only where no optional feature has the path.
 * Both options are on for whichever phone asks, as its capabilities are not known here.
 */
export function decodeHostRequest({ method, path, body }: HostRequest): unknown {
  const codec = teamSideRouteCodec(path);
  return codec
    ? codec.request(path, body)
    : decodeTeamProtocolV8WebRtcHttpRequest(method, path, body, {
        preserveSemanticTags: true,
        agentCreateModel: true,
      });
}

/**
 * Answers and events share these, so that a message is cut down the same way whether a phone
 * fetches it or hears of it live.
 */
const conversationOptions = (phone: PhoneCapabilities) => ({
  preserveSemanticTags: phone.has(TEAM_SEMANTIC_TAGS_CAPABILITY),
  uiBlocks: negotiatedUiBlocks(phone),
  subagents: phone.has(TEAM_SUBAGENTS_CAPABILITY),
  promptMultiSelect: phone.has(TEAM_PROMPT_MULTI_SELECT_CAPABILITY),
});

/** For successful answers only. */
export function encodeHostAnswer(
  { method, path }: Pick<HostRequest, 'method' | 'path'>,
  status: number,
  body: unknown,
  phone: PhoneCapabilities,
): unknown {
  // Returns before the capabilities are looked at, so this answer does not depend on them.
  if (path === TEAM_API_ROUTES.compatibility) return decodeTeamProtocolSupportV9(body);
  const codec = teamSideRouteCodec(path);
  // Neither branch sees the options of the other: a capability that concerns both kinds of routes
  // has to be passed twice, as `historyExtent` is.
  const answer = codec
    ? codec.response(path, status, body, {
        historyExtent: phone.has(TEAM_HISTORY_EXTENT_CAPABILITY),
        channelAttention: phone.has(TEAM_CHANNEL_ATTENTION_CAPABILITY),
        agentTaskUiBlocks: phone.has(AGENT_TASK_UI_BLOCKS_CAPABILITY),
        uiBlocksV2: phone.has(TEAM_UI_BLOCKS_V2_CAPABILITY),
      })
    : encodeTeamProtocolV8WebRtcHttpResponse(method, path, status, body, {
        ...conversationOptions(phone),
        historyExtent: phone.has(TEAM_HISTORY_EXTENT_CAPABILITY),
      });
  // Nothing is returned to use: the encoded answer is changed in place, with the help of the body
  // from before the encoding. That is why it stands after the encoding and before the last step,
  // which then also covers what was added.
  if (phone.has(TEAM_UI_BLOCK_AUTO_ANSWER_CAPABILITY)) addUiBlockAutoAnswers(answer, body);
  return decodeTeamProtocolV2Json(answer);
}

export function encodeHostEvent(event: CurrentEvent, phone: PhoneCapabilities): unknown {
  // The events of optional features are the same in the app and on the wire.
  if (optionalTeamEvent(event) !== null) return decodeTeamProtocolV2Json(event);
  // The adapter gets the event with its agent keys already in wire form, and only the payload of
  // what it makes is handed on.
  const { payload } = createTeamProtocolV8Event(1, toWireAgentKeys(event), {
    ...conversationOptions(phone),
    preserveBrowserSecrets: phone.has(BROWSER_SECRET_CAPABILITY),
    browserSignIn: phone.has(BROWSER_SIGN_IN_CAPABILITY),
    contextUsage: phone.has(TEAM_CONTEXT_USAGE_CAPABILITY),
  });
  if (phone.has(TEAM_UI_BLOCK_AUTO_ANSWER_CAPABILITY)) addUiBlockAutoAnswers(payload, event);
  return payload;
}
