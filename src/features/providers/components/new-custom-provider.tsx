/*
 * Shows the page for adding a custom model provider, starting from a preset. useNewProvider
 * supplies the draft, its errors and the saving, and the page passes draft, errors and form.edit
 * to two groups of fields. The fields keep nothing themselves: they show the draft and report
 * partial changes. The name and ID inputs are linked through helper functions, while the other
 * inputs set their own key directly.
 */
import { CUSTOM_PROVIDER_LIMITS } from '#/contracts/providers/custom-providers';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import {
  CUSTOM_PROVIDER_URL_EXAMPLE,
  type CustomProviderDraft,
  type CustomProviderErrors,
  type CustomProviderPreset,
  suggestedCustomProviderId,
} from '../model/custom-provider-draft';
import { useProviderAdmin } from '../model/provider-queries';
import { withId, withName } from '../model/suggested-id';
import { useNewProvider } from '../model/use-new-provider';
import { PairField } from './repeatable-fields';

/** As HTTP allows it. */
const LONGEST_HEADER_NAME = 128;

/** Adds a model server: as a whole, for a saved one can't be changed. */
export function NewCustomProvider({ preset }: { preset: CustomProviderPreset }) {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  // available decides whether the page may be used at all, and admin is what the form hook gets
  // for its work with the server.
  const { available, admin } = useProviderAdmin(serverId);
  // No data state is given, because this page only adds something and has no record to load first.
  const obstacle = useObstacle(serverId, { allowed: available });
  // One form covers both field groups, so a single save takes the address, the key, the models and
  // the headers together.
  const { form, errors } = useNewProvider(serverId, preset, admin);
  return (
    <SettingsPage
      title={t('mobile.server.customProviders.add')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.providers.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
      }}
      form={form}
      saveLabel={t('mobile.server.customProviders.addConfirm')}
    >
      <AddressFields draft={form.draft} errors={errors} onEdit={form.edit} />
      <ModelFields draft={form.draft} errors={errors} onEdit={form.edit} />
    </SettingsPage>
  );
}

/**
 * Both field groups take the same props, though each reads only its own part of the draft and the
 * errors.
 */
type FieldsProps = {
  draft: CustomProviderDraft;
  /**
   * Holds finished texts that go to the fields as they are, unlike the MCP server's fields, where
   * an error only leads to a text key. An entry for models or headers concerns the list as a whole
   * and not one of its rows.
   */
  errors: CustomProviderErrors;
  /**
   * Gets only the changed keys. A change may hold more than the field that was typed in, so it has
   * to be merged as a whole.
   */
  onEdit: (change: Partial<CustomProviderDraft>) => void;
};

/**
 * Typing a name calls withName with the whole draft and the function that suggests an ID, whereas
 * typing an ID calls withId with the text alone. Setting plain { name } or { id } instead would
 * bypass the link between the two. As the ID field shows draft.id, it follows whatever change
 * comes back. The name is ordinary text and only has autocorrection turned off, while ID, address
 * and key are entered as literal text. The API key is masked and has no error of its own.
 */
function AddressFields({ draft, errors, onEdit }: FieldsProps) {
  const { t } = useText();
  return (
    <>
      <Field
        label={t('mobile.server.customProviders.name')}
        placeholder={t('mobile.server.customProviders.namePlaceholder')}
        autoCorrect={false}
        value={draft.name}
        maxLength={INPUT_LIMITS.agentName}
        onChangeText={(name) => onEdit(withName(draft, name, suggestedCustomProviderId))}
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.customProviders.id')}
        placeholder="my-provider"
        hint={t('mobile.server.customProviders.idHint')}
        error={errors.id}
        value={draft.id}
        maxLength={INPUT_LIMITS.identifier}
        onChangeText={(id) => onEdit(withId(id))}
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.customProviders.baseUrl')}
        placeholder={CUSTOM_PROVIDER_URL_EXAMPLE}
        keyboardType="url"
        hint={t('mobile.server.customProviders.baseUrlHint')}
        error={errors.baseUrl}
        value={draft.baseUrl}
        maxLength={CUSTOM_PROVIDER_LIMITS.baseUrl}
        onChangeText={(baseUrl) => onEdit({ baseUrl })}
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.customProviders.apiKey')}
        placeholder={t('mobile.server.customProviders.apiKeyPlaceholder')}
        secureTextEntry
        hint={t('mobile.server.customProviders.apiKeyHint')}
        value={draft.apiKey}
        maxLength={CUSTOM_PROVIDER_LIMITS.apiKey}
        onChangeText={(apiKey) => onEdit({ apiKey })}
      />
    </>
  );
}

/**
 * Both lists use the same pair editor and hand back the full new array on every change. For a
 * model, the key is its ID and the value its name; for a header, they are the header's name and
 * value. A header value may be as long as an API key, so a key still fits when it is sent in a
 * header. Header names stop at the 128 characters of LONGEST_HEADER_NAME.
 */
function ModelFields({ draft, errors, onEdit }: FieldsProps) {
  const { t } = useText();
  return (
    <>
      <PairField
        title={t('mobile.server.customProviders.models')}
        footer={t('mobile.server.customProviders.modelsHint')}
        error={errors.models}
        items={draft.models}
        maxItems={CUSTOM_PROVIDER_LIMITS.models}
        maxKeyLength={INPUT_LIMITS.identifier}
        maxValueLength={INPUT_LIMITS.modelName}
        keyPlaceholder="model-id"
        valuePlaceholder={t('mobile.server.customProviders.modelName')}
        addLabel={t('mobile.server.customProviders.addModel')}
        keyLabel={(position) => t('mobile.server.customProviders.modelIdLabel', { position })}
        valueLabel={(position) => t('mobile.server.customProviders.modelNameLabel', { position })}
        removeLabel={(position) => t('mobile.server.customProviders.removeModel', { position })}
        onChange={(models) => onEdit({ models })}
      />
      <PairField
        title={t('mobile.server.customProviders.headers')}
        footer={t('mobile.server.customProviders.headersHint')}
        error={errors.headers}
        items={draft.headers}
        maxItems={CUSTOM_PROVIDER_LIMITS.headers}
        maxKeyLength={LONGEST_HEADER_NAME}
        maxValueLength={CUSTOM_PROVIDER_LIMITS.apiKey}
        keyPlaceholder="Header-Name"
        valuePlaceholder={t('mobile.server.customProviders.headerValue')}
        addLabel={t('mobile.server.customProviders.addHeader')}
        keyLabel={(position) => t('mobile.server.customProviders.headerNameLabel', { position })}
        valueLabel={(position) => t('mobile.server.customProviders.headerValueLabel', { position })}
        removeLabel={(position) => t('mobile.server.customProviders.removeHeader', { position })}
        onChange={(headers) => onEdit({ headers })}
      />
    </>
  );
}
