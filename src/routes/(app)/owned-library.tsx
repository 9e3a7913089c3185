export { OwnedLibraryScreen as default } from '#/features/marketplace/components/owned-library';
