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
  /** For a step that sends entries: one of them is corrected once its answer got lost. */
  correction?: {
    /** Closes what told of the failure, changes the entry and presses again. */
    go: Move;
    /** What the backend holds of that entry. */
    stored: Move;
    /** What it must hold then. */
    is: unknown;
  };
};

export type Road = {
  name: string;
  /** What happens undisturbed before the road begins. */
  before?: Move;
  steps: Step[];
  /** Mutations that may be done again: they undo what an unanswered one may have left, follow on that, or add nothing. */
  mayRepeat?: string[];
  /** For a road that pays, as Maria: the app is also restarted, locked, and signed out of on the way. */
  purchase?: {
    /** From Home to the checkout, for whoever came back and read nothing of their payment. */
    open: Move;
    /** The money that moved and what was bought, by the backend: always the same as on the undisturbed road. */
    holds: Move;
  };
};
