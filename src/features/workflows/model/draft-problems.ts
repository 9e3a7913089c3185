/*
 * Collects what keeps a draft from being saved, at most one problem for each step, and picks the
 * one to show. The order in which problems are added decides which one that is, so the checks in
 * stepProblems can't be reordered freely. A missing title goes before all of them.
 */
import {
  type WorkflowProblem,
  workflowGraphProblemAt,
} from '#/contracts/automation/workflow-graph';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';
import { draftGraph, type WorkflowDraft } from './workflow-draft';
import { type ServerAgents, stepLabel, stepProblem } from './workflow-labels';
import { outlineProblems } from './workflow-outline';

export type DraftProblems = {
  /** By node id. */
  steps: ReadonlyMap<string, string>;
  /** The one to show; null when the draft can be saved. Without a node, it is about the whole workflow. */
  first: { nodeId: string | null; text: string } | null;
};

/**
 * Two of the problems share a text, as they read the same to the user.
 */
const EDGE_PROBLEM: Record<WorkflowProblem, MobileKey> = {
  annotation: 'mobile.workflow.problem.annotation',
  port: 'mobile.workflow.problem.port',
  branch: 'mobile.workflow.problem.branch',
  'condition-branch': 'mobile.workflow.problem.branch',
  duplicate: 'mobile.workflow.problem.duplicate',
};

/** All that keeps a draft from being saved. */
export function draftProblems(
  draft: WorkflowDraft,
  agents: ServerAgents,
  t: Translate<MobileKey>,
): DraftProblems {
  const steps = stepProblems(draft, agents, t);
  if (draft.title.trim() === '') {
    return { steps, first: { nodeId: null, text: t('mobile.workflow.problem.noTitle') } };
  }
  // A Map keeps the order of insertion, so this is the problem that was found first.
  const [first] = steps;
  if (!first) return { steps, first: null };
  const [nodeId, problem] = first;
  const node = draft.graph.nodes.find(({ id }) => id === nodeId);
  const text = node
    ? t('mobile.workflow.problem.inStep', { step: stepLabel(node, agents, t), problem })
    : problem;
  return { steps, first: { nodeId, text } };
}

function stepProblems(
  draft: WorkflowDraft,
  agents: ServerAgents,
  t: Translate<MobileKey>,
): ReadonlyMap<string, string> {
  const { graph, outline, mode, triggerProblem } = draft;
  const problems = new Map<string, string>();
  /** A step keeps its first problem. */
  const add = (nodeId: string, problem: string) => {
    if (!problems.has(nodeId)) problems.set(nodeId, problem);
  };

  // Added before the loop over the nodes, so that it comes first and wins over another problem of
  // the same trigger.
  const trigger = triggerProblem && graph.nodes.find(({ kind }) => kind === 'trigger');
  if (trigger) add(trigger.id, t('mobile.workflow.problem.schedule'));
  for (const node of graph.nodes) {
    const problem = stepProblem(node, agents, t);
    if (problem) add(node.id, problem);
  }
  if (outline && mode === 'outline') {
    for (const nodeId of outlineProblems(outline, graph).keys()) {
      add(nodeId, t('mobile.workflow.problem.promptTarget'));
    }
  }
  // Lines are checked only once the steps have no problems, and one bad line is reported at a
  // time. It is put on the step where the line ends: for a line from "note" to "llm", that is
  // "llm".
  if (problems.size === 0) {
    const found = workflowGraphProblemAt(draftGraph(draft));
    if (found) add(found.edge.to, t(EDGE_PROBLEM[found.problem]));
  }
  return problems;
}
