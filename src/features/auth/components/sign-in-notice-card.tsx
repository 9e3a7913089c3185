/*
 * Draws a notice as a single grouped row with an icon, two texts and a cross that cancels. The
 * card keeps no state and does not hide itself, so whoever passes the notice must take it away.
 */
import { List } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';

/** Why the user is asked to sign in. */
export type SignInNotice = {
  glyph: IconGlyph;
  title: string;
  description: string;
  cancelLabel: string;
  /**
   * The sign-in screen also calls this from the header's back button while the options are
   * showing.
   */
  onCancel: () => void;
};

export function SignInNoticeCard({ notice }: { notice: SignInNotice }) {
  const { glyph, title, description, cancelLabel, onCancel } = notice;
  return (
    <List grouped>
      <ControlRow
        leading={<IconTile glyph={glyph} tone="run" />}
        title={title}
        subtitle={description}
        trailing={
          <IconButton glyph={GLYPHS.xmark} label={cancelLabel} variant="plain" onPress={onCancel} />
        }
      />
    </List>
  );
}
