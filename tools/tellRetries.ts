import type { Reporter } from 'vitest/node';

/** A test that passed only at its second try says what the first one met. */
export const tellRetries: Reporter = {
  onTestCaseResult(test) {
    const { state, errors } = test.result();
    if (state !== 'passed' || !errors?.length) return;
    console.log(`Passed only when repeated: ${test.fullName} (${test.module.moduleId})`);
    for (const { message, stack } of errors) console.log(stack ?? message);
  },
};
