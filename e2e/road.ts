// What the fault run goes along: see scripts/faults.ts.
import type { Phone } from './phone';

type Move = (phone: Phone) => Promise<unknown>;

export type Step = {
  /** What the person does. */
  go: Move;
  /** The text that proves they arrived. */
  arrives: string | RegExp;
  /** What they would do after a failure; by default the same. */
  again?: Move;
};

export type Road = {
  name: string;
  /** What happens undisturbed before the road begins. */
  before?: Move;
  steps: Step[];
  /** Mutations that may be done again: they undo what an unanswered one may have left, follow on that, or add nothing. */
  mayRepeat?: string[];
};
