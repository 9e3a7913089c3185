/*
 * Draws the list of PERSONAL_ROUTINE_TEMPLATES and lets a user who may administer the server add
 * one with a press. The running add and its result live in the templates object handed in by the
 * caller, so the component keeps no state of its own. A press calls add with the template's id,
 * adding then marks the row that shows a spinner, and outcome picks the text of the note below the
 * list.
 */
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { PERSONAL_ROUTINE_TEMPLATES } from '#/contracts/personal-assistant';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { List, Paragraph } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { scheduleSummary } from '../model/schedule-summary';
import type { RoutineTemplateAdder } from '../model/use-routine-templates';

type Props = { templates: RoutineTemplateAdder; serverId: string; available: boolean };

/** Ready-made routines, which owners and admins can give to an agent. */
export function RoutineTemplates({ templates, serverId, available }: Props) {
  const { t } = useText();
  const { adding, outcome, add } = templates;
  const isAdmin = canAdministerServer(useServer(serverId)?.role);
  // One add at a time: while adding holds any id, all rows are off, not just the one with the
  // spinner. The row and its plus button take the same flag because both call add. The permission
  // note needs available as well, so an unavailable server turns the rows off without blaming the
  // user's role.
  const isOff = !available || !isAdmin || adding !== null;
  return (
    <>
      <Paragraph>{t('mobile.personal.routines.body')}</Paragraph>
      {available && !isAdmin && <Note tone="warn">{t('mobile.personal.routines.permission')}</Note>}
      <List>
        {PERSONAL_ROUTINE_TEMPLATES.map(({ id, schedule }) => (
          <ControlRow
            key={id}
            title={t(`mobile.personal.routines.${id}`)}
            subtitle={scheduleSummary(t, schedule)}
            leading={<IconTile glyph={GLYPHS.alarm1} />}
            accessibilityHint={t('mobile.personal.routines.add')}
            trailing={
              adding === id ? (
                <Spinning label={t('mobile.personal.routines.adding')} />
              ) : (
                <IconButton
                  variant="plain"
                  glyph={GLYPHS.plus}
                  label={t('mobile.personal.routines.add')}
                  disabled={isOff}
                  onPress={() => add(id)}
                />
              )
            }
            disabled={isOff}
            onPress={() => add(id)}
          />
        ))}
      </List>
      {outcome && <Note tone="ok">{t(`mobile.personal.routines.${outcome}`)}</Note>}
    </>
  );
}
