/*
 * Switches analytics on or off. The choice is stored on the phone first and sent to the account
 * after that, if there is a session. Only a failure to store it shows as an error, with a row to
 * try again; a failure to send it is silent.
 */
import { useState } from 'react';
import {
  saveAnalyticsPreference,
  useAnalyticsPreference,
} from '#/features/analytics/model/analytics-preference';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { Row } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';

export function PrivacySettingsScreen() {
  const { t } = useText();
  const { session, sendAnalyticsChoice } = useMobileSession();
  const { enabled, ready, saving } = useAnalyticsPreference();
  const { error, store } = useStoredChoice();
  // After a failure the switch may show another one.
  const [choice, setChoice] = useState(enabled);

  async function save(isOn: boolean): Promise<void> {
    // Set before the attempt, so that the retry row repeats what the user wanted. If analytics is
    // on, the user turns it off and the save fails, a retry saves false even if the switch is back
    // on.
    setChoice(isOn);
    const isStored = await store(() => saveAnalyticsPreference(isOn));
    // What was not stored is not sent either, and without a session the stored choice is all there
    // is.
    if (!isStored || !session) return;
    // The choice stays marked as unsent, and goes out with the next session.
    await sendAnalyticsChoice().catch(() => {});
  }

  return (
    <SettingsPage title={t('mobile.settings.privacy.title')}>
      <ToolsSection error={error} footer={t('mobile.settings.privacy.footer')}>
        <ToggleRow
          title={t('mobile.settings.privacy.analytics')}
          value={enabled}
          disabled={!ready || saving}
          onChange={save}
        />
        {error && (
          <Row
            title={t('mobile.settings.privacy.retry')}
            wrap
            disabled={saving}
            onPress={() => save(choice)}
          />
        )}
      </ToolsSection>
    </SettingsPage>
  );
}
