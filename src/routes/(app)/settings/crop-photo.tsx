export { CropProfilePhotoScreen as default } from '#/features/settings/components/crop-profile-photo-screen';
