import { AvatarCropScreen } from '#/features/pages/components/avatar-crop-screen';
import { useText } from '#/i18n/text-bundle';

/** The part of a picked photo that an agent gets. */
export function AgentCropPhotoScreen() {
  const { t } = useText();
  return <AvatarCropScreen title={t('mobile.agent.route.cropPhoto')} />;
}
