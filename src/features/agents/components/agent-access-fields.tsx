/*
 * Shows an agent's permission level and changes it. The level is derived from the settings, not
 * kept here, so the picker moves only when the settings do. A choice passes through a question,
 * where `permissionQuestion` has one, and then through `set`, whose error appears below.
 */
import {
  type AgentPermissionLevel,
  agentPermissionLevel,
  agentPermissionLevels,
  agentPermissionUpdate,
} from '#/contracts/agents/agent-permission-settings';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import {
  PERMISSION_LABEL,
  permissionNote,
  permissionQuestion,
} from '../model/agent-permission-texts';
import type { useAgentAdminSettings } from '../model/use-agent-admin-settings';
import { SaveError } from './agent-host-fields';

type Props = { agent: WorkspaceAgent; access: ReturnType<typeof useAgentAdminSettings> };

/** How far the agent may go. Whatever widens it is asked first. */
export function AgentAccessFields({ agent, access }: Props) {
  const { t, format } = useText();
  const { settings, set, isBusy, error } = access;
  // Nothing can be shown without settings, as the level and the note both come from them.
  if (!settings) return null;
  const level = agentPermissionLevel(settings);
  const choose = async (chosen: AgentPermissionLevel) => {
    const question = permissionQuestion(settings, chosen);
    if (question) {
      const { title, body, yes } = question;
      const texts = {
        title: t(title),
        body: format.sentences(...body.map((key) => t(key))),
        yes: t(yes),
      };
      // A no returns before `set`, so the settings and with them the shown level stay as they
      // were.
      if (!(await askFirst(texts))) return;
    }
    // The update names its agent, but `set` gets only the settings to change, so `agentId` is
    // split off.
    const { agentId: _, ...change } = agentPermissionUpdate(agent.id, chosen);
    await set(change);
  };
  return (
    <>
      <ToolsSection title={t('mobile.agent.access.title')} footer={t(permissionNote(settings))}>
        <PickerRow
          title={t('mobile.agent.access.label')}
          value={level}
          options={agentPermissionLevels(agent.provider, level).map((value) => ({
            value,
            label: t(PERMISSION_LABEL[value]),
          }))}
          disabled={isBusy}
          onChange={choose}
        />
      </ToolsSection>
      <SaveError error={error} />
    </>
  );
}
