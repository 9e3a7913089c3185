import { AddServerLinkScreen } from '#/features/servers/components/add-server-link-screen';

export default function JoinHostedServer() {
  return <AddServerLinkScreen scanHref="/hosted-server/scan" />;
}
