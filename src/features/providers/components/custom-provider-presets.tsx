/*
 * Offers the kinds of things that can be added to a server: model servers by preset, and agents
 * through a registry or by command. Nothing is created or saved here; the rows only lead on to
 * other pages with the server's id in their parameters. `CustomProviderPresets` checks whether the
 * server may be managed and passes what is known of its abilities to `AgentsSection`, which
 * chooses its rows and hint by them.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { Chip } from '#/ui/blocks/controls';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { CUSTOM_PROVIDER_PRESETS, type CustomProviderPreset } from '../model/custom-provider-draft';
import { useProviderAdmin } from '../model/provider-queries';

/**
 * The `Record` type demands an entry for each `CustomProviderPreset`, so a preset added to the
 * model fails to compile until it has an icon and texts here. The order of the rows doesn't come
 * from this object but from `CUSTOM_PROVIDER_PRESETS`.
 */
const PRESETS: Record<CustomProviderPreset, { glyph: IconGlyph; title: MobileKey; is: MobileKey }> =
  {
    ollama: {
      glyph: GLYPHS.hardDisk,
      title: 'mobile.server.customProviders.preset.ollama',
      is: 'mobile.server.customProviders.preset.ollamaDescription',
    },
    lmstudio: {
      glyph: GLYPHS.hardDisk,
      title: 'mobile.server.customProviders.preset.lmstudio',
      is: 'mobile.server.customProviders.preset.lmstudioDescription',
    },
    'openai-compatible': {
      glyph: GLYPHS.globe,
      title: 'mobile.server.customProviders.preset.openaiCompatible',
      is: 'mobile.server.customProviders.preset.openaiCompatibleDescription',
    },
  };

/** What can be added to a server: models that run elsewhere, and agents. */
export function CustomProviderPresets() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  // The rows depend on `known`, not on an `admin` that can be used right now, because they only
  // need to tell what the server is able to do.
  const { available, known } = useProviderAdmin(serverId);
  // No `data` is passed since this page loads no list of its own; access to the server is all that
  // can stand in its way.
  const obstacle = useObstacle(serverId, { allowed: available });
  // A preset row opens the custom provider route with `preset` and without `customProviderId`.
  // `ServerCustomProviderScreen` answers that route by showing the form for the preset, so the
  // parameter has to be a value that `isCustomProviderPreset` accepts.
  return (
    <SettingsPage
      title={t('mobile.server.customProviders.add')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.providers.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
      }}
    >
      {known && (
        <>
          <ToolsSection
            title={t('mobile.server.customProviders.models')}
            footer={t('mobile.server.customProviders.presetHint')}
          >
            {CUSTOM_PROVIDER_PRESETS.map((preset) => (
              <LinkRow
                key={preset}
                glyph={PRESETS[preset].glyph}
                title={t(PRESETS[preset].title)}
                subtitle={t(PRESETS[preset].is)}
                href={{
                  pathname: '/server-settings/custom-provider',
                  params: { serverId, preset },
                }}
              />
            ))}
          </ToolsSection>
          <AgentsSection serverId={serverId} known={known} />
        </>
      )}
    </SettingsPage>
  );
}

/**
 * Shows the registry row only where the server has a registry, but the custom agent row in either
 * case: as a link where such agents are supported, otherwise as a plain row that leads nowhere and
 * says so with a chip.
 */
function AgentsSection({ serverId, known }: { serverId: string; known: ProviderAdmin }) {
  const { t } = useText();
  // Shared by both forms of the row, so that the link and the plain row can't drift apart in their
  // wording.
  const agent = {
    title: t('mobile.server.customProviders.preset.acp'),
    subtitle: t('mobile.server.customProviders.preset.acpDescription'),
  };
  // Support for custom agents is tested first and wins. With both abilities the result is
  // 'agentsCustomHint', with only a registry 'agentsRegistryHint', and with neither 'agentsHint'.
  // The result becomes the last part of a text key, so each value needs a matching text.
  const hint = () => {
    if (known.customAgents) return 'agentsCustomHint';
    return known.registry ? 'agentsRegistryHint' : 'agentsHint';
  };
  // The plain row spells out its accessibility label, joining the title and the chip's text, so
  // that a screen reader also tells why it can't be opened.
  return (
    <ToolsSection
      title={t('mobile.server.customProviders.agents')}
      footer={t(`mobile.server.customProviders.${hint()}`)}
    >
      {known.registry && (
        <LinkRow
          glyph={GLYPHS.nodes}
          title={t('mobile.server.route.acpRegistry')}
          subtitle={t('mobile.server.acpRegistry.rowDescription')}
          href={{ pathname: '/server-settings/acp-registry', params: { serverId } }}
        />
      )}
      {known.customAgents ? (
        <LinkRow
          {...agent}
          glyph={GLYPHS.monitorCode}
          href={{ pathname: '/server-settings/custom-agent', params: { serverId } }}
        />
      ) : (
        <Row
          {...agent}
          wrap
          stacks
          leading={<IconTile glyph={GLYPHS.monitorCode} />}
          trailing={<Chip label={t('mobile.server.customProviders.desktopOnly')} />}
          accessibilityLabel={`${agent.title}, ${t('mobile.server.customProviders.desktopOnly')}`}
        />
      )}
    </ToolsSection>
  );
}
