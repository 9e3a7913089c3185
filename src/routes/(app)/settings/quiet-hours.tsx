export { QuietHoursScreen as default } from '#/features/quiet-hours/components/quiet-hours-screen';
