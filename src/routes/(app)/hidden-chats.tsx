export { HiddenChatsScreen as default } from '#/features/home/components/hidden-chats-screen';
