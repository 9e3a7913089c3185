export { IncomingShareScreen as default } from '#/features/share/components/incoming-share-screen';
