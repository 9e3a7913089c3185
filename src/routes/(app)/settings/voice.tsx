export { VoiceSettingsScreen as default } from '#/features/voice/components/voice-settings-screen';
