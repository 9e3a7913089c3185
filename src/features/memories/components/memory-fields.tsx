import type { ReactNode } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { useText } from '#/i18n/text-bundle';
import { Box, Field, List } from '#/ui';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import type { MemoryForm } from '../model/use-memory-form';

type Props = {
  form: Pick<MemoryForm, 'draft' | 'edit' | 'remove' | 'isBusy'>;
  isNew: boolean;
  /** The server can be told now. */
  available: boolean;
  /** Stands below the text. */
  children?: ReactNode;
};

/** The text of a memory, and its end. */
export function MemoryFields({ form, isNew, available, children }: Props) {
  const { t } = useText();
  return (
    <>
      <Field
        label={t('mobile.agent.record.memory')}
        multiline
        maxLength={INPUT_LIMITS.agentMemoryText}
        value={form.draft.text}
        onChangeText={(text) => form.edit({ text })}
      />
      {children}
      {!isNew && (
        <Box pt="l">
          <List>
            <DestructiveRow
              title={t('mobile.agent.record.deleteMemory')}
              disabled={!available || form.isBusy}
              onPress={form.remove}
            />
          </List>
        </Box>
      )}
    </>
  );
}
