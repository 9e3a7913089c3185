/*
 * Draws the mailbox page from a single useMailbox call in MailboxScreen, which hands data, act and
 * busyWith down to the rows. Quarantined mails come first and ask whether to allow or block; the
 * other mails and the sender rules ask before they are removed. A row calls act only once its
 * question is answered, and while an action runs, busyWith locks the rows and marks the one
 * concerned. The lists are drawn from data, so a row goes only when the mailbox has been read
 * again.
 */
import type { MailboxInboxItem, MailboxSender } from '#/contracts/mailbox/mailbox-records';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { readState } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { askFirst, askWhich } from '#/shared/lib/ask-first';
import { joinFacts } from '#/shared/lib/join-facts';
import { joinLines } from '#/shared/lib/join-lines';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { SIZES } from '#/ui/tokens';
import type { MailboxData } from '../api/mailbox-api';
import { addressLabel, nameLabel, senderLabel, subjectLabel } from '../model/mail-labels';
import { type ActOnMailbox, useMailbox } from '../model/use-mailbox';
import { MailboxAddress } from './mailbox-address';

/** The account's own e-mail address, what has come to it, and who may write to the agents. */
export function MailboxScreen() {
  const { t } = useText();
  const { mailbox, act, isBusy, busyWith, hasFailed, forgetError } = useMailbox();
  const { data } = mailbox;
  // The network that an action lacked is missing for the list, too: once is enough to say so.
  const state = data && hasFailed ? 'ready' : readState(mailbox);
  // The error goes first: while hasFailed holds and data is there, state stays ready, and a reload
  // that fails would not show as an obstacle.
  const refresh = () => {
    forgetError();
    return mailbox.refetch();
  };
  return (
    <SettingsPage
      title={t('mobile.mailbox.title')}
      obstacle={state === 'ready' ? null : state}
      texts={{ failed: 'mobile.mailbox.loadFailed' }}
      onRefresh={refresh}
      form={{ isBusy, error: hasFailed ? t('mobile.mailbox.actionFailed') : null }}
    >
      {data && <MailboxContent data={data} busyWith={busyWith} act={act} />}
    </SettingsPage>
  );
}

/**
 * Mails and rules take the same two props: a busyWith other than null disables the row, and one
 * equal to the row's own id or address shows the spinner there.
 */
type ActionProps = {
  /** The id of a mail, or the address of a rule. */
  busyWith: string | null;
  act: ActOnMailbox;
};

/** How many lines a stranger's words may take of a row. */
const MOST_LINES = 4;

function MailboxContent({ data, ...actions }: ActionProps & { data: MailboxData }) {
  const { t } = useText();
  const { overview, inbox, senders } = data;
  // Each mail lands in exactly one list: one quarantined, one received and one failed make one
  // waiting mail and two others. With no others the empty state shows, even while mails wait
  // above.
  const waiting = inbox.items.filter(({ status }) => status === 'quarantined');
  const others = inbox.items.filter(({ status }) => status !== 'quarantined');
  return (
    <>
      <MailboxAddress overview={overview} />
      {waiting.length > 0 && (
        <ToolsSection title={t('mobile.mailbox.waitingTitle')}>
          {waiting.map((mail) => (
            <WaitingMail key={mail.id} mail={mail} {...actions} />
          ))}
        </ToolsSection>
      )}
      <ToolsSection title={t('mobile.mailbox.inbox')}>
        {others.map((mail) => (
          <InboxMail key={mail.id} mail={mail} {...actions} />
        ))}
      </ToolsSection>
      {others.length === 0 && (
        <EmptyState glyph={GLYPHS.envelope} title={t('mobile.mailbox.empty')} />
      )}
      <SectionLabel title={t('mobile.mailbox.senders')} />
      <Footnote>{t('mobile.mailbox.openSenders')}</Footnote>
      {senders.length === 0 ? (
        <Footnote>{t('mobile.mailbox.emptySenderRules')}</Footnote>
      ) : (
        <List grouped>
          {senders.map((sender) => (
            <SenderRule key={sender.email} sender={sender} {...actions} />
          ))}
        </List>
      )}
    </>
  );
}

/** A mail of somebody about whom the owner has not decided yet. */
function WaitingMail({ mail, busyWith, act }: ActionProps & { mail: MailboxInboxItem }) {
  const { t } = useText();
  const decide = async () => {
    // With a usable name the title shows that name, so the address is added to the body. Without
    // one the title is the address already, and this is an empty string.
    const address = nameLabel(mail) && `${addressLabel(mail.from.address)}\n`;
    const kind = await askWhich<'allow' | 'block'>({
      title: senderLabel(mail),
      body: joinLines(address, t('mobile.mailbox.decide')),
      ways: [
        { text: t('mobile.mailbox.block'), way: 'block' },
        { text: t('mobile.mailbox.allow'), way: 'allow', isHarmless: true },
      ],
    });
    // No kind means that no choice was made, and nothing is sent.
    if (kind) await act({ kind, messageId: mail.id });
  };
  return (
    <Row
      title={senderLabel(mail)}
      subtitle={subjectLabel(mail) || t('mobile.mailbox.noSubject')}
      wrap={MOST_LINES}
      chevron={busyWith !== mail.id}
      trailing={busyWith === mail.id && <Spinning />}
      disabled={busyWith !== null}
      onPress={decide}
    />
  );
}

/**
 * A mail that is not in quarantine, with its status, sender and time below the subject. One
 * already marked as deleted can be listed too, and a press offers to delete it again.
 */
function InboxMail({ mail, busyWith, act }: ActionProps & { mail: MailboxInboxItem }) {
  const { t, format } = useText();
  // The status is part of the text key, so a new status needs a text under mobile.mailbox.status.
  const details = [
    t(`mobile.mailbox.status.${mail.status}`),
    senderLabel(mail),
    // In one piece where the line breaks.
    format
      .date(mail.receivedAt, { month: 'short', day: 'numeric', hour: 'numeric', minute: 'numeric' })
      .replace(/ /g, '\u00a0'),
  ];
  const remove = async () => {
    const question = {
      title: t('mobile.mailbox.deleteTitle'),
      body: t('mobile.mailbox.deleteBody'),
      yes: t('mobile.mailbox.delete'),
    };
    if (await askFirst(question)) await act({ kind: 'delete', messageId: mail.id });
  };
  return (
    <Row
      title={subjectLabel(mail) || t('mobile.mailbox.noSubject')}
      subtitle={joinFacts(...details)}
      trailing={<DeleteMark isBusy={busyWith === mail.id} />}
      accessibilityHint={t('mobile.mailbox.delete')}
      wrap={MOST_LINES}
      disabled={busyWith !== null}
      onPress={remove}
    />
  );
}

/**
 * The address identifies a rule: it is the list key, the value compared with busyWith and the
 * target of the removal.
 */
function SenderRule({ sender, busyWith, act }: ActionProps & { sender: MailboxSender }) {
  const { t } = useText();
  const { email, state } = sender;
  const remove = async () => {
    const question = { title: addressLabel(email), yes: t('mobile.mailbox.remove') };
    // The address goes out as it came. The form from addressLabel is for display only, and
    // hasOutcome later looks for exactly this email among the rules.
    if (await askFirst(question)) await act({ kind: 'remove-sender', email });
  };
  return (
    <Row
      title={addressLabel(email)}
      subtitle={t(`mobile.mailbox.sender.${state}`)}
      trailing={<DeleteMark isBusy={busyWith === email} />}
      accessibilityHint={t('mobile.mailbox.remove')}
      wrap
      disabled={busyWith !== null}
      onPress={remove}
    />
  );
}

/** Else nobody would guess what a press on the row is for. */
const DeleteMark = ({ isBusy }: { isBusy: boolean }) =>
  isBusy ? <Spinning /> : <Icon glyph={GLYPHS.trash3} tone="text3" size={SIZES.iconSmall} />;
