export { CropLogoScreen as default } from '#/features/servers/components/crop-logo-screen';
