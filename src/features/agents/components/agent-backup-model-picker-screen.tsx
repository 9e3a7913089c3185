/*
 * Lists the models that can still be added to an agent's backups, grouped by provider and narrowed
 * by a search text. The page frame supplies the editor once the models are there. A press saves
 * the longer order and, if that worked, returns to the page before.
 */
import { useState } from 'react';
import { AGENT_BACKUP_MODEL_LIMIT, type AgentModelChoice } from '#/contracts/agents/agent-summary';
import { agentProviderName } from '#/contracts/providers/agent-providers';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import { Row } from '#/ui/blocks/list';
import { SearchField } from '#/ui/blocks/search-field';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState } from '#/ui/blocks/states';
import { searchBackupModels, withChoice } from '../model/backup-model-options';
import type { BackupModelEditor } from '../model/use-backup-model-editor';
import { AgentBackupModelsPage } from './agent-backup-models-page';

/** Adds one model to those that an agent switches to. */
export function AgentBackupModelPickerScreen() {
  return (
    <AgentBackupModelsPage title="mobile.agent.backupModels.add" needsModels>
      {({ editor, enabled }) => <ModelPicker editor={editor} enabled={enabled} />}
    </AgentBackupModelsPage>
  );
}

function ModelPicker({ editor, enabled }: { editor: BackupModelEditor; enabled: boolean }) {
  const { t } = useText();
  const isInFront = useIsInFront();
  const [search, setSearch] = useState('');
  const { order, addable, save } = editor;
  // Searches what is still addable, not the full offer. No groups at all brings up the empty
  // state.
  const groups = searchBackupModels(addable, search);
  // The choice is put into the latest order that save hands over, not into the one drawn on
  // screen, which may be older by then. Rows are also off once the order has reached the limit.
  const add = async (choice: AgentModelChoice) => {
    const isAdded = await save((latest) => ({ order: withChoice(latest.order, choice) }));
    // Saving takes time, and the user may have moved on meanwhile. Without the second check, going
    // back would then close some other page; after a failed save the picker stays open.
    if (isAdded && isInFront()) goBack();
  };
  return (
    <>
      <SearchField
        label={t('mobile.agent.backupModels.search')}
        value={search}
        onChangeText={setSearch}
      />
      {groups.length === 0 && <EmptyState title={t('mobile.agent.backupModels.noMatches')} />}
      {groups.map(({ provider, options }) => (
        <ToolsSection key={provider} title={agentProviderName(provider)} brand="title">
          {options.map(({ key, choice, label }) => (
            <Row
              key={key}
              title={label}
              wrap
              disabled={!enabled || order.length >= AGENT_BACKUP_MODEL_LIMIT}
              onPress={() => add(choice)}
            />
          ))}
        </ToolsSection>
      ))}
    </>
  );
}
