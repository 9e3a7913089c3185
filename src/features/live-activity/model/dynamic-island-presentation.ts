/*
 * Turns what is known of one server into the one thing the island shows, and picks among the
 * results of several servers. Agents with notifications switched off drop out first; then open
 * approvals, prompts and failed turns are collected. Only if there are none does it look for
 * working agents, then for unread replies, and then settle on idle. The same ranks order the items
 * within a server and the presentations across servers. The state is only read.
 */
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { AgentRuntimeRosterEntry } from '#/contracts/agents/agent-runtime-snapshot';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { AgentPromptQuestion } from '#/contracts/conversation/question-prompts';
import type { QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import {
  DYNAMIC_ISLAND_MAX_COUNT,
  type DynamicIslandAgentIdentity,
  type DynamicIslandApproval,
  type DynamicIslandPresentation,
  type DynamicIslandQuestionItem,
  IDLE_DYNAMIC_ISLAND_PRESENTATION,
} from '#/contracts/desktop/dynamic-island';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { messageInWords } from './message-in-words';

const WORKING_AGENTS = 3;
const PATHS = 3;
const TITLE_LENGTH = 180;
const TASK_LENGTH = 240;
/**
 * Both the cut in `shortText` and the length test in `shortApproval` use this, so that `truncated`
 * agrees with what was really cut.
 */
const TEXT_LENGTH = 600;

export type DynamicIslandMessage = {
  id: string;
  author: 'agent';
  body: string;
  time: string;
  createdAt: string;
};

export type PendingPrompt =
  | Extract<AgentEvent, { type: 'prompt' }>
  | Extract<AgentEvent, { type: 'browser-takeover-requested' }>;

/** The server may have cut it short. */
export type PendingApproval = AgentApproval & { truncated?: boolean };

/**
 * A takeover event nests its ids under `request`, while questions and approvals carry them
 * directly; going through here lets callers read `agentId`, `requestId` and `turnId` of either.
 */
export const requestOf = (pending: PendingPrompt | PendingApproval) =>
  'request' in pending ? pending.request : pending;

/**
 * What the agents of one server do. All maps are by the agent's id, and the order of their keys decides
 * what comes first: an empty list keeps the place of an agent that waits for nothing any more.
 */
export type DynamicIslandServerState = {
  serverId: string;
  agents: readonly AgentRuntimeRosterEntry[];
  /**
   * A missing entry, null and an empty id all count as no known turn.
   */
  activeTurns: ReadonlyMap<string, string | null>;
  queues: ReadonlyMap<string, QueueSnapshot>;
  unreadReplies: ReadonlyMap<string, number>;
  /** The first unread reply. */
  unreadMessageIds: ReadonlyMap<string, string>;
  /** The latest reply, if any. */
  liveMessages: ReadonlyMap<string, readonly DynamicIslandMessage[]>;
  pendingPrompts: ReadonlyMap<string, readonly PendingPrompt[]>;
  pendingApprovals: ReadonlyMap<string, readonly PendingApproval[]>;
  failedTurns: ReadonlyMap<string, string>;
};

/** What stands where the agents say nothing themselves. */
export type DynamicIslandText = {
  taskWorking: string;
  questionHeader: string;
  questionText: string;
  optionFallback(number: number): string;
  takeoverTitle: string;
  takeoverDetail: string;
  failureTitle: string;
  failureDetail: string;
  approvalCommand: string;
  approvalFileChange: string;
  approvalPermissions: string;
  /** The fallback, unless it knows better. */
  errorMessage(error: string | null, fallback: string): string;
};

type Presentation<Mode extends DynamicIslandPresentation['mode']> = Extract<
  DynamicIslandPresentation,
  { mode: Mode }
>;

/**
 * Builds one member per mode and joins them, so that `mode` and `item` stay paired and a check of
 * `mode` also narrows `item`.
 */
type AttentionItem = {
  [Mode in 'approval' | 'question' | 'takeover' | 'failed']: {
    mode: Mode;
    item: Presentation<Mode>['item'];
  };
}['approval' | 'question' | 'takeover' | 'failed'];

/** The lowest is shown. */
const RANKS: Readonly<Record<DynamicIslandPresentation['mode'], number>> = {
  question: 0,
  approval: 1,
  takeover: 2,
  failed: 3,
  working: 4,
  message: 5,
  idle: 6,
};

/**
 * An empty text becomes null too, so that receivers have one value for nothing.
 */
const shortText = (text: string | null): string | null => text?.slice(0, TEXT_LENGTH) || null;

const countUpToMax = (count: number): number =>
  Math.min(DYNAMIC_ISLAND_MAX_COUNT, Math.max(0, count));

const agentIdentity = ({
  id,
  name,
  avatarSeed,
  avatarHue,
  avatarUrl,
}: AgentRuntimeRosterEntry): DynamicIslandAgentIdentity => ({
  id,
  name,
  avatarSeed,
  avatarHue,
  avatarUrl,
});

/**
 * Fills gaps first and cuts afterwards, so the fallbacks obey the limits too. Headers and question
 * texts of blanks alone count as missing; the first question without an id gets `question-1`. An
 * option with an empty label and description becomes `Option 1` with the text of
 * `optionFallback(1)`. A question without options gets null, while an empty list stays a list.
 */
function normalizeQuestions(
  questions: readonly AgentPromptQuestion[],
  text: DynamicIslandText,
): DynamicIslandQuestionItem[] {
  return questions.slice(0, INPUT_LIMITS.promptQuestions).map((question, index) => ({
    id: (question.id || `question-${index + 1}`).slice(0, INPUT_LIMITS.identifier),
    header: (question.header.trim() || text.questionHeader).slice(0, INPUT_LIMITS.promptHeader),
    question: (question.question.trim() || text.questionText).slice(0, INPUT_LIMITS.promptQuestion),
    isSecret: question.isSecret,
    options:
      question.options?.slice(0, INPUT_LIMITS.promptOptions).map((option, place) => ({
        label: (option.label || `Option ${place + 1}`).slice(0, INPUT_LIMITS.promptOptionLabel),
        description: (
          option.description.trim() ||
          option.label.trim().slice(0, INPUT_LIMITS.promptOptionLabel) ||
          text.optionFallback(place + 1)
        ).slice(0, INPUT_LIMITS.promptOptionDescription),
      })) ?? null,
  }));
}

function approvalTitle({ kind }: AgentApproval, text: DynamicIslandText): string {
  if (kind === 'command') return text.approvalCommand;
  return kind === 'file-change' ? text.approvalFileChange : text.approvalPermissions;
}

/**
 * Cuts an approval to size and reports whether anything was lost, here or earlier on. With four
 * read paths, the first three are kept and `truncated` is true. The caller spreads both keys into
 * its item, so they are part of that item's shape.
 */
function shortApproval(approval: PendingApproval): {
  truncated: boolean;
  approval: DynamicIslandApproval;
} {
  const { kind, command, cwd, reason, grantRoot, permissions } = approval;
  const paths = permissions ? [permissions.fileSystem.read, permissions.fileSystem.write] : [];
  const isLong = (text: string | null) => text !== null && text.length > TEXT_LENGTH;
  const shortPaths = (list: readonly string[]) =>
    list.slice(0, PATHS).map((path) => path.slice(0, TEXT_LENGTH));
  return {
    truncated:
      approval.truncated === true ||
      [command, cwd, reason, grantRoot, ...paths.flat()].some(isLong) ||
      paths.some((list) => list.length > PATHS),
    approval: {
      kind,
      command: shortText(command),
      cwd: shortText(cwd),
      reason: shortText(reason),
      grantRoot: shortText(grantRoot),
      permissions: permissions && {
        fileSystem: {
          read: shortPaths(permissions.fileSystem.read),
          write: shortPaths(permissions.fileSystem.write),
        },
        network: permissions.network,
      },
    },
  };
}

function promptItem(
  prompt: PendingPrompt,
  agent: DynamicIslandAgentIdentity,
  text: DynamicIslandText,
): AttentionItem {
  const { requestId, turnId } = requestOf(prompt);
  if (prompt.type === 'browser-takeover-requested') {
    const { takeoverTitle: title, takeoverDetail: detail } = text;
    return { mode: 'takeover', item: { requestId, turnId, agent, title, detail } };
  }
  const questions = normalizeQuestions(prompt.questions, text);
  // The first question stands for the whole prompt; a prompt without questions gets the general
  // header and a null detail.
  const title = (questions[0]?.header ?? text.questionHeader).slice(0, TITLE_LENGTH);
  const detail = shortText(questions[0]?.question ?? null);
  return {
    mode: 'question',
    item: { requestId, turnId, agent, title, detail, questions },
  };
}

/**
 * Serves as a filter as well: an agent that is not found here has notifications off or is not on
 * the roster, and what it asks for is skipped.
 */
type AgentsById = ReadonlyMap<string, AgentRuntimeRosterEntry>;

/** The agents of whom the user wants to hear, in the server's order. */
const listenedAgents = ({ agents }: DynamicIslandServerState): AgentsById =>
  new Map(agents.flatMap((agent) => (agent.notifications ? [[agent.id, agent] as const] : [])));

/**
 * Gives one item per open request, so an agent may appear several times. The order of approvals,
 * prompts and failures says nothing of their rank; it only matters between items of the same mode,
 * which keep the order of their map.
 */
function collectAttention(
  { pendingApprovals, pendingPrompts, failedTurns, queues }: DynamicIslandServerState,
  agentsById: AgentsById,
  text: DynamicIslandText,
): AttentionItem[] {
  const items: AttentionItem[] = [];
  for (const approval of [...pendingApprovals.values()].flat()) {
    const agent = agentsById.get(approval.agentId);
    if (!agent) continue;
    items.push({
      mode: 'approval',
      item: {
        requestId: approval.requestId,
        turnId: approval.turnId,
        agent: agentIdentity(agent),
        title: approvalTitle(approval, text),
        detail: shortText(approval.reason ?? approval.command),
        ...shortApproval(approval),
      },
    });
  }
  for (const prompt of [...pendingPrompts.values()].flat()) {
    const agent = agentsById.get(requestOf(prompt).agentId);
    if (agent) items.push(promptItem(prompt, agentIdentity(agent), text));
  }
  for (const [agentId, turnId] of failedTurns) {
    const agent = agentsById.get(agentId);
    if (!agent || !turnId) continue;
    // Needed only for the error text. The turn id must match, or the error of another failed turn
    // could be shown; without a match `errorMessage` gets null along with the fallback.
    const delivery = queues
      .get(agentId)
      ?.deliveries.find((each) => each.status === 'failed' && each.turnId === turnId);
    const detail = shortText(text.errorMessage(delivery?.error ?? null, text.failureDetail));
    const item = { turnId, agent: agentIdentity(agent), title: text.failureTitle, detail };
    items.push({ mode: 'failed', item });
  }
  return items;
}

/**
 * Returns null if nobody works, which lets the caller go on to unread replies. An agent counts
 * with an active turn or with a delivery under way, so `turnId` can be null in the result.
 */
function workingPresentation(
  { serverId, activeTurns, queues }: DynamicIslandServerState,
  agentsById: AgentsById,
  text: DynamicIslandText,
): Presentation<'working'> | null {
  const working: Presentation<'working'>['working'] = [];
  for (const agent of agentsById.values()) {
    const turnId = activeTurns.get(agent.id) || null;
    const delivery = queues
      .get(agent.id)
      ?.deliveries.find(({ status }) => status === 'starting' || status === 'running');
    if (turnId === null && !delivery) continue;
    const asked = delivery && messageInWords(delivery.text);
    const task = (asked || text.taskWorking).slice(0, TASK_LENGTH);
    working.push({ agent: agentIdentity(agent), task, turnId });
    if (working.length === WORKING_AGENTS) break;
  }
  return working.length > 0 ? { serverId, mode: 'working', working } : null;
}

/**
 * Sums the unread replies of all listened agents but shows the newest message alone: with 2 unread
 * from one and 1 from another, `unreadCount` is 3.
 */
function messagePresentation(
  { serverId, unreadReplies, unreadMessageIds, liveMessages }: DynamicIslandServerState,
  agentsById: AgentsById,
): Presentation<'message'> | null {
  let newest: { time: number; message: Presentation<'message'>['message'] } | null = null;
  let unreadCount = 0;
  for (const agent of agentsById.values()) {
    const unread = unreadReplies.get(agent.id) ?? 0;
    if (unread <= 0) continue;
    // Added before the checks below, so an agent without an id or text to show still counts.
    unreadCount += unread;
    const reply = liveMessages.get(agent.id)?.at(-1);
    const messageId = reply?.id || unreadMessageIds.get(agent.id);
    const text = messageInWords(reply?.body.trim() || agent.preview);
    if (!messageId || !text) continue;
    const createdAt =
      reply?.createdAt || agent.updatedAt || reply?.time || new Date(0).toISOString();
    // A date that cannot be parsed counts as the oldest; NaN would fail the comparison below and
    // so displace a newer message.
    const time = Date.parse(createdAt) || 0;
    // On a tie the agent listed earlier stays.
    if (newest && newest.time >= time) continue;
    const message = { messageId, text: text.slice(0, TEXT_LENGTH), createdAt };
    newest = { time, message: { agent: agentIdentity(agent), ...message } };
  }
  return (
    newest && {
      serverId,
      mode: 'message',
      unreadCount: countUpToMax(unreadCount),
      message: newest.message,
    }
  );
}

/** The one thing to show of a host: what needs the user, else who works, else the newest reply. */
export function createDynamicIslandPresentation(
  state: DynamicIslandServerState,
  text: DynamicIslandText,
): DynamicIslandPresentation {
  const { serverId } = state;
  const agentsById = listenedAgents(state);
  const items = collectAttention(state, agentsById, text);
  // The sort is stable, so of equal ranks the item collected first wins. Two approvals and a
  // question show the question with a `remainingCount` of 2.
  const [first] = [...items].sort((a, b) => RANKS[a.mode] - RANKS[b.mode]);
  if (first) {
    return first.mode === 'approval' || first.mode === 'question'
      ? { serverId, ...first, remainingCount: countUpToMax(items.length - 1) }
      : { serverId, ...first };
  }
  return (
    workingPresentation(state, agentsById, text) ??
    messagePresentation(state, agentsById) ?? { serverId, mode: 'idle' }
  );
}

/** How many things of a server need the user. */
export const countDynamicIslandAttention = (
  state: DynamicIslandServerState,
  text: DynamicIslandText,
): number => collectAttention(state, listenedAgents(state), text).length;

/**
 * Derives the number from a finished presentation: an approval with 2 remaining gives 3, a
 * takeover or failure 1, and the other modes 0. `countDynamicIslandAttention` counts from the
 * state instead, without a cap.
 */
function attentionOf(presentation: DynamicIslandPresentation): number {
  if ('remainingCount' in presentation) return 1 + presentation.remainingCount;
  return 'item' in presentation ? 1 : 0;
}

/** Of equal ones the first is shown. `total` counts what needs the user, over all servers. */
export function selectDynamicIslandPresentation(
  presentations: readonly DynamicIslandPresentation[],
  total = presentations.reduce((sum, presentation) => sum + attentionOf(presentation), 0),
): DynamicIslandPresentation {
  let winner = presentations[0] ?? IDLE_DYNAMIC_ISLAND_PRESENTATION;
  for (const presentation of presentations) {
    if (RANKS[presentation.mode] < RANKS[winner.mode]) winner = presentation;
  }
  // The winner's own count covered its server alone; with a total of 5 it now says 4. A copy is
  // made, so the given presentation stays as it was.
  return 'remainingCount' in winner
    ? { ...winner, remainingCount: countUpToMax(total - 1) }
    : winner;
}
