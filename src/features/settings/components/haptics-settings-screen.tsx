/*
 * Switches haptics on or off and stores the choice. The switch shows the value of the preference
 * hook and is disabled until that has been read and while a save runs. After a failed save the
 * section shows the error, and a row below the switch offers another try.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { saveHapticsPreference, useHapticsPreference } from '#/shared/lib/haptics';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { Row } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';

export function HapticsSettingsScreen() {
  const { t } = useText();
  const { enabled, ready, saving } = useHapticsPreference();
  const { error, store } = useStoredChoice();
  // The one way to store the choice, for the switch and for the retry row alike.
  const save = (isOn: boolean) => store(() => saveHapticsPreference(isOn));
  return (
    <SettingsPage title={t('mobile.settings.feedback.haptics')}>
      <ToolsSection error={error} footer={t('mobile.settings.feedback.footer')}>
        <ToggleRow
          title={t('mobile.settings.feedback.haptics')}
          value={enabled}
          disabled={!ready || saving}
          onChange={save}
        />
        {error && (
          <Row
            title={t('mobile.settings.feedback.retry')}
            wrap
            disabled={saving}
            onPress={() => save(enabled)}
          />
        )}
      </ToolsSection>
    </SettingsPage>
  );
}
