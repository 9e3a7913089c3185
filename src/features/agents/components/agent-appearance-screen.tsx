/*
 * Edits who an agent is through one shared draft. The form hook owns the draft, the page frame
 * receives the form, and the fields below read from the draft and send back just the part they
 * change through edit. Whether a photo is being picked is known to the photo picker but needed by
 * the form too, so that flag is held in the screen and passed down to both.
 */
import { useState } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { Field } from '#/ui/blocks/field';
import { agentPageHref } from '../model/use-agent-page';
import { useAppearanceForm } from '../model/use-appearance-form';
import { AgentAppearancePicker } from './agent-appearance-picker';
import { AgentPageScreen } from './agent-page-screen';
import { AgentPhotoPicker } from './agent-photo-picker';
import { InstructionsLimit } from './instructions-limit';

/** Who an agent is: its name, its face or photo, its role and its instructions. */
export function AgentAppearanceScreen() {
  const { t } = useText();
  // Has to live above the form: the hook takes it as an argument, while the photo picker further
  // down sets it through onPicking.
  const [isPicking, setPicking] = useState(false);
  const form = useAppearanceForm(isPicking);
  return (
    <AgentPageScreen title={t('mobile.agent.route.appearance')} form={form} changesAgent>
      {({ agent }) => (
        <AgentEditForm agent={agent} form={form} isPicking={isPicking} onPicking={setPicking} />
      )}
    </AgentPageScreen>
  );
}

type AgentEditFormProps = {
  agent: WorkspaceAgent;
  /**
   * Taken from the hook's return type, so the props follow when the form changes.
   */
  form: ReturnType<typeof useAppearanceForm>;
  /** A photo is being picked. */
  isPicking: boolean;
  onPicking: (isPicking: boolean) => void;
};

function AgentEditForm({ agent, form, isPicking, onPicking }: AgentEditFormProps) {
  const { t } = useText();
  const { draft, edit, isBusy } = form;
  // Comes in three kinds. A string stands for a photo that the server keeps, and gives an imageUrl
  // of undefined; an object is one picked on the device, and gives its uri; null means no photo,
  // and gives null. The faces are offered for null alone, so undefined and null must not be mixed
  // up here.
  const { photo } = draft;
  // Faces, colours and photo buttons rest both while the form is busy and while a photo is being
  // picked, so the avatar can't be changed from two sides at once.
  const isOff = isBusy || isPicking;
  return (
    <>
      <AgentAppearancePicker
        agentId={agent.id}
        serverId={agent.serverId}
        // One that the server keeps is fetched for the agent.
        imageUrl={typeof photo === 'string' ? undefined : (photo?.uri ?? null)}
        seed={draft.avatarSeed}
        hue={draft.avatarHue}
        name={draft.name}
        nameField={
          <Field
            label={t('mobile.agent.form.name')}
            value={draft.name}
            autoCapitalize="words"
            maxLength={INPUT_LIMITS.agentName}
            onChangeText={(name) => edit({ name })}
          />
        }
        photoField={
          <AgentPhotoPicker
            hasPhoto={photo !== null}
            cropRoute={agentPageHref(agent, 'crop-photo')}
            disabled={isOff}
            onChange={(chosen) => edit({ photo: chosen })}
            onBusyChange={onPicking}
          />
        }
        showFaces={photo === null}
        disabled={isOff}
        onSeedChange={(avatarSeed) => edit({ avatarSeed })}
        onHueChange={(avatarHue) => edit({ avatarHue })}
      />
      <AfterFirstFrame>
        <Field
          label={t('mobile.agent.edit.title')}
          placeholder={t('mobile.agent.edit.titlePlaceholder')}
          value={draft.title}
          maxLength={INPUT_LIMITS.agentTitle}
          onChangeText={(title) => edit({ title })}
        />
        <Field
          label={t('mobile.agent.edit.description')}
          placeholder={t('mobile.agent.edit.descriptionPlaceholder')}
          value={draft.description}
          multiline
          onChangeText={(description) => edit({ description })}
        />
        <InstructionsLimit text={draft.description} />
      </AfterFirstFrame>
    </>
  );
}
