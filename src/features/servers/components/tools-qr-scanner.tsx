/*
 * Wraps the shared code scanner with the texts for reading a server invitation, while the caller
 * supplies the intro and passes the scan handler and the fallback straight through.
 */
import { useText } from '#/i18n/text-bundle';
import { CodeScanner, type CodeScannerProps } from '#/ui/blocks/code-scanner';

export type ToolsQrScannerProps = Pick<
  CodeScannerProps,
  'onScan' | 'fallbackLabel' | 'onFallback'
> & { intro: string };

/** Reads the code of an invitation. */
export function ToolsQrScanner({ intro, ...scanner }: ToolsQrScannerProps) {
  const { t } = useText();
  return (
    <CodeScanner
      texts={{
        intro,
        content: t('mobile.server.join.inviteLink'),
        cameraReason: t('mobile.auth.camera.invitationReason'),
        looking: t('mobile.auth.scanner.keepCentered'),
        reading: t('mobile.auth.scanner.readingInvitation'),
      }}
      {...scanner}
    />
  );
}
