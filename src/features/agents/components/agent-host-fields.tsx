/*
 * Holds the form fields for an agent's settings on its server: permissions, busy messages, task
 * limit, new chats and the plan card. Each exported field gets a record with the value, a setter,
 * a busy flag and an error, and draws nothing while the value is missing. A change is passed to
 * `set` as an object with just the one changed key, and the controls are off while the record is
 * busy. The fields keep no state of their own, so what they show comes from the record.
 */
import type {
  AgentHostSettings,
  AgentNewChatSettings,
  AgentPlanCardSettings,
  AgentTaskLimitSettings,
} from '#/contracts/agents/agent-permission-settings';
import { AGENT_TASK_LIMIT_DEFAULT, AGENT_TASK_LIMIT_MAX } from '#/contracts/agents/agent-tasks';
import type { BusyMessageMode } from '#/contracts/conversation/queue-deliveries';
import { agentProviderDescriptor, agentProviderName } from '#/contracts/providers/agent-providers';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { useDisabled } from '#/ui/primitives/fieldset';
import type { AgentHostRecord } from '../model/use-agent-host-record';

/** Under a setting that could not be saved. While the page can't be used, it says only why. */
export function SaveError({ error }: { error: string | null }) {
  // Reads whether the surrounding fieldset is off; if so, the error stays hidden even when there
  // is one.
  const isOff = useDisabled();
  return error === null || isOff ? null : <Note tone="bad">{error}</Note>;
}

type SwitchSettingProps = {
  label: string;
  value: boolean;
  disabled: boolean;
  footer: string;
  onChange: (value: boolean) => void;
};

/**
 * `value`, `disabled` and `onChange` pass through to the toggle unchanged; the footer belongs to
 * the section around it.
 */
function SwitchSetting({ label, footer, ...toggle }: SwitchSettingProps) {
  return (
    <ToolsSection footer={footer}>
      <ToggleRow title={label} {...toggle} />
    </ToolsSection>
  );
}

// Each setting shows only while its record is at hand.

type Props<Settings> = { record: AgentHostRecord<Settings> };

/** What the agent may do on the computer of its server. */
export function AgentHostPermissionFields({ record }: Props<AgentHostSettings>) {
  const { t } = useText();
  // Both switches share this record, so saving one turns off the other as well, and one error line
  // below serves the two.
  const { value, set, isBusy, error } = record;
  if (!value) return null;
  return (
    <>
      <SwitchSetting
        label={t('mobile.agent.host.computerUse')}
        value={value.computerUse}
        disabled={isBusy}
        footer={t('mobile.agent.host.computerUseFooter')}
        onChange={(computerUse) => set({ computerUse })}
      />
      <SwitchSetting
        label={t('mobile.agent.host.automation')}
        value={value.allowAutomation}
        disabled={isBusy}
        footer={t('mobile.agent.host.automationFooter')}
        onChange={(allowAutomation) => set({ allowAutomation })}
      />
      <SaveError error={error} />
    </>
  );
}

type PropsWithAgent<Settings> = Props<Settings> & { agent: WorkspaceAgent };

/**
 * Keyed by the server's default mode, so the "default" option can say what it currently amounts
 * to. The `satisfies` clause makes a new mode without a text a type error.
 */
const DEFAULT_MODE_KEYS = {
  queue: 'mobile.agent.busyMessage.hostDefaultQueue',
  steer: 'mobile.agent.busyMessage.hostDefaultSteer',
} as const satisfies Record<BusyMessageMode, string>;

/** What becomes of a message that reaches the agent at work. */
export function AgentBusyMessageField({ agent, record }: PropsWithAgent<AgentHostSettings>) {
  const { t } = useText();
  const { value, set, isBusy, error } = record;
  if (!value) return null;
  // `own` is the agent's choice, and null or undefined means that it follows the server's default.
  const { busyMessageMode: own, defaultBusyMessageMode } = value;
  const { provider } = agent;
  // An agent without a provider counts as able to steer, so no warning appears on the strength of
  // something unknown.
  const canSteer = !provider || agentProviderDescriptor(provider).steer === 'native';
  // The warning goes by the mode in force. With no own choice, a default of `steer` and a provider
  // without native steering, it shows; with an own choice of `queue` the same agent gets the usual
  // footer.
  const footer =
    (own ?? defaultBusyMessageMode) === 'steer' && provider && !canSteer
      ? t('mobile.agent.busyMessage.steerUnsupported', { provider: agentProviderName(provider) })
      : t('mobile.agent.busyMessage.footer');
  return (
    <>
      <ToolsSection footer={footer}>
        <PickerRow<BusyMessageMode | 'default'>
          title={t('mobile.agent.busyMessage.label')}
          value={own ?? 'default'}
          options={[
            { value: 'default', label: t(DEFAULT_MODE_KEYS[defaultBusyMessageMode]) },
            { value: 'queue', label: t('mobile.agent.busyMessage.queue') },
            { value: 'steer', label: t('mobile.agent.busyMessage.steer') },
          ]}
          disabled={isBusy}
          onChange={(mode) => set({ busyMessageMode: mode === 'default' ? null : mode })}
        />
      </ToolsSection>
      <SaveError error={error} />
    </>
  );
}

/** How many threads the agent works on at the same time. */
export function AgentTaskLimitField({ agent, record }: PropsWithAgent<AgentTaskLimitSettings>) {
  const { t, format } = useText();
  const { value, set, isBusy, error } = record;
  if (!value) return null;
  const { provider } = agent;
  // Set only when the provider is known and can't run turns at the same time; null covers both a
  // capable provider and no provider. The rest of the field keys on it: footer, shown value and
  // whether the picker can be used.
  const oneTurnProvider =
    provider && !agentProviderDescriptor(provider).concurrentTurns ? provider : null;
  // Gives 1 up to and including `AGENT_TASK_LIMIT_MAX`: index 0 becomes 1, so zero is never
  // offered. In the picker below, a one-turn provider shows 1 whatever is stored: with a saved
  // limit of 3 the row reads 1 and is off, and the 3 stays in the record. Otherwise `default`
  // stands for no own limit and goes back to `set` as null.
  const limits = Array.from({ length: AGENT_TASK_LIMIT_MAX }, (_, index) => index + 1);
  return (
    <>
      <ToolsSection
        footer={
          oneTurnProvider
            ? t('mobile.agent.taskLimit.oneTurn', { provider: agentProviderName(oneTurnProvider) })
            : t('mobile.agent.taskLimit.footer')
        }
      >
        <PickerRow<number | 'default'>
          title={t('mobile.agent.taskLimit.label')}
          value={oneTurnProvider ? 1 : (value.taskLimit ?? 'default')}
          options={[
            {
              value: 'default',
              label: t('mobile.agent.taskLimit.default', { count: AGENT_TASK_LIMIT_DEFAULT }),
            },
            ...limits.map((limit) => ({ value: limit, label: format.number(limit) })),
          ]}
          disabled={isBusy || oneTurnProvider !== null}
          onChange={(limit) => set({ taskLimit: limit === 'default' ? null : limit })}
        />
      </ToolsSection>
      <SaveError error={error} />
    </>
  );
}

/** Whether the agent may start a new chat by itself. */
export function AgentNewChatAllowedField({ record }: Props<AgentNewChatSettings>) {
  const { t } = useText();
  // `set` gets only `allowNewChat`, so the call names no other setting of the record.
  const { value, set, isBusy, error } = record;
  if (!value) return null;
  return (
    <>
      <SwitchSetting
        label={t('mobile.agent.agentNewChat.title')}
        value={value.allowNewChat}
        disabled={isBusy}
        footer={t('mobile.agent.agentNewChat.footer')}
        onChange={(allowNewChat) => set({ allowNewChat })}
      />
      <SaveError error={error} />
    </>
  );
}

/** Whether the agent answers at once with its plan. */
export function AgentPlanCardField({ record }: Props<AgentPlanCardSettings>) {
  const { t } = useText();
  // The switch shows the record's `quickAcknowledgement` and hands a change straight back under
  // the same key.
  const { value, set, isBusy, error } = record;
  if (!value) return null;
  return (
    <>
      <SwitchSetting
        label={t('mobile.agent.planCard.label')}
        value={value.quickAcknowledgement}
        disabled={isBusy}
        footer={t('mobile.agent.planCard.footer')}
        onChange={(quickAcknowledgement) => set({ quickAcknowledgement })}
      />
      <SaveError error={error} />
    </>
  );
}
