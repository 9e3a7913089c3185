export { WelcomeScreen as default } from '#/features/auth/components/welcome-screen';
