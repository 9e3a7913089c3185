/*
 * Lets the user write a note by hand or by voice, add files, choose who gets it and hand it to the
 * outbox. The written text is the shared state: typing and dictation both set it through
 * `setText`, and it also decides which agent the app picks when the user leaves that open.
 * `canSend` joins content, recipients and lock into the one condition for sending. After a
 * successful send the screen stays locked while it goes back.
 */
import { useState } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { useAttachmentSources } from '#/features/composer/model/use-attachment-sources';
import { useChatAttachments } from '#/features/composer/model/use-chat-attachments';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServer } from '#/features/workspace/model/servers/use-server';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { goBack } from '#/shared/lib/go-back';
import { useChange } from '#/shared/lib/use-change';
import { useDiscardGuard } from '#/shared/lib/use-discard-guard';
import { Note } from '#/ui/blocks/cards';
import { Chip, Chips } from '#/ui/blocks/controls';
import { Footnote } from '#/ui/blocks/list';
import { SaveAction } from '#/ui/blocks/save-action';
import { Header, InSight, Screen } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { sendCapture } from '../api/send-capture';
import { useCaptureRecipients } from '../model/use-capture-recipients';
import { useKeptNote } from '../model/use-kept-note';
import { useNoteDictation } from '../model/use-note-dictation';
import { CaptureBox } from './capture-box';
import { CaptureLinks } from './capture-links';
import { CaptureRecipients } from './capture-recipients';
import { CaptureTools } from './capture-tools';

/** Writes a note to one or more agents of the active server. */
export function QuickCaptureScreen() {
  const { t } = useText();
  const awayText = useAwayText();
  const workspace = useMobileWorkspaceReader();
  const server = useMobileWorkspaceSelector(({ activeServer }) => activeServer);
  // Another server stands in while none is chosen.
  const hasNoServer = useServer(server.id) === undefined;
  const { store: outbox } = useOutbox();
  const { run, isBusy } = useChange();
  // What is written stays when another server takes the place of this one.
  const { text: written, setText, forget } = useKeptNote();
  // Support is handed over as a function, so it is looked up when the hook calls it and not once
  // at the render.
  const attachments = useChatAttachments(undefined, undefined, () =>
    workspace().attachmentSupport(server.id),
  );
  const openSource = useAttachmentSources(attachments);
  // Is not set back. It keeps the fields locked between the queued note and the closing of the
  // screen, when `isBusy` may be over already, and it disables dictation.
  const [isSent, setSent] = useState(false);
  const dictation = useNoteDictation({ text: written, setText, isSent });

  // Blank text is no content: '  ' becomes '' and can be sent only together with a file. The
  // field, the draft and dictation keep the untrimmed text, or a space typed at the end would
  // vanish at once.
  const text = written.trim();
  const hasContent = text !== '' || attachments.items.length > 0;
  // `hasContent` matters here too: it holds the suggested agent in place once writing has begun,
  // and it empties the choice when the user moves on from a real server.
  const recipients = useCaptureRecipients(server.id, hasContent);
  const isHeld = isBusy || isSent;
  // Files in preparation and a running dictation hold the send back, since the note could
  // otherwise leave without its last part.
  const isReady = hasContent && !attachments.preparing && !dictation.isRunning;
  const canSend = isReady && recipients.hasRecipients && !isHeld;
  const { leave } = useDiscardGuard(hasContent, isBusy);

  // Asks `canSend` itself, so that a call that gets past the disabled button still sends nothing.
  const send = async () => {
    if (!canSend) return;
    // Recipients are worked out from the trimmed text at this moment; with 'any' chosen that is a
    // single agent. `forget` runs only after `sendCapture` has resolved, so a failed send leaves
    // the draft in place for another try.
    const isQueued = await run(
      () => sendCapture(outbox, recipients.whoGets(text), text, attachments).then(forget),
      {
        alert: 'mobile.chat.attachment.addFailed',
        failed: 'mobile.chat.tryAgain',
        isFelt: (end) => end === 'error',
      },
    );
    if (!isQueued) return;
    // Locks the screen before it leaves. `forget` empties the stored draft but not the `text`
    // state, so `hasContent` can still be true here, and the way back therefore goes through the
    // `leave` of the discard guard.
    setSent(true);
    leave(goBack);
  };
  return (
    <Screen
      hasFields
      header={
        <Header
          title={t('mobile.personal.capture')}
          subtitle={hasNoServer ? undefined : server.name}
          back
          right={
            <SaveAction
              isChanged
              canSave={canSend}
              isBusy={isBusy}
              label={t('mobile.home.capture.send')}
              onSave={send}
            />
          }
        />
      }
    >
      {/* What is heard comes up here, also for who began further down. */}
      {dictation.isRunning && <InSight>{null}</InSight>}
      <CaptureBox
        autoFocus
        accessibilityLabel={t('mobile.personal.capture.label')}
        placeholder={t('mobile.personal.capture.placeholder')}
        maxLength={INPUT_LIMITS.messageText}
        editable={!isHeld && !dictation.isRunning}
        value={written}
        onChangeText={setText}
        footer={
          attachments.items.length > 0 && (
            <Chips>
              {attachments.items.map(({ id, name }) => (
                <Chip
                  key={id}
                  label={name}
                  glyph={GLYPHS.xmark}
                  accessibilityLabel={t('mobile.home.capture.removeFile', { name })}
                  disabled={isHeld}
                  onPress={() => attachments.remove(id)}
                />
              ))}
            </Chips>
          )
        }
        tools={<CaptureTools disabled={isHeld} dictation={dictation} onOpen={openSource} />}
      />
      {hasNoServer ? (
        <ChooseServer glyph={GLYPHS.layers} />
      ) : (
        <>
          {!showsOnline(server) && (
            <Note tone="warn">{awayText('mobile.personal.capture.offline')}</Note>
          )}
          <CaptureRecipients server={server} recipients={recipients} disabled={isHeld} />
          <Footnote>{t('mobile.personal.capture.queue')}</Footnote>
          <CaptureLinks
            serverId={server.id}
            hasAgents={recipients.hasAgents}
            leadId={() => recipients.lead(text)?.id}
            disabled={isHeld}
            dictation={dictation}
            onScan={() => openSource('camera')}
          />
        </>
      )}
    </Screen>
  );
}
