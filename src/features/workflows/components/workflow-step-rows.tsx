/*
 * Turns a workflow graph into a flat array of keyed elements, ready to be placed in a list. If the
 * graph has an outline, the rows follow its parts: trigger and main steps, the condition with its
 * yes and no paths, the steps after both, and last the loose ones. Without an outline, the rows
 * are just what readingOrder gives, with no headings.
 */
import { memo, type ReactElement } from 'react';
import type { WorkflowGraph, WorkflowNode } from '#/contracts/automation/workflow-graph';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import type { Translate } from '#/source-texts/translate';
import { HeadingText, Row } from '#/ui/blocks/list';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SPACE } from '#/ui/tokens';
import { type ServerAgents, stepLabel, stepText, triggerType } from '../model/workflow-labels';
import { readingOrder, workflowOutline } from '../model/workflow-outline';
import { WorkflowKindTile } from './workflow-kind-tile';

/** Enough to tell what a step does; the editor shows the rest. */
const SHOWN_LINES = 3;

/** The steps as a person would read them, each path of the condition under its own heading. */
export function workflowStepRows(
  graph: WorkflowGraph,
  agents: ServerAgents,
  t: Translate<MobileKey>,
): ReactElement[] {
  const outline = workflowOutline(graph);
  const line = (node: WorkflowNode, inset = false) => (
    <WorkflowStepLine key={`step ${node.id}`} node={node} agents={agents} inset={inset} />
  );
  if (!outline) return readingOrder(graph).map((node) => line(node));

  const nodes = new Map(graph.nodes.map((node) => [node.id, node]));
  // An id that has no node in the graph gives no row, so an outline that is out of step with the
  // graph leaves a gap instead of failing.
  const lines = (ids: readonly string[], inset = false) =>
    ids.flatMap((id) => {
      const node = nodes.get(id);
      return node ? [line(node, inset)] : [];
    });
  // The prefixes keep keys apart in the one array that is returned: a node with the id "yes" has
  // the key "step yes", the heading of its path "label yes".
  const label = (path: string, key: MobileKey) => <PathLabel key={`label ${path}`} text={t(key)} />;

  const { trigger, main, condition, after, loose } = outline;
  // An empty path still gets a note. With steps in after, the note says that the path joins them;
  // with none, that it ends there.
  const whenEmpty = after.length > 0 ? 'mobile.workflow.path.joined' : 'mobile.workflow.path.ends';
  const path = (answer: 'yes' | 'no') => [
    label(answer, `mobile.workflow.path.${answer}`),
    ...lines(outline[answer], true),
    ...(outline[answer].length === 0
      ? [<PathNote key={`note ${answer}`} text={t(whenEmpty)} />]
      : []),
  ];
  // The paths appear only along with a condition. Steps after them go back to the full width,
  // while loose ones are inset like those on a path.
  return [
    ...lines([trigger, ...main]),
    ...(condition === null ? [] : [...lines([condition]), ...path('yes'), ...path('no')]),
    ...(after.length === 0 ? [] : [label('after', 'mobile.workflow.path.after'), ...lines(after)]),
    ...(loose.length === 0
      ? []
      : [label('loose', 'mobile.workflow.editor.loose'), ...lines(loose, true)]),
  ];
}

/** The heading of one path. */
export function PathLabel({ text }: { text: string }) {
  return (
    <Box px="xl" pt="l" pb="s">
      <HeadingText tone="warn" accessibilityRole="header">
        {text}
      </HeadingText>
    </Box>
  );
}

/** Says where a path without steps leads. */
export function PathNote({ text }: { text: string }) {
  return (
    <Inset>
      <Box px="xl" py="l">
        <Text variant="caption" tone="text2">
          {text}
        </Text>
      </Box>
    </Inset>
  );
}

type LineProps = {
  node: WorkflowNode;
  agents: ServerAgents;
  /** It stands on a path, or takes no part in a run. */
  inset?: boolean;
};

/** One step, to look at. */
export const WorkflowStepLine = memo(function WorkflowStepLine({
  node,
  agents,
  inset = false,
}: LineProps) {
  const text = useText();
  const { t } = text;
  const row = (
    <Row
      leading={<WorkflowKindTile kind={node.kind} trigger={triggerType(node)} />}
      title={stepLabel(node, agents, t)}
      subtitle={stepText(node, text)}
      wrap={SHOWN_LINES}
    />
  );
  // The inset wraps the finished row, so both forms show the same content.
  return inset ? <Inset>{row}</Inset> : row;
});

const Inset = ({ children }: { children: ReactElement }) => (
  <Box style={{ paddingLeft: SPACE.xxxl }}>{children}</Box>
);
