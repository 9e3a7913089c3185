import { AvatarCropScreen } from '#/features/pages/components/avatar-crop-screen';
import { useText } from '#/i18n/text-bundle';

/** The part of a picked photo that the user's account gets. */
export function CropProfilePhotoScreen() {
  const { t } = useText();
  return <AvatarCropScreen title={t('mobile.app.route.cropPhoto')} stopsAtEdge />;
}
