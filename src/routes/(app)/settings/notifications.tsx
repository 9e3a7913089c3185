export { NotificationsSettingsScreen as default } from '#/features/notifications/components/notifications-settings-screen';
