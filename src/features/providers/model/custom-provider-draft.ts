/*
 * Carries a model server's form from first fill to sending and back. A preset gives the first
 * draft, customProviderErrors judges what is typed, and customProviderReady also asks for what is
 * still missing. Checks and sending trim the texts and drop blank rows in the same way, so what
 * was judged is what is sent. No state is kept here: the caller holds the draft and passes it on.
 */
import { isAgentModel } from '#/contracts/providers/agent-models';
import {
  CUSTOM_PROVIDER_ID_PATTERN,
  type CustomProviderInput,
  composedCustomModelId,
  isCustomProviderHeaderName,
  isNewCustomProviderId,
} from '#/contracts/providers/custom-providers';
import { DEFAULT_MODEL_SERVERS } from '#/contracts/providers/model-server-detection';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { parseWebAddress } from '#/contracts/values/web-address';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';
import { type NamedDraft, type Pair, suggestedId } from './suggested-id';

/** What a form holds of a model server. */
export type CustomProviderDraft = NamedDraft & {
  baseUrl: string;
  /**
   * Empty text stands for no key: it is sent as null, and null comes back as empty text.
   */
  apiKey: string;
  /** Their ids, with their names. */
  models: Pair[];
  headers: Pair[];
};

/**
 * A field that is absent or undefined has nothing wrong, so look at the values and not at which
 * fields exist.
 */
export type CustomProviderErrors = {
  [Field in 'id' | 'baseUrl' | 'models' | 'headers']?: string;
};

/**
 * Each one but 'openai-compatible' is looked up in DEFAULT_MODEL_SERVERS, so a new preset needs an
 * entry there or a case of its own in presetCustomProviderDraft.
 */
export const CUSTOM_PROVIDER_PRESETS = ['ollama', 'lmstudio', 'openai-compatible'] as const;

export type CustomProviderPreset = (typeof CUSTOM_PROVIDER_PRESETS)[number];

export const CUSTOM_PROVIDER_URL_EXAMPLE = DEFAULT_MODEL_SERVERS.ollama.baseUrl;

export const isCustomProviderPreset = (value: unknown): value is CustomProviderPreset =>
  CUSTOM_PROVIDER_PRESETS.some((preset) => preset === value);

/**
 * The one blank model row gives the user a place to type. It is no error, as filledPairs drops it,
 * but customProviderReady stays false until a model id is in it.
 */
export function presetCustomProviderDraft(preset: CustomProviderPreset): CustomProviderDraft {
  const known = preset === 'openai-compatible' ? null : DEFAULT_MODEL_SERVERS[preset];
  return {
    name: known?.name ?? '',
    id: known ? preset : '',
    idEdited: false,
    baseUrl: known?.baseUrl ?? '',
    apiKey: '',
    models: [{ key: '', value: '' }],
    headers: [],
  };
}

export const suggestedCustomProviderId = (name: string): string =>
  suggestedId(name, /[^a-z0-9_-]+/g, INPUT_LIMITS.identifier);

/** Blanks at the ends mean nothing, and pairs of nothing else aren't there. */
const filledPairs = (pairs: readonly Pair[]): Pair[] =>
  pairs
    .map(({ key, value }) => ({ key: key.trim(), value: value.trim() }))
    .filter(({ key, value }) => key !== '' || value !== '');

/** The first thing that is wrong with each field. What is still missing is no error. */
export function customProviderErrors(
  draft: CustomProviderDraft,
  takenIds: readonly string[],
  t: Translate<MobileKey>,
): CustomProviderErrors {
  // Trimmed as in customProviderInput, so ' my-llm ' is judged as 'my-llm', the id that would be
  // sent.
  const id = draft.id.trim();
  // What is wrong with the provider's own id is no fault of its models.
  const ownerId = CUSTOM_PROVIDER_ID_PATTERN.test(id) ? id : 'custom';
  return {
    id: idError(id, takenIds, t),
    baseUrl: baseUrlError(draft.baseUrl.trim(), t),
    models: modelsError(filledPairs(draft.models), ownerId, t),
    headers: headersError(filledPairs(draft.headers), t),
  };
}

/**
 * Goes from the form of the id to its owner, and stops at the first fault. Taken ids are compared
 * exactly, so the caller must leave out the entry's own id, or it would collide with itself.
 */
function idError(id: string, takenIds: readonly string[], t: Translate<MobileKey>) {
  if (id === '') return undefined;
  if (!CUSTOM_PROVIDER_ID_PATTERN.test(id)) return t('mobile.server.customProviders.idPattern');
  if (!isNewCustomProviderId(id)) return t('mobile.server.customProviders.idBuiltIn', { id });
  return takenIds.includes(id) ? t('mobile.server.customProviders.idTaken', { id }) : undefined;
}

function baseUrlError(baseUrl: string, t: Translate<MobileKey>) {
  if (baseUrl === '') return undefined;
  const url = parseWebAddress(baseUrl);
  if (!url) {
    const example = CUSTOM_PROVIDER_URL_EXAMPLE;
    return t('mobile.server.customProviders.baseUrlInvalid', { example });
  }
  // The protocol of a parsed address ends with its colon, so a comparison with 'http' alone would
  // never match.
  if (url.protocol !== 'http:' && url.protocol !== 'https:') {
    return t('mobile.server.customProviders.baseUrlProtocol');
  }
  return url.username || url.password
    ? t('mobile.server.customProviders.baseUrlCredential')
    : undefined;
}

function modelsError(models: readonly Pair[], providerId: string, t: Translate<MobileKey>) {
  const earlier = new Set<string>();
  for (const { key: id } of models) {
    // Blank rows are already gone, so this is a row with a name but no id.
    if (id === '') return t('mobile.server.customProviders.modelIdRequired');
    // Case counts here, unlike in header names: 'Qwen' and 'qwen' are two models.
    if (earlier.has(id)) return t('mobile.server.customProviders.modelIdDuplicate', { id });
    // The id is judged as composed with its provider's, not alone. While the provider's id doesn't
    // fit the pattern, 'custom' takes its place.
    if (!isAgentModel(composedCustomModelId(providerId, id))) {
      return t('mobile.server.customProviders.modelIdInvalid');
    }
    earlier.add(id);
  }
  return undefined;
}

/**
 * Expects rows from filledPairs: a row that is blank throughout would otherwise be reported as
 * lacking a name.
 */
function headersError(headers: readonly Pair[], t: Translate<MobileKey>) {
  const earlier = new Set<string>();
  for (const { key: name, value } of headers) {
    if (name === '') return t('mobile.server.customProviders.headerNameRequired');
    if (!isCustomProviderHeaderName(name)) {
      return t('mobile.server.customProviders.headerNameInvalid');
    }
    // To a server, its case means nothing.
    if (earlier.has(name.toLowerCase())) {
      return t('mobile.server.customProviders.headerDuplicate', { name });
    }
    // A model without a name is sent under its id, but a header has nothing to fall back on, so
    // its value is required.
    if (value === '') return t('mobile.server.customProviders.headerValueRequired');
    earlier.add(name.toLowerCase());
  }
  return undefined;
}

/**
 * Needs the errors of this same draft, as it checks only for presence. A key and headers may be
 * left out; name, id, address and one model id may not.
 */
export function customProviderReady(
  { name, id, baseUrl, models }: CustomProviderDraft,
  errors: CustomProviderErrors,
): boolean {
  return (
    [name, id, baseUrl].every((text) => text.trim() !== '') &&
    models.some(({ key }) => key.trim() !== '') &&
    !Object.values(errors).some(Boolean)
  );
}

/** What is sent. Two drafts that give the same are the same. */
export const customProviderInput = ({
  id,
  name,
  baseUrl,
  apiKey,
  models,
  headers,
}: CustomProviderDraft): CustomProviderInput => ({
  id: id.trim(),
  name: name.trim(),
  baseUrl: baseUrl.trim(),
  apiKey: apiKey.trim() || null,
  models: filledPairs(models).map(({ key, value }) => ({ id: key, name: value || key })),
  headers: filledPairs(headers).map(({ key, value }) => ({ name: key, value })),
});

/** What a form would hold that had sent this: the server never gives back all of it. */
export const sentProviderDraft = ({
  apiKey,
  models,
  headers,
  ...texts
}: CustomProviderInput): CustomProviderDraft => ({
  ...texts,
  idEdited: true,
  apiKey: apiKey ?? '',
  models: models.map(({ id, name }) => ({ key: id, value: name })),
  headers: headers.map(({ name, value }) => ({ key: name, value })),
});
