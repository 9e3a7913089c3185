/*
 * Shows the first trigger node of a workflow, with its next run and webhook address if the
 * server's trigger list has them.
 */
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { type ServerAgents, stepLabel, triggerType } from '../model/workflow-labels';
import { WebhookAddressRow } from './webhook-address-row';
import { WorkflowKindTile } from './workflow-kind-tile';

/** Within these, the name of a weekday is enough. */
const COMING_DAYS_MS = 6 * 24 * 60 * 60 * 1000;

type Props = Pick<WorkflowDetail, 'graph' | 'triggers'> & { agents: ServerAgents };

/** What starts the workflow, and when it does so next. */
export function WorkflowTriggerSection({ graph, triggers, agents }: Props) {
  const { t, format } = useText();
  const trigger = graph.nodes.find(({ kind }) => kind === 'trigger');
  if (!trigger) return null;
  // A trigger without an entry in the list leaves both undefined: the subtitle is then empty and
  // there is no address row.
  const { nextDueAt, webhookUrl } = triggers.find(({ nodeId }) => nodeId === trigger.id) ?? {};

  // A run in three days shows weekday and time; one in eight days also month and day. Past six
  // days a weekday could be mistaken: a run in seven days falls on the same one as today.
  const timeOf = (due: string) =>
    format.date(Date.parse(due), {
      weekday: 'short',
      ...(Date.parse(due) - Date.now() > COMING_DAYS_MS && { month: 'short', day: 'numeric' }),
      hour: 'numeric',
      minute: '2-digit',
    });
  return (
    <ToolsSection title={t('mobile.workflow.detail.trigger')}>
      <Row
        leading={<WorkflowKindTile kind="trigger" trigger={triggerType(trigger)} />}
        title={stepLabel(trigger, agents, t)}
        subtitle={nextDueAt ? t('mobile.workflow.detail.nextRun', { time: timeOf(nextDueAt) }) : ''}
        wrap
      />
      {webhookUrl && <WebhookAddressRow address={webhookUrl} />}
    </ToolsSection>
  );
}
