/*
 * Lets the user pick the app's language. A choice goes through two steps: its texts are loaded,
 * and only then is it saved, so a failed load leaves the saved language as it was. The two steps
 * share one error, shown on the section.
 */
import { useRef } from 'react';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { saveAppLanguage, useAppLanguage } from '#/i18n/app-language';
import { isComplete } from '#/i18n/complete-languages';
import type { AppLanguage } from '#/i18n/languages';
import { loadTextsOf, useText } from '#/i18n/text-bundle';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { APP_LANGUAGE_OPTIONS, appLanguageOption } from '../model/app-language-options';

export function LanguageSettingsScreen() {
  const { t } = useText();
  const { value, ready, saving } = useAppLanguage();
  const { error, store } = useStoredChoice();
  const chosen = appLanguageOption(value);
  // The saved language stays in the list even if its texts are not complete, as the picker needs
  // an option for its value. Other incomplete languages are left out.
  const offered = APP_LANGUAGE_OPTIONS.filter(
    ({ id }) => id === 'system' || id === chosen.id || isComplete(id),
  );
  // A ref and not state, because a call that is still waiting for its texts must see a choice made
  // after it began. Pick ja and then ko: when ja arrives last, the ref holds ko and ja is not
  // saved.
  const latest = useRef<AppLanguage>(null);
  const choose = async (language: AppLanguage) => {
    latest.current = language;
    const load = () => loadTextsOf(language);
    const isLoaded = await store(load, 'mobile.settings.language.loadFailed');
    // Texts of an earlier choice may take longer than those of the last one.
    if (isLoaded && latest.current === language) await store(() => saveAppLanguage(language));
  };
  return (
    <SettingsPage title={t('mobile.settings.language.title')}>
      <ToolsSection error={error} footer={t('mobile.settings.language.footer')}>
        <PickerRow
          title={t('mobile.settings.language.row')}
          value={chosen.id}
          options={offered.map(({ id, label, lang }) => ({
            value: id,
            label: id === 'system' ? t('mobile.settings.language.system') : label,
            lang,
          }))}
          disabled={!ready || saving}
          onChange={choose}
        />
      </ToolsSection>
    </SettingsPage>
  );
}
