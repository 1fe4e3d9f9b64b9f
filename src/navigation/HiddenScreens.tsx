/**
 * Renders nothing; web builds that resolve `.web.tsx` first use the stylesheet variant instead.
 */
export const HiddenScreens = () => null;
