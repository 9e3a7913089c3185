import type { AccountService } from '../account/account-service';
import type { AnswerFault, NextAnswer } from '../account/next-answer';

export const accountSwitches = ({ accounts, logins }: AccountService, nextAnswer: NextAnswer) => ({
  /** An error, or no answer at all, for the next request to the account service. */
  spoilNextAnswer: (fault: AnswerFault) => nextAnswer.spoil(fault),

  /** Ends every sign-in of the account, as another device could. */
  signOut({ email }: { email: string }) {
    const ended = logins.of(accounts.withEmail(email).userId);
    if (ended.length === 0) throw new Error(`Nobody is signed in as ${email}.`);
    for (const login of ended) logins.end(login);
  },
});
