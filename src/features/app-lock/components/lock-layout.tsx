import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { announcements } from '#/platform/announcements';
import { useSpokenChanges } from '#/shared/lib/spoken-changes';
import { AppMark } from '#/ui/blocks/screen-frame';
import { Text } from '#/ui/primitives/text';
import { SPACE } from '#/ui/tokens';

const MARK_SIZE = 64;

const styles = StyleSheet.create({
  centre: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  // Small phones have no room to spare, and large text needs more than there is.
  column: {
    flexGrow: 1,
    maxHeight: 660,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.s,
    paddingHorizontal: SPACE.xl,
  },
  head: { alignItems: 'center', gap: SPACE.s },
  title: { marginTop: SPACE.s },
  message: { minHeight: 40, maxWidth: 320 },
  footer: { minHeight: 40, justifyContent: 'center' },
});

export type LockLayoutProps = {
  title: string;
  message: string;
  isError: boolean;
  /** It changes all the time, as a countdown does: a screen reader would never come to an end. */
  isSilent?: boolean;
  children?: ReactNode;
  pad?: ReactNode;
  footer?: ReactNode;
};

const sayOfLock = (text: string) => announcements.sayLive(text, { isOfLock: true });

/** The frame of all that the lock asks and tells. */
export function LockLayout(props: LockLayoutProps) {
  const { title, message, isError, isSilent = false, children, pad, footer } = props;
  useSpokenChanges(isSilent ? '' : message, sayOfLock);
  return (
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.centre}>
      <View style={styles.column}>
        <View style={styles.head}>
          <AppMark size={MARK_SIZE} />
          <Text variant="title" align="center" accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text
            align="center"
            tone={isError ? 'bad' : 'text2'}
            accessibilityLiveRegion={isSilent ? 'none' : 'polite'}
            style={styles.message}
          >
            {message}
          </Text>
        </View>
        {children}
        {pad}
        <View style={styles.footer}>{footer}</View>
      </View>
    </ScrollView>
  );
}
