/*
 * Shows the address in full, over several lines if needed, and passes the same string to copyText
 * on a press. Its accessibility label names the action and leaves the address out.
 */
import { useText } from '#/i18n/text-bundle';
import { copyText } from '#/shared/lib/copy-text';
import { Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** Where a workflow can be called. A press copies it. */
export function WebhookAddressRow({ address }: { address: string }) {
  const { t } = useText();
  return (
    <Row
      leading={<IconTile glyph={GLYPHS.link} />}
      title={t('mobile.workflow.detail.copyWebhook')}
      subtitle={address}
      wrap
      accessibilityLabel={t('mobile.workflow.detail.copyWebhook')}
      onPress={() => copyText(address)}
    />
  );
}
