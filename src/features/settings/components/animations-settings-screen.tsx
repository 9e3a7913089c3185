/*
 * Offers one switch for all animations and one for each single kind. The names come from
 * MOTION_PREFERENCE_NAMES, so a new name gets its switch here as soon as its two texts exist.
 * Every switch saves through the same function, and an error shows on the first section, whichever
 * switch caused it.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { hasZoomTransition } from '#/platform/zoom-transition';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import {
  MOTION_PREFERENCE_NAMES,
  type MotionPreferenceName,
  saveMotionPreference,
  useMotionPreferences,
  useReducedMotion,
} from '#/ui/motion-preferences';

export function AnimationsSettingsScreen() {
  const { t } = useText();
  const preferences = useMotionPreferences();
  // While motion is reduced, the single switches show off and are disabled, but their stored
  // values stay. A preference stored as true is shown as false, then as true again once motion is
  // no longer reduced. The switch for all animations shows its stored value throughout, so it can
  // still be used.
  const isReduced = useReducedMotion();
  const { error, store } = useStoredChoice();
  const save = (name: MotionPreferenceName, isOn: boolean) =>
    store(() => saveMotionPreference(name, isOn));
  return (
    <SettingsPage title={t('mobile.settings.animations.title')}>
      <ToolsSection error={error} footer={t('mobile.settings.animations.footer')}>
        <ToggleRow
          title={t('mobile.settings.animations.all')}
          value={preferences.allAnimations}
          disabled={!preferences.ready}
          onChange={(isOn) => save('allAnimations', isOn)}
        />
      </ToolsSection>
      {MOTION_PREFERENCE_NAMES.map(
        (name) =>
          name !== 'allAnimations' &&
          (name !== 'chatZoom' || hasZoomTransition) && (
            <AnimationSetting
              key={name}
              name={name}
              label={t(`mobile.settings.animations.${name}`)}
              footer={t(`mobile.settings.animations.${name}Footer`)}
              value={preferences[name] && !isReduced}
              disabled={!preferences.ready || isReduced}
              onSave={save}
            />
          ),
      )}
    </SettingsPage>
  );
}

type AnimationSettingProps = {
  name: MotionPreferenceName;
  label: string;
  footer: string;
  value: boolean;
  disabled: boolean;
  onSave: (name: MotionPreferenceName, isOn: boolean) => void;
};

/**
 * Each switch has a section of its own because the footer that explains it belongs to a section.
 */
function AnimationSetting({ name, label, footer, value, disabled, onSave }: AnimationSettingProps) {
  return (
    <ToolsSection footer={footer}>
      <ToggleRow
        title={label}
        value={value}
        disabled={disabled}
        onChange={(isOn) => onSave(name, isOn)}
      />
    </ToolsSection>
  );
}
