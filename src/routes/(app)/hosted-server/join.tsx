/*
 * Opens the server link screen with `scanHref` set to the scanner in this folder.
 */
import { AddServerLinkScreen } from '#/features/servers/components/add-server-link-screen';

export default function HostedServerJoin() {
  return <AddServerLinkScreen scanHref="/hosted-server/scan" />;
}
