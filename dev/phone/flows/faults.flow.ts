/*
 * Makes sure that the simulated phone does not let a fault of the app pass in silence. Each row
 * runs a piece of code inside a started app, and stopping the phone then has to reject with a text
 * that names the fault.
 */
import { expect, test } from 'vitest';
import { Phone } from '../phone';

const STORE = 'expo.modules.ExpoSecureStore';

// What would end the app on a phone, or be lost without a trace, fails the flow that meets it.
test.each([
  [
    'a function that native code lacks',
    `${STORE}.getValueWithKeySyn`,
    'getValueWithKeySyn does not',
  ],
  [
    'an argument that native code refuses',
    `${STORE}.getValueWithKeyAsync('key', { keychainService: 7 }).catch(() => {})`,
    'keychainService: 7 in place of string',
  ],
  ['an error of the console', 'console.error("Something is off")', 'Something is off'],
  ['an error that nothing catches', 'throw new Error("The end")', 'Fatal error: Error: The end'],
  [
    'an animation that calls the app',
    `const move = () => {}; move.__closure = { save: () => {} };
     move.__initData = { code: 'function moveTsx1(){const{save}=this.__closure;save();}' };`,
    'save in function moveTsx1',
  ],
])('%s is named', async (_, code, fault) => {
  // A stopped phone is not used again, so each system gets its own. The flow helper would not do
  // here, as it throws such a fault itself.
  for (const system of ['android', 'ios'] as const) {
    const phone = new Phone(system);
    await phone.see('Meet your agents');
    phone.run(`{ ${code} }`);
    // Some of these faults may come up only after the code has run, so they get a moment before
    // the phone stops.
    await new Promise((resolve) => setTimeout(resolve, 50));
    await expect(phone.stop()).rejects.toThrow(fault);
  }
});
