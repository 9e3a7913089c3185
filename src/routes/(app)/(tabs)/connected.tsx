export { ConnectedScreen as default } from '#/features/home/components/connected-screen';
