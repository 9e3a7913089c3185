import { AvatarCropScreen } from '#/features/pages/components/avatar-crop-screen';
import { useText } from '#/i18n/text-bundle';

/** Lets the user choose the part of a photo that becomes a server's logo. */
export function CropLogoScreen() {
  const { t } = useText();
  return <AvatarCropScreen title={t('mobile.server.route.cropLogo')} />;
}
