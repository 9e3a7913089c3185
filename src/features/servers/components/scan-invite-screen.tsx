import { router } from 'expo-router';
import { rememberIncomingLink } from '#/features/links/model/incoming-links';
import { useText } from '#/i18n/text-bundle';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { normalizeInviteUrl, useInviteLinkOptions } from '../model/invite-preview';
import { ToolsQrScanner } from './tools-qr-scanner';

type JoinPath = '/add-server' | '/hosted-server/join';

/** Reads an invitation from a code, and hands it to the form beneath. */
export function ScanInviteScreen({ joinPath = '/add-server' }: { joinPath?: JoinPath }) {
  const { t } = useText();
  const options = useInviteLinkOptions();
  const take = async (text: string) => {
    const url = normalizeInviteUrl(text, options);
    if (url === null) throw new Error(t('mobile.server.scan.notInvitation'));
    const request = rememberIncomingLink({ kind: 'invite', url });
    router.dismissTo({ pathname: joinPath, params: { request } });
  };
  return (
    <Screen header={<Header title={t('mobile.server.scan.title')} back />}>
      <ToolsQrScanner
        intro={t('mobile.auth.scanner.scanInvitation')}
        onScan={take}
        fallbackLabel={t('mobile.computerTools.scan.enterLink')}
        // Asked for by its path, a form beneath would begin anew, without the link that it was opened with.
        onFallback={() => (router.canGoBack() ? router.back() : router.replace(joinPath))}
      />
    </Screen>
  );
}
