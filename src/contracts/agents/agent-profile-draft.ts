/*
 * Guards the three exchanges around an agent's profile: asking for a draft, receiving it and
 * saving it once reviewed. One record guard checks the shape and length of a draft, and a stricter
 * one built on it also demands a name and a description. Parsers check first, then copy the
 * declared members and trim texts, so length limits apply to the text as given, blanks included.
 */
import {
  isSidebarLayoutSnapshot,
  type SidebarLayoutSnapshot,
} from '../conversation/sidebar-layout';
import { copyDecoder } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  copyMembers,
  isNullableIdentifier,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isUuidV4 } from '../values/uuid';
import { isIdentifier } from '../values/value-guards';
import { type AgentSummary, isAgentSummary } from './agent-summary';
import { type AvatarHue, isAvatarHue, isAvatarSeed } from './avatar-values';

const isMessageText = textUpTo(INPUT_LIMITS.messageText);

function hasContent(text: string | undefined): boolean {
  return text !== undefined && text.trim() !== '';
}

/** An agent's profile, written by the host for the user to review. */
export type AgentProfileDraft = {
  name: string;
  title: string;
  description: string;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  /** The sidebar section to place the agent in. */
  sectionId: string | null;
};

/** A draft that is still being refined: its texts may be empty. */
const isDraftInProgress = recordGuard<AgentProfileDraft>({
  name: textUpTo(INPUT_LIMITS.agentName),
  title: textUpTo(INPUT_LIMITS.agentTitle),
  description: textUpTo(INPUT_LIMITS.agentDescription),
  avatarSeed: isAvatarSeed,
  avatarHue: nullableOf(isAvatarHue),
  sectionId: isNullableIdentifier,
});

/**
 * The order matters: the record guard proves that the texts are strings before `hasContent` trims
 * them. A title may stay empty, as it isn't checked for content.
 */
export function isAgentProfileDraft(value: unknown): value is AgentProfileDraft {
  return isDraftInProgress(value) && hasContent(value.name) && hasContent(value.description);
}

/**
 * The trimmed texts come after the spread so that they replace the copied ones.
 * `isDraftInProgress` supplies the member names, so a member added to that guard is copied too.
 */
function tidyDraft(draft: AgentProfileDraft): AgentProfileDraft {
  return {
    ...copyMembers(draft, isDraftInProgress.keys),
    name: draft.name.trim(),
    title: draft.title.trim(),
    description: draft.description.trim(),
  };
}

export function decodeAgentProfileDraft(value: unknown): AgentProfileDraft {
  if (!isAgentProfileDraft(value)) {
    throw new Error('The generated profile is invalid. Try revising your prompt.');
  }
  return tidyDraft(value);
}

export type GenerateAgentProfile = {
  prompt: string;
  /** Absent for a new agent. */
  agentId?: string;
  /** The draft to refine. */
  draft?: AgentProfileDraft;
};

/**
 * Takes the looser draft guard, so a draft with an empty name can still be sent for refinement.
 */
const isGenerateAgentProfile = recordGuard<GenerateAgentProfile>(
  { prompt: isMessageText },
  { agentId: isIdentifier, draft: isDraftInProgress },
);

export function parseGenerateAgentProfile(value: unknown): GenerateAgentProfile {
  if (!isGenerateAgentProfile(value) || !hasContent(value.prompt)) {
    throw new Error('Provide a valid profile prompt and draft.');
  }
  // The prompt is trimmed but the draft is passed on with its blanks, since it is refined as it
  // stands.
  return {
    ...copyMembers(value, isGenerateAgentProfile.keys),
    prompt: value.prompt.trim(),
  };
}

export type SaveAgentProfile = {
  /** The same for every attempt to save this draft. */
  operationId: string;
  draft: AgentProfileDraft;
  /** Absent for a new agent, which needs a first message. */
  agentId?: string;
  initialMessage?: string;
};

/**
 * `initialMessage` is optional here because one member's guard can't see another;
 * `parseSaveAgentProfile` adds the rule that links it to `agentId`.
 */
const isSaveAgentProfile = recordGuard<SaveAgentProfile>(
  { operationId: isUuidV4, draft: isAgentProfileDraft },
  { agentId: isIdentifier, initialMessage: isMessageText },
);

export function parseSaveAgentProfile(value: unknown): SaveAgentProfile {
  // Without an `agentId` the message must have content. With one, it may be absent or blank, but
  // if given it still has to pass the guard.
  if (
    !isSaveAgentProfile(value) ||
    (value.agentId === undefined && !hasContent(value.initialMessage))
  ) {
    throw new Error('Provide a valid reviewed profile and initial message.');
  }
  // The draft is tidied last and replaces the copied one; the initial message keeps its blanks.
  return { ...copyMembers(value, isSaveAgentProfile.keys), draft: tidyDraft(value.draft) };
}

export type SaveAgentProfileResult = { agent: AgentSummary; layout: SidebarLayoutSnapshot };

export const decodeSaveAgentProfileResult = copyDecoder(
  recordGuard<SaveAgentProfileResult>({ agent: isAgentSummary, layout: isSidebarLayoutSnapshot }),
  'Invalid saved agent profile.',
);
