/*
 * Shows the models an agent switches to, in order, and lets the user move, remove or add them and
 * decide whether the agent asks first. The editor from the page frame carries both the values to
 * draw and the save function. An edit is given to save as a function of the latest record and
 * returns just the part that changes, either automatic or order. Adding happens on a page of its
 * own, reached by a link at the end of the list.
 */
import { AGENT_BACKUP_MODEL_LIMIT } from '#/contracts/agents/agent-summary';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { LinkRow } from '#/ui/blocks/link-row';
import { Footnote, List, Paragraph, Row, SectionLabel } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToggleRow } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { useLargeText } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import { type BackupModelOption, moved, withoutChoice } from '../model/backup-model-options';
import { agentPageHref } from '../model/use-agent-page';
import type { BackupModelEditor } from '../model/use-backup-model-editor';
import { AgentBackupModelsPage } from './agent-backup-models-page';

/** What an agent switches to at a usage limit, the preferred model first. */
export function AgentBackupModelsScreen() {
  const { t } = useText();
  return (
    <AgentBackupModelsPage title="mobile.agent.backupModels.title">
      {({ agent, editor, models, available, enabled }) => {
        // The record stores automatic, while the toggle shows the opposite question. Turning "ask"
        // on passes true and saves automatic as false, so the value and the change handler must
        // both negate.
        const { automatic, order, ownModel, entries, addable, save } = editor;
        const names = { model: ownModel, name: agent.name };
        // Below the entries, a failed load of the models gives a row to try again, and a load
        // without data yet gives a waiting row, though not while the server is unavailable. The
        // entries are drawn in both cases. The link for adding goes away when the order is full or
        // nothing is left to add, so it does not lead to a picker without a use.
        return (
          <>
            <Box pb="s">
              <Paragraph>
                {t(
                  automatic
                    ? 'mobile.agent.backupModels.introAutomatic'
                    : 'mobile.agent.backupModels.intro',
                  names,
                )}
              </Paragraph>
            </Box>
            <List>
              <ToggleRow
                title={t('mobile.agent.backupModels.ask')}
                value={!automatic}
                disabled={!enabled}
                onChange={(asks) => save(() => ({ automatic: !asks }))}
              />
            </List>
            <SectionLabel title={t('mobile.agent.backupModels.order')} />
            <List grouped>
              {entries.length === 0 && (
                <Row title={t('mobile.agent.backupModels.empty', names)} wrap />
              )}
              {entries.map((entry, place) => (
                <EntryRow
                  key={entry.key}
                  entry={entry}
                  place={place}
                  editor={editor}
                  enabled={enabled}
                />
              ))}
              {models.isError && (
                <Row
                  title={t('mobile.agent.runtime.retryModels')}
                  wrap
                  disabled={!available}
                  onPress={() => models.refetch()}
                />
              )}
              {!models.isError && !models.data && available && (
                <Row title={t('mobile.agent.runtime.loadingModels')} wrap />
              )}
              {order.length < AGENT_BACKUP_MODEL_LIMIT && addable.length > 0 && (
                <LinkRow
                  title={t('mobile.agent.backupModels.add')}
                  leading={
                    <Box align="center" style={{ width: 20 }}>
                      <Icon glyph={GLYPHS.plus} tone="accentText" />
                    </Box>
                  }
                  disabled={!enabled}
                  href={agentPageHref(agent, 'backup-model-picker')}
                />
              )}
            </List>
            <Footnote>{t('mobile.agent.backupModels.note', names)}</Footnote>
          </>
        );
      }}
    </AgentBackupModelsPage>
  );
}

type EntryRowProps = {
  entry: BackupModelOption;
  /**
   * Counts from 0. The row shows it plus one, so the entry at place 0 reads as 1.
   */
  place: number;
  editor: BackupModelEditor;
  enabled: boolean;
};

function EntryRow({ entry: { choice, label, ready }, place, editor, enabled }: EntryRowProps) {
  const { t, format } = useText();
  const { order, save } = editor;
  // Applies an edit to the order that save hands over at that moment. Two quick presses thus need
  // not both start from the order on screen. The edits find their entry by the choice and not by
  // its place, which may have shifted by then.
  const change = (edit: (latest: typeof order) => typeof order) => {
    haptics.selection();
    // The result is not awaited: the row has nothing to do afterwards, unlike the picker page,
    // which goes back on success.
    void save((latest) => ({ order: edit(latest.order) }));
  };
  // A model that isn't ready stays in the list with this note and a paler number, and can still be
  // moved or removed.
  const note = ready ? undefined : t('mobile.agent.backupModels.unavailable');
  const button = { variant: 'plain', size: 32 } as const;
  // The ends of the order limit the moves. With three models, place 0 can't go up and place 2
  // can't go down, as 2 is the length less one; a single model can do neither. Moving passes -1
  // for up and 1 for down.
  const buttons = (
    <HStack gap="xs">
      <IconButton
        {...button}
        glyph={GLYPHS.chevronUp}
        label={t('mobile.agent.backupModels.moveUp', { model: label })}
        disabled={!enabled || place === 0}
        onPress={() => change((latest) => moved(latest, choice, -1))}
      />
      <IconButton
        {...button}
        glyph={GLYPHS.chevronDown}
        label={t('mobile.agent.backupModels.moveDown', { model: label })}
        disabled={!enabled || place === order.length - 1}
        onPress={() => change((latest) => moved(latest, choice, 1))}
      />
      <IconButton
        {...button}
        glyph={GLYPHS.trash3}
        tone="bad"
        label={t('mobile.agent.backupModels.remove', { model: label })}
        disabled={!enabled}
        onPress={() => change((latest) => withoutChoice(latest, choice))}
      />
    </HStack>
  );
  // Large text leaves a name no room beside three buttons.
  const isStacked = useLargeText();
  // The buttons are drawn in one of two spots: under the title together with the note when
  // stacked, or at the end of the row otherwise, where the subtitle is the note alone.
  return (
    <Row
      title={label}
      subtitle={
        isStacked ? (
          <Box gap="s">
            {note && (
              <Text variant="caption" tone="text2">
                {note}
              </Text>
            )}
            {buttons}
          </Box>
        ) : (
          note
        )
      }
      wrap
      leading={
        <Box align="center" style={{ width: 20 }}>
          <Text variant="small" tone={ready ? 'text2' : 'text3'}>
            {format.number(place + 1)}
          </Text>
        </Box>
      }
      trailing={!isStacked && buttons}
    />
  );
}
