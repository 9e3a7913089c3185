/*
 * Joins a node of the workflow with the last attempt at it, and draws the status, the branch
 * taken, the error and the output as far as the attempt has them. The status also decides what can
 * be pressed: approval puts the question in a box with two buttons, and failed offers a retry.
 * Both answers go out through onDecide with the attempt itself, and nothing here changes the
 * status. A new look comes only with new props.
 */
import { memo, type ReactNode, useState } from 'react';
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import type { WorkflowStep, WorkflowStepStatus } from '#/contracts/automation/workflow-runs';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Button } from '#/ui/blocks/controls';
import { ButtonRow } from '#/ui/blocks/list';
import { Box, HStack, VStack } from '#/ui/primitives/box';
import { useLargeText } from '#/ui/primitives/large-text';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import type { ColorToken } from '#/ui/tokens';
import {
  type ServerAgents,
  STEP_STATUS_LABEL,
  stepLabel,
  stepText,
  triggerType,
} from '../model/workflow-labels';
import { WorkflowKindTile } from './workflow-kind-tile';

/**
 * Keyed by the whole status type, so a status added there fails the type check until it gets a
 * tone here.
 */
const STATUS_TONE: Record<WorkflowStepStatus, ColorToken> = {
  running: 'accentText',
  approval: 'warn',
  done: 'ok',
  failed: 'bad',
  stopped: 'text2',
  skipped: 'text2',
};

type Props = {
  node: WorkflowNode;
  /** The last attempt at it; undefined before its turn. */
  step: WorkflowStep | undefined;
  agents: ServerAgents;
  /** Nothing can be decided now. */
  busy: boolean;
  /**
   * Gets the attempt rather than the node, so the answer belongs to the very question that was on
   * screen.
   */
  onDecide: (step: WorkflowStep, approved: boolean) => void;
  onRetry: (step: WorkflowStep) => void;
};

/** What a run has made of a step, and what the user can do about it. */
export const RunStepRow = memo(function RunStepRow({
  node,
  step,
  agents,
  busy,
  onDecide,
  onRetry,
}: Props) {
  const texts = useText();
  const { t, sourceText } = texts;
  // A step whose turn hasn't come and one that was skipped both get the faint tone for their text.
  const isIdle = !step || step.status === 'skipped';
  // Shown as plain text in other states, but as the question of the Decision box during approval.
  // The plain one is left out then, or the same words would stand there twice.
  const text = stepText(node, texts);
  // Large text leaves the label no room beside the status.
  const isLarge = useLargeText();
  // With the stack turned vertical, the label also loses its flex of 1 and the gap: both serve
  // only to share one line with the status.
  const Head = isLarge ? VStack : HStack;
  return (
    <HStack align="flex-start" gap="l" p="l">
      <WorkflowKindTile kind={node.kind} trigger={triggerType(node)} />
      <VStack flex={1} gap="xs">
        <Head gap={isLarge ? 'none' : 'm'}>
          <Text variant="small" tone="text2" numberOfLines={1} flex={isLarge ? undefined : 1}>
            {stepLabel(node, agents, t)}
          </Text>
          <Text variant="smallStrong" tone={step ? STATUS_TONE[step.status] : 'text3'}>
            {t(step ? STEP_STATUS_LABEL[step.status] : 'mobile.workflow.status.notRun')}
          </Text>
        </Head>
        {step?.status !== 'approval' && <Text tone={isIdle ? 'text3' : 'text'}>{text}</Text>}
        {step?.branch && (
          <Text variant="caption" tone="warn">
            {t(`mobile.workflow.run.${step.branch === 'yes' ? 'answerYes' : 'answerNo'}`)}
          </Text>
        )}
        {step?.error && (
          <Text variant="caption" tone="bad" selectable>
            {sourceText(step.error)}
          </Text>
        )}
        {step?.output?.trim() && <StepOutput output={step.output} />}
        {step?.status === 'approval' && (
          // Another attempt asks anew: a press that has begun on the one before doesn't count for it.
          <Decision key={step.id} question={text}>
            <Button
              flex
              label={t('mobile.workflow.run.decline')}
              disabled={busy}
              onPress={() => onDecide(step, false)}
            />
            <Button
              variant="primary"
              flex
              label={t('mobile.workflow.run.approve')}
              disabled={busy}
              onPress={() => onDecide(step, true)}
            />
          </Decision>
        )}
        {step?.status === 'failed' && (
          <HStack pt="s">
            <Button
              label={t('mobile.workflow.run.retry')}
              disabled={busy}
              onPress={() => onRetry(step)}
            />
          </HStack>
        )}
      </VStack>
    </HStack>
  );
});

/**
 * The frame around an approval. The buttons come in as children, so the answers stay with
 * RunStepRow, which also gives the box the attempt's id as its key. A new id mounts the box and
 * its buttons afresh.
 */
function Decision({ question, children }: { question: string; children: ReactNode }) {
  // The question passes through showHiddenSigns first, so the user decides on the text that it
  // returns.
  return (
    <Box bg="warnBg" radius="l" p="l" mt="s">
      <Text weight="600">{showHiddenSigns(question)}</Text>
      <ButtonRow>{children}</ButtonRow>
    </Box>
  );
}

/** What the step has brought, when the user wants to see it. */
function StepOutput({ output }: { output: string }) {
  const { t } = useText();
  // Closed at first, and kept for this row alone. The parent leaves this component out while the
  // output is missing or only white space, so output that vanishes and returns is closed again.
  const [isOpen, setOpen] = useState(false);
  // The text is mounted only while open, so a long output costs no layout before it is asked for.
  const toggle = () => {
    haptics.selection();
    setOpen(!isOpen);
  };
  return (
    <>
      <Press
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        hitSlop={8}
        onPress={toggle}
        style={{ alignSelf: 'flex-start' }}
      >
        <Text variant="smallStrong" tone="accentText">
          {t(`mobile.workflow.run.${isOpen ? 'hideOutput' : 'showOutput'}`)}
        </Text>
      </Press>
      {isOpen && (
        <Box bg="surface2" radius="l" p="l">
          <Text variant="small" tone="text2" selectable>
            {showHiddenSigns(output)}
          </Text>
        </Box>
      )}
    </>
  );
}
