/*
 * Provides the two pieces that a transfer review is put together from: a toggle that gives haptic
 * feedback before it passes its new value on, and a section of warnings.
 */
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Row } from '#/ui/blocks/list';
import { ToggleRow, type ToggleRowProps, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** What an import, or an export, takes along or leaves behind. */
export function IncludeRow({ onChange, ...row }: ToggleRowProps) {
  const change = (isIncluded: boolean) => {
    haptics.selection();
    onChange(isIncluded);
  };
  return <ToggleRow {...row} onChange={change} />;
}

/** Warnings of a server, each of them once. */
export function NotesSection({ title, notes }: { title: string; notes: readonly string[] }) {
  const { sourceText } = useText();
  // Without notes there is no section at all, so callers need no check of their own. Duplicates
  // are judged by the raw note before sourceText: a, b, a gives the two rows a and b.
  if (notes.length === 0) return null;
  return (
    <ToolsSection title={title}>
      {[...new Set(notes)].map((note) => (
        <Row
          key={note}
          title={sourceText(note)}
          wrap
          leading={<IconTile glyph={GLYPHS.questionMarkCircle} tone="warn" />}
        />
      ))}
    </ToolsSection>
  );
}
