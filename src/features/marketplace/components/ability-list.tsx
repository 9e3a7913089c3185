/*
 * Turns the parts of an agent into rows under one heading. Chatting is unconditional, while
 * skills, routines, apps, an own browser and the workspace row depend on the props. An entry that
 * does not apply stays in the array as a falsy value and is skipped when the rows are drawn, so
 * the order of the array is the order on the screen.
 */
import { useText } from '#/i18n/text-bundle';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { givenName } from '../model/marketplace-listing';

type Named = readonly { name: string }[];

export type AbilityListProps = {
  skills: Named;
  routines: Named;
  apps?: Named;
  ownBrowser?: boolean;
  workspaceOnly?: boolean;
};

type Ability = { glyph: IconGlyph; title: string; body: string };

/** What an agent can do once it is added. */
export function AbilityList({
  skills,
  routines,
  apps = [],
  ownBrowser,
  workspaceOnly,
}: AbilityListProps) {
  const { t } = useText();
  // Puts all names into one subtitle, with the separator of the user's language: two skills give
  // one row, not two.
  const namesOf = (things: Named) =>
    things.map(({ name }) => givenName(name)).join(t('format.list.separator'));
  // The comparison with 0 matters: a bare `length &&` would leave the number 0 in the array, and
  // the map below would hand that 0 to React as a child instead of nothing.
  const abilities: (Ability | false | undefined)[] = [
    {
      glyph: GLYPHS.bell1,
      title: t('mobile.more.market.can.chat.title'),
      body: t('mobile.more.market.can.chat.body'),
    },
    skills.length > 0 && {
      glyph: GLYPHS.lightning,
      title: t('mobile.more.market.can.skills.title'),
      body: namesOf(skills),
    },
    routines.length > 0 && {
      glyph: GLYPHS.alarm1,
      title: t('mobile.more.market.can.routines.title'),
      body: namesOf(routines),
    },
    apps.length > 0 && {
      glyph: GLYPHS.plug,
      title: t('mobile.more.market.can.apps.title'),
      body: namesOf(apps),
    },
    ownBrowser && {
      glyph: GLYPHS.globe,
      title: t('mobile.more.market.can.ownBrowser.title'),
      body: t('mobile.more.market.can.ownBrowser.body'),
    },
    workspaceOnly && {
      glyph: GLYPHS.folder1,
      title: t('mobile.more.market.can.workspace.title'),
      body: t('mobile.more.market.can.workspace.body'),
    },
  ];
  return (
    <>
      <SectionLabel title={t('mobile.more.market.ableTo')} />
      <List>
        {abilities.map(
          (ability) =>
            ability && (
              <Row
                key={ability.title}
                wrap
                leading={<IconTile glyph={ability.glyph} />}
                title={ability.title}
                subtitle={ability.body}
              />
            ),
        )}
      </List>
    </>
  );
}
