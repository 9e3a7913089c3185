/*
 * Serves one route in three ways: it shows a saved model server, the form for a new one of a
 * chosen kind, or the choice of kinds. For a saved one, the server's list is the source of truth,
 * and a local copy keeps the page filled while the entry disappears from that list. Removal runs
 * in a fixed order: ask, delete, mark as removed, leave the page, and only then put the new list
 * in place. That order keeps the page from announcing that its own provider is gone.
 */
import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useState } from 'react';
import { providerDisplayName } from '#/contracts/providers/agent-providers';
import type { CustomProviderSummary } from '#/contracts/providers/custom-providers';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { goBack } from '#/shared/lib/go-back';
import { firstOf } from '#/shared/lib/route-parameter';
import { useChange } from '#/shared/lib/use-change';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { isCustomProviderPreset } from '../model/custom-provider-draft';
import { useProviderAdmin, useServerCustomProviders } from '../model/provider-queries';
import { CustomProviderPresets } from './custom-provider-presets';
import { FactRow } from './fact-row';
import { NewCustomProvider } from './new-custom-provider';

/** Shows a model server that somebody has added, or adds one: first its kind is chosen. */
export function ServerCustomProviderScreen() {
  const params = useLocalSearchParams<{ customProviderId?: string; preset?: string }>();
  const customProviderId = firstOf(params.customProviderId);
  const preset = firstOf(params.preset);
  // A saved id wins over a preset if the route has both. The key gives each provider its own
  // state, so a kept copy or a finished removal never shows up under another id.
  if (customProviderId) return <SavedCustomProvider key={customProviderId} id={customProviderId} />;
  // The check also narrows the route's free text to a known preset. An unknown value falls through
  // to the choice of kinds.
  if (isCustomProviderPreset(preset)) return <NewCustomProvider key={preset} preset={preset} />;
  return <CustomProviderPresets />;
}

/**
 * Shows one saved provider and can remove it. It offers no editing.
 */
function SavedCustomProvider({ id }: { id: string }) {
  const { t } = useText();
  const page = useNavigation();
  const { serverId, server } = useSettingsServer();
  const { available, admin } = useProviderAdmin(serverId);
  const { list, applyList } = useServerCustomProviders(serverId, admin);
  const isIt = (provider: CustomProviderSummary) => provider.id === id;
  const obstacle = useObstacle(serverId, {
    allowed: available,
    data: readState(list, (providers) => providers.some(isIt)),
  });
  const { run, isBusy, error } = useChange();
  // The page shows it until it has gone itself.
  const told = list.data?.find(isIt);
  // The last version of the provider that the list held. It outlives the entry, so the title and
  // facts stay while the page is closing.
  const [provider, setProvider] = useState(told);
  // Setting state during render is allowed here because the condition ends it: React renders again
  // at once, and then `told` and `provider` are the same object. When the entry is missing, `told`
  // is undefined and the older copy is kept.
  if (told && told !== provider) setProvider(told);
  // Never set back to false; the state ends with the page.
  const [isRemoved, setRemoved] = useState(false);
  // Covers the request and also the time after it, until the page has closed. With `isBusy` alone,
  // the remove row could be pressed again during the way back.
  const isGoing = isBusy || isRemoved;

  const remove = async ({ name }: CustomProviderSummary) => {
    const question = {
      title: t('mobile.server.customProviders.removeTitle', { name }),
      body: t('mobile.server.customProviders.removeBody'),
      yes: t('mobile.server.customProviders.remove'),
    };
    // Without a usable `admin` the user isn't even asked, as the answer could not be carried out.
    if (!admin || !(await askFirst(question))) return;
    // Stays undefined if the deletion gave no answer and only the check below found the provider
    // gone. That check has refetched the list already, so there is nothing left to apply.
    let answer: CustomProviderSummary[] | undefined;
    const isGone = await run(
      async () => {
        answer = (await admin.deleteCustom(id)).providers;
      },
      {
        failed: 'mobile.server.customProviders.removeFailed',
        // Tells whether the provider is missing from a freshly fetched list, which settles the
        // matter when the deletion's own answer is lost.
        async isGone() {
          // `throwOnError` matters: a failed refetch would otherwise resolve normally, and without
          // data the next line gives `!undefined`, which is true. A broken connection would then
          // pass for a successful removal.
          const { data } = await list.refetch({ throwOnError: true });
          return !data?.some(isIt);
        },
      },
    );
    // After a failure the page stays as it was, and the remove row can be used again.
    if (!isGone) return;
    setRemoved(true);
    // Whoever has gone on meanwhile is not taken from where they are.
    if (page.isFocused()) goBack();
    // Not before: the page would say that its provider is gone.
    if (answer) void applyList(answer);
  };
  // If the entry vanishes without a removal from this page, both parts are false and the facts
  // disappear, although the copy in `provider` still supplies the title.
  const isThere = told !== undefined || isGoing;
  // 'gone' is hidden as long as this page's own removal is under way or done. In other cases it is
  // shown, for example when the provider was removed from elsewhere.
  return (
    <SettingsPage
      title={provider?.name ?? t('mobile.server.route.provider')}
      subtitle={server?.name}
      obstacle={obstacle === 'gone' && isGoing ? null : obstacle}
      texts={{
        away: 'mobile.server.providers.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
        failed: 'mobile.server.customProviders.loadFailed',
        gone: 'mobile.server.customProviders.gone',
      }}
      onRefresh={list.refetch}
      form={{ isBusy, error }}
    >
      {provider && isThere && (
        <>
          <ProviderFacts provider={provider} />
          <ToolsSection>
            <DestructiveRow
              title={t('mobile.server.customProviders.remove')}
              disabled={isGoing || !canChange(obstacle)}
              onPress={() => remove(provider)}
            />
          </ToolsSection>
        </>
      )}
    </SettingsPage>
  );
}

function ProviderFacts({ provider }: { provider: CustomProviderSummary }) {
  const { t } = useText();
  const { id, baseUrl, hasApiKey, harness, models } = provider;
  // The API key is only reported as saved or missing. A model's id appears beneath its name just
  // when the two differ, so the same text isn't shown twice, and the row for `harness` is left out
  // when there is none.
  return (
    <>
      <ToolsSection footer={t('mobile.server.customProviders.editHint')}>
        <FactRow
          title={t('mobile.server.customProviders.id')}
          value={id}
          leading={<IconTile glyph={GLYPHS.code} />}
        />
        <FactRow
          title={t('mobile.server.customProviders.baseUrl')}
          value={baseUrl}
          leading={<IconTile glyph={GLYPHS.globe} />}
        />
        <FactRow
          title={t('mobile.server.customProviders.apiKey')}
          value={t(`mobile.server.providers.${hasApiKey ? 'keySaved' : 'keyMissing'}`)}
          leading={<IconTile glyph={GLYPHS.key} tone={hasApiKey ? 'ok' : 'default'} />}
        />
        {harness && (
          <FactRow
            title={t('mobile.server.customProviders.runsOn')}
            value={providerDisplayName(harness)}
            leading={<IconTile glyph={GLYPHS.nodes} />}
          />
        )}
      </ToolsSection>
      <ToolsSection title={t('mobile.server.customProviders.models')}>
        {models.map((model) => (
          <Row
            key={model.id}
            title={model.name}
            subtitle={model.id === model.name ? undefined : model.id}
            wrap
            leading={<IconTile glyph={GLYPHS.layers} />}
          />
        ))}
      </ToolsSection>
    </>
  );
}
