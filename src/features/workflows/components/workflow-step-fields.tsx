/*
 * Offers the fields for one workflow step, chosen by its kind: an agent, a model or a destination,
 * and a text where the kind has one. The node comes in as a prop and serves as the source of what
 * is shown; changes go straight to the draft store under the node's id. The fields thus hold no
 * state of their own and show a change once the parent passes the updated node.
 */
import type { WorkflowNode, WorkflowNodeKind } from '#/contracts/automation/workflow-graph';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { EFFORT_LABEL_KEYS } from '#/features/agents/model/runtime-options';
import { useAgentModels } from '#/features/agents/model/use-agent-models';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Field } from '#/ui/blocks/field';
import { Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { useDisabled } from '#/ui/primitives/fieldset';
import { SIZES } from '#/ui/tokens';
import { useWorkflowDraft } from '../model/workflow-draft-store';
import { outputText, textField } from '../model/workflow-labels';

type FieldsProps = { node: WorkflowNode; serverId: string };

/**
 * The name is the key under which the node keeps the text; the rest are translation keys.
 */
type StepText = { name: string; label: MobileKey; placeholder: MobileKey; hint?: MobileKey };

/**
 * A kind without an entry gets no text field. For output, for example, only the choice of
 * destination appears.
 */
const TEXTS: Partial<Record<WorkflowNodeKind, StepText>> = {
  agent: {
    name: 'task',
    label: 'mobile.workflow.step.task',
    placeholder: 'mobile.workflow.step.taskDefault',
  },
  llm: {
    name: 'prompt',
    label: 'mobile.workflow.step.prompt',
    placeholder: 'mobile.workflow.step.promptDefault',
  },
  condition: {
    name: 'rule',
    label: 'mobile.workflow.step.rule',
    placeholder: 'mobile.workflow.step.ruleDefault',
    hint: 'mobile.workflow.step.ruleHint',
  },
  approval: {
    name: 'question',
    label: 'mobile.workflow.step.question',
    placeholder: 'mobile.workflow.step.questionDefault',
    hint: 'mobile.workflow.step.questionHint',
  },
  prompt: {
    name: 'text',
    label: 'mobile.workflow.step.text',
    placeholder: 'mobile.workflow.step.textPlaceholder',
  },
};

/**
 * Taken once, when the module loads, so the components do not subscribe to the draft. This relies
 * on the store keeping the same function for as long as it lives.
 */
const { setFields } = useWorkflowDraft.getState();

/** What a step does, and who does it. */
export function WorkflowStepFields({ node, serverId }: FieldsProps) {
  const text = TEXTS[node.kind];
  return (
    <>
      {node.kind === 'agent' && <AgentChoice node={node} serverId={serverId} />}
      {node.kind === 'llm' && <ModelChoice node={node} serverId={serverId} />}
      {node.kind === 'output' && <OutputChoice node={node} />}
      {text && <TextField node={node} {...text} />}
    </>
  );
}

/**
 * One field for all kinds of text. For a condition, name is 'rule', so typing writes { rule: text
 * } and names no other field of the node.
 */
function TextField({ node, name, label, placeholder, hint }: StepText & { node: WorkflowNode }) {
  const { t } = useText();
  return (
    <Field
      label={t(label)}
      placeholder={t(placeholder)}
      hint={hint && t(hint)}
      multiline
      maxLength={INPUT_LIMITS.workflowNodeText}
      value={textField(node, name)}
      onChangeText={(text) => setFields(node.id, { [name]: text })}
    />
  );
}

function AgentChoice({ node, serverId }: FieldsProps) {
  const { t } = useText();
  const agents = useServerAgents(serverId);
  const isOff = useDisabled();
  // Tells an empty list from one that is not known yet: that there are no agents is said only once
  // the server is among those with known agents.
  const isKnown = useServersWithAgents().has(serverId);
  const chosen = textField(node, 'agentId');
  // Pressing the chosen agent again changes nothing, so it neither vibrates nor touches the draft.
  const choose = (agentId: string) => {
    if (agentId === chosen) return;
    haptics.selection();
    setFields(node.id, { agentId });
  };
  const whenEmpty = isKnown ? t('mobile.workflow.step.noAgents') : undefined;
  return (
    <ToolsSection
      title={t('mobile.workflow.step.agent')}
      footer={agents.length > 0 ? t('mobile.workflow.step.agentHint') : whenEmpty}
    >
      {agents.map((agent) => (
        <Row
          key={agent.id}
          leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
          title={agent.name}
          wrap
          selected={agent.id === chosen}
          disabled={isOff}
          onPress={() => choose(agent.id)}
        />
      ))}
    </ToolsSection>
  );
}

function ModelChoice({ node, serverId }: FieldsProps) {
  const { t } = useText();
  const isOnline = useServerOnline(serverId);
  const { data: models = [], isError, isPending } = useAgentModels(serverId, isOnline);
  const provider = textField(node, 'provider');
  const modelId = textField(node, 'model');
  // Provider and id together, since two providers may use the same model id. If either is missing,
  // the value is empty, which stands for the default model.
  const current = provider && modelId ? `${provider}:${modelId}` : '';
  const offered = models.map((model) => ({ ...model, value: `${model.provider}:${model.id}` }));
  // Undefined for the default model, while the models load, and for a saved model that is no
  // longer offered. In the last two cases the picker gets an extra option labelled with the saved
  // id, so the choice does not seem lost.
  const match = offered.find(({ value }) => value === current);
  // Only an explicit false rules out a choice of effort; a model that leaves the flag out counts
  // as configurable. The picker below also needs more than one effort, as a single one leaves
  // nothing to choose.
  const efforts =
    match && match.reasoningEffortConfigurable !== false ? match.supportedReasoningEfforts : [];
  return (
    <ToolsSection
      title={t('mobile.workflow.step.model')}
      footer={isError ? t('mobile.workflow.step.modelsFailed') : undefined}
    >
      <PickerRow
        title={t('mobile.workflow.step.model')}
        value={current}
        options={[
          { value: '', label: t('mobile.workflow.step.defaultModel') },
          ...(current && !match ? [{ value: current, label: modelId }] : []),
          ...offered.map(({ value, name }) => ({ value, label: name })),
        ]}
        disabled={isPending}
        onChange={(value) => {
          // Looked up by the whole value, never split at the colon, so an id may contain one
          // itself. The empty value matches no model, which sets all three fields to undefined and
          // so returns to the default. Effort is replaced along with the model, because the new
          // one may not support the old effort.
          const model = offered.find((option) => option.value === value);
          setFields(node.id, {
            provider: model?.provider,
            model: model?.id,
            effort: model?.defaultReasoningEffort,
          });
        }}
      />
      {efforts.length > 1 && (
        <PickerRow<string>
          title={t('mobile.workflow.step.effort')}
          value={textField(node, 'effort') || (match?.defaultReasoningEffort ?? '')}
          options={efforts.map((value) => ({ value, label: t(EFFORT_LABEL_KEYS[value]) }))}
          onChange={(effort) => setFields(node.id, { effort })}
        />
      )}
    </ToolsSection>
  );
}

function OutputChoice({ node }: Pick<FieldsProps, 'node'>) {
  const { t } = useText();
  const isOff = useDisabled();
  const target = textField(node, 'target');
  // The others are set up on a computer: they can only be given up here.
  const isNotified = target === '' || target === 'notify';
  // Returns early when already selected, which also leaves an unset target unset. Otherwise the
  // connection and the place are cleared together with the old target, since they belong to it.
  // Its row then disappears, and this screen offers no way to choose it again.
  const notify = () => {
    if (isNotified) return;
    haptics.selection();
    setFields(node.id, { target: 'notify', connectionId: undefined, placeId: undefined });
  };
  return (
    <ToolsSection
      title={t('mobile.workflow.step.sendTo')}
      footer={target === 'channel' ? t('mobile.workflow.step.channelHint') : undefined}
    >
      <Row
        title={t('mobile.workflow.output.notify')}
        selected={isNotified}
        disabled={isOff}
        onPress={notify}
      />
      {!isNotified && <Row title={outputText(node, t)} selected />}
    </ToolsSection>
  );
}
