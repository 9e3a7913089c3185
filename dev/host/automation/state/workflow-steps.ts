/*
 * Decides what a workflow step comes to and turns that into the record a run keeps. `performStep`
 * chooses an outcome from the kind of the node, and `newStep` joins an outcome to ids and times.
 * An outcome names its status and only those results it has, so the two can be used apart: a
 * caller may pass `newStep` an outcome of its own, such as `STEP_FAILED`.
 */
import { randomUUID } from 'node:crypto';
import { nodeAgentId, type WorkflowNode } from '#/contracts/automation/workflow-graph';
import type { WorkflowStep } from '#/contracts/automation/workflow-runs';
import { sourceText } from '#/source-texts/source-text';
import type { HostState } from '../../host-state';

export type StepOutcome = Pick<WorkflowStep, 'status'> &
  Partial<Pick<WorkflowStep, 'output' | 'branch' | 'error'>>;

export const STEP_FAILED: StepOutcome = {
  status: 'failed',
  error: sourceText('error.provider.acpUnresponsive', { provider: 'Claude' }),
};

export function newStep(
  members: Pick<WorkflowStep, 'workflowId' | 'runId' | 'attempt'>,
  node: WorkflowNode,
  outcome: StepOutcome,
  clock: () => string,
): WorkflowStep {
  const isSkipped = outcome.status === 'skipped';
  // A skipped step gets neither time, an open one only its start. A finished one reads the clock
  // twice, so a clock that advances with each reading gives it a length.
  const isOpen = outcome.status === 'running' || outcome.status === 'approval';
  // The nulls stand before the outcome, which therefore replaces only those it brings along.
  return {
    id: randomUUID(),
    ...members,
    nodeId: node.id,
    agentId: nodeAgentId(node),
    output: null,
    branch: null,
    error: null,
    ...outcome,
    startedAt: isSkipped ? null : clock(),
    endedAt: isSkipped || isOpen ? null : clock(),
  };
}

/** What comes of a step; whatever it asks for is done at once. */
export function performStep(host: HostState, { kind, fields }: WorkflowNode): StepOutcome {
  // A field that is missing or holds something other than a string reads as empty text.
  const text = (name: string) => (typeof fields[name] === 'string' ? fields[name] : '');
  switch (kind) {
    case 'agent': {
      const chat = host.chats.find(({ agent }) => agent.id === text('agentId'));
      if (!chat) return { status: 'failed', error: 'The agent of this step is no longer there.' };
      return { status: 'done', output: chat.nextReply() };
    }
    case 'llm':
      return {
        status: 'done',
        output: 'Three points matter: the date, the price, and the weather.',
      };
    case 'condition':
      return { status: 'done', branch: 'yes', output: text('rule') };
    case 'approval':
      return { status: 'approval' };
    case 'prompt':
      return { status: 'done', output: text('text') };
    // Kinds without a case of their own succeed with no output.
    default:
      return { status: 'done' };
  }
}
