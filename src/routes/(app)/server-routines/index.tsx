export { ServerRoutinesScreen as default } from '#/features/routines/components/server-routines';
