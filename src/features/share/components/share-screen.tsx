/*
 * Draws the share flow and turns the user's presses into its actions. The flow's state decides
 * what the body shows, and `useShareTarget` derives the agent from that state, so the header's
 * button and the list agree on who is chosen. Pressing the button selects the agent, sends, and
 * hands text and files to the chat; the files stay in the share's folder until the chat releases
 * them. Leaving cancels a flow that is not done.
 */
import { type Dispatch, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useChatHandover } from '#/features/chat/model/use-chat-handover';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { Note } from '#/ui/blocks/cards';
import { Field } from '#/ui/blocks/field';
import { Footnote, SectionLabel } from '#/ui/blocks/list';
import { Header, HeaderAction, Screen } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { saveLastShareTarget } from '../model/last-share-target';
import type { ShareFlowAction, ShareFlowState } from '../model/share-flow';
import { useShareQueue } from '../model/share-queue';
import { useShareFlow } from '../model/use-share-flow';
import { useShareTarget } from '../model/use-share-target';
import { ShareAgentList } from './share-agent-list';
import { ShareItems } from './share-items';
import { ShareNotes } from './share-notes';

/** In points, what the header needs for its title and the way back. */
const HEADER_REST = 150;

/** Brings what another app has shared into the composer of an agent's chat. Nothing is sent. */
export function ShareScreen() {
  const { t } = useText();
  const { session } = useMobileSession();
  const { state, dispatch, markHandedOff } = useShareFlow();
  const choice = useShareTarget(state);
  const { agent } = choice;
  const handOver = useChatHandover();
  const { width } = useWindowDimensions();

  const share = () => {
    // Narrows the state to the one that carries a share and its text. The values read from it
    // below are those of this render, so the dispatches that follow do not change them.
    if (state.status !== 'choosing' || !agent) return;
    const { share: shared, text } = state;
    const target = { serverId: agent.serverId, agentId: agent.id };
    // Selecting comes before sending, so that the flow holds the agent now on show when it is told
    // to send.
    dispatch({ type: 'select', target });
    dispatch({ type: 'send' });
    // When this returns false the press ends here: no files are handed over and no last target is
    // saved.
    if (!markHandedOff()) return;
    haptics.impact('light');
    // Items that are too large or unreadable stay behind, and so does one without an address. Of
    // three items with one too large, two go to the chat.
    const files = shared.items.flatMap(({ state: itemState, uri, name }) =>
      itemState === 'ready' && uri !== null ? [{ uri, name }] : [],
    );
    // The files must outlive this screen, as the chat gets their addresses and not their contents.
    // Discarding is therefore left to `release` and not done here.
    handOver({ ...target, text, files, release: () => void shared.discard() });
    // Saved only after the handover, and not awaited, so storage does not hold up the chat.
    // Without a session there is no account to save it under.
    if (session) void saveLastShareTarget(session.apiUrl, session.user.id, target);
  };
  const leave = () => {
    // After the handover the flow is done and the chat answers for the files, so going back must
    // not cancel it. In every other status the cancel is dispatched first.
    if (state.status !== 'done') dispatch({ type: 'cancel' });
    goBack();
  };
  return (
    <Screen
      hasFields
      header={
        <Header
          title={t('mobile.app.route.share')}
          back
          onBack={leave}
          right={
            state.status === 'choosing' && (
              // A long name leaves the title its room.
              <Box maxWidth={width - HEADER_REST}>
                <HeaderAction
                  label={
                    agent
                      ? t('mobile.share.action', { name: agent.name })
                      : t('mobile.share.chooseAgent')
                  }
                  disabled={!agent}
                  onPress={share}
                />
              </Box>
            )
          }
        />
      }
    >
      <ShareBody state={state} dispatch={dispatch} choice={choice} />
    </Screen>
  );
}

type BodyProps = {
  state: ShareFlowState;
  dispatch: Dispatch<ShareFlowAction>;
  /**
   * Computed once by the screen and passed down, so header and body cannot differ about the agent.
   */
  choice: ReturnType<typeof useShareTarget>;
};

function ShareBody({ state, dispatch, choice }: BodyProps) {
  const { t } = useText();
  const replaced = useShareQueue((queue) => queue.replaced);
  // Keeps the value from the first render as a baseline, so replacements from before do not warn.
  // If it was 2 then, the note appears once the queue reports 3.
  const [replacedBefore] = useState(replaced);
  const { agent, isPickedGone } = choice;
  // Hooks have to run on every render, so this one is called before an agent is chosen too. The
  // notes are left out as long as it yields no server.
  const server = useServer(agent?.serverId ?? '');
  switch (state.status) {
    case 'waiting':
    case 'reading':
      return (
        <>
          <Footnote>{t('mobile.share.reading')}</Footnote>
          <Skeleton rows={3} />
        </>
      );
    // A failed share may still carry items. Listing them shows which file was too large or could
    // not be read; without a share the list is empty and draws nothing.
    case 'failed':
      return (
        <>
          <EmptyState
            glyph={GLYPHS.xmark}
            title={t(
              state.reason === 'empty' ? 'mobile.share.nothingToSend' : 'mobile.share.readFailed',
            )}
          />
          <ShareItems items={state.share?.items ?? []} />
        </>
      );
    case 'choosing':
      return (
        <>
          {replaced > replacedBefore && <Note tone="warn">{t('mobile.share.replaced')}</Note>}
          {isPickedGone && <Note tone="warn">{t('mobile.share.shortcutAgentGone')}</Note>}
          {state.share.items.length > 0 && <SectionLabel title={t('mobile.share.content')} />}
          <ShareItems items={state.share.items} />
          <Box pt="s">
            <Field
              label={t('mobile.share.message')}
              placeholder={t('mobile.share.messagePlaceholder')}
              accessibilityHint={t('mobile.share.messageHint')}
              multiline
              value={state.text}
              onChangeText={(text) => dispatch({ type: 'edit', text })}
            />
          </Box>
          <Footnote>{t('mobile.share.footer')}</Footnote>
          <ShareAgentList
            chosen={agent}
            onChoose={(target) => dispatch({ type: 'select', target })}
          />
          {server && <ShareNotes server={server} />}
        </>
      );
    // Once the flow is done, the header stands over an empty body.
    default:
      return null;
  }
}
