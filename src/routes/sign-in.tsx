/*
 * Renders the sign-in screen and passes it no props from the route.
 */
import { SignInScreen } from '#/features/auth/components/sign-in-screen';

export default function SignInRoute() {
  return <SignInScreen />;
}
