/*
 * Shows the four home screens above a bar that the app draws itself. The navigator hands its state
 * to TabBar, which derives the active item from it and sends a pressed item back as a navigation,
 * while the middle button pushes quick-capture through the router, above the tabs.
 */
import { router } from 'expo-router';
import { type BottomTabBarProps, Tabs } from 'expo-router/js-tabs';
import { useAttentionCount } from '#/features/home/model/attention-count';
import { useText } from '#/i18n/text-bundle';
import { BottomNav } from '#/ui/blocks/bottom-nav';
import { PageBoundary } from '#/ui/blocks/page-boundary';
import { GLYPHS } from '#/ui/icons/glyphs';

/** The home screens. Each is made when it is first shown, and then stays. */
export function TabsLayout() {
  return (
    <Tabs
      screenOptions={{ headerShown: false, lazy: true }}
      screenLayout={({ children }) => <PageBoundary>{children}</PageBoundary>}
      tabBar={(bar) => <TabBar {...bar} />}
    >
      <Tabs.Screen name="connected" />
      <Tabs.Screen name="today" />
      <Tabs.Screen name="attention" />
      <Tabs.Screen name="me" />
    </Tabs>
  );
}

/**
 * Item keys double as route names: one that differs from its Tabs.Screen would neither light up
 * nor lead anywhere. Without a route at the current index, "connected" is lit.
 */
function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const { t } = useText();
  const attentionCount = useAttentionCount();
  return (
    <BottomNav
      items={[
        { key: 'connected', label: t('mobile.home.tab.chats'), glyph: GLYPHS.message2 },
        { key: 'today', label: t('mobile.home.tab.today'), glyph: GLYPHS.calendarDays },
        {
          key: 'attention',
          label: t('mobile.home.tab.attention'),
          glyph: GLYPHS.bell1,
          badge: attentionCount,
        },
        { key: 'me', label: t('mobile.home.tab.me'), glyph: GLYPHS.user4 },
      ]}
      activeKey={state.routes[state.index]?.name ?? 'connected'}
      onSelect={(key) => navigation.navigate(key)}
      onFab={() => router.push('/quick-capture')}
      fabLabel={t('mobile.home.tab.new')}
      bottomInset={insets.bottom}
    />
  );
}
