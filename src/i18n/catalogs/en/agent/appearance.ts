import { defineMessages } from '#/source-texts/translate';

/** The avatar editor. */
export const messages = defineMessages('mobile.agent.appearance', {
  'mobile.agent.appearance.preview': 'Avatar: {name}',
  'mobile.agent.appearance.newAgent': 'New agent',
  'mobile.agent.appearance.faces': 'Shape and expression',
  'mobile.agent.appearance.face': 'Agent face {index}',
  'mobile.agent.appearance.moreFaces': 'More faces',
  'mobile.agent.appearance.color': 'Colour',
  'mobile.agent.appearance.automatic': 'Automatic colour',
  // One letter that stands for the automatic colour.
  'mobile.agent.appearance.automaticShort': 'A',
  'mobile.agent.appearance.hue.red': 'Red',
  'mobile.agent.appearance.hue.orange': 'Orange',
  'mobile.agent.appearance.hue.yellow': 'Yellow',
  'mobile.agent.appearance.hue.lime': 'Lime',
  'mobile.agent.appearance.hue.green': 'Green',
  'mobile.agent.appearance.hue.cyan': 'Cyan',
  'mobile.agent.appearance.hue.blue': 'Blue',
  'mobile.agent.appearance.hue.indigo': 'Indigo',
  'mobile.agent.appearance.hue.violet': 'Violet',
  'mobile.agent.appearance.hue.magenta': 'Magenta',
});
