export { ServerConnectorsScreen as default } from '#/features/connectors/components/server-connectors-screen';
