/*
 * Lets the user pick the theme and switch agent colors in messages on or off. Each setting is a
 * section with its own stored value and its own error, so a failed save of one neither disables
 * nor marks the other. A control shows the value of its hook and not a local copy, and waits until
 * that value has been read and no save is running.
 */
import {
  saveAgentColorMessages,
  useAgentColorMessages,
} from '#/features/chat/model/agent-color-messages';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { type AppearanceChoice, saveAppearance, useAppearance } from '#/ui/appearance';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';

/**
 * The order here is the order in the picker. The literal types are kept because each value is also
 * the end of a text key: 'dark' becomes 'mobile.settings.appearance.dark'.
 */
const THEMES = ['system', 'light', 'dark'] as const satisfies readonly AppearanceChoice[];

export function AppearanceSettingsScreen() {
  const { t } = useText();
  return (
    <SettingsPage title={t('mobile.settings.appearance.title')}>
      <ThemeSection />
      <AgentColorsSection />
    </SettingsPage>
  );
}

function ThemeSection() {
  const { t } = useText();
  const { value, ready, saving } = useAppearance();
  // This section names its own text for a failed save; the one for agent colors uses the default
  // of useStoredChoice.
  const { error, store } = useStoredChoice('mobile.settings.appearance.saveFailed');
  return (
    <ToolsSection
      title={t('mobile.settings.appearance.theme')}
      error={error}
      footer={t('mobile.settings.appearance.footer')}
    >
      <PickerRow
        title={t('mobile.settings.appearance.theme')}
        value={value}
        options={THEMES.map((theme) => ({
          value: theme,
          label: t(`mobile.settings.appearance.${theme}`),
        }))}
        disabled={!ready || saving}
        onChange={(theme) => store(() => saveAppearance(theme))}
      />
    </ToolsSection>
  );
}

function AgentColorsSection() {
  const { t } = useText();
  const { enabled, ready, saving } = useAgentColorMessages();
  const { error, store } = useStoredChoice();
  return (
    <ToolsSection
      title={t('mobile.settings.appearance.agentColorMessages')}
      error={error}
      footer={t('mobile.settings.appearance.agentColorMessagesFooter')}
    >
      <ToggleRow
        title={t('mobile.settings.appearance.agentColorMessages')}
        value={enabled}
        disabled={!ready || saving}
        onChange={(isOn) => store(() => saveAgentColorMessages(isOn))}
      />
    </ToolsSection>
  );
}
