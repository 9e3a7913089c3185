export { OnboardingScreen as default } from '#/features/onboarding/components/onboarding-screen';
