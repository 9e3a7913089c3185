export { VoiceChoiceScreen as default } from '#/features/voice/components/voice-choice-screen';
