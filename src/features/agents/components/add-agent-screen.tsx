/*
 * Edits the draft of a new agent and hands the form to the page, which saves it. Two server ids
 * run through the screen: the active one decides about obstacles, the other one belongs to the
 * form and its choice of models. The fields change the draft through `edit`, each with just the
 * members it owns. `NewAgentRuntimeFields` adds the model choice where the server allows it.
 */
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useFirstActiveServer } from '#/features/workspace/model/servers/use-first-active-server';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { Field } from '#/ui/blocks/field';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { RuntimeChoice } from '../model/runtime-options';
import { useNewAgentForm } from '../model/use-new-agent-form';
import { AgentAppearancePicker } from './agent-appearance-picker';
import { AgentRuntimeFields } from './agent-runtime-fields';
import { InstructionsLimit } from './instructions-limit';

/** Makes an agent on the active server. */
export function AddAgentScreen() {
  const { t } = useText();
  // Follows the active server, so this id can change while the screen is open.
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  const modelServerId = useFirstActiveServer();
  const obstacle = useObstacle(activeId);
  // The form is bound to `modelServerId`, but whether it may save depends on the obstacle of the
  // active server.
  const form = useNewAgentForm(modelServerId, canChange(obstacle));
  const { draft, edit, isBusy, isChanged } = form;
  // The required-name message waits for a first change, so an untouched form shows no error. The
  // name is trimmed for this check: three spaces count as empty, though the draft keeps them.
  return (
    <SettingsPage
      title={t('mobile.app.route.createAgent')}
      obstacle={obstacle}
      form={form}
      saveLabel={t('mobile.agent.add.create')}
    >
      <AgentAppearancePicker
        seed={draft.avatarSeed}
        hue={draft.avatarHue}
        name={draft.name}
        nameField={
          <Field
            label={t('mobile.agent.form.name')}
            placeholder={t('mobile.agent.add.namePlaceholder')}
            value={draft.name}
            autoCapitalize="words"
            maxLength={INPUT_LIMITS.agentName}
            onChangeText={(name) => edit({ name })}
          />
        }
        disabled={isBusy}
        onSeedChange={(avatarSeed) => edit({ avatarSeed })}
        onHueChange={(avatarHue) => edit({ avatarHue })}
      />
      <AfterFirstFrame>
        <Field
          label={t('mobile.agent.add.descriptionLabel')}
          placeholder={t('mobile.agent.add.descriptionPlaceholder')}
          value={draft.instructions}
          multiline
          onChangeText={(instructions) => edit({ instructions })}
        />
        <InstructionsLimit text={draft.instructions} />
        {/* An agent made on another server by now gets none of these models. */}
        {activeId === modelServerId && (
          <NewAgentRuntimeFields
            serverId={modelServerId}
            saving={isBusy}
            value={draft}
            onChange={edit}
          />
        )}
        {isChanged && draft.name.trim() === '' && (
          <Box px="gutter" py="m">
            <Text variant="small" tone="bad" accessibilityRole="alert">
              {t('mobile.agent.add.nameRequired')}
            </Text>
          </Box>
        )}
      </AfterFirstFrame>
    </SettingsPage>
  );
}

type NewAgentRuntimeFieldsProps = {
  serverId: string;
  saving: boolean;
  value: RuntimeChoice;
  /**
   * Goes straight to the draft's `edit`, so a change of model leaves the name, the look and the
   * instructions as they are.
   */
  onChange: (change: RuntimeChoice) => void;
};

/** What runs the new agent, where the server lets people choose that. */
function NewAgentRuntimeFields({ serverId, saving, value, onChange }: NewAgentRuntimeFieldsProps) {
  const { t } = useText();
  const canChoose = useMobileWorkspaceSelector((workspace) =>
    workspace.canChooseNewAgentModel(serverId),
  );
  // Stays above the early return, since React needs the same hooks in the same order on each
  // render, also when `canChoose` changes.
  const isOnline = useServerOnline(serverId);
  // Shows nothing where the choice isn't offered. Being offline is a different case: the fields
  // stay, with `available` false.
  if (!canChoose) return null;
  // The screen passes its whole draft as `value`; only these three members go on to the fields.
  const { provider, model, reasoningEffort } = value;
  return (
    <AgentRuntimeFields
      serverId={serverId}
      available={isOnline}
      saving={saving}
      hostDefault
      title={t('mobile.agent.groups.brain')}
      provider={provider}
      model={model}
      reasoningEffort={reasoningEffort}
      onChange={onChange}
    />
  );
}
