export { TurnThinkingScreen as default } from '#/features/chat/components/turn-thinking-screen';
