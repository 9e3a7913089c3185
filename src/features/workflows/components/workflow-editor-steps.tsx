/*
 * Draws the draft's trigger and steps as rows, in a way that depends on its mode. In outline mode
 * the steps stand in sections for each path, with places to add more and one menu shared by the
 * rows. In the other modes they form a single list in reading order, without adding or moving. The
 * rows are made in one place from the graph's nodes, while the outline holds only ids.
 */
import { isWorkflowStepKind, type WorkflowNode } from '#/contracts/automation/workflow-graph';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { useRowMenu } from '#/shared/lib/use-row-menu';
import { Note } from '#/ui/blocks/cards';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useDisabled } from '#/ui/primitives/fieldset';
import { draftGraph, type WorkflowDraft } from '../model/workflow-draft';
import { type FlowList, readingOrder, type WorkflowOutline } from '../model/workflow-outline';
import { EditorStepMenu } from './editor-step-menu';
import { EditorStepRow } from './editor-step-row';

type Props = {
  draft: WorkflowDraft;
  /** By node id. */
  problems: ReadonlyMap<string, string>;
};

/** What starts the workflow, and all that it then does. */
export function WorkflowEditorSteps({ draft, problems }: Props) {
  const { t } = useText();
  const agents = useServerAgents(draft.serverId);
  // One menu serves all rows, and its target is found among the current nodes by id.
  const menu = useRowMenu(draft.graph.nodes, ({ id }) => id);
  const { graph, mode } = draft;
  // Null outside outline mode. This one value switches the sections, the step menu and the full
  // editing of rows on or off together.
  const outline = mode === 'outline' ? draft.outline : null;
  const nodes = new Map(graph.nodes.map((node) => [node.id, node]));
  const trigger = graph.nodes.find(({ kind }) => kind === 'trigger');
  // Strokes and nodes that are no steps aren't drawn as part of the flow in an outline, so a
  // footnote mentions them.
  const hasAnnotations =
    graph.strokes.length > 0 || graph.nodes.some(({ kind }) => !isWorkflowStepKind(kind));

  // In outline mode each row is editable, in fields mode those that aren't an image or an asset,
  // and in read-only mode none. The trigger never gets a menu. Comparing it by identity works
  // because the outline's rows take their nodes from the same array.
  const row = (node: WorkflowNode) => (
    <EditorStepRow
      key={node.id}
      node={node}
      agents={agents}
      editable={outline !== null || (mode === 'fields' && !isOfComputer(node))}
      problem={problems.get(node.id)}
      onMenu={outline && node !== trigger ? menu.open : undefined}
    />
  );
  // An id without a node in the graph gives no row, and flatMap leaves no gap for it.
  const rows = (ids: readonly string[]) =>
    ids.flatMap((id) => {
      const node = nodes.get(id);
      return node ? [row(node)] : [];
    });
  return (
    <>
      {mode === 'fields' && <Note>{t('mobile.workflow.editor.fieldsOnly')}</Note>}
      {mode === 'read-only' && <Note>{t('mobile.workflow.detail.newerApp')}</Note>}
      {trigger && (
        <ToolsSection title={t('mobile.workflow.detail.trigger')}>{row(trigger)}</ToolsSection>
      )}
      {outline ? (
        <OutlineSections outline={outline} rows={rows} />
      ) : (
        <ToolsSection title={t('mobile.workflow.detail.stepsTitle')}>
          {readingOrder(draftGraph(draft))
            .filter(({ kind }) => kind !== 'trigger')
            .map(row)}
        </ToolsSection>
      )}
      {hasAnnotations && <Footnote>{t('mobile.workflow.editor.annotationsKept')}</Footnote>}
      {outline && <EditorStepMenu menu={menu} outline={outline} agents={agents} />}
    </>
  );
}

/**
 * In fields mode these kinds are shown but not opened.
 */
const isOfComputer = ({ kind }: WorkflowNode) => kind === 'image' || kind === 'asset';

type OutlineProps = {
  outline: WorkflowOutline;
  rows: (ids: readonly string[]) => React.ReactNode[];
};

/** The steps in the order in which they run. */
function OutlineSections({ outline, rows }: OutlineProps) {
  const { t } = useText();
  const { main, condition, after, loose } = outline;
  // Explains a yes or no path without steps of its own. With one step in after, the path leads on
  // to it, and with none the workflow ends there.
  const whenEmpty = after.length > 0 ? 'mobile.workflow.path.joined' : 'mobile.workflow.path.ends';
  // The length is the place behind the last step: a path with two steps passes index 2, an empty
  // one 0. In main this row stands above the condition, so a step added there comes before the
  // branching. The loose steps get no such row.
  const add = (list: FlowList) => <AddStepRow list={list} index={outline[list].length} />;
  return (
    <>
      <ToolsSection title={t('mobile.workflow.detail.stepsTitle')}>
        {rows(main)}
        {add('main')}
        {condition !== null && rows([condition])}
      </ToolsSection>
      {condition !== null && (
        <>
          {(['yes', 'no'] as const).map((path) => (
            <ToolsSection
              key={path}
              title={t(`mobile.workflow.path.${path}`)}
              footer={outline[path].length === 0 ? t(whenEmpty) : undefined}
            >
              {rows(outline[path])}
              {add(path)}
            </ToolsSection>
          ))}
          <ToolsSection
            title={t('mobile.workflow.path.after')}
            footer={after.length === 0 ? t('mobile.workflow.editor.afterHint') : undefined}
          >
            {rows(after)}
            {add('after')}
          </ToolsSection>
        </>
      )}
      {loose.length > 0 && (
        <ToolsSection
          title={t('mobile.workflow.editor.loose')}
          footer={t('mobile.workflow.editor.looseHint')}
        >
          {rows(loose)}
        </ToolsSection>
      )}
    </>
  );
}

function AddStepRow({ list, index }: { list: FlowList; index: number }) {
  const { t } = useText();
  // Taken from the surrounding fieldset, so the row can't open the add page while the form is
  // disabled.
  const isOff = useDisabled();
  return (
    <Row
      title={t('mobile.workflow.editor.addStep')}
      leading={<IconTile glyph={GLYPHS.plus} tone="run" />}
      disabled={isOff}
      onPress={() => openPage({ pathname: '/workflow-editor/add', params: { list, index } })}
    />
  );
}
