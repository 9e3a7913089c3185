/*
 * Offers the kinds of step that can be added and puts the chosen one into the shared draft, at the
 * list and index that came with the route. Once the draft has taken it, the page goes back to
 * where the user came from. Without a draft the page shows an obstacle instead of a form.
 */
import { useLocalSearchParams } from 'expo-router';
import { SettingsPage } from '#/features/pages/components/settings-page';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { useWorkflowDraft } from '../model/workflow-draft-store';
import { kindLabel } from '../model/workflow-labels';
import { FLOW_LISTS, hasCondition } from '../model/workflow-outline';
import { ADDABLE_KINDS, type AddableKind } from '../model/workflow-outline-edits';
import { WorkflowKindTile } from './workflow-kind-tile';

const DESCRIPTIONS: Record<AddableKind, MobileKey> = {
  agent: 'mobile.workflow.add.agent',
  llm: 'mobile.workflow.add.llm',
  condition: 'mobile.workflow.add.condition',
  approval: 'mobile.workflow.add.approval',
  prompt: 'mobile.workflow.add.prompt',
  output: 'mobile.workflow.add.output',
};

/** What a new step does. It comes where the user has pressed "Add a step". */
export function WorkflowAddStepScreen() {
  const { t } = useText();
  const params = useLocalSearchParams<{ list?: string; index?: string }>();
  // Route parameters are plain text that may be missing or unknown, so only a name found in
  // FLOW_LISTS counts. Anything else means main.
  const list = FLOW_LISTS.find((name) => name === firstOf(params.list)) ?? 'main';
  // "2" becomes 2. A missing or unreadable index parses to NaN, which the fallback turns into 0,
  // the head of the list.
  const index = Number.parseInt(firstOf(params.index) ?? '', 10) || 0;
  const draft = useWorkflowDraft((state) => state.draft);
  // A condition fits only into main, and only while the graph has none. Otherwise its row is
  // filtered out and the footer explains it.
  const allowsCondition = list === 'main' && draft !== null && !hasCondition(draft.graph);
  const add = (kind: AddableKind) => {
    // Reads the store at the time of the press. A null result means that nothing was added, so the
    // page stays open, without a haptic.
    if (useWorkflowDraft.getState().add(kind, list, index) === null) return;
    haptics.impact();
    goBack();
  };
  return (
    // A browser may load this page anew, which ends the draft.
    <SettingsPage title={t('mobile.workflow.add.title')} obstacle={draft ? null : 'gone'}>
      <ToolsSection footer={allowsCondition ? undefined : t('mobile.workflow.add.oneCondition')}>
        {ADDABLE_KINDS.filter((kind) => kind !== 'condition' || allowsCondition).map((kind) => (
          <Row
            key={kind}
            leading={<WorkflowKindTile kind={kind} />}
            title={kindLabel(kind, t)}
            subtitle={t(DESCRIPTIONS[kind])}
            wrap
            onPress={() => add(kind)}
          />
        ))}
      </ToolsSection>
    </SettingsPage>
  );
}
