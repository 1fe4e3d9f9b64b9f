import { useReducedMotion } from '../platform/reducedMotion';

const slide = { animationDuration: '260ms', animationTimingFunction: 'ease-out' } as const;

/** Each begins when the style that holds it arrives. */
const motions = {
  /** A dialog's card as it opens. */
  grow: { animationName: { from: { transform: [{ scale: 0.94 }] } }, animationDuration: '200ms', animationTimingFunction: 'ease-out' },
  /** The cells of a wrong code. */
  shake: {
    animationName: {
      '20%': { transform: [{ translateX: -9 }] },
      '40%': { transform: [{ translateX: 8 }] },
      '60%': { transform: [{ translateX: -5 }] },
      '80%': { transform: [{ translateX: 3 }] },
    },
    animationDuration: '400ms',
    animationTimingFunction: 'ease-in-out',
  },
  /** A row whose words have changed. */
  appear: { animationName: { from: { opacity: 0 } }, animationDuration: '260ms', animationTimingFunction: 'ease-out' },
  /** A form's next step, and the one before. */
  forwards: { ...slide, animationName: { from: { opacity: 0, transform: [{ translateX: 72 }] } } },
  backwards: { ...slide, animationName: { from: { opacity: 0, transform: [{ translateX: -72 }] } } },
} as const;

/** A movement as a style of an `Animated.View`; none on a phone that is set to reduced motion. */
export function useMotion(name: keyof typeof motions | undefined) {
  const isStill = useReducedMotion();
  return name && !isStill ? motions[name] : undefined;
}
