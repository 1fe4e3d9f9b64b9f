import type { FullResult, Reporter, TestCase, TestResult } from '@playwright/test/reporter';

const fileOf = ({ parent }: TestCase) => parent.title.replace('.e2e.ts', '');

/** One line for each journey as it ends, under the name of its own file, and what went wrong in full. */
export default class Journeys implements Reporter {
  private failed = 0;
  private passed = 0;

  onTestEnd(test: TestCase, { status, duration, errors }: TestResult) {
    const passed = status === 'passed';
    if (passed) this.passed += 1;
    else this.failed += 1;
    console.log(`${passed ? '✔' : '✘'} ${fileOf(test)}: ${test.title} (${(duration / 1000).toFixed(1)} s)`);
    for (const { stack, message, value } of errors) console.log((stack ?? message ?? value ?? '').replace(/^/gm, '    '));
  }

  onError({ stack, message }: { stack?: string; message?: string }) {
    this.failed += 1;
    console.log(stack ?? message);
  }

  onEnd({ duration }: FullResult) {
    console.log(`${this.passed} journeys passed, ${this.failed} failed (${Math.round(duration / 1000)} s)`);
  }
}
