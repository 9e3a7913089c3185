/*
 * Joins the form of useRuntimeForm to the pickers: the draft goes down as props, runtime changes
 * come back through `choose`, and an account change goes straight to `edit`.
 */
import { useText } from '#/i18n/text-bundle';
import { useRuntimeForm } from '../model/use-runtime-form';
import { AgentPageScreen } from './agent-page-screen';
import { AgentRuntimeFields } from './agent-runtime-fields';

/** What runs an agent, and its change. */
export function AgentRuntimeScreen() {
  const { t } = useText();
  const { form, isLoading, models, accounts, choose } = useRuntimeForm();
  const { draft, edit, isBusy, record } = form;
  // foreignProvider is passed only while the draft still has the provider of the saved record. It
  // hides the model rows, which a different provider in the draft needs. The fields are held back
  // until loading ends, in step with the page's `data`.
  return (
    <AgentPageScreen
      title={t('mobile.agent.runtime.model')}
      // The accounts have a row amid the others, and must not come late.
      data={isLoading ? 'loading' : 'ready'}
      form={form}
      changesAgent
    >
      {({ agent, serverId, available }) =>
        !isLoading && (
          <AgentRuntimeFields
            serverId={serverId}
            available={available}
            saving={isBusy}
            provider={draft.provider}
            foreignProvider={
              draft.provider === record?.provider ? agent.foreignProvider : undefined
            }
            model={draft.model}
            reasoningEffort={draft.reasoningEffort}
            models={models}
            accounts={accounts}
            accountId={draft.accountId}
            onChange={choose}
            onAccountChange={(accountId) => edit({ accountId })}
          />
        )
      }
    </AgentPageScreen>
  );
}
