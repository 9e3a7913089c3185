export { TodayScreen as default } from '#/features/home/components/today-screen';
