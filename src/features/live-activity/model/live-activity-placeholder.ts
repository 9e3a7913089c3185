/*
 * Builds complete props without any presentation, from translated texts and fixed values alone.
 * The stale texts serve twice, as the visible label and detail and in the stale fields, so the
 * activity reads the same before and after it goes stale. With no agent or request known, a tap
 * leads to the list and there are no buttons.
 */
import type { MobileKey } from '#/i18n/mobile-translate';
import type { LiveActivityProps } from '#/native/live-activity';
import type { Translate } from '#/source-texts/translate';
import { GREY } from './live-activity-props';
import { LIVE_ACTIVITY_LIST_URL } from './live-activity-urls';

/** Stands where the phone can't open what a server has sent. */
export function liveActivityPlaceholder(t: Translate<MobileKey>): LiveActivityProps {
  const appName = t('mobile.liveActivity.appName');
  const staleLabel = t('mobile.liveActivity.stale.label');
  const staleDetail = t('mobile.liveActivity.stale.detail');
  return {
    mode: 'working',
    label: staleLabel,
    symbol: 'sparkles',
    tint: GREY,
    title: appName,
    detail: staleDetail,
    compact: '',
    compactTint: GREY,
    footer: '',
    detailLines: 2,
    detailMarkdown: false,
    rows: [],
    avatar: '',
    tapUrl: LIVE_ACTIVITY_LIST_URL,
    buttons: [],
    agents: [],
    agentCount: 0,
    listUrl: LIVE_ACTIVITY_LIST_URL,
    moreLabel: '',
    appName,
    staleLabel,
    staleDetail,
  };
}
