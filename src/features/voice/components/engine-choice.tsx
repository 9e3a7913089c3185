import { type Href, router } from 'expo-router';
import { haptics } from '#/shared/lib/haptics';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { useVoiceSettings } from '../model/voice-settings';

export type EngineOption<Engine> = {
  engine: Engine;
  title: string;
  subtitle: string;
  disabled?: boolean;
  /** The page where the user gives what the engine can't do without. It opens in place of the choice. */
  setUpPage?: Href;
};

export type EngineChoiceProps<Engine> = {
  title: string;
  footer: string;
  value: Engine;
  options: readonly EngineOption<Engine>[];
  /** Only for another engine than the current one. */
  onChange: (engine: Engine) => void;
};

/** All that can do one job, with what each of them needs: more than a picker has room for. */
export function EngineChoice<Engine extends string>({
  title,
  footer,
  value,
  options,
  onChange,
}: EngineChoiceProps<Engine>) {
  const isReady = useVoiceSettings(({ ready }) => ready);
  const choose = ({ engine, setUpPage }: EngineOption<Engine>) => {
    if (setUpPage) {
      router.push(setUpPage);
    } else if (engine !== value) {
      haptics.selection();
      onChange(engine);
    }
  };
  return (
    <ToolsSection title={title} footer={footer}>
      {options.map((option) => (
        <Row
          key={option.engine}
          title={option.title}
          subtitle={option.subtitle}
          wrap
          selected={option.engine === value}
          disabled={!isReady || option.disabled}
          onPress={() => choose(option)}
        />
      ))}
    </ToolsSection>
  );
}
