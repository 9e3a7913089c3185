/*
 * Shows the address of a webhook trigger and lets an administrator make a new secret. It goes by
 * what the server has saved, not by the draft, so a trigger just switched to webhook only gets the
 * hint to save first. A new secret passes from the server's answer straight into an alert and is
 * put in no state or store.
 */
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { currentText, useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { copyText } from '#/shared/lib/copy-text';
import { useChange } from '#/shared/lib/use-change';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useWorkflowDetail } from '../model/use-workflow-detail';
import type { WorkflowDraft } from '../model/workflow-draft';
import { WebhookAddressRow } from './webhook-address-row';

/** Where to call a workflow, and the secret that this takes, once its server knows that it is to be called. */
export function WorkflowWebhook({ draft, nodeId }: { draft: WorkflowDraft; nodeId: string }) {
  const { t } = useText();
  const { serverId, workflowId = '' } = draft;
  const { detail } = useWorkflowDetail(serverId, workflowId);
  const saved = detail?.triggers.find((trigger) => trigger.nodeId === nodeId);
  const isSaved = saved?.type === 'webhook';
  const url = saved?.webhookUrl;
  const administers = canAdministerServer(useServer(serverId)?.role);
  const { rotateWorkflowWebhookSecret } = useMobileWorkspaceActions();
  const change = useChange();

  const makeSecret = async () => {
    // Declared outside because change.run is only given a callback. If the call fails it stays
    // undefined, and no secret is shown.
    let secret: string | undefined;
    const rotate = async () => {
      ({ secret } = await rotateWorkflowWebhookSecret({ workflowId, nodeId }, serverId));
    };
    await change.run(rotate, {
      alert: 'mobile.workflow.webhook.secretFailed',
      failed: 'mobile.workflow.alert.tryAgain',
      // A secret whose answer got lost is no use to anybody.
      hasHappened: () => false,
    });
    if (secret) showSecret(secret);
  };

  // Checked before the role, so everybody is told to save first.
  if (!isSaved) return <Footnote>{t('mobile.workflow.webhook.saveFirst')}</Footnote>;
  const note = t(`mobile.workflow.webhook.${administers ? 'secretHint' : 'adminOnly'}`);
  // Without an address, somebody who can't make a secret would get an empty section, so only the
  // note is left.
  if (!url && !administers) return <Footnote>{note}</Footnote>;
  return (
    <ToolsSection title={t('mobile.workflow.webhook.title')} footer={note}>
      {url && <WebhookAddressRow address={url} />}
      {administers && (
        <Row
          leading={<IconTile glyph={GLYPHS.key} />}
          title={t('mobile.workflow.webhook.newSecret')}
          disabled={change.isBusy}
          onPress={makeSecret}
        />
      )}
    </ToolsSection>
  );
}

/** It is kept nowhere: it stays in sight until the user closes it, or has it on the clipboard. */
function showSecret(secret: string): void {
  const { t } = currentText();
  showWarningAlert('other', t('mobile.workflow.webhook.secretTitle'), secret, [
    {
      text: t('mobile.workflow.webhook.copySecret'),
      onPress: async () => {
        // Pressing a button closes the alert, and the secret with it. If copying fails, the same
        // alert opens again, so the secret can still be read or copied.
        if (!(await copyText(secret))) showSecret(secret);
      },
    },
    { text: t('common.done'), style: 'cancel' },
  ]);
}
