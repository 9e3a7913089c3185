/*
 * Shows a chat's footer over sample data, with one chip for each part that can stand in it. The
 * names of the switched-on parts live in one list, and the footer's props are worked out from that
 * list on each render. Answering a request or an approval waits a moment and then takes it away,
 * through the same state that the chips change. The composer below works on a small draft store of
 * its own, which sending empties.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { createStore } from 'zustand';
import { asksForSecret } from '#/contracts/agents/browser-takeover';
import { ChatFooter } from '#/features/chat/components/chat-footer';
import { ChatComposer } from '#/features/composer/components/chat-composer';
import { AboveKeyboard } from '#/platform/soft-keyboard';
import { useComposerInset } from '#/shared/lib/use-composer-inset';
import { Chip } from '#/ui/blocks/controls';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { HStack } from '#/ui/primitives/box';
import { SAMPLE_APPROVALS, SAMPLE_BROWSER_REQUESTS } from '../sample-requests';
import { nothing } from '../samples';

/**
 * Each name is chip label, React key and the value that has() looks for, so the names must differ
 * from one another. The browser requests bring their own names: a new sample gets its chip without
 * a change here.
 */
const PIECES = [
  'offline',
  'approvals',
  ...Object.keys(SAMPLE_BROWSER_REQUESTS),
  'error',
  'queue',
  'selection',
  'notice',
];

/**
 * Takes the place of the trip to a server: resolves after 800 ms and never rejects, so an answer
 * stays pending for that long.
 */
const later = () => new Promise<void>((resolve) => setTimeout(resolve, 800));

/** Everything that can stand below the messages, to be switched on and off. An answered request goes. */
export default function ChatFooterPage() {
  const [shown, setShown] = useState<readonly string[]>(['approvals', 'take over', 'queue']);
  // Kept apart from the chips: an answered approval stays gone when its chip is switched off and
  // on, until the page is mounted anew.
  const [approvals, setApprovals] = useState(Object.values(SAMPLE_APPROVALS));
  // Made in the initialiser, so the composer gets the same store on every render and the draft
  // survives switching chips.
  const [draft] = useState(() => createStore(() => ({ text: '' })));
  const bottomInset = useComposerInset();
  const setDraft = (text: string) => draft.setState({ text });
  const has = (piece: string) => shown.includes(piece);
  // Filters the latest list, not the one of this render, because it also runs after a wait, when
  // other chips may have been pressed.
  const hide = (piece: string) => setShown((pieces) => pieces.filter((other) => other !== piece));
  const requests = Object.entries(SAMPLE_BROWSER_REQUESTS).filter(([name]) => has(name));
  // Looks the request up among those of the render in which the answer was given, and hides it by
  // its name, the first half of the entry. An id that matches none changes nothing.
  const answer = async (requestId: unknown) => {
    await later();
    const answered = requests.find(([, request]) => request.requestId === requestId);
    if (answered) hide(answered[0]);
  };
  return (
    <Screen scroll={false} header={<Header title="Chat footer" back />}>
      <AboveKeyboard>
        <ScrollView style={{ flex: 1 }}>
          <HStack gap="s" px="gutter" py="xs" wrap>
            {PIECES.map((piece) => (
              <Chip
                key={piece}
                label={piece}
                tone={has(piece) ? 'on' : 'default'}
                onPress={() => (has(piece) ? hide(piece) : setShown([...shown, piece]))}
              />
            ))}
          </HStack>
        </ScrollView>
        <ChatFooter
          offlineNote={has('offline') ? 'Your messages go out once Studio is online.' : ''}
          approvals={{
            approvals: has('approvals') ? approvals : [],
            agentName: 'Mira',
            serverName: 'Studio',
            canAnswer: !has('offline'),
            // Removes by object identity from the latest list, so two approvals answered within
            // the same 800 ms both go.
            async onRespond(approval) {
              await later();
              setApprovals((open) => open.filter((other) => other !== approval));
            },
          }}
          browserRequests={requests.map(([, request]) => request)}
          respondToTakeover={({ requestId }) => answer(requestId)}
          openBrowser={nothing}
          secretRequest={requests.find(([, request]) => asksForSecret(request))?.[1]}
          respondToSecret={({ requestId }) => answer(requestId)}
          error={has('error') ? 'The agent could not be stopped.' : ''}
          queue={
            has('queue') ? { chatId: 'a:b', count: 2, error: false, waiting: false } : undefined
          }
          selection={
            has('selection')
              ? { canSend: true, onAction: nothing, onEnd: () => hide('selection') }
              : undefined
          }
          notice={has('notice') ? 'You can read this chat, but not write in it.' : ''}
          bottomInset={bottomInset}
          composer={
            <ChatComposer
              agentName="Mira"
              mentionAgents={[]}
              bottomInset={bottomInset}
              disabled={false}
              draft={draft}
              onChangeDraft={setDraft}
              onSend={() => setDraft('')}
              sendRetryVersion={0}
              replyFocusVersion={0}
              onCancelReply={nothing}
            />
          }
        />
      </AboveKeyboard>
    </Screen>
  );
}
