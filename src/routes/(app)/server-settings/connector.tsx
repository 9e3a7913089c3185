export { ServerConnectorScreen as default } from '#/features/connectors/components/server-connector-screen';
