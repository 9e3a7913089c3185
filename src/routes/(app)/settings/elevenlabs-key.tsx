export { ElevenLabsKeyScreen as default } from '#/features/voice/components/elevenlabs-key-screen';
