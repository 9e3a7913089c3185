/*
 * Two English labels, for everything and for popular agents.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.more.market', {
  'mobile.more.market.all': 'All',
  'mobile.more.market.popular': 'Popular agents',
});
