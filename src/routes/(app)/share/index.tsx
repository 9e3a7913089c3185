export { ShareScreen as default } from '#/features/share/components/share-screen';
