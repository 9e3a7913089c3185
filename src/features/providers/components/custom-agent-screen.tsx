/*
 * Lets the user add an agent that is run by a command, or edit and remove a saved one. The route
 * parameter decides which: without an agent id the form starts as a new agent and offers presets,
 * with one it waits for the server's list and looks the agent up there. `useCustomAgentForm` holds
 * the draft, the errors and the saving, while this code adds the preset choice, the question
 * before removal and the obstacle that may stand in place of the form. The inputs themselves are
 * drawn by `CustomAgentFields`, which sends its edits back to `form.edit`.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ACP_AGENT_PRESETS, type CustomAgentSummary } from '#/contracts/providers/custom-agents';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { firstOf } from '#/shared/lib/route-parameter';
import { Note } from '#/ui/blocks/cards';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { presetCustomAgentDraft } from '../model/custom-agent-draft';
import { useProviderAdmin, useServerCustomAgents } from '../model/provider-queries';
import { useCustomAgentForm } from '../model/use-custom-agent-form';
import { CustomAgentFields } from './custom-agent-fields';

/** Adds an agent that is a command, or changes one. */
export function ServerCustomAgentScreen() {
  const params = useLocalSearchParams<{ customAgentId?: string }>();
  // A missing id becomes null, and null means "new agent" in the rest of the form.
  const agentId = firstOf(params.customAgentId) || null;
  // The key mounts a fresh form when the id changes, so neither the draft nor the chosen preset of
  // one agent carries over to another.
  return <CustomAgentForm key={agentId} agentId={agentId} />;
}

function CustomAgentForm({ agentId }: { agentId: string | null }) {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { available, admin } = useProviderAdmin(serverId);
  const agents = useServerCustomAgents(serverId, admin);
  // Given to `readState` as the test for whether the loaded list still holds the agent being
  // edited.
  const isThere = (list: CustomAgentSummary[]) => list.some(({ id }) => id === agentId);
  // Only an explicit null in `customAgents` counts as "not supported". While `admin` itself is
  // null, the optional chain gives undefined, and `undefined !== null` is true, so a server that
  // can't be asked at the moment is not reported as refusing. A new agent needs nothing from the
  // list and is therefore 'ready' at once.
  const obstacle = useObstacle(serverId, {
    allowed: available && admin?.customAgents !== null,
    data: agentId ? readState(agents.list, isThere) : 'ready',
  });
  const { form, saved, errors, remove } = useCustomAgentForm(
    agentId,
    agents,
    admin?.customAgents ?? null,
  );
  /** The arguments that a template brings are no longer those rows. */
  const [preset, setPreset] = useState({ id: '', argsKey: 0 });

  // Applies a preset in two parts that belong together: the picker's value with a new arguments
  // key, and the draft that the preset fills in.
  const choosePreset = (id: string) => {
    // The key goes up on each choice, also when the same preset is picked again: 0, then 1, then
    // 2. Without that, the arguments list would stay mounted and could keep row state that belongs
    // to the arguments before.
    setPreset(({ argsKey }) => ({ id, argsKey: argsKey + 1 }));
    // The function form builds the new draft from the one the form holds when the edit is applied.
    form.edit((draft) => presetCustomAgentDraft(draft, id));
  };
  const askToRemove = async (agent: CustomAgentSummary) => {
    const question = {
      title: t('mobile.server.customAgents.removeTitle', { name: agent.name }),
      body: t('mobile.server.customAgents.removeBody'),
      yes: t('mobile.server.customAgents.remove'),
    };
    // Nothing is removed until the question is answered with yes; any other answer leaves the
    // agent and the draft as they are.
    if (await askFirst(question)) await remove(agent);
  };
  // Stands in only while there is no saved agent to name: a general title while an existing one
  // loads, the "add" title for a new one.
  const newTitle = agentId ? 'mobile.server.route.provider' : 'mobile.server.customAgents.addTitle';
  // An agent can vanish from the list while the form is still busy, for instance during its own
  // removal. 'gone' is held back for that time, so the page doesn't report as a surprise what the
  // user has just asked for. The remove row needs a saved agent and is disabled while the form is
  // busy or the obstacle forbids changes.
  return (
    <SettingsPage
      title={saved?.name ?? t(newTitle)}
      subtitle={server?.name}
      obstacle={obstacle === 'gone' && form.isBusy ? null : obstacle}
      texts={{
        refused: available
          ? 'mobile.server.customAgents.unsupported'
          : adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
        failed: 'mobile.server.customAgents.loadFailed',
        gone: 'mobile.server.customAgents.gone',
      }}
      onRetry={agents.list.refetch}
      form={form}
      saveLabel={agentId ? undefined : t('mobile.server.customAgents.addConfirm')}
    >
      {form.isKnown && (
        <>
          <Note tone="warn">{t('mobile.server.customAgents.trust')}</Note>
          {!agentId && <PresetSection value={preset.id} onChange={choosePreset} />}
          <CustomAgentFields
            draft={form.draft}
            errors={errors}
            argsKey={preset.argsKey}
            isNew={agentId === null}
            hasValues={saved !== undefined && saved.envNames.length > 0}
            onEdit={form.edit}
          />
          {saved && (
            <ToolsSection>
              <DestructiveRow
                title={t('mobile.server.customAgents.remove')}
                disabled={form.isBusy || !canChange(obstacle)}
                onPress={() => askToRemove(saved)}
              />
            </ToolsSection>
          )}
        </>
      )}
    </SettingsPage>
  );
}

type PresetSectionProps = { value: string; onChange: (presetId: string) => void };

/** Well-known agents, which fill in the form. */
function PresetSection({ value, onChange }: PresetSectionProps) {
  const { t } = useText();
  // The presets come first and the entry for any other agent last. The value is controlled by the
  // form above, which also fills the draft on a choice.
  return (
    <ToolsSection footer={t('mobile.server.customAgents.presetHint')}>
      <PickerRow
        title={t('mobile.server.customAgents.preset')}
        leading={<IconTile glyph={GLYPHS.layers} />}
        value={value}
        options={[
          ...ACP_AGENT_PRESETS.map(({ id, name }) => ({ value: id, label: name })),
          { value: '', label: t('mobile.server.customAgents.presetOther') },
        ]}
        onChange={onChange}
      />
    </ToolsSection>
  );
}
