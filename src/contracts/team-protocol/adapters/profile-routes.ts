/*
 * Converts and checks the bodies of two calls, generating an agent's profile and saving an agent,
 * between the app's records and those of a protocol version. `createProfileChecks` builds the wire
 * checks for a version number, and `currentProfileRoutes` joins them to the app's own parsers. A
 * body that leaves passes the app's parser first and the wire checks last; one that arrives goes
 * the other way round. The path is reduced to the flag `isGeneration`, which picks the branch at
 * each step.
 */
import {
  type AgentProfileDraft,
  decodeAgentProfileDraft,
  decodeSaveAgentProfileResult,
  parseGenerateAgentProfile,
  parseSaveAgentProfile,
} from '../../agents/agent-profile-draft';
import { isAvatarSeed } from '../../agents/avatar-values';
import { textUpTo } from '../../values/record-guard';
import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord, isString } from '../../values/runtime-values';
import { isUuidV4 } from '../../values/uuid';
import { orNull, record } from '../v1/record-shapes';
import { decodeTeamProtocolV1HttpResponse } from '../v1/responses';
import { isV1AvatarHue, isV1Identifier } from '../v1/values';
import type { HttpChecks } from './duplicate-agent';
import { toCurrentAgentKeys, toWireAgentKeys } from './wire-agent-keys';
import type { RulesOf } from './wire-check-rules';

// Generating an agent's profile, and saving it.

const DRAFT = record({
  name: textUpTo(80),
  title: textUpTo(120),
  description: textUpTo(2000),
  avatarSeed: isAvatarSeed,
  avatarHue: orNull(isV1AvatarHue),
  sectionId: orNull(isV1Identifier),
} satisfies RulesOf<AgentProfileDraft>);
/**
 * Blank text passes this rule, which is why `hasContent` is asked separately where something must
 * be said.
 */
const isMessageText = textUpTo(100_000);

/**
 * Anything that isn't a string gives false, so an absent member can be passed in directly.
 */
function hasContent(text: unknown): boolean {
  return isString(text) && text.trim() !== '';
}

/** What one protocol version makes of the bodies on the wire; each throws when it refuses. */
export type ProfileChecks = {
  decodeRequest(isGeneration: boolean, body: unknown): DynamicRecord;
  decodeResponse(isGeneration: boolean, body: unknown): DynamicRecord;
};

/**
 * With `complete` false the name and the description may be blank, but their keys must still be
 * there.
 */
type DraftDecoder = (value: unknown, complete: boolean) => DynamicRecord;

/**
 * Reads a generated draft, or the saved agent with the layout in which it stands now, both of which
 * `checkAnswer` checks.
 */
export function profileResponseDecoder(
  version: number,
  decodeDraft: DraftDecoder,
  checkAnswer: HttpChecks['response'],
): ProfileChecks['decodeResponse'] {
  return (isGeneration, body) => {
    // A generated draft is the whole body and must be complete, unlike the draft that is sent
    // along with a prompt.
    if (isGeneration) return decodeDraft(body, true);
    if (!isDynamicRecord(body)) throw new Error(`Invalid profile v${version} response.`);
    // Each half is checked as if it answered another call with status 200: the agent as a PATCH
    // beneath `/v1/agents/`, the layout as its own GET. Other members of the body are dropped.
    return {
      agent: checkAnswer('PATCH', '/v1/agents/profile-saved', 200, body.agent),
      layout: checkAnswer('GET', '/v1/sidebar-layout', 200, body.layout),
    };
  };
}

/** The versions have the same records. */
export function createProfileChecks(version: number, checkAnswer: HttpChecks['response']) {
  const refuse = (what: string) => new Error(`Invalid profile v${version} ${what}.`);

  /** A complete draft has a name and a description. */
  const decodeDraft: DraftDecoder = (value, complete) => {
    // Cutting comes before checking, so a member that isn't known is dropped and not refused: `{
    // ...draft, more: 1 }` comes out without `more`. The name and description are read only once
    // `accepts` has agreed.
    const draft = DRAFT.cut(value) as DynamicRecord;
    const isDraft = DRAFT.accepts(draft);
    if (!isDraft || (complete && !(hasContent(draft.name) && hasContent(draft.description)))) {
      throw refuse('draft');
    }
    return draft;
  };

  function decodeGeneration({ prompt, agentId, draft }: DynamicRecord): DynamicRecord {
    if (!isMessageText(prompt) || !hasContent(prompt)) throw refuse('prompt');
    // Optional members are spread in only when defined, so the result has no key that holds
    // undefined. The draft to be refined may still lack a name, hence `false`.
    return {
      prompt,
      ...(agentId !== undefined && { agentId }),
      ...(draft !== undefined && { draft: decodeDraft(draft, false) }),
    };
  }

  function decodeSave(body: DynamicRecord): DynamicRecord {
    const { operationId, agentId, draft, initialMessage } = body;
    // No `agentId` means a new agent, which needs a first message with content: `'   '` is
    // refused. For an agent that exists the message may be left out, but one that is given must
    // still keep to the length.
    if (
      !isUuidV4(operationId) ||
      (initialMessage !== undefined && !isMessageText(initialMessage)) ||
      (agentId === undefined && !hasContent(initialMessage))
    ) {
      throw refuse('save');
    }
    return {
      operationId,
      ...(agentId !== undefined && { agentId }),
      draft: decodeDraft(draft, true),
      ...(initialMessage !== undefined && { initialMessage }),
    };
  }

  const checks: ProfileChecks = {
    decodeRequest: (isGeneration, body) => {
      // The agent id is checked here for both kinds of request, and the two decoders then copy it
      // without looking again. An empty id is refused, not taken for a new agent.
      if (!isDynamicRecord(body) || (body.agentId !== undefined && !isV1Identifier(body.agentId))) {
        throw refuse('request');
      }
      return isGeneration ? decodeGeneration(body) : decodeSave(body);
    },
    decodeResponse: profileResponseDecoder(version, decodeDraft, checkAnswer),
  };
  // `decodeDraft` is handed out too, so that another version can build its response decoder on the
  // same draft rules.
  return { ...checks, decodeDraft };
}

export const {
  decodeDraft: decodeProfileV1Draft,
  decodeRequest: decodeProfileV1Request,
  decodeResponse: decodeProfileV1Response,
} = createProfileChecks(1, decodeTeamProtocolV1HttpResponse);

export type ProfileRoutes = {
  encodeRequest(path: string, body: unknown): DynamicRecord;
  decodeRequest(path: string, body: unknown): DynamicRecord;
  encodeResponse(path: string, body: unknown): DynamicRecord;
  decodeResponse(path: string, body: unknown): DynamicRecord;
};

/**
 * The query doesn't count: `/v1/agents/profile/generate?x=1` is a generation. Any other path is
 * treated as a save, so the caller must have matched the route before.
 */
function isGenerationPath(path: string): boolean {
  return requestPath(path).endsWith('/generate');
}

/**
 * These parsers also tidy the text: the prompt `' A release engineer '` comes back without its
 * outer spaces.
 */
function parseRequest(isGeneration: boolean, body: unknown): DynamicRecord {
  return isGeneration ? parseGenerateAgentProfile(body) : parseSaveAgentProfile(body);
}

function parseResponse(isGeneration: boolean, body: unknown): DynamicRecord {
  return isGeneration ? decodeAgentProfileDraft(body) : decodeSaveAgentProfileResult(body);
}

/** The layout keeps its words. */
function withSavedAgent(
  { agent, layout }: DynamicRecord,
  convert: (agent: unknown) => unknown,
): DynamicRecord {
  // Stops before `convert` is handed an undefined agent.
  if (agent === undefined) throw new Error('Invalid agent profile.');
  return { agent: convert(agent), layout };
}

/** Joins the app's own rules with those of one protocol version. */
export function currentProfileRoutes(checks: ProfileChecks): ProfileRoutes {
  return {
    encodeRequest: (path, body) => {
      const isGeneration = isGenerationPath(path);
      return checks.decodeRequest(isGeneration, parseRequest(isGeneration, body));
    },
    decodeRequest: (path, body) => {
      const isGeneration = isGenerationPath(path);
      return parseRequest(isGeneration, checks.decodeRequest(isGeneration, body));
    },
    encodeResponse: (path, body) => {
      const isGeneration = isGenerationPath(path);
      // The app's parser needs the app's keys and the wire check needs the wire's, so the agent is
      // renamed between the two. A draft needs no renaming.
      const answer = parseResponse(isGeneration, body);
      return checks.decodeResponse(
        isGeneration,
        isGeneration ? answer : withSavedAgent(answer, toWireAgentKeys),
      );
    },
    decodeResponse: (path, body) => {
      const isGeneration = isGenerationPath(path);
      // The wire check runs first, so a null body fails with the version's own message. The
      // agent's keys are renamed after that, because the app's parser expects its own words.
      const answer = checks.decodeResponse(isGeneration, body);
      return parseResponse(
        isGeneration,
        isGeneration ? answer : withSavedAgent(answer, toCurrentAgentKeys),
      );
    },
  };
}
