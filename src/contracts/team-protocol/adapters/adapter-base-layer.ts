/*
 * Translates requests, answers and events between the current form and the wire form of one
 * protocol version. On the way out, keys are renamed and chat tags written out before the
 * version's check runs; on the way in, the check runs first and the renaming follows. Because the
 * check drops members newer than the version, the event methods keep the unchecked value at hand
 * and copy such members back from it. Version flags, fixed when the layer is made, and the
 * caller's options decide which of them return.
 */
import { type AgentEvent, isAgentEvent } from '../../conversation/agent-events';
import { downconvertCurrentTags } from '../../conversation/chat-tags';
import { isTeamRealtimeEvent, type TeamRealtimeEvent } from '../../hosts/team-realtime-events';
import { agentProviderName, isAgentProvider } from '../../providers/agent-providers';
import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { withRuntimeSnapshotContextUsage } from '../features/agents/context-usage-v1';
import { withConversationSubagents } from '../features/agents/subagents-v1';
import {
  restoreBrowserSecretMetadata,
  restoreBrowserTakeoverReason,
} from '../features/browser/browser-secret-v1';
import { withEventPromptMultiSelect } from '../features/conversation/prompt-multi-select-v1';
import {
  conversationUiBlocksWire,
  type UiBlocksSetting,
  type UiBlocksWire,
  withConversationUiBlocks,
} from '../features/conversation/ui-blocks';
import {
  eventConversationKey,
  withConversationPlans,
  withConversationSenders,
} from './conversation-merges';
import {
  toCurrentAgentKeys,
  toCurrentAgentKeysObjectForPath,
  toWireAgentKeys,
  toWireAgentKeysObjectForPath,
} from './wire-agent-keys';
import type { BaseChecks } from './wire-check-engine';

// The routes and events that a version left as they were: the words of the wire, the chat tags, the
// version's check, and the newer members that the check dropped. Values go in and come out; a check
// or a change of words makes new records, so nothing needs a copy.

export type WireOptions = {
  /** Keep the references of chat tags in texts instead of writing them out. */
  preserveSemanticTags?: boolean;
};

/**
 * Read only when an event is encoded. Some need a version as well: promptMultiSelect, subagents
 * and uiBlocks work from 7, contextUsage and browserSignIn from 8. Below that they have no effect.
 */
export type EventOptions = WireOptions & {
  preserveBrowserSecrets?: boolean;
  /** Keep why a person is asked to take the browser over. */
  browserSignIn?: boolean;
  promptMultiSelect?: boolean;
  contextUsage?: boolean;
  subagents?: boolean;
  uiBlocks?: UiBlocksSetting;
};

export type CurrentEvent = AgentEvent | TeamRealtimeEvent;

/**
 * Unknown and invalid stay apart, so that a caller can pass over an event it doesn't know and
 * still notice a broken one.
 */
export type CurrentEventOutcome =
  | { kind: 'known'; event: CurrentEvent }
  | { kind: 'unknown'; type: string }
  | { kind: 'invalid'; type: string | null };

/** The phone encodes requests and decodes answers; a host does the opposite. */
export type HttpLayer<RequestOptions, ResponseOptions> = {
  encodeRequest(
    method: string,
    path: string,
    body: unknown,
    options?: RequestOptions,
  ): DynamicRecord;
  decodeRequest(
    method: string,
    path: string,
    body: unknown,
    options?: RequestOptions,
  ): DynamicRecord;
  encodeResponse(
    method: string,
    path: string,
    status: number,
    body: unknown,
    options?: ResponseOptions,
  ): unknown;
  decodeResponse(method: string, path: string, status: number, body: unknown): unknown;
};

/** Gives what it encodes as JSON text. */
export function inJsonText<RequestOptions, ResponseOptions>(
  layer: HttpLayer<RequestOptions, ResponseOptions>,
) {
  // The decoders are taken over unchanged and still expect parsed values, not text. The two
  // encoders have to stand after the spread, since the later member wins.
  return {
    ...layer,
    encodeRequest: (...call: Parameters<typeof layer.encodeRequest>) =>
      JSON.stringify(layer.encodeRequest(...call)),
    encodeResponse: (...call: Parameters<typeof layer.encodeResponse>) =>
      JSON.stringify(layer.encodeResponse(...call)),
  };
}

export type BaseLayer = HttpLayer<WireOptions, WireOptions> & {
  /** Gives the wire event, or null when the version can't carry the event. */
  encodeEvent(event: unknown, options?: EventOptions): DynamicRecord | null;
  /** Never throws. */
  decodeEvent(value: unknown): CurrentEventOutcome;
};

/**
 * One segment stands for the agent: "/v1/agents/a/skills" matches, "/v1/agents/a/b/skills" does
 * not.
 */
const SKILLS_PATH = /^\/v1\/agents\/[^/]+\/skills$/;

/** The list of an agent's skills has no shape in any version: it passes as it is. */
function isSkillsAnswer(method: string, path: string, status: number): boolean {
  // Error answers on the same route don't count, so they still go through the check.
  return status < 400 && method === 'GET' && SKILLS_PATH.test(requestPath(path));
}

/**
 * A record is renamed by the rules of its route; arrays and plain values, which have no top-level
 * members to tell apart, get the general renaming.
 */
function toWire(path: string, body: unknown): unknown {
  return isDynamicRecord(body) ? toWireAgentKeysObjectForPath(path, body) : toWireAgentKeys(body);
}

function toCurrent(path: string, body: unknown): unknown {
  return isDynamicRecord(body)
    ? toCurrentAgentKeysObjectForPath(path, body)
    : toCurrentAgentKeys(body);
}

/**
 * Writing the tags out is the default: callers that pass no options get plain texts.
 */
function withTags(value: unknown, options: WireOptions): unknown {
  return options.preserveSemanticTags ? value : downconvertCurrentTags(value);
}

/** Names the providers that older hosts list by id alone. */
function withProviderNames(status: unknown): unknown {
  // A status of another shape goes on untouched and is left for the check to judge.
  if (!isDynamicRecord(status) || !Array.isArray(status.providers)) return status;
  // Only a missing name is filled in, and only for a provider that is known by its id; a name that
  // was sent stays, even if it is null. Copies are made, so the caller's status doesn't change.
  const providers = status.providers.map((provider: unknown) =>
    isDynamicRecord(provider) && provider.displayName === undefined && isAgentProvider(provider.id)
      ? { ...provider, displayName: agentProviderName(provider.id) }
      : provider,
  );
  return { ...status, providers };
}

/**
 * Each source is a whole event, not a conversation; the merge reads the conversation from it under
 * the same key. They are separate because encoding takes plans from the wire form but UI blocks
 * and subagents from the current form. A source left out switches its merge off.
 */
type ConversationSources = {
  /** Holds the plans and the senders. */
  plans: unknown;
  uiBlocks?: unknown;
  uiBlocksWire?: UiBlocksWire;
  subagents?: unknown;
};

export function createBaseLayer(checks: BaseChecks): BaseLayer {
  // The thresholds build on each other: version 6 has senders only, version 7 adds question
  // blocks, and version 8 adds context usage. Code below relies on context usage implying question
  // blocks.
  const hasSenders = checks.version >= 5;
  const hasQuestionBlocks = checks.version >= 7;
  const hasContextUsage = checks.version >= 8;

  /** Puts back what the check dropped from the conversation inside an event. */
  function withEventConversation(event: unknown, sources: ConversationSources): unknown {
    const { plans, uiBlocks, uiBlocksWire, subagents } = sources;
    if (!isDynamicRecord(event) || !isDynamicRecord(plans)) return event;
    const key = eventConversationKey(event.type);
    // Events that carry no conversation leave here unchanged, so callers may pass in any event.
    if (key === null || event[key] === undefined) return event;
    // Each merge works on the result of the one before, so what was already put back is kept.
    let conversation = withConversationPlans(event[key], plans[key]);
    if (hasSenders) conversation = withConversationSenders(conversation, plans[key]);
    if (isDynamicRecord(uiBlocks)) {
      conversation = withConversationUiBlocks(conversation, uiBlocks[key], uiBlocksWire);
    }
    if (isDynamicRecord(subagents)) {
      conversation = withConversationSubagents(conversation, subagents[key]);
    }
    return { ...event, [key]: conversation };
  }

  function restoreEvent(checked: unknown, raw: unknown): unknown {
    // This merge has to come before the renaming, as it works on two values in wire words. The
    // browser members are put back afterwards, on the renamed event.
    const withContext = hasContextUsage ? withRuntimeSnapshotContextUsage(checked, raw) : checked;
    let event = restoreBrowserSecretMetadata(toCurrentAgentKeys(withContext), raw);
    if (hasContextUsage) event = restoreBrowserTakeoverReason(event, raw);
    // Older versions get back only plans and, from version 5, senders.
    if (!hasQuestionBlocks) return withEventConversation(event, { plans: raw });
    // Decoding asks for no options: whatever the sender included is taken over.
    event = withEventConversation(event, {
      plans: raw,
      uiBlocks: raw,
      uiBlocksWire: 'v2',
      subagents: raw,
    });
    return withEventPromptMultiSelect(event, raw);
  }

  // The last gate, after the newer members are back. The check never judged those, so a malformed
  // one that these guards notice turns the event invalid here.
  function asKnown(event: unknown, type: string): CurrentEventOutcome {
    return isAgentEvent(event) || isTeamRealtimeEvent(event)
      ? { kind: 'known', event }
      : { kind: 'invalid', type };
  }

  return {
    // The check comes last, so it judges the very words that go out.
    encodeRequest: (method, path, body, options = {}) =>
      checks.request(method, path, withTags(toWire(path, body), options)),

    // The check knows wire words only and therefore runs before the renaming.
    decodeRequest: (method, path, body) =>
      toCurrentAgentKeysObjectForPath(path, checks.request(method, path, body)),

    encodeResponse: (method, path, status, body, options = {}) => {
      const isStatus =
        status < 400 && method === 'GET' && requestPath(path) === '/v1/agents/status';
      // Names are added before the check and only from version 8; older versions send the list as
      // it came.
      const answer = toWire(path, hasContextUsage && isStatus ? withProviderNames(body) : body);
      // A list of skills skips the check and keeps its chat tags, though its keys were already
      // renamed above.
      return isSkillsAnswer(method, path, status)
        ? answer
        : checks.response(method, path, status, withTags(answer, options));
    },

    decodeResponse: (method, path, status, body) =>
      toCurrent(
        path,
        isSkillsAnswer(method, path, status) ? body : checks.response(method, path, status, body),
      ),

    decodeEvent: (value) => {
      // This event goes around the version's check in both directions; here only the guards for
      // current events judge it.
      if (isDynamicRecord(value) && value.type === 'turn-progress') {
        return asKnown(toCurrentAgentKeys(value), value.type);
      }
      const outcome = checks.event(value);
      if (outcome.kind !== 'known') return outcome;
      const { type } = outcome.event;
      // Copying back raw members can throw, as the check never saw them. Without the catch, one
      // bad member would break the promise that decoding doesn't throw.
      try {
        return asKnown(restoreEvent(outcome.event, value), type);
      } catch {
        // A newer member is malformed; the caller treats the whole event so.
        return { kind: 'invalid', type };
      }
    },

    encodeEvent: (event, options = {}) => {
      // Both forms are needed from here on: plans, senders, context usage and the browser members
      // are copied from the wire form, but UI blocks, subagents and multi-select from the original
      // event.
      const wire = toWireAgentKeys(event) as DynamicRecord;
      if (wire.type === 'turn-progress') return wire;
      if (hasContextUsage && wire.type === 'status') wire.status = withProviderNames(wire.status);
      const outcome = checks.event(withTags(wire, options));
      // Unknown and invalid both become null, so a caller only learns that this version can't
      // carry the event.
      if (outcome.kind !== 'known') return null;

      const uiBlocksWire = hasQuestionBlocks
        ? conversationUiBlocksWire(options.uiBlocks ?? false)
        : null;
      // Spreading null or false adds no member, so a feature that is off has no source and its
      // merge is skipped.
      let encoded = withEventConversation(outcome.event, {
        plans: wire,
        ...(uiBlocksWire !== null && { uiBlocks: event, uiBlocksWire }),
        ...(hasQuestionBlocks && options.subagents && { subagents: event }),
      });
      if (hasQuestionBlocks && options.promptMultiSelect) {
        encoded = withEventPromptMultiSelect(encoded, event);
      }
      if (hasContextUsage && options.contextUsage) {
        encoded = withRuntimeSnapshotContextUsage(encoded, wire, true);
      }
      // Needs no minimum version, unlike the takeover reason after it, which starts at 8.
      if (options.preserveBrowserSecrets) encoded = restoreBrowserSecretMetadata(encoded, wire);
      if (hasContextUsage && options.browserSignIn) {
        encoded = restoreBrowserTakeoverReason(encoded, wire);
      }
      return encoded as DynamicRecord;
    },
  };
}
