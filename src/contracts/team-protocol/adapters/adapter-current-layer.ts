/*
 * Translates HTTP requests and answers between the app's records and the wire form of one Team
 * protocol version. Each call is sorted by method and path: a body with a codec of its own returns
 * early, the others go through the base layer, and members beyond the base check are merged back
 * from the raw body. Which members come back depends on the version number and the options. Both
 * directions of an answer run through the same sequence of route tests, which is handed either a
 * decoding or an encoding side.
 */
import {
  BROWSER_SECRET_RESPONSE_PATH,
  parseBrowserSecretResponse,
} from '../../agents/browser-takeover';
import { decodeAgentAnalytics, decodeHostAnalytics } from '../../hosts/usage-analytics';
import type { DynamicRecord } from '../../values/runtime-values';
import { withConversationSubagents } from '../features/agents/subagents-v1';
import {
  decodeBrowserDisplayResponse,
  decodeBrowserLoadRequest,
  isBrowserDisplayRoute,
  isBrowserLoadRoute,
} from '../features/browser/browser-navigation';
import {
  decodeBrowserViewSessionRequest,
  decodeBrowserViewSessionResponse,
  isBrowserViewSessionRoute,
  isBrowserViewSessionsRoute,
} from '../features/browser/browser-view';
import {
  isHistoryExtentRoute,
  withPageHistoryExtent,
} from '../features/conversation/history-extent-v1';
import { decodeMessageClientId } from '../features/conversation/message-client-id-v1';
import { withConversationPromptMultiSelect } from '../features/conversation/prompt-multi-select-v1';
import { isQueueEditRoute } from '../features/conversation/queue-edit-v1';
import {
  conversationUiBlocksWire,
  type UiBlocksSetting,
  withConversationUiBlocks,
} from '../features/conversation/ui-blocks';
import {
  isAgentAnalyticsRoute,
  isAgentCreateRoute,
  isAgentMessageRoute,
  isAgentProfileRoute,
  isConversationRoute,
  isConversationUnreadRoute,
  isHostAnalyticsRoute,
  isQueueSnapshotRoute,
} from '../features/core-routes';
import type { BaseLayer, HttpLayer, WireOptions } from './adapter-base-layer';
import { decodeAnalyticsV1Response, decodeHostAnalyticsV1Response } from './analytics-v1';
import {
  withConversationPlans,
  withConversationSenders,
  withExchangeExpectsReply,
} from './conversation-merges';
import type { ProfileRoutes } from './profile-routes';
import {
  decodeRemoteDesktopSetupRequest,
  decodeRemoteDesktopSetupResponse,
  isRemoteDesktopSetupRoute,
} from './remote-desktop-setup';
import {
  type AgentModelRules,
  decodeAgentCreateModel,
  messageTimezone,
  withQueueMarks,
} from './request-members';
import { duplicateRoute, isUsageRoute, plainV3Request, readPath } from './v3-shared-routes';
import {
  toCurrentAgentKeys,
  toCurrentAgentKeysObjectForPath,
  toWireAgentKeys,
} from './wire-agent-keys';
import type { WireChecks } from './wire-check-engine';

// The routes that a version changed or that have a codec of their own. Every other route is the base
// layer's.

export type RequestOptions = WireOptions & {
  /** Send the model of a new agent along. */
  agentCreateModel?: boolean;
};

/**
 * Each flag names a feature whose members are copied into the answer, and a flag left out means
 * that the answer goes without them. They take effect from version 7 on and below status 400.
 */
export type ResponseOptions = WireOptions & {
  historyExtent?: boolean;
  uiBlocks?: UiBlocksSetting;
  subagents?: boolean;
  promptMultiSelect?: boolean;
};

export type CurrentLayer = HttpLayer<RequestOptions, ResponseOptions>;

/**
 * checks gives both the version number that switches features on and the full check that the
 * duplicate route uses.
 */
export type VersionParts = {
  checks: WireChecks;
  base: BaseLayer;
  profile: ProfileRoutes;
  models: AgentModelRules;
};

/** How one direction turns the answers that the two directions treat differently. */
type AnswerSide = {
  base(method: string, path: string, status: number, body: unknown): unknown;
  hostAnalytics(body: unknown): unknown;
  agentAnalytics(body: unknown): unknown;
  profile(path: string, body: unknown): unknown;
  display(body: unknown): unknown;
  duplicate(method: string, path: string, status: number, body: unknown): unknown;
};

/** The bodies that are the same in the app and on the wire; undefined for any other route. */
function convertPlainRequest(
  method: string,
  path: string,
  body: unknown,
): DynamicRecord | undefined {
  if (isRemoteDesktopSetupRoute(method, path)) return decodeRemoteDesktopSetupRequest(path, body);
  if (method === 'POST' && path === BROWSER_SECRET_RESPONSE_PATH) {
    return parseBrowserSecretResponse(body);
  }
  if (isBrowserLoadRoute(method, path)) return decodeBrowserLoadRequest(body);
  if (isBrowserViewSessionsRoute(method, path)) return decodeBrowserViewSessionRequest(body);
  // plainV3Request gives undefined for a route that it does not handle, and that sends the caller
  // on to the profile, duplicate and base routes.
  return plainV3Request(method, path, body);
}

/** Successful answers with a codec of their own; undefined for any other route. */
function convertOwnAnswer(side: AnswerSide, method: string, path: string, body: unknown): unknown {
  if (isRemoteDesktopSetupRoute(method, path)) return decodeRemoteDesktopSetupResponse(path, body);
  if (isHostAnalyticsRoute(method, path)) return side.hostAnalytics(body);
  if (isAgentAnalyticsRoute(method, path)) return side.agentAnalytics(body);
  if (isAgentProfileRoute(method, path)) return side.profile(path, body);
  // An empty record, unlike undefined, ends convertAnswer here, so the body of these answers is
  // neither checked nor passed on.
  if (isBrowserLoadRoute(method, path) || isBrowserViewSessionRoute(method, path)) return {};
  if (isBrowserViewSessionsRoute(method, path)) return decodeBrowserViewSessionResponse(body);
  if (isBrowserDisplayRoute(method, path)) return side.display(body);
  return undefined;
}

export function createCurrentLayer({ checks, base, profile, models }: VersionParts): CurrentLayer {
  // From version 5 on, message requests carry a time zone and a client id, and conversations carry
  // senders. Below it they are left out.
  const hasMessageMembers = checks.version >= 5;
  // Guards the whole of withFeatureMembers: at version 6 the feature flags of the options change
  // nothing.
  const hasQuestionBlocks = checks.version >= 7;

  /** What a body carries beside the members that the version's check knows. */
  function newerMembers(
    method: string,
    path: string,
    body: unknown,
    options: RequestOptions,
  ): DynamicRecord {
    // Returns the model alone. Both request methods spread this result after the base body, so a
    // name found in both takes the value given here.
    if (options.agentCreateModel && isAgentCreateRoute(method, path)) {
      return decodeAgentCreateModel(body, models);
    }
    return hasMessageMembers && isAgentMessageRoute(method, path)
      ? { ...messageTimezone(body), ...decodeMessageClientId(body) }
      : {};
  }

  // The merges build on each other: expected replies first, then plans, then senders, each reading
  // the raw body. At version 4 a conversation stops after the plans, at version 5 it gets the
  // senders too.
  function withMessageMembers(conversation: unknown, raw: unknown): unknown {
    const withPlans = withConversationPlans(withExchangeExpectsReply(conversation, raw), raw);
    return hasMessageMembers ? withConversationSenders(withPlans, raw) : withPlans;
  }

  function convertAnswer(
    side: AnswerSide,
    method: string,
    path: string,
    status: number,
    body: unknown,
  ): unknown {
    // The codecs of their own read only the successful form. With status 403 an analytics answer
    // skips them and reaches the base layer, which reads the error body.
    const own = status < 400 ? convertOwnAnswer(side, method, path, body) : undefined;
    if (own !== undefined) return own;
    const editsQueue = isQueueEditRoute(method, path);
    // Has to stand before the queue check below, which would otherwise be given a body that a 204
    // does not have.
    if (status === 204 && (editsQueue || path === BROWSER_SECRET_RESPONSE_PATH)) return {};
    if (editsQueue) {
      // An edit answers with the queue, so it is checked as the GET of a queue snapshot. The first
      // "queue" in the path only fills the place of the agent id.
      return withQueueMarks(side.base('GET', '/v1/agents/queue/queue', status, body), body);
    }
    if (isConversationUnreadRoute(method, path)) {
      return side.base(method, readPath(path), status, body);
    }
    // One fixed path stands for every usage route, so an agent id or a query in the real path
    // plays no part in the check.
    if (isUsageRoute(method, path)) return side.base(method, '/v1/agents/usage', status, body);
    if (duplicateRoute(method, path)) return side.duplicate(method, path, status, body);
    const answer = side.base(method, path, status, body);
    // An error stays as the base layer gave it. Without this stop, a 404 with messages beside its
    // error would have the members of those messages read and merged.
    if (status >= 400) return answer;
    if (isQueueSnapshotRoute(method, path)) return withQueueMarks(answer, body);
    return isConversationRoute(method, path) ? withMessageMembers(answer, body) : answer;
  }

  /** Puts back what newer features keep in conversations, as far as the options ask for it. */
  function withFeatureMembers(
    method: string,
    path: string,
    answer: unknown,
    raw: unknown,
    options: ResponseOptions,
  ): unknown {
    let restored = answer;
    if (options.historyExtent && isHistoryExtentRoute(method, path)) {
      restored = withPageHistoryExtent(restored, raw);
    }
    // History extent is handled above this exit because its routes have a test of their own. What
    // follows is for conversations alone.
    if (!isConversationRoute(method, path)) return restored;
    // A missing setting counts as false, and a null wire form means that no blocks are copied.
    const uiBlocksWire = conversationUiBlocksWire(options.uiBlocks ?? false);
    if (uiBlocksWire !== null) restored = withConversationUiBlocks(restored, raw, uiBlocksWire);
    if (options.subagents) restored = withConversationSubagents(restored, raw);
    return options.promptMultiSelect ? withConversationPromptMultiSelect(restored, raw) : restored;
  }

  // Decoding takes no options, so this one side serves every call. Its own codecs work from the
  // wire inward: first the check of the wire form, then the app's decoder or the change of agent
  // keys.
  const decoding: AnswerSide = {
    base: base.decodeResponse,
    hostAnalytics: (body) => decodeHostAnalytics(decodeHostAnalyticsV1Response(body)),
    agentAnalytics: (body) => decodeAgentAnalytics(decodeAnalyticsV1Response(body)),
    profile: profile.decodeResponse,
    display: (body) => toCurrentAgentKeys(decodeBrowserDisplayResponse(body)),
    duplicate: (...answer) => toCurrentAgentKeys(checks.full.response(...answer)),
  };

  // Built for each answer, because the base encoder takes the options of the call as its last
  // argument. For analytics, display and duplicates the steps of decoding are reversed, so the
  // wire check comes last and sees what is really sent.
  const encodingWith = (options: WireOptions): AnswerSide => ({
    base: (...answer) => base.encodeResponse(...answer, options),
    hostAnalytics: (body) => decodeHostAnalyticsV1Response(decodeHostAnalytics(body)),
    agentAnalytics: (body) => decodeAnalyticsV1Response(decodeAgentAnalytics(body)),
    profile: profile.encodeResponse,
    display: (body) => decodeBrowserDisplayResponse(toWireAgentKeys(body)),
    duplicate: (method, path, status, body) =>
      checks.full.response(method, path, status, toWireAgentKeys(body)),
  });

  return {
    encodeRequest: (method, path, body, options = {}) => {
      const plain = convertPlainRequest(method, path, body);
      if (plain !== undefined) return plain;
      if (isAgentProfileRoute(method, path)) return profile.encodeRequest(path, body);
      if (duplicateRoute(method, path)) {
        // checks.full reads the keys of the wire. The keys are therefore changed before the check
        // here, and after it in decodeRequest.
        return checks.full.request(method, path, toWireAgentKeys(body));
      }
      // newerMembers is given the original body, since the members it looks for are not part of
      // the base result.
      return {
        ...base.encodeRequest(method, path, body, options),
        ...newerMembers(method, path, body, options),
      };
    },

    decodeRequest: (method, path, body, options = {}) => {
      const plain = convertPlainRequest(method, path, body);
      if (plain !== undefined) return plain;
      if (isAgentProfileRoute(method, path)) return profile.decodeRequest(path, body);
      if (duplicateRoute(method, path)) {
        return toCurrentAgentKeysObjectForPath(path, checks.full.request(method, path, body));
      }
      // Encoding a wire body once more writes its chat tags out.
      const readable = options.preserveSemanticTags ? body : base.encodeRequest(method, path, body);
      // Only the base decoder sees the rewritten tags. The newer members come from the body as it
      // arrived.
      return {
        ...base.decodeRequest(method, path, readable),
        ...newerMembers(method, path, body, options),
      };
    },

    encodeResponse: (method, path, status, body, options = {}) => {
      const { preserveSemanticTags } = options;
      // The base encoder gets the tag setting alone; the feature flags are used afterwards, by
      // withFeatureMembers.
      const side = encodingWith({ preserveSemanticTags });
      const answer = convertAnswer(side, method, path, status, body);
      return status < 400 && hasQuestionBlocks
        ? withFeatureMembers(method, path, answer, body, options)
        : answer;
    },

    decodeResponse: (method, path, status, body) => {
      const answer = convertAnswer(decoding, method, path, status, body);
      // EVERY_FEATURE is a const declared below this function, so no answer may be decoded while
      // the module is still loading.
      return status < 400 && hasQuestionBlocks
        ? withFeatureMembers(method, path, answer, body, EVERY_FEATURE)
        : answer;
    },
  };
}

/** What the phone reads from every answer. */
const EVERY_FEATURE: ResponseOptions = {
  historyExtent: true,
  uiBlocks: 'v2',
  subagents: true,
  promptMultiSelect: true,
};
