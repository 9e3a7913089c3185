/*
 * Keeps the custom model providers of a host in memory. A save checks the whole input before it
 * changes anything, then updates the provider with that id or adds a new one; save and delete both
 * answer with the full list.
 */
import {
  CUSTOM_PROVIDER_LIMITS,
  type CustomProviderInput,
  type CustomProviderResult,
  type CustomProviderSummary,
  isCustomProviderHeaderName,
  isNewCustomProviderId,
} from '#/contracts/providers/custom-providers';
import { parseHttpAddress } from '#/contracts/values/web-address';
import { existing, Refusal } from '../../refusal';
import { CUSTOM_PROVIDERS } from '../../sample/providers';

/** Model servers that an administrator has added. Their keys and headers come back to nobody. */
export class CustomProviders {
  readonly #providers = structuredClone(CUSTOM_PROVIDERS);

  get list(): CustomProviderSummary[] {
    return this.#providers;
  }

  save({ id, name, baseUrl, apiKey, models, headers }: CustomProviderInput): CustomProviderResult {
    if (!isNewCustomProviderId(id)) throw new Refusal(400, 'Choose another id.');
    if (!name.trim() || models.length === 0) throw new Refusal(400, 'Enter a name and a model.');
    if (baseUrl.length > CUSTOM_PROVIDER_LIMITS.baseUrl || !parseHttpAddress(baseUrl)) {
      throw new Refusal(400, 'Enter an http or https address.');
    }
    // Headers are only checked. They are not part of what is stored, just as the key is not.
    if (!headers.every((header) => isCustomProviderHeaderName(header.name))) {
      throw new Refusal(400, 'A header has a name that no server accepts.');
    }
    const known = this.#providers.find((provider) => provider.id === id);
    // Null leaves the key as it was: a provider with a key keeps true, a new one without a key
    // gets false. Only this flag is kept.
    const hasApiKey = apiKey !== null || (known?.hasApiKey ?? false);
    const saved = { id, name, baseUrl, hasApiKey, harness: 'opencode', models };
    // Changes the known provider in place, so it keeps its position in the list.
    if (known) Object.assign(known, saved);
    else this.#providers.push(saved);
    return { providers: this.#providers };
  }

  delete(id: string): CustomProviderResult {
    const provider = existing(
      this.#providers.find((one) => one.id === id),
      'The provider is no longer there.',
    );
    this.#providers.splice(this.#providers.indexOf(provider), 1);
    return { providers: this.#providers };
  }
}
