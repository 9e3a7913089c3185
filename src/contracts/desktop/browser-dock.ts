/*
 * Describes what a browser dock shows, what its user can do and where it lies, each as a type with
 * a guard for unknown values. Small guards for agents, skills, servers and texts are built first
 * and combined into those for the presentation, the island, the action and the frame. They are
 * constants made while the module loads, so a guard has to stand above the ones that are built
 * from it. For the two unions one member, kind or type, decides which guard checks the rest.
 */
import { type AgentApproval, isAgentApproval } from '../agents/agent-approvals';
import { type AvatarHue, isAvatarHue } from '../agents/avatar-values';
import { type BrowserTakeoverRequest, isBrowserTakeoverRequest } from '../agents/browser-takeover';
import {
  type AgentPromptQuestion,
  isAgentPromptQuestion,
  type PromptAnswers,
} from '../conversation/question-prompts';
import {
  isQueueDelivery,
  isQueueHold,
  type QueueDelivery,
  type QueueHold,
} from '../conversation/queue-deliveries';
import {
  INSTALLED_SKILL_ORIGINS,
  INSTALLED_SKILL_STATES,
  type InstalledSkill,
} from '../marketplace/skills';
import { MCP_TRANSPORTS, type McpServerConfig } from '../providers/mcp-servers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  mapOf,
  nonEmptyTextUpTo,
  nullableOf,
  numberFrom,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import {
  isBoolean,
  isDynamicRecord,
  isIdentifier,
  isRequestId,
  type RequestId,
} from '../values/value-guards';
import { variantGuard } from '../values/variant-guard';

/** The longest text pasted into the browser at once. */
export const BROWSER_LIVE_VIEW_MAX_PASTE_TEXT = 100_000;

/**
 * The tests spell out several of these numbers, so a change here needs one there. The reply body
 * follows the shared limit for message text, and frameSize bounds offsets as well as sizes.
 */
export const BROWSER_DOCK_LIMITS = {
  skills: 500,
  skillText: 4096,
  deliveries: 200,
  glass: 16,
  frameSize: 16_384,
  blur: 64,
  replyBody: INPUT_LIMITS.messageText,
  label: 600,
} as const;

/**
 * Both the type of sendShortcut and its check come from this list, so a new shortcut is added here
 * alone.
 */
const SEND_SHORTCUTS = ['enter', 'meta-enter', 'ctrl-enter'] as const;

export type BrowserDockAgent = {
  id: string;
  name: string;
  title: string;
  description: string;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  avatarUrl: string | null;
};

/**
 * Pick takes over the optional marks of InstalledSkill too. A member added here also needs an
 * entry in isSkill, in the record that matches whether it is optional.
 */
export type BrowserDockSkill = Pick<
  InstalledSkill,
  'skillId' | 'slug' | 'name' | 'state' | 'enabled' | 'origin' | 'description'
>;

export type BrowserDockMcpServer = Pick<
  McpServerConfig,
  'id' | 'name' | 'enabled' | 'transport' | 'command' | 'args' | 'url'
>;

/** The one thing that the dock's island shows. */
export type BrowserDockIsland =
  | { kind: 'activity'; control: 'agent'; label: string }
  | { kind: 'activity'; control: 'user' | 'request' }
  | { kind: 'secret'; request: BrowserTakeoverRequest }
  | { kind: 'prompt'; requestId: RequestId; questions: AgentPromptQuestion[]; attempt: number }
  | { kind: 'approval'; approval: AgentApproval; attempt: number }
  | { kind: 'reply'; id: string; body: string; question?: boolean; answerInChat?: boolean };

/** All that the dock shows at one moment. */
export type BrowserDockPresentation = {
  agent: BrowserDockAgent;
  agents: BrowserDockAgent[];
  skills: BrowserDockSkill[];
  mcpServers: BrowserDockMcpServer[];
  draft: { text: string; revision: number };
  focusRequest: number;
  sendShortcut: (typeof SEND_SHORTCUTS)[number];
  working: boolean;
  deliveries: QueueDelivery[];
  hold: QueueHold | null;
  editingDeliveryId: string | null;
  canSteer: boolean;
  steerSupported: boolean;
  canRunAsTask: boolean;
  island: BrowserDockIsland | null;
  handoffPending: boolean;
  canHandoff: boolean;
};

/** By question id. */
export type BrowserDockPromptAnswers = PromptAnswers;

/** What the user did in the dock. */
export type BrowserDockAction =
  | { type: 'value-change' | 'send'; text: string }
  | { type: 'steer' | 'run-as-task' | 'cancel' | 'edit'; deliveryId: string }
  | { type: 'reorder'; deliveryIds: string[] }
  | { type: 'dismiss-reply'; id: string }
  | { type: 'answer-prompt'; requestId: RequestId; answers: BrowserDockPromptAnswers }
  | { type: 'respond-approval'; requestId: RequestId; decision: 'accept' | 'decline' }
  | { type: 'select-agent'; agentId: string }
  | { type: 'open-link'; url: string }
  | { type: 'stop' | 'cancel-edit' | 'handoff' | 'open-chat' };

export type BrowserDockGlass = {
  left: number;
  bottom: number;
  width: number;
  height: number;
  radius: number;
  blur: number;
};

/** Where the dock lies on the browser window, and its areas of glass. */
export type BrowserDockFrame = { seq: number; height: number; glass: BrowserDockGlass[] };

/**
 * Shared by the draft's revision, the focus request, the attempts and the frame's seq: whole
 * numbers that may be zero.
 */
const isCounter = integerFrom(0);
const isSkillText = textUpTo(BROWSER_DOCK_LIMITS.skillText);
const isMessageText = textUpTo(INPUT_LIMITS.messageText);

const isAgent = recordGuard<BrowserDockAgent>({
  id: isIdentifier,
  name: textUpTo(INPUT_LIMITS.agentName),
  title: textUpTo(INPUT_LIMITS.agentTitle),
  description: textUpTo(INPUT_LIMITS.agentDescription),
  avatarSeed: textUpTo(INPUT_LIMITS.identifier),
  avatarHue: nullableOf(isAvatarHue),
  avatarUrl: nullableOf(textUpTo(INPUT_LIMITS.avatarUrl)),
});

/**
 * The members of the second record may be missing, but are checked when they are there.
 */
const isSkill = recordGuard<BrowserDockSkill>(
  {
    skillId: isSkillText,
    slug: isSkillText,
    name: isSkillText,
    state: anyOf(INSTALLED_SKILL_STATES),
  },
  { enabled: isBoolean, origin: anyOf(INSTALLED_SKILL_ORIGINS), description: isSkillText },
);

const isMcpServer = recordGuard<BrowserDockMcpServer>({
  id: isIdentifier,
  name: textUpTo(INPUT_LIMITS.mcpServerName),
  enabled: isBoolean,
  transport: anyOf(MCP_TRANSPORTS),
  command: textUpTo(INPUT_LIMITS.mcpCommand),
  args: listOf(textUpTo(INPUT_LIMITS.mcpArgValue), INPUT_LIMITS.mcpArgs),
  url: textUpTo(INPUT_LIMITS.mcpUrl),
});

const isActivityLabel = textUpTo(BROWSER_DOCK_LIMITS.label);
const isPromptQuestions = listOf(isAgentPromptQuestion, INPUT_LIMITS.promptQuestions);

/**
 * Omit on a union keeps only the members that its variants share, so this type has control but no
 * label. The label is checked by isActivity all the same.
 */
type Activity = Omit<Extract<BrowserDockIsland, { kind: 'activity' }>, 'kind'>;

/**
 * Two variants of the island have the kind 'activity', so the kind alone cannot tell them apart
 * and control has to. With 'agent' a label of up to 600 characters is required; with 'user' or
 * 'request' none is needed, and another control is refused.
 */
function isActivity(value: unknown): value is Activity {
  if (!isDynamicRecord(value)) return false;
  const { control, label } = value;
  return control === 'agent' ? isActivityLabel(label) : control === 'user' || control === 'request';
}

/**
 * The guards in this map check only the members beside kind, which has already picked one of them.
 * A new variant of the island needs an entry here.
 */
export const isBrowserDockIsland = variantGuard<BrowserDockIsland, 'kind'>('kind', {
  activity: isActivity,
  secret: recordGuard({ request: isBrowserTakeoverRequest }),
  prompt: recordGuard({
    requestId: isRequestId,
    // The list guard accepts an empty list, so the length is checked besides: a prompt without a
    // question would leave nothing to answer.
    questions: (value): value is AgentPromptQuestion[] =>
      isPromptQuestions(value) && value.length > 0,
    attempt: isCounter,
  }),
  approval: recordGuard({ approval: isAgentApproval, attempt: isCounter }),
  reply: recordGuard(
    { id: isIdentifier, body: textUpTo(BROWSER_DOCK_LIMITS.replyBody) },
    { question: isBoolean, answerInChat: isBoolean },
  ),
});

/**
 * Checks each member by itself and not how they fit together: whether editingDeliveryId names one
 * of the deliveries, or whether agent is among agents, is not looked at.
 */
export const isBrowserDockPresentation = recordGuard<BrowserDockPresentation>({
  agent: isAgent,
  agents: listOf(isAgent, INPUT_LIMITS.agents),
  skills: listOf(isSkill, BROWSER_DOCK_LIMITS.skills),
  mcpServers: listOf(isMcpServer, INPUT_LIMITS.mcpServers),
  draft: recordGuard<BrowserDockPresentation['draft']>({
    text: isMessageText,
    revision: isCounter,
  }),
  focusRequest: isCounter,
  sendShortcut: anyOf(SEND_SHORTCUTS),
  working: isBoolean,
  deliveries: listOf(isQueueDelivery, BROWSER_DOCK_LIMITS.deliveries),
  hold: nullableOf(isQueueHold),
  editingDeliveryId: isNullableIdentifier,
  canSteer: isBoolean,
  steerSupported: isBoolean,
  canRunAsTask: isBoolean,
  island: nullableOf(isBrowserDockIsland),
  handoffPending: isBoolean,
  canHandoff: isBoolean,
});

/**
 * Bounds the length of a question id, the answers to one question and the length of each answer.
 * The text of all answers together is bounded in isPromptAnswers.
 */
const isAnswerMap = mapOf(
  textUpTo(INPUT_LIMITS.identifier),
  listOf(textUpTo(INPUT_LIMITS.promptAnswerText), INPUT_LIMITS.promptAnswersPerQuestion),
  INPUT_LIMITS.promptQuestions,
);

/**
 * Answers that each keep to their own limit can still add up to too much text, so the sum has a
 * limit as well. The map guard has to run first, because the sum relies on lists of strings.
 */
function isPromptAnswers(value: unknown): value is BrowserDockPromptAnswers {
  if (!isAnswerMap(value)) return false;
  // Joins the answers to all questions into one list and adds up their lengths: { a: ['ab', 'c'],
  // b: ['d'] } gives 2 + 1 + 1 = 4. Question ids are not counted.
  const totalLength = Object.values(value)
    .flat()
    .reduce((length, answer) => length + answer.length, 0);
  // The limit itself is still allowed.
  return totalLength <= INPUT_LIMITS.promptAnswersTotalText;
}

const hasText = recordGuard<{ text: string }>({ text: isMessageText });
const hasDelivery = recordGuard<{ deliveryId: string }>({ deliveryId: isIdentifier });

/**
 * Picks the guard by type, as the island does by kind. Actions with nothing but a type only have
 * to be records. Ids are checked for their form, not for whether such a delivery, agent or request
 * exists.
 */
export const isBrowserDockAction = variantGuard<BrowserDockAction, 'type'>('type', {
  'value-change': hasText,
  send: hasText,
  steer: hasDelivery,
  'run-as-task': hasDelivery,
  cancel: hasDelivery,
  edit: hasDelivery,
  reorder: recordGuard({ deliveryIds: listOf(isIdentifier, BROWSER_DOCK_LIMITS.deliveries) }),
  'dismiss-reply': recordGuard({ id: isIdentifier }),
  'answer-prompt': recordGuard({ requestId: isRequestId, answers: isPromptAnswers }),
  'respond-approval': recordGuard({
    requestId: isRequestId,
    decision: anyOf(['accept', 'decline']),
  }),
  'select-agent': recordGuard({ agentId: isIdentifier }),
  'open-link': recordGuard({ url: nonEmptyTextUpTo(INPUT_LIMITS.browserUrl) }),
  stop: isDynamicRecord,
  'cancel-edit': isDynamicRecord,
  handoff: isDynamicRecord,
  'open-chat': isDynamicRecord,
});

const { frameSize, blur } = BROWSER_DOCK_LIMITS;
/**
 * An offset may be negative, from -16,384 to 16,384, while a size starts at 0.
 */
const isOffset = numberFrom(-frameSize, frameSize);
const isSize = numberFrom(0, frameSize);

const isGlass = recordGuard<BrowserDockGlass>({
  left: isOffset,
  bottom: isOffset,
  width: isSize,
  height: isSize,
  radius: isSize,
  blur: numberFrom(0, blur),
});

/**
 * The height has the same upper limit as the sizes of the glass, and the list may hold 16 areas.
 */
export const isBrowserDockFrame = recordGuard<BrowserDockFrame>({
  seq: isCounter,
  height: isSize,
  glass: listOf(isGlass, BROWSER_DOCK_LIMITS.glass),
});
