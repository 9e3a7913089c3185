export { ThreadRenameScreen as default } from '#/features/tasks/components/thread-rename-screen';
