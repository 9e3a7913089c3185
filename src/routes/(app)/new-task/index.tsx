export { NewTaskScreen as default } from '#/features/tasks/components/new-task-screen';
