// Screens load this one late; `window.phone` has all its controls from the start.
import '../biometrics/index.web';

export function installGlobals(): void {}
