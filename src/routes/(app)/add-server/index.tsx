export { AddServerLinkScreen as default } from '#/features/servers/components/add-server-link-screen';
