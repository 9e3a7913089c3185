export { TaskScreen as default } from '#/features/tasks/components/task-screen';
