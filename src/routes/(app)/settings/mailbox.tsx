export { MailboxScreen as default } from '#/features/mailbox/components/mailbox-screen';
