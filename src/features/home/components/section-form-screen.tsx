/*
 * Shows a single name field on a settings page and serves two cases, making a section and renaming
 * one. The route's parameters go into useSectionForm; its form supplies the field's value, takes
 * the edits and saves, while its obstacle is handed to the page to be told in words.
 */
import { useLocalSearchParams } from 'expo-router';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { firstOf } from '#/shared/lib/route-parameter';
import { Field } from '#/ui/blocks/field';
import { SECTION_NAME_MAX_LENGTH, useSectionForm } from '../model/use-section-form';

type Params = {
  serverId?: string;
  /** Without it, a new section is made. */
  sectionId?: string;
  /** What the user had typed when the sheet was pulled away. */
  draft?: string;
};

/** Names a section of the list of chats. */
export function SectionFormScreen() {
  const { t } = useText();
  // Expo Router can give a parameter as an array, so both ids are read through firstOf.
  const params = useLocalSearchParams<Params>();
  // A missing id becomes null, and that null alone picks the wording for a new section below.
  const sectionId = firstOf(params.sectionId) ?? null;
  const { form, obstacle } = useSectionForm(
    firstOf(params.serverId) ?? '',
    sectionId,
    params.draft,
  );
  const isNew = sectionId === null;
  return (
    <SettingsPage
      title={t(
        isNew ? 'mobile.agent.sectionForm.newTitle' : 'mobile.agent.sectionForm.renameTitle',
      )}
      saveLabel={t(isNew ? 'mobile.agent.sectionForm.create' : 'mobile.agent.sectionForm.save')}
      obstacle={obstacle}
      texts={{
        refused: 'mobile.workspace.error.sectionsUnsupported',
        failed: 'mobile.workspace.error.sectionsLoadFailed',
        stale: 'mobile.agent.sectionForm.unavailable',
      }}
      form={form}
    >
      <Field
        label={t('mobile.agent.sectionForm.name')}
        value={form.draft.name}
        autoFocus
        maxLength={SECTION_NAME_MAX_LENGTH}
        returnKeyType="done"
        onChangeText={(name) => form.edit({ name })}
        onSubmit={form.save}
      />
    </SettingsPage>
  );
}
