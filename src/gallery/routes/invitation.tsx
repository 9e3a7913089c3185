/*
 * Shows the two ways to bring in an invitation besides typing: pasting and scanning. Both fill the
 * same link field, but only a scanned text is checked here first.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { parseInviteUrl } from '#/contracts/links/invite-links';
import { PasteInviteButton } from '#/features/servers/components/paste-invite-button';
import { ToolsQrScanner } from '#/features/servers/components/tools-qr-scanner';
import { useText } from '#/i18n/text-bundle';
import { Field } from '#/ui/blocks/field';
import { ButtonRow } from '#/ui/blocks/list';
import { Box } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';

export default function InvitationPage() {
  const { t } = useText();
  const [link, setLink] = useState('');
  // Serves as the scanner's key: a higher number mounts a fresh scanner, ready for the next code.
  const [scans, setScans] = useState(0);
  // Lets the scanner's fallback put the cursor into the link field.
  const field = useRef<TextInput>(null);

  // Parses only to learn whether the text is an invitation; the result is dropped and the text
  // itself is kept. A failure rejects with a translated message, and link and scanner stay as they
  // are.
  async function take(text: string): Promise<void> {
    try {
      parseInviteUrl(text);
    } catch {
      throw new Error(t('mobile.server.scan.notInvitation'));
    }
    setLink(text);
    // In the app, another screen takes over.
    setScans(scans + 1);
  }

  return (
    <GalleryPage title="Invitation">
      <Specimen name="PasteInviteButton">
        <Field
          ref={field}
          label={t('mobile.server.join.inviteLink')}
          value={link}
          onChangeText={setLink}
          inputMode="url"
        />
        <Box px="gutter">
          <ButtonRow>
            <PasteInviteButton onPaste={setLink} />
          </ButtonRow>
        </Box>
      </Specimen>
      <Specimen name="ToolsQrScanner">
        <ToolsQrScanner
          key={scans}
          intro={t('mobile.auth.scanner.scanInvitation')}
          onScan={take}
          fallbackLabel={t('mobile.computerTools.scan.enterLink')}
          onFallback={() => field.current?.focus()}
        />
      </Specimen>
    </GalleryPage>
  );
}
