import { ScanInviteScreen } from '#/features/servers/components/scan-invite-screen';

export default function ScanHostedServer() {
  return <ScanInviteScreen joinPath="/hosted-server/join" />;
}
