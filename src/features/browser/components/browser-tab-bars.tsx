/*
 * Draws the bars that sit over the live picture: a row of pills for the agent's tabs and, once a
 * tab is shown, the field with its address. The strip takes its props unchanged from the outer
 * component. No state is kept here: a chosen tab, a request for the list and an entered address go
 * out through the callbacks, and the result comes back as new props.
 */
import { StyleSheet, View } from 'react-native';
import { browserAddressUrl, browserTabTitle } from '#/features/workspace/model/live/browser-tabs';
import type { MobileBrowserTab } from '#/features/workspace/model/live-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { GLYPHS } from '#/ui/icons/glyphs';
import { shownAddress } from '../model/use-browser-tab-commands';
import { useLowWindow } from '../model/use-low-window';
import { BrowserAddressBar, BrowserTabPill, BrowserTabRow } from './browser-chrome';

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  half: { flex: 1, minWidth: 0 },
});

/** So many tabs have names of their own; the others share a pill. */
const NAMED = 2;

type StripProps = {
  tabs: readonly MobileBrowserTab[];
  /** The one that is shown. */
  tab: MobileBrowserTab | null;
  unseenIds: ReadonlySet<string>;
  onChoose: (tabId: string) => void;
  /** Opens the list of all of them. */
  onOpenList: () => void;
};

type Props = StripProps & {
  /** Another address can be entered. */
  canEdit: boolean;
  onLoad: (url: string) => void;
};

/** The agent's tabs, and the address of the one that is shown. */
export function BrowserTabBars({ canEdit, onLoad, ...strip }: Props) {
  const { t } = useText();
  const { tabs, tab } = strip;
  // In a low window the two bars share one line, half of it each; otherwise they stand one above
  // the other.
  const isLow = useLowWindow();
  return (
    <View style={isLow && styles.line}>
      {tabs.length > 0 && (
        <View style={isLow && styles.half}>
          <BrowserTabStrip {...strip} />
        </View>
      )}
      {tab && (
        <View style={isLow && styles.half}>
          <BrowserAddressBar
            display={shownAddress(tab)}
            url={tab.url}
            secure={tab.url.startsWith('https:')}
            editable={canEdit}
            onSubmit={(text) => onLoad(browserAddressUrl(text))}
            label={t('mobile.browser.address.field')}
            placeholder={t('mobile.browser.address.placeholder')}
            clearLabel={t('mobile.browser.address.clear')}
          />
        </View>
      )}
    </View>
  );
}

/** The first tabs, the shown one always among them, and the way to all others. */
function BrowserTabStrip({ tabs, tab: shown, unseenIds, onChoose, onOpenList }: StripProps) {
  const { t } = useText();
  const first = tabs.slice(0, NAMED);
  // A shown tab beyond the first two takes the place of the second. With tabs A, B, C, D and D
  // shown, first is [A, B] and named becomes [A, D]; with B shown it stays [A, B]. The check
  // compares objects, not ids, so the shown tab must be the very object from the list: a copy with
  // the same id would count as missing.
  const named = shown && !first.includes(shown) ? [...first.slice(0, -1), shown] : first;
  // In the example above these are B and C, so the last pill reads "+2" and has a dot if either is
  // unseen. When nothing is left over, a plus takes its place, which opens the same list.
  const others = tabs.filter((tab) => !named.includes(tab));
  return (
    <BrowserTabRow>
      {named.map((tab) => (
        <BrowserTabPill
          key={tab.id}
          label={browserTabTitle(tab, t('mobile.browser.tabs.untitled'))}
          on={tab === shown}
          dot={unseenIds.has(tab.id)}
          shrink
          accessibilityValue={
            unseenIds.has(tab.id)
              ? { text: t('mobile.browser.tabs.openedInBackground') }
              : undefined
          }
          onPress={() => {
            haptics.selection();
            onChoose(tab.id);
          }}
        />
      ))}
      {others.length > 0 ? (
        <BrowserTabPill
          label={`+${others.length}`}
          on={false}
          dot={others.some(({ id }) => unseenIds.has(id))}
          shrink={false}
          accessibilityLabel={t('mobile.more.browser.moreTabs', { count: others.length })}
          onPress={onOpenList}
        />
      ) : (
        <BrowserTabPill
          glyph={GLYPHS.plus}
          on={false}
          dot={false}
          shrink={false}
          accessibilityLabel={t('mobile.browser.tabs.button', { count: tabs.length })}
          onPress={onOpenList}
        />
      )}
    </BrowserTabRow>
  );
}
