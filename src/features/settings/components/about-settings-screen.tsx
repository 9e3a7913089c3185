/*
 * Shows the app's mark, name and version above two rows that lead out of the app, to the product's
 * website and its privacy policy. Name and addresses come from one brand record, and the version
 * line is built from the device info. Nothing is stored here, and the only state is that of the
 * outside page hook.
 */
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { appVersionText } from '#/features/support/model/app-and-system';
import { useOutsidePage } from '#/features/support/model/use-outside-page';
import { useText } from '#/i18n/text-bundle';
import { deviceInfo } from '#/platform/device-info';
import { Row } from '#/ui/blocks/list';
import { AppMark } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { VStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';

const MARK = 56;

/** Which app this is, and what its makers have to say about it. */
export function AboutSettingsScreen() {
  const { t } = useText();
  // Both rows share this one hook, so a failure of either shows at the same place, on the section
  // around them.
  const { open, error } = useOutsidePage();
  const { name, webOrigin, privacyPolicy } = VOSEL_BRAND;
  // Looked up here because appVersionText gets finished text and not a translation key.
  const unknown = t('mobile.settings.about.development');
  return (
    <SettingsPage title={t('mobile.app.route.about')}>
      <VStack align="center" gap="s" py="xl">
        <AppMark size={MARK} />
        <Text variant="title">{name}</Text>
        <Text variant="small" tone="text2" selectable>
          {appVersionText(deviceInfo.configuredVersion, deviceInfo, unknown)}
        </Text>
      </VStack>
      <ToolsSection title={t('mobile.settings.about.resources')} error={error}>
        <Row
          leading={<IconTile glyph={GLYPHS.globe} />}
          title={t('mobile.settings.about.website')}
          wrap
          chevron
          onPress={() => open(webOrigin)}
        />
        <Row
          leading={<IconTile glyph={GLYPHS.shield2} />}
          title={t('mobile.settings.about.privacy')}
          wrap
          chevron
          onPress={() => open(privacyPolicy)}
        />
      </ToolsSection>
    </SettingsPage>
  );
}
