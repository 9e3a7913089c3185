/*
 * Condenses the state of all chats into one snapshot without changing any of it. Long texts are
 * cut to fixed lengths, and the open requests of three kinds are put in one order, cut to a common
 * limit and then split up by kind again. Lists that can be cut short have their limits applied
 * here, and for the requests a flag tells whether all of them are included.
 */
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { AgentContextUsage } from '#/contracts/agents/agent-context-state';
import {
  AGENT_RUNTIME_ATTENTION_LIMIT,
  AGENT_RUNTIME_QUESTION_DESCRIPTION_LIMIT,
  AGENT_RUNTIME_QUESTION_HEADER_LIMIT,
  AGENT_RUNTIME_TEXT_LIMIT,
  AGENT_RUNTIME_WORKING_ITEMS_LIMIT,
  type AgentRuntimeSnapshot,
  type RuntimeApproval,
  type RuntimePromptQuestion,
} from '#/contracts/agents/agent-runtime-snapshot';
import type { AgentPromptQuestion } from '#/contracts/conversation/question-prompts';
import type { AgentChat } from '../../conversation/state/agent-chat';
import type { Conversation } from '../../conversation/state/conversation';
import type { OpenRequests } from '../../conversation/state/open-requests';
import type { OpenTurn } from '../../conversation/state/workplace';

const preview = (text: string) => text.slice(0, AGENT_RUNTIME_TEXT_LIMIT);

/**
 * A missing or empty command or reason passes through as it is and so compares as equal. The flag
 * is therefore set only when at least one of the two texts was really cut.
 */
function shortApproval(approval: AgentApproval): RuntimeApproval {
  const { command, reason } = approval;
  const short = {
    command: command && preview(command),
    reason: reason && preview(reason),
  };
  const truncated = short.command !== command || short.reason !== reason;
  return { ...approval, ...short, truncated };
}

/**
 * Labels keep their full length; only the header, the question and the descriptions are cut.
 * Missing options become null.
 */
function shortQuestion(question: AgentPromptQuestion): RuntimePromptQuestion {
  return {
    ...question,
    header: question.header.slice(0, AGENT_RUNTIME_QUESTION_HEADER_LIMIT),
    question: preview(question.question),
    options:
      question.options?.map(({ label, description }) => ({
        label,
        description: description.slice(0, AGENT_RUNTIME_QUESTION_DESCRIPTION_LIMIT),
      })) ?? null,
  };
}

/** Four characters make a token, more or less. */
function contextUsageOf({ latest }: Conversation): AgentContextUsage {
  // Counts just the messages in latest: 1000 characters of text give 250 tokens.
  const characters = latest.reduce((total, { text }) => total + text.length, 0);
  return {
    usedTokens: Math.round(characters / 4),
    windowTokens: 200_000,
    nativeManaged: true,
    estimated: true,
    autoCompactAt: 0.8,
  };
}

/** All that is going on, in short: what a phone learns first. */
export function runtimeSnapshot(
  chats: readonly AgentChat[],
  activeTurns: OpenTurn[],
  requests: OpenRequests,
): AgentRuntimeSnapshot {
  const { prompts, approvals, takeovers } = requests;
  // Those of main conversations first, as the turns stand.
  const placeOf = ({ turnId }: { turnId: string }) =>
    activeTurns.findIndex((turn) => turn.turnId === turnId);
  // Sorting is stable, so within one turn prompts stay before approvals and approvals before
  // takeovers. A request whose turn isn't among the active ones gets place -1 and comes first.
  const pending = [...prompts, ...approvals, ...takeovers]
    .sort((one, other) => placeOf(one) - placeOf(other))
    .slice(0, AGENT_RUNTIME_ATTENTION_LIMIT);
  // Compares by identity, so the requests must not be copied before this test. Were the limit 3,
  // with two prompts in the first turn and two approvals in the second, both prompts and one
  // approval would be listed.
  const isListed = (request: (typeof pending)[number]) => pending.includes(request);
  const deliveries = chats.flatMap(({ queue }) => queue.snapshot.deliveries);
  // Each kind of request keeps its original order, as the common order only decides which ones
  // stay. Chats without a last message or a failed turn are left out of those lists, which can be
  // shorter than the list of agents and have to be matched by agentId, not by position.
  return {
    contextStates: chats.map(({ agent, conversation }) => ({
      agentId: agent.id,
      threadId: conversation.threadId,
      usage: contextUsageOf(conversation),
      compaction: null,
    })),
    agents: chats.map(({ agent }) => ({
      id: agent.id,
      name: agent.name,
      notifications: agent.notifications,
      preview: preview(agent.preview),
      updatedAt: agent.updatedAt,
      avatarSeed: agent.avatarSeed,
      avatarHue: agent.avatarHue,
      avatarUrl: agent.avatarUrl,
    })),
    activeTurns,
    work: deliveries
      .filter(({ status }) => status === 'running')
      .slice(0, AGENT_RUNTIME_WORKING_ITEMS_LIMIT)
      .map(({ id, recipientAgentId, turnId, text }) => ({
        id,
        agentId: recipientAgentId,
        turnId,
        status: 'running',
        text: preview(text),
        error: null,
      })),
    latestMessages: chats.flatMap(({ agent, conversation: { last } }) =>
      last
        ? {
            agentId: agent.id,
            id: last.id,
            text: preview(last.text),
            createdAt: last.createdAt,
          }
        : [],
    ),
    attentionComplete: pending.length === prompts.length + approvals.length + takeovers.length,
    pendingPrompts: prompts
      .filter(isListed)
      .map((prompt) => ({ ...prompt, questions: prompt.questions.map(shortQuestion) })),
    pendingApprovals: approvals.filter(isListed).map(shortApproval),
    pendingBrowserTakeovers: takeovers.filter(isListed),
    failedTurns: chats.flatMap(({ agent, failedTurnId: turnId }) =>
      turnId ? { agentId: agent.id, turnId } : [],
    ),
  };
}
