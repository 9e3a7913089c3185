/*
 * Turns a presentation into the flat props that the native live activity draws, and shrinks them
 * to the size the system takes. `modeProps` picks texts, symbol and colours by mode;
 * `liveActivityProps` joins them with what the caller prepared, such as avatar and buttons, and
 * decides whether other unread chats get rows. `fitLiveActivityProps` comes last, since only
 * finished props can be measured. Free texts are redacted before they are shortened, while agent
 * names are only clipped.
 */
import type {
  DynamicIslandAgentIdentity,
  DynamicIslandPresentation,
} from '#/contracts/desktop/dynamic-island';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { LiveActivityProps } from '#/native/live-activity';
import { hideRedactionMarks, messageSummary } from '#/shared/lib/message-summary';
import type { Translate } from '#/source-texts/translate';
import { clipCharacters } from './clip-characters';
import { APPROVAL_COMMAND_LENGTH } from './live-activity-buttons';
import { liveActivityMarkdown } from './live-activity-markdown';
import { LIVE_ACTIVITY_LIST_URL } from './live-activity-urls';

/** The most rows of agents with unread replies. */
export const UNREAD_AGENT_ROWS = 4;
/**
 * Caps the list of working agents; the number in `compact` still counts all of them.
 */
const WORKING_ROWS = 3;
/** Of more chats than this, the activity draws two and counts the rest. */
const MOST_DRAWN_CHATS = 3;
/**
 * Base of the "more" label: for 5 unread chats it counts 5 - 2 = 3, for 4 it counts 2, and for 3
 * there is no label.
 */
const CHATS_ABOVE_COUNT = 2;

const TITLE_LENGTH = 80;
const NAME_LENGTH = 40;
const DETAIL_LENGTH = 180;
/** The length of a summary, and the budget of its markdown. */
const DETAIL_SUMMARY = [100, DETAIL_LENGTH] as const;
const ROW_SUMMARY = [60, 100] as const;

/** What the system takes for one activity, in bytes of UTF-8. */
const MAX_BYTES = 3000;

export const GREY = '#8E8E93';
const BLUE = '#0A84FF';
const ORANGE = '#FF9F0A';
const RED = '#FF453A';
const WHITE = '#FFFFFF';

/**
 * What the texts need from outside: the language, the colour of an agent and the masking. All of
 * it is passed in, so nothing here reads global state.
 */
export type LiveActivityTextContext = {
  t: Translate<MobileKey>;
  agentColor(seed: string, hue: number | null | undefined): string;
  /** Masks secrets. */
  redact(text: string): string;
};

type Presentation<Mode> = Extract<DynamicIslandPresentation, { mode: Mode }>;

/**
 * The props that depend on the mode. A new mode has to supply each of them, either itself or
 * through `common`.
 */
type ModeProps = Pick<
  LiveActivityProps,
  | 'label'
  | 'symbol'
  | 'tint'
  | 'title'
  | 'detail'
  | 'compact'
  | 'compactTint'
  | 'footer'
  | 'detailLines'
  | 'detailMarkdown'
  | 'rows'
>;

/** What a question says besides its title: a structured one has that as its first paragraph, too. */
function beyondTitle({ title, detail }: Presentation<'question'>['item']): string | null {
  // For the title `Deploy?` and the detail `Deploy?`, a blank line and `Now or later`, only the
  // part from the blank line on remains; the later conversion to one line trims it. A detail equal
  // to the title gives null, which makes the caller use its fallback.
  if (detail === title) return null;
  return detail?.startsWith(`${title}\n\n`) ? detail.slice(title.length) : detail;
}

/** The texts and colours of one mode, with what most modes have in common. */
function modeProps(
  presentation: Exclude<DynamicIslandPresentation, { mode: 'idle' }>,
  { t, agentColor, redact }: LiveActivityTextContext,
): ModeProps {
  // Spread first in each mode, so that a mode overrides a default by naming the field after it.
  const common: Pick<ModeProps, 'footer' | 'detailLines' | 'detailMarkdown' | 'rows'> = {
    footer: '',
    detailLines: 2,
    detailMarkdown: true,
    rows: [],
  };
  const colorOf = (agent: DynamicIslandAgentIdentity) =>
    agentColor(agent.avatarSeed, agent.avatarHue);
  // For markdown texts. Redaction has to see the whole text: shortened first, a secret could be
  // cut in two and no longer be recognised. The markdown budget comes last, as it counts visible
  // characters.
  const summary = (text: string, [length, budget]: readonly [number, number]) =>
    liveActivityMarkdown(messageSummary(redact(text), length), budget);
  // For texts drawn as they are, such as titles and commands. A detail made with it needs
  // `detailMarkdown: false`, or its signs would be read as marks.
  const plain = (text: string, length: number) =>
    clipCharacters(hideRedactionMarks(redact(text)), length);
  /** What the three requests to the user share. */
  const requestOf = ({ title, agent }: Presentation<'takeover'>['item']) => ({
    ...common,
    title: plain(title, TITLE_LENGTH),
    compact: clipCharacters(agent.name, NAME_LENGTH),
    compactTint: colorOf(agent),
  });
  // An empty string stands for no footer.
  const moreRequests = (count: number) =>
    count > 0 ? t('mobile.liveActivity.moreRequests', { count }) : '';

  switch (presentation.mode) {
    case 'working': {
      const { working } = presentation;
      // The first agent lends its name, colour and task to the activity, and is also the first of
      // the rows. With no agent the app name and grey take their place.
      const [first] = working;
      const label = t('mobile.liveActivity.badge.working');
      const tint = first ? colorOf(first.agent) : GREY;
      // Also true for none. With one agent the compact form shows the label in its colour; with
      // three it shows `3` in white, since no single agent's colour would fit.
      const isOne = working.length <= 1;
      return {
        ...common,
        label,
        symbol: 'sparkles',
        tint,
        title: first
          ? clipCharacters(first.agent.name, TITLE_LENGTH)
          : t('mobile.liveActivity.appName'),
        detail: first ? summary(first.task, DETAIL_SUMMARY) : '',
        compact: isOne ? label : String(working.length),
        compactTint: isOne ? tint : WHITE,
        rows: working.slice(0, WORKING_ROWS).map(({ agent, task }) => ({
          name: clipCharacters(agent.name, NAME_LENGTH),
          text: summary(task, ROW_SUMMARY),
        })),
      };
    }
    case 'message': {
      const { message, unreadCount } = presentation;
      return {
        ...common,
        label: t('mobile.liveActivity.badge.message'),
        symbol: 'message.fill',
        tint: BLUE,
        title: clipCharacters(message.agent.name, TITLE_LENGTH),
        detail: summary(message.text, DETAIL_SUMMARY),
        compact: String(unreadCount),
        compactTint: colorOf(message.agent),
        footer: t('mobile.liveActivity.unread', { count: unreadCount }),
      };
    }
    case 'question': {
      const { item, remainingCount } = presentation;
      const fallback = t('mobile.liveActivity.question.fallback', { name: item.agent.name });
      // `||` rather than `??`, so that an empty detail leads to the fallback as well.
      return {
        ...requestOf(item),
        label: t('mobile.liveActivity.badge.question'),
        symbol: 'questionmark.bubble.fill',
        tint: BLUE,
        detail: summary(beyondTitle(item) || fallback, DETAIL_SUMMARY),
        footer: moreRequests(remainingCount),
      };
    }
    case 'approval': {
      const { item, remainingCount } = presentation;
      const { command, reason } = item.approval;
      // Used only where there is no command: the reason comes first, then the detail of the item,
      // then a fixed text.
      const about = reason ?? item.detail ?? t('mobile.liveActivity.approval.fallback');
      // A command is drawn literally on up to four lines, with its hidden signs made visible. Its
      // limit is the one that `isShownWhole` checks for the approve button; if this one alone
      // became smaller, a command could be approved that is not fully seen.
      return {
        ...requestOf(item),
        label: t('mobile.liveActivity.badge.approval'),
        symbol: 'checkmark.shield.fill',
        tint: ORANGE,
        detail: command
          ? plain(showHiddenSigns(command), APPROVAL_COMMAND_LENGTH)
          : summary(about, DETAIL_SUMMARY),
        footer: moreRequests(remainingCount),
        detailLines: command ? 4 : 2,
        detailMarkdown: !command,
      };
    }
    case 'takeover': {
      const { item } = presentation;
      const about = item.detail ?? t('mobile.liveActivity.takeover.fallback');
      return {
        ...requestOf(item),
        label: t('mobile.liveActivity.badge.takeover'),
        symbol: 'macwindow',
        tint: ORANGE,
        detail: summary(about, DETAIL_SUMMARY),
      };
    }
    case 'failed': {
      const { agent, title, detail } = presentation.item;
      const label = t('mobile.liveActivity.badge.failed');
      // Title and detail are plain here, so markdown is switched off and asterisks in an error
      // message stay as they are.
      return {
        ...common,
        label,
        symbol: 'xmark.octagon.fill',
        tint: RED,
        title: plain(
          t('mobile.liveActivity.failed.title', { name: agent.name, title }),
          TITLE_LENGTH,
        ),
        detail: plain(detail ?? t('mobile.liveActivity.failed.fallback'), DETAIL_LENGTH),
        compact: label,
        compactTint: RED,
        detailMarkdown: false,
      };
    }
  }
}

/** Null for nothing to show. `agentCount` counts all agents with unread replies, also those without a row. */
export function liveActivityProps(
  presentation: DynamicIslandPresentation,
  extra: Pick<LiveActivityProps, 'avatar' | 'tapUrl' | 'buttons' | 'agents' | 'agentCount'>,
  context: LiveActivityTextContext,
): LiveActivityProps | null {
  // Also narrows the type, since `modeProps` takes no idle presentation.
  if (presentation.mode === 'idle') return null;
  const { t } = context;
  const ofMode = modeProps(presentation, context);
  const agents = extra.agents
    .slice(0, UNREAD_AGENT_ROWS)
    .map((agent) => ({ ...agent, name: clipCharacters(agent.name, NAME_LENGTH) }));
  // Rows need both a count above one and two agents at hand. If the count is 5 but only one agent
  // was passed, there are no rows, and the count becomes 0 so that the props don't contradict each
  // other.
  const hasRows = extra.agentCount > 1 && agents.length > 1;
  return {
    mode: presentation.mode,
    label: ofMode.label,
    symbol: ofMode.symbol,
    tint: ofMode.tint,
    title: ofMode.title,
    detail: ofMode.detail,
    compact: ofMode.compact,
    compactTint: hasRows ? WHITE : ofMode.compactTint,
    footer: ofMode.footer,
    detailLines: ofMode.detailLines,
    detailMarkdown: ofMode.detailMarkdown,
    rows: ofMode.rows,
    avatar: extra.avatar,
    tapUrl: extra.tapUrl,
    buttons: extra.buttons,
    agents: hasRows ? agents : [],
    agentCount: hasRows ? extra.agentCount : 0,
    listUrl: LIVE_ACTIVITY_LIST_URL,
    moreLabel:
      hasRows && extra.agentCount > MOST_DRAWN_CHATS
        ? t('mobile.liveActivity.moreChats', { count: extra.agentCount - CHATS_ABOVE_COUNT })
        : '',
    appName: t('mobile.liveActivity.appName'),
    staleLabel: t('mobile.liveActivity.stale.label'),
    staleDetail: t('mobile.liveActivity.stale.detail'),
  };
}

/** The props, then without their rows, then also without buttons and detail. */
export function liveActivityShorterProps(
  props: LiveActivityProps,
): [LiveActivityProps, LiveActivityProps, LiveActivityProps] {
  // Removes both kinds of rows, along with the count and label that refer to them. Title, label,
  // footer and tap address survive in all three versions.
  const withoutRows = { ...props, agents: [], rows: [], agentCount: 0, moreLabel: '' };
  return [props, withoutRows, { ...withoutRows, buttons: [], detail: '' }];
}

/**
 * Measures the encoded JSON, because the limit is in bytes: `ü` takes two and an emoji four or
 * more, and field names and quotes count too.
 */
const byteLength = (props: LiveActivityProps): number =>
  new TextEncoder().encode(JSON.stringify(props)).length;

/** The most of the props that the system takes. */
export function fitLiveActivityProps(props: LiveActivityProps): LiveActivityProps {
  // Tries the fullest version first and gives up as little as possible; the shortest remains where
  // neither of the others fits.
  const [whole, withoutRows, shortest] = liveActivityShorterProps(props);
  return [whole, withoutRows].find((each) => byteLength(each) <= MAX_BYTES) ?? shortest;
}
