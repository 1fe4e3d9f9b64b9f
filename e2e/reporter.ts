/*
 * Prints each attempt as it ends and keeps two counters for the closing line. An attempt that will
 * be repeated is printed but not counted, so a journey that passes on its second try adds to the
 * passed ones only.
 */
import type { FullResult, Reporter, TestCase, TestResult } from '@playwright/test/reporter';

/**
 * The parent is the file's own suite as long as no describe block stands between.
 */
const fileOf = ({ parent }: TestCase) => parent.title.replace('.e2e.ts', '');

/** One line for each journey as it ends, under the name of its own file, and what went wrong in full. */
export default class Journeys implements Reporter {
  private failed = 0;
  private passed = 0;

  onTestEnd(test: TestCase, { status, duration, errors, retry }: TestResult) {
    const passed = status === 'passed';
    // With two retries, attempts 0 and 1 may be followed by another, and attempt 2 is final.
    const isTriedAgain = !passed && retry < test.retries;
    if (passed) this.passed += 1;
    else if (!isTriedAgain) this.failed += 1;
    const sign = isTriedAgain ? '↻ failed once:' : passed ? '✔' : '✘';
    console.log(`${sign} ${fileOf(test)}: ${test.title} (${(duration / 1000).toFixed(1)} s)`);
    // The m flag makes ^ match at each line, which indents the whole stack.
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
