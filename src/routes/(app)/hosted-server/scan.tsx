/*
 * Opens the invite scanner with `joinPath` set to the join page in this folder.
 */
import { ScanInviteScreen } from '#/features/servers/components/scan-invite-screen';

export default function HostedServerScan() {
  return <ScanInviteScreen joinPath="/hosted-server/join" />;
}
