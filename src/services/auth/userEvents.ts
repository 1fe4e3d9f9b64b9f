type Step = () => unknown;

export const stepsOfSignOut: Step[] = [];
const mpinSteps: Step[] = [];

/**
 * For a service that holds a connection or an identity of the signed-in user. Register it in `root/outsideServices.ts`,
 * which every start loads: the service's own module may not be there yet when the user signs out.
 */
export const onSignOut = (step: Step) => void stepsOfSignOut.push(step);

/** For what must not outlive an earlier sign-in: runs each time the backend accepts an MPIN. Register it there too. */
export const onMpinAccepted = (step: Step) => void mpinSteps.push(step);

/** Nobody waits for these steps, and none keeps another from running. */
export function mpinAccepted(): void {
  for (const step of mpinSteps) Promise.resolve().then(step).catch(console.warn);
}
