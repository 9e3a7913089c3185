import { NestedLayout } from '#/features/shell/components/nested-layout';
import { WorkflowEditorLayout } from '#/features/workflows/components/workflow-editor-layout';

/** Lies beneath every screen of the folder that is opened directly. */
export const unstable_settings = { anchor: 'index' };

export default function Layout() {
  return (
    <WorkflowEditorLayout>
      <NestedLayout />
    </WorkflowEditorLayout>
  );
}
