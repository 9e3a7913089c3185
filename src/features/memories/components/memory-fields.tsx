import type { ReactNode } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { useText } from '#/i18n/text-bundle';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Field } from '#/ui/blocks/field';
import { List } from '#/ui/blocks/list';
import { Box } from '#/ui/primitives/box';
import type { MemoryForm } from '../model/use-memory-form';

const LIMIT = INPUT_LIMITS.agentMemoryText;
/** From here on, the user is told how much there is: what is pasted beyond the limit is cut off. */
const NEAR_LIMIT = 0.9 * LIMIT;

type Props = {
  form: Pick<MemoryForm, 'draft' | 'edit' | 'remove' | 'isBusy' | 'isGone'>;
  isNew: boolean;
  /** The server can be told now. */
  available: boolean;
  /** Stands below the text. */
  children?: ReactNode;
};

/** The text of a memory, and its end. */
export function MemoryFields({ form, isNew, available, children }: Props) {
  const { t, format } = useText();
  const { length } = form.draft.text;
  const room = { length: format.number(length), limit: format.number(LIMIT) };
  return (
    <>
      <Field
        label={t('mobile.agent.record.memory')}
        hint={length < NEAR_LIMIT ? undefined : t('mobile.agent.instructions.length', room)}
        multiline
        autoFocus={isNew}
        // A longer one, which older servers may hold, can only become shorter.
        maxLength={Math.max(LIMIT, length)}
        value={form.draft.text}
        onChangeText={(text) => form.edit({ text })}
      />
      {children}
      {!isNew && (
        <Box pt="l">
          <List>
            <DestructiveRow
              title={t('mobile.agent.record.deleteMemory')}
              disabled={!available || form.isBusy || form.isGone}
              onPress={form.remove}
            />
          </List>
        </Box>
      )}
    </>
  );
}
