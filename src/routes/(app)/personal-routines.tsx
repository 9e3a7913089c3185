export { PersonalRoutinesScreen as default } from '#/features/routines/components/personal-routines';
