/*
 * Renders the inputs for one custom agent, from its name and id through command, arguments and
 * environment to the usage prompt. It keeps no copy of what is typed: the inputs show values from
 * `draft` and report changes through `onEdit`, so an edit becomes visible only once the caller has
 * applied it and rendered again. In most inputs a change carries just the edited property, while
 * name and id go through helpers that tie the two together for a new agent.
 */
import { CUSTOM_AGENT_LIMITS } from '#/contracts/providers/custom-agents';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { useText } from '#/i18n/text-bundle';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import {
  CUSTOM_AGENT_ID_LIMIT,
  type CustomAgentDraft,
  type CustomAgentErrors,
  suggestedCustomAgentId,
} from '../model/custom-agent-draft';
import { withId, withName } from '../model/suggested-id';
import { ListField, PairField } from './repeatable-fields';

export type CustomAgentFieldsProps = {
  draft: CustomAgentDraft;
  /**
   * Only the messages for `id`, `env` and `usagePrompt` are shown here. An error under another key
   * would need its own `error` prop on the matching field.
   */
  errors: CustomAgentErrors;
  /** Another one for arguments that the user has not typed. */
  argsKey: number;
  /** An id can't be changed once it is saved. */
  isNew: boolean;
  /** The server has values that nobody sees. */
  hasValues: boolean;
  /**
   * Receives a partial draft, so the caller has to merge it into the current one. Replacing the
   * draft with it would lose the other fields: typing a command sends just `{ command }`.
   */
  onEdit: (change: Partial<CustomAgentDraft>) => void;
};

/** What an agent is called, and how a server runs it. */
export function CustomAgentFields({
  draft,
  errors,
  argsKey,
  isNew,
  hasValues,
  onEdit,
}: CustomAgentFieldsProps) {
  const { t } = useText();
  // Typing a name has two paths. For a new agent, `withName` gets the whole draft and
  // `suggestedCustomAgentId`, so the id can follow the name; for a saved one only `{ name }` is
  // sent, which leaves the fixed id alone. The arguments list is keyed by `argsKey`, so a new
  // number makes React mount it afresh and drop the state of its old rows.
  return (
    <>
      <Field
        label={t('mobile.server.customAgents.name')}
        placeholder={t('mobile.server.customAgents.namePlaceholder')}
        autoCorrect={false}
        value={draft.name}
        maxLength={INPUT_LIMITS.agentName}
        onChangeText={(name) =>
          onEdit(isNew ? withName(draft, name, suggestedCustomAgentId) : { name })
        }
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.customAgents.id')}
        placeholder="my-agent"
        hint={t('mobile.server.customAgents.idHint')}
        error={errors.id}
        editable={isNew}
        value={draft.id}
        maxLength={CUSTOM_AGENT_ID_LIMIT}
        onChangeText={(id) => onEdit(withId(id))}
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.customAgents.command')}
        placeholder="my-agent"
        hint={t('mobile.server.customAgents.commandHint')}
        value={draft.command}
        maxLength={CUSTOM_AGENT_LIMITS.command}
        onChangeText={(command) => onEdit({ command })}
      />
      <ListField
        key={argsKey}
        title={t('mobile.server.customAgents.arguments')}
        footer={t('mobile.server.customAgents.argumentsHint')}
        items={draft.args}
        maxItems={CUSTOM_AGENT_LIMITS.args}
        maxLength={CUSTOM_AGENT_LIMITS.arg}
        addLabel={t('mobile.server.customAgents.addArgument')}
        itemLabel={(position) => t('mobile.server.customAgents.argument', { position })}
        itemPlaceholder="acp"
        removeLabel={(position) => t('mobile.server.customAgents.removeArgument', { position })}
        onChange={(args) => onEdit({ args })}
      />
      <PairField
        title={t('mobile.server.customAgents.env')}
        footer={t(`mobile.server.customAgents.${hasValues ? 'envKeptHint' : 'envHint'}`)}
        error={errors.env}
        items={draft.env}
        maxItems={CUSTOM_AGENT_LIMITS.env}
        maxKeyLength={INPUT_LIMITS.identifier}
        maxValueLength={CUSTOM_AGENT_LIMITS.envValue}
        keyPlaceholder="NAME"
        valuePlaceholder={t('mobile.server.customAgents.envValue')}
        addLabel={t('mobile.server.customAgents.addVariable')}
        keyLabel={(position) => t('mobile.server.customAgents.variableName', { position })}
        valueLabel={(position) => t('mobile.server.customAgents.variableValue', { position })}
        removeLabel={(position) => t('mobile.server.customAgents.removeVariable', { position })}
        onChange={(env) => onEdit({ env })}
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.customAgents.usagePrompt')}
        placeholder="/usage"
        hint={t('mobile.server.customAgents.usagePromptHint')}
        error={errors.usagePrompt}
        value={draft.usagePrompt}
        maxLength={CUSTOM_AGENT_LIMITS.usagePrompt}
        onChangeText={(usagePrompt) => onEdit({ usagePrompt })}
      />
    </>
  );
}
