export { ServerTasksScreen as default } from '#/features/tasks/components/server-tasks-screen';
