/*
 * Shows a bar for the first approval in the queue and a sheet in which that approval is answered.
 * The queue comes in as `approvals`; the component itself remembers only whether the sheet is
 * open, which approval it shows and which one was answered. Each render compares these with the
 * queue and moves the sheet on or closes it. An answer runs from the card through `respond` to the
 * parent's `onRespond`.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { requestKey } from '#/features/workspace/model/live/open-requests';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { useText } from '#/i18n/text-bundle';
import { Sheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { useLargeText } from '#/ui/primitives/large-text';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';
import { approvalSummary, approvalTitle } from '../model/approval-text';
import type { ApprovalDecision, ChatApprovals } from '../model/request-types';
import { ChatApprovalCard } from './chat-approval-card';

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.m,
      minHeight: SIZES.minTouch,
      marginHorizontal: SPACE.gutter,
      marginBottom: SPACE.m,
      paddingVertical: SPACE.m,
      paddingHorizontal: SPACE.l,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.list,
      backgroundColor: colors.surface,
    },
    // With large text, what it says has the first line to itself.
    stackedBar: { flexWrap: 'wrap', justifyContent: 'flex-end' },
    words: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
    stackedWords: { flexBasis: '75%' },
  }),
);

type Props = ChatApprovals & {
  /** Why the user may not answer, also while the server is online. */
  notice?: string;
};

/** Says that the agent waits to be allowed something, and opens what that is. */
export const ChatApprovalBar = memo(function ChatApprovalBar(props: Props) {
  const { approvals, agentName, serverName, canAnswer, notice, onRespond } = props;
  const { t } = useText();
  const [first] = approvals;
  const [isOpen, setOpen] = useState(false);
  // Holds the approval from the moment its answer is sent, and is emptied again if sending fails.
  const [answered, setAnswered] = useState<PendingApproval>();
  // Outlives the queue: when the last approval is gone, the closing sheet still has this one to
  // draw.
  const [shown, setShown] = useState(first);

  // Compares keys and not objects, so a request that arrives again as a new object still counts as
  // waiting.
  const isWaiting = (one: PendingApproval) =>
    approvals.some((other) => requestKey(other) === requestKey(one));

  // The open sheet shows whatever is first, until that is answered. It slides out with what it has shown last.
  if (isOpen && shown !== undefined && shown === answered) {
    // With A answered and A, B in the queue, the sheet stays on A; once only B is left, it closes
    // instead of turning to B. Setting state while rendering is fine here because the change makes
    // its own condition false, so it cannot repeat.
    if (!isWaiting(answered)) setOpen(false);
  } else if (isOpen && first !== shown) {
    // Here nothing was answered in the sheet. If A leaves the queue A, B, the sheet turns to B; if
    // the queue runs empty, it closes and keeps A as `shown`.
    if (first) setShown(first);
    else setOpen(false);
  }

  const open = () => {
    // A closed sheet does not follow the queue. After an answer `shown` and `answered` are still
    // the same approval, and without this line the sheet would close again as soon as it opened.
    setShown(first);
    setOpen(true);
  };
  const respond = async (approval: PendingApproval, decision: ApprovalDecision) => {
    // Marked before the wait, because the request may leave the queue before `onRespond` settles.
    // Unmarked, the sheet would jump to the next approval under the user's finger.
    setAnswered(approval);
    try {
      await onRespond(approval, decision);
    } catch (error) {
      // Lets the sheet follow the queue again. The error is thrown on because the card passes this
      // function to `useApprovalAnswer`, from which it takes the error text it shows.
      setAnswered(undefined);
      throw error;
    }
  };
  return (
    <>
      {first && <Bar approval={first} others={approvals.length - 1} onPress={open} />}
      <Sheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={t('mobile.chat.approval.label')}
        subject={shown && requestKey(shown)}
      >
        {shown && (
          <Box px="gutter">
            <ChatApprovalCard
              approval={shown}
              agentName={agentName}
              showAgentName={false}
              serverName={serverName}
              canAnswer={canAnswer}
              notice={notice}
              respond={(decision) => respond(shown, decision)}
            />
          </Box>
        )}
      </Sheet>
    </>
  );
});

/**
 * `others` leaves out the approval on the bar: with three waiting it is 2, and at 0 no count is
 * drawn.
 */
type BarProps = { approval: PendingApproval; others: number; onPress: () => void };

function Bar({ approval, others, onPress }: BarProps) {
  const { t } = useText();
  const styles = useStyles();
  const isStacked = useLargeText();
  const title = approvalTitle(approval, t);
  const summary = approvalSummary(approval);
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={`${t('mobile.chat.approval.label')}: ${title}`}
      onPress={onPress}
      style={[styles.bar, isStacked && styles.stackedBar]}
    >
      <Icon glyph={GLYPHS.shield2} tone="warn" />
      <View style={[styles.words, isStacked && styles.stackedWords]}>
        <Text variant="rowTitle" numberOfLines={2}>
          {title}
        </Text>
        {summary !== '' && (
          <Text variant="small" tone="text2" numberOfLines={1}>
            {summary}
          </Text>
        )}
      </View>
      {others > 0 && (
        <Text variant="small" tone="text2">
          {t('mobile.chat.approval.bar.more', { count: others })}
        </Text>
      )}
      <Text variant="button" tone="accentText">
        {t('mobile.home.attention.review')}
      </Text>
      <Icon glyph={GLYPHS.chevronRight} tone="text3" size={SIZES.iconSmall} />
    </Press>
  );
}
