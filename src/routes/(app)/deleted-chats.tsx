export { DeletedChatsScreen as default } from '#/features/channels/components/deleted-chats-screen';
