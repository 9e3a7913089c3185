import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { HeaderAction } from './screen-frame';
import { Spinning } from './states';

export type SaveActionProps = {
  /** Something waits to be saved. */
  isChanged: boolean;
  canSave: boolean;
  isBusy: boolean;
  /** "Save" without one. */
  label?: string;
  onSave: () => void;
};

/** The end of a form's header: nothing, the action, or a mark that turns while it saves. */
export function SaveAction({ isChanged, canSave, isBusy, label, onSave }: SaveActionProps) {
  const { t } = useText();
  if (isBusy) return <Spinning label={t('common.saving')} />;
  if (!isChanged) return null;
  return (
    <HeaderAction
      label={label ?? t('common.save')}
      disabled={!canSave}
      onPress={() => {
        haptics.impact('light');
        onSave();
      }}
    />
  );
}
