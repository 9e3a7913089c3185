import type { ReactNode } from 'react';
import { SettingsPage, type SettingsPageProps } from '#/features/pages/components/settings-page';
import { canChange, type Obstacle } from '#/features/pages/model/page-state';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { CallToAction, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** Whose texts the page speaks: agents come from another app, or a transfer from another server. */
type ArchiveKind = 'import' | 'transfer';

export const uploadText = (
  t: TextBundle['t'],
  kind: ArchiveKind,
  percent: number | null,
): string =>
  percent === null
    ? t(`mobile.server.${kind}.reading`)
    : t(`mobile.server.${kind}.sending`, { percent });

/** How the reading of an archive and its import stand. */
type ArchiveSteps = {
  isReading: boolean;
  isImporting: boolean;
  progress: number | null;
  choose: () => unknown;
};

export type ArchiveReviewProps = {
  page: SettingsPageProps & { obstacle: Obstacle | null };
  kind: ArchiveKind;
  steps: ArchiveSteps;
  /** Of the section that tells what the archive is. */
  heading: string;
  title: string;
  subtitle: string;
  /** What the button says; nothing may have been chosen. */
  action: string;
  isEmpty: boolean;
  onImport: () => unknown;
  /** What it holds, to be taken along or left behind. */
  children: ReactNode;
};

/** What an archive holds, before a server imports it. */
export function ArchiveReview(props: ArchiveReviewProps) {
  const { page, kind, steps, heading, title, subtitle, action, isEmpty, onImport } = props;
  const { isReading, isImporting, progress, choose } = steps;
  const { t } = useText();
  const isOpen = canChange(page.obstacle);
  return (
    <SettingsPage
      {...page}
      keepsContent
      footer={
        <CallToAction>
          <Button
            variant="primary"
            wide
            label={isImporting ? t(`mobile.server.${kind}.importing`) : action}
            loading={isImporting}
            disabled={isEmpty || isReading || !isOpen}
            onPress={onImport}
          />
        </CallToAction>
      }
    >
      <ToolsSection title={heading}>
        <Row title={title} subtitle={subtitle} wrap leading={<IconTile glyph={GLYPHS.fileZip} />} />
        <Row
          title={
            isReading ? uploadText(t, kind, progress) : t(`mobile.server.${kind}.chooseAnother`)
          }
          wrap
          leading={<IconTile glyph={GLYPHS.folder1} tone={isReading ? 'run' : 'default'} />}
          trailing={isReading && <Spinning />}
          disabled={isImporting || !isOpen}
          onPress={isReading ? undefined : choose}
        />
      </ToolsSection>
      {props.children}
    </SettingsPage>
  );
}
