/*
 * Lists the settings that an agent's provider offers, each followed by a reset row if it has been
 * overridden. The options say what can be set and the overrides what has been set, matched by
 * option id. save(id, value) stores an override, and save(id) without a value resets it. An
 * override whose option no longer exists gets a reset row alone, so that it can still be removed.
 */
import type {
  AgentSessionSettings,
  SessionSettingOption,
  SessionSettingValue,
} from '#/contracts/agents/agent-session-settings';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToggleRow } from '#/ui/blocks/settings-rows';
import { overrideOf, useSessionSettings } from '../model/use-session-settings';

/** What the agent's provider lets people set; nothing where it offers nothing. */
export function AgentSessionSettingsSection({
  agent,
  available,
}: {
  agent: WorkspaceAgent;
  available: boolean;
}) {
  const { t } = useText();
  const { settings, isError, isBusy, save } = useSessionSettings(agent, available);
  // NOTHING stands in while there are no settings, so the code below needs no tests for null.
  const { options, overrides, pending } = settings ?? NOTHING;
  const orphans = Object.entries(overrides).filter(
    ([id]) => !options.some((option) => option.id === id),
  );
  // A failed read keeps the section on screen even when it is empty, since the error row has to
  // stand somewhere.
  if (!isError && options.length === 0 && orphans.length === 0) return null;

  const disabled = !available || isBusy;
  // The prefix in the key keeps a reset row apart from the OptionRow of the same id, which is in
  // the same array. React would otherwise see a duplicate key.
  const reset = (id: string, name: string, subtitle?: string) => (
    <Row
      key={`reset ${id}`}
      title={t('mobile.agent.session.reset', { name })}
      subtitle={subtitle}
      wrap
      disabled={disabled}
      onPress={() => save(id)}
    />
  );
  return (
    <>
      <SectionLabel title={t('mobile.agent.session.title')} />
      <List>
        {isError && <Row title={t('mobile.agent.session.readFailed')} wrap />}
        {options.flatMap((option) => {
          // Undefined means not overridden. The test below is for undefined and not for
          // truthiness, because false is a valid override and must be resettable.
          const override = overrideOf(overrides, option.id);
          return [
            <OptionRow
              key={option.id}
              option={option}
              override={override}
              disabled={disabled}
              onChange={(value) => save(option.id, value)}
            />,
            override !== undefined && reset(option.id, option.name),
          ];
        })}
        {orphans.map(([id, value]) =>
          reset(id, id, t('mobile.agent.session.unavailable', { value: String(value) })),
        )}
      </List>
      {pending && <Footnote>{t('mobile.agent.session.pending')}</Footnote>}
    </>
  );
}

const NOTHING: Pick<AgentSessionSettings, 'options' | 'overrides' | 'pending'> = {
  options: [],
  overrides: {},
  pending: false,
};

type OptionRowProps = {
  option: SessionSettingOption;
  override: SessionSettingValue | undefined;
  disabled: boolean;
  onChange: (value: SessionSettingValue) => void;
};

function OptionRow({ option, override, disabled, onChange }: OptionRowProps) {
  const { t } = useText();
  const { name, description } = option;
  // A boolean setting accepts any boolean; the others accept only a value that is still in their
  // list.
  const isOffered =
    option.type === 'boolean'
      ? typeof override === 'boolean'
      : option.options.some(({ value }) => value === override);
  // Traced: with the override 'high' and only 'low' and 'medium' on offer, isGone is true, the
  // subtitle names 'high' as unavailable, and the picker shows currentValue.
  const isGone = override !== undefined && !isOffered;
  const row = {
    title: name,
    subtitle: isGone
      ? t('mobile.agent.session.unavailable', { value: String(override) })
      : description,
    disabled,
  };
  // One that is gone gives way to what the provider says by itself.
  const value = override !== undefined && isOffered ? override : option.currentValue;
  if (option.type === 'boolean') {
    return <ToggleRow {...row} value={value === true} onChange={onChange} />;
  }
  // Values may be booleans by type, while the picker compares strings, hence String(value).
  return (
    <PickerRow
      {...row}
      value={String(value)}
      options={option.options.map((choice) => ({ value: choice.value, label: choice.name }))}
      onChange={onChange}
    />
  );
}
