import { useEffect, useState } from 'react';
import type { MailboxOverview } from '#/contracts/mailbox/mailbox-records';
import { currentText, useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { Footnote, IconTile, Row } from '#/ui';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { emailLabel } from '#/ui/blocks/short-label';
import { GLYPHS } from '#/ui/icons/glyphs';

const COPIED_MS = 2000;

/** Where to write to, and how full the mailbox is. */
export function MailboxAddress({ overview }: { overview: MailboxOverview }) {
  const { t, format } = useText();
  const { address, usage } = overview;
  const { isCopied, copy } = useCopy(address ?? '');
  return (
    <>
      <ToolsSection
        title={t('mobile.mailbox.address')}
        footer={t('mobile.mailbox.openAddressFooter')}
      >
        <Row
          leading={<IconTile glyph={GLYPHS.envelope} />}
          title={address ? emailLabel(address) : '…'}
          subtitle={t(`mobile.mailbox.${isCopied ? 'copied' : 'copy'}`)}
          wrap
          disabled={!address}
          onPress={copy}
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

function useCopy(text: string) {
  // A new object each time, so that the moment begins anew.
  const [copied, setCopied] = useState<object>();
  useEffect(() => {
    if (!copied) return undefined;
    const timer = setTimeout(() => setCopied(undefined), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  const copy = async () => {
    try {
      await clipboard.write(text);
      haptics.selection();
      setCopied({});
    } catch (error) {
      haptics.notification('error');
      showFailureAlert(error, 'other', currentText().t('mobile.mailbox.copyFailed'));
    }
  };
  return { isCopied: copied !== undefined, copy };
}
