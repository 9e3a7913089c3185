/*
 * Shows a static help page: sections of rows, each row with an icon, a title and an explanation.
 * The content is a constant table of translation keys, and the component only walks it and
 * translates, so a new topic needs an entry in the table and its two texts.
 */
import { Fragment } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

type Topic = { glyph: keyof typeof GLYPHS; title: MobileKey; body: MobileKey };

/**
 * Name is inferred as a literal, so the keys keep exact types: 'click' gives
 * 'mobile.browser.help.click.title' and its '.body'. A name without texts then fails to compile
 * where the table demands a MobileKey.
 */
const topic = <Name extends string>(glyph: Topic['glyph'], name: Name) => ({
  glyph,
  title: `mobile.browser.help.${name}.title` as const,
  body: `mobile.browser.help.${name}.body` as const,
});

/**
 * The order here is the order on screen. Labels and titles serve as React keys too, so a label
 * must not repeat, nor a title within its section.
 */
const SECTIONS: readonly { label: MobileKey; topics: readonly Topic[] }[] = [
  {
    label: 'mobile.browser.help.movingAround',
    topics: [
      topic('arrowsVertical', 'scroll'),
      topic('mouse', 'click'),
      topic('menu', 'rightClick'),
      topic('zoomIn', 'zoom'),
    ],
  },
  {
    label: 'mobile.browser.help.pages',
    topics: [topic('arrowsHorizontal', 'navigate'), topic('browserTabs', 'tabs')],
  },
  {
    label: 'mobile.browser.help.typing',
    topics: [topic('keyboard', 'type'), topic('clipboard', 'clipboard')],
  },
  { label: 'mobile.browser.help.pointer', topics: [topic('cursorArrow', 'trackpad')] },
  { label: 'mobile.browser.help.handingBack', topics: [topic('handshake', 'handBack')] },
];

/** How to drive an agent's browser with the fingers. */
export function BrowserHelpScreen() {
  const { t } = useText();
  return (
    <Screen header={<Header title={t('mobile.browser.help.title')} back />}>
      {SECTIONS.map(({ label, topics }) => (
        <Fragment key={label}>
          <SectionLabel title={t(label)} />
          <List>
            {topics.map(({ glyph, title, body }) => (
              <Row
                key={title}
                leading={<IconTile glyph={GLYPHS[glyph]} />}
                title={t(title)}
                subtitle={t(body)}
                wrap
              />
            ))}
          </List>
        </Fragment>
      ))}
    </Screen>
  );
}
