/*
 * Shows the mailbox's address in a row that copies it when pressed, and below that the space used
 * out of the quota. The copied state from useCopy switches the row's subtitle between the offer to
 * copy and the word that it is done.
 */
import type { MailboxOverview } from '#/contracts/mailbox/mailbox-records';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useCopy } from '#/shared/lib/use-copy';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { emailLabel } from '#/ui/blocks/short-label';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

const COPIED_MS = 2000;

/** Where to write to, and how full the mailbox is. */
export function MailboxAddress({ overview }: { overview: MailboxOverview }) {
  const { t, format } = useText();
  // The address can be missing. The row then shows an ellipsis and is disabled, and the check in
  // onPress keeps copy from being called without one.
  const { address, usage } = overview;
  const { copied, copy } = useCopy({
    forMs: COPIED_MS,
    failed: 'mobile.mailbox.copyFailed',
    feel: haptics.selection,
  });
  return (
    <>
      <ToolsSection
        title={t('mobile.mailbox.address')}
        footer={t('mobile.mailbox.openAddressFooter')}
      >
        <Row
          leading={<IconTile glyph={GLYPHS.envelope} />}
          title={address ? emailLabel(address) : '…'}
          subtitle={t(`mobile.mailbox.${copied ? 'copied' : 'copy'}`)}
          wrap
          disabled={!address}
          onPress={() => address && copy(address)}
        />
      </ToolsSection>
      <Footnote>
        {t('mobile.mailbox.usage', {
          used: format.fileSize(usage.usedBytes),
          quota: format.fileSize(usage.quotaBytes),
        })}
      </Footnote>
    </>
  );
}
